/*
 * Shows granted rewards in a window of its own, taking turns through a static queue whose first
 * entry is the popup on the screen. ShowWithCenterImage adds a popup and opens it only if it came
 * first; otherwise it waits until FinishClose of the one before it opens it. OnCreated builds the
 * parts and then starts Present, which times the chest or burst, the rewards and at last
 * Celebrate. Closing is locked until Celebrate or Hide sets AllowedToClose.
 */
using System.Collections;
using SkiaSharp;

namespace Kestrane.Game.Core.Player.Rewards.Screens;

/// <summary>
/// Celebrates rewards that were granted already. One shows at a time; further requests wait until it has closed.
/// </summary>
public sealed class RewardPopup : QVWindow
{
    const string Tag = "[RewardPopup]";
    const double PauseBeforeRewards = 0.2;
    const double ItemDelay = 0.1;
    const double PauseBeforeButton = 0.4;

    public static readonly Signal OnCelebrationStarted = new();

    static readonly SKColor titleColor = 0xFFFFD94D;
    static readonly PerGame<List<RewardPopup>> queue = new(() => []);

    readonly Request request;
    Label titleText = null!;
    RewardDisplay display = null!;
    RewardCounters counters = null!;
    RewardChest? chest;
    Node confettiLayer = null!;
    PushButton continueButton = null!;
    double autoDismissDelay;

    RewardPopup(Request request) => (this.request, AllowedToClose) = (request, false);

    /// <summary>The popup that is on the screen; null when there is none.</summary>
    public static RewardPopup? Instance => queue.Value.FirstOrDefault();

    protected override float EndBGTransparency => 0;

    protected override float StartScale => 0.5f;

    protected override bool ClosesWhenTouchedBeside => false;

    protected override double WinSeqOpenLength => 0.4;

    protected override double WinSeqCloseLength => 0.25;

    public static void ShowRewards(
        string title,
        string? subtitle,
        IReadOnlyList<RewardItemVis>? rewards,
        Action? onDismiss = null,
        string buttonText = "CONTINUE") =>
        ShowWithCenterImage(title, subtitle, null, rewards, onDismiss, buttonText);

    /// <summary>The same with a picture that shakes before the rewards appear. A chest springs open.</summary>
    public static RewardPopup ShowWithCenterImage(
        string title,
        string? subtitle,
        Picture? centerSprite,
        IReadOnlyList<RewardItemVis>? rewards,
        Action? onDismiss = null,
        string buttonText = "CONTINUE")
    {
        Log.Info($"{Tag} Show called: {title}");
        // A missing subtitle becomes "", which BuildHead takes as no subtitle, and missing rewards
        // become an empty list, so the steps that follow need no null checks.
        var popup = new RewardPopup(new(title, subtitle ?? "", centerSprite, rewards ?? [], onDismiss, buttonText));
        queue.Value.Add(popup);
        // The popup is in the queue by now, so it equals Instance only when nothing was ahead of
        // it.
        if (Instance == popup)
            popup.Open();
        return popup;
    }

    /// <summary>
    /// Needs the label that BuildHead makes; BuildHead itself calls this with the default colour,
    /// so another colour has to come after it.
    /// </summary>
    public void SetTitleColor(SKColor color) => titleText.Color = color;

    /// <summary>When above 0, it closes by itself so many seconds after its button has appeared.</summary>
    public void SetAutoDismissDelay(double seconds) => autoDismissDelay = seconds;

    /// <summary>Closes it, even while the rewards are still popping in. What waits behind it comes next.</summary>
    public new void Hide()
    {
        // Celebrate may not have run yet, so the lock is lifted here before the window is asked to
        // close.
        AllowedToClose = true;
        CloseWindow();
    }

    protected override void OnCreated()
    {
        var canvas = Node.Get<Canvas>()!;
        (canvas.SortingOrder, canvas.TurnsWithWindow) = (Layers.Rewards, true);
        FestiveBackdrop.Violet.ShowBehind(this);
        BuildParts();
        counters = new(WindowRect, request.Rewards);
        OnClosing.Add(() => Log.Info($"{Tag} Hide called"));
        this.Run(Present());
    }

    protected override void FinishClose()
    {
        // Removal comes before Instance is read: with A and B queued, closing A makes Instance B.
        // The dismissal signal is raised only when nobody waits. OnDismiss runs last, so a popup
        // that it requests lines up behind one just opened, or opens at once if the queue is
        // empty.
        queue.Value.Remove(this);
        var next = Instance;
        base.FinishClose();
        if (next is null)
            RewardHelper.OnRewardPopupDismissed.Raise();
        else
            next.Open();
        request.OnDismiss?.Invoke();
    }

    // Gone with its scene: nobody is watching, and those who waited for it or behind it are gone too.
    protected override void OnDestroyed()
    {
        // After a normal close FinishClose has already taken this popup out, so the test fails and
        // those waiting stay queued.
        if (Instance == this)
            queue.Value.Clear();
    }

    void BuildParts()
    {
        var panel = WindowRect.Part("Rewards", Fill());
        var light = panel.Part("Light", Middle());
        light.Shine(Middle());
        confettiLayer = panel.Part("Confetti layer", Fill());
        // Without a picture chest stays null, and Present and the layout take their other branch.
        // It is built before the display, which needs its node as Origin.
        if (request.Centre is { } picture)
            chest = panel.Part("Chest", Middle(), (RewardChest.Size, RewardChest.Size)).Add(new RewardChest(picture, light));
        var head = BuildHead(panel);
        display = panel.Part("Grid", Middle())
            .Add(new RewardDisplay { AnimDelay = ItemDelay, AdjustGridLayout = true, Origin = chest?.Node });
        var foot = panel.Part("Foot", Middle(), (620, 200));
        continueButton = foot.Button(Skin.Green, request.ButtonText, Middle(up: -14), CloseWindow, 620, 164);
        // Hidden until Celebrate. The foot has its fixed height of 200 meanwhile, so the layout
        // leaves room for the button from the start.
        continueButton.Node.Hide();
        panel.Add(new RewardPopupLayout(display, request.Rewards.Count)
        {
            Light = light,
            Head = head,
            Chest = chest?.Node,
            Foot = foot,
        });
    }

    Node BuildHead(Node panel)
    {
        // A subtitle adds 70 to the height, and RewardPopupLayout reads that height to divide the
        // window.
        var head = panel.Part("Head", Middle(), (1000, request.Subtitle == "" ? 196 : 266));
        titleText = head.Ribbon(Skin.Red, request.Title, Top(10), 820, 156);
        SetTitleColor(titleColor);
        if (request.Subtitle != "")
            head.Outlined(request.Subtitle, Top(182), 54, Palette.Night);
        return head;
    }

    IEnumerator Present()
    {
        // 0.4 for the opening and 0.2 of pause: the first step comes 0.6 seconds after the start.
        yield return Wait.Seconds(WinSeqOpenLength + PauseBeforeRewards);
        if (chest is not null)
        {
            yield return chest.Open(holdsCoins: request.Rewards.Any(item => item.Type == RewardType.Coins));
        }
        else
        {
            Sound.Play("Gift");
            display.Node.Burst(Skin.Gold.Top, 1200);
        }

        // ShowWithDelay returns the time to wait for the rewards, and the button follows 0.4
        // seconds later. With no rewards there is no such wait, yet Celebrate still runs, as
        // otherwise the popup would stay locked.
        var delay = display.ShowWithDelay(request.Rewards);
        if (request.Rewards.Count == 0)
            Log.Warning($"{Tag} No rewards to display!");
        else
            yield return Wait.Seconds(delay + PauseBeforeButton);
        Celebrate();

        // The delay is read once, here, so a value set after the celebration has begun changes
        // nothing. At 0, the default, no closing is scheduled.
        if (autoDismissDelay <= 0)
            yield break;
        Log.Info($"{Tag} Auto dismiss in {autoDismissDelay}s");
        this.Schedule(autoDismissDelay, CloseWindow);
    }

    void Celebrate()
    {
        AllowedToClose = true;
        Node.IgnoreStrayTaps();
        continueButton.Node.Show();
        continueButton.Node.GrowIn();
        continueButton.Sheen();
        confettiLayer.Confetti();
        Sound.Play("Complete");
        counters.CollectFrom(display);
        OnCelebrationStarted.Raise();
    }

    sealed record Request(
        string Title,
        string Subtitle,
        Picture? Centre,
        IReadOnlyList<RewardItemVis> Rewards,
        Action? OnDismiss,
        string ButtonText);
}

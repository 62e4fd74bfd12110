/*
 * Queues reward celebrations and shows them one after another. ShowWithCenterImage appends a popup
 * and opens it only when it is alone in the queue; otherwise FinishClose of the popup ahead opens
 * it. OnCreated builds the panel and the counters, then starts Present, which waits for the window
 * to open, opens the centre picture if there is one, reveals the rewards and ends in Celebrate.
 * Closing is barred until then. The counters start at the amounts from before the rewards, so that
 * the flying items can bring them up to date.
 */
using System.Collections;
using Kestrane.Game.Core.Economy;

namespace Kestrane.Game.Core.Rewards.Screens;

/// <summary>
/// Celebrates rewards that were granted already. One shows at a time; further requests wait until it has closed.
/// </summary>
public sealed class RewardPopup : QVWindow
{
    const double PauseBeforeRewards = 0.2;
    const double ShakeDuration = 0.3;
    const double ItemDelay = 0.1;
    const double PauseBeforeButton = 0.4;

    /// <summary>
    /// The first entry is the popup on the screen; the others wait behind it in the order of the
    /// requests.
    /// </summary>
    static readonly PerGame<List<RewardPopup>> queue = new(() => []);

    public static readonly Signal OnCelebrationStarted = new();

    readonly Request request;
    readonly List<(RewardItemVis Reward, Counter Counter)> stocks = [];
    Node panel = null!;
    RewardDisplay display = null!;
    Node button = null!;
    Image? centre;
    Counter? coins;

    RewardPopup(Request request) => (this.request, AllowedToClose) = (request, false);

    /// <summary>The popup that is on the screen; null when there is none.</summary>
    public static RewardPopup? Instance => queue.Value.FirstOrDefault();

    /// <summary>When above 0, it closes by itself so many seconds after its button has appeared.</summary>
    public double AutoDismissDelay { get; set; }

    protected override float EndBGTransparency => 0.95f;

    protected override float StartScale => 0.6f;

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
    public static void ShowWithCenterImage(
        string title,
        string? subtitle,
        Picture? centerSprite,
        IReadOnlyList<RewardItemVis>? rewards,
        Action? onDismiss = null,
        string buttonText = "CONTINUE")
    {
        Log.Info($"[RewardPopup] Show called: {title}");
        queue.Value.Add(new(new(title, subtitle ?? "", centerSprite, rewards ?? [], onDismiss, buttonText)));
        if (queue.Value is [var only])
            only.Open();
    }

    protected override void OnCreated()
    {
        // The popup gets its own sorting layer before anything is built on it.
        var canvas = Node.Get<Canvas>()!;
        (canvas.SortingOrder, canvas.TurnsWithWindow) = (Layers.Rewards, true);
        BuildPanel();
        BuildCoinCounter();
        BuildStockCounters();
        // Comes last, because Present uses the display, the button and the counters that the
        // builders make.
        this.Run(Present());
    }

    protected override void FinishClose()
    {
        // Removal comes first, so that Instance yields the next popup in line, and so that
        // OnDestroyed of this one no longer clears the queue.
        queue.Value.Remove(this);
        var next = Instance;
        base.FinishClose();
        if (next is null)
            RewardHelper.OnRewardPopupDismissed.Raise();
        else
            next.Open();
        // Runs after the next popup has been opened, so a popup requested by this callback queues
        // up behind those already waiting.
        request.OnDismiss?.Invoke();
    }

    // Gone with its scene: nobody is watching, and those who waited for it or behind it are gone too.
    protected override void OnDestroyed()
    {
        if (Instance == this)
            queue.Value.Clear();
    }

    void BuildPanel()
    {
        var hasCentre = request.Centre is not null;
        var (count, isWide) = (request.Rewards.Count, Screen.IsLandscape);
        // Four rewards in portrait make two rows of two, not a row of three and a single one.
        var columns = isWide ? 6 : count == 4 ? 2 : 3;
        // Division rounded up: 7 rewards in 6 columns give (7 + 5) / 6 = 2 rows. No rewards would
        // give 0, which the clamp raises to 1.
        var rows = Math.Clamp((count + columns - 1) / columns, 1, hasCentre ? 2 : 3);
        // The space above the grid. With a subtitle and a centre picture it is 210 + 70 + 380 =
        // 660, and the picture's middle lies 190 above the grid, at 470.
        var top = 210 + (request.Subtitle == "" ? 0 : 70) + (hasCentre ? 380 : 40);
        var zoom = hasCentre ? 1 : count switch { 1 => 1.7f, 2 => 1.4f, _ => 1 };
        // A single reward without a centre picture takes 1 row * 360 * 1.7 = 612.
        var gridHeight = rows * (RewardItemUI.Height + 10) * zoom;
        // The panel is never narrower than three columns, 960, even for one reward or the grid of
        // two by two.
        panel = WindowRect.Part("Rewards", Middle(), (Math.Max(3, Math.Min(count, columns)) * 320, top + gridHeight + 240));
        WindowRect.Add(new CardFit(panel, panel.Size));
        panel.Shine(Top(hasCentre ? top - 190 : top + gridHeight / 2));
        panel.Ribbon(Skin.Violet, request.Title, Top(20), 820, 160);
        if (request.Subtitle != "")
            panel.Text(request.Subtitle, Top(200), 50, Palette.White).MinSize = 32;
        if (hasCentre)
            centre = panel.Icon(request.Centre, node => node.At(0.5f, 1, 0, 190 - top).Pivot = new(0.5f), 400);
        display = panel.Part("Grid", Top(top), (panel.Width, gridHeight))
            .Add(new RewardDisplay { MaxRewardsPerRow = columns, AnimDelay = ItemDelay, AdjustGridLayout = true, Zoom = zoom });
        button = panel.Button(Skin.Green, request.ButtonText, Bottom(20), CloseWindow, 600, 170).Node;
        // Stays hidden until Celebrate, when closing is allowed too.
        button.Hide();
    }

    void BuildCoinCounter()
    {
        var won = request.Rewards.Where(item => item.Type == RewardType.Coins).Sum(item => item.Reward?.amount ?? 0);
        if (won <= 0)
            return;
        WindowRect.Plate(Plate.Flat(Palette.DeepNight), TopLeft(36, 45), (270, 74));
        coins = WindowRect.PrizeCounter(TopLeft(36, 30));
        // The winnings are already in the balance, so they are taken off again: a counter at 500
        // with 120 won starts at 380.
        coins.Set(Math.Max(0, coins.Value - won));
    }

    // From the upper right corner inwards, or downwards where a wide window has its ribbon at that height.
    void BuildStockCounters()
    {
        // One counter for each label, three at most, taken from the end: labels A, B, C, D give
        // counters for D, C and B.
        foreach (var kind in request.Rewards.Where(item => item.Owned is not null).GroupBy(item => item.Label).Reverse().Take(3))
        {
            var reward = kind.First();
            // Each counter is placed by the number made before it: 30, 134 and 238 from the top in
            // landscape, or 36, 266 and 496 from the right in portrait.
            var (right, top) = Screen.IsLandscape ? (36, 30 + stocks.Count * 104) : (36 + stocks.Count * 230, 30);
            WindowRect.Plate(Plate.Flat(Palette.DeepNight), TopRight(right, top + 15), (200, 74));
            var before = Math.Max(0, reward.Owned!() - kind.Sum(item => item.Reward?.amount ?? 0));
            var counter = WindowRect.Counter("Icons/Coin", TopRight(right, top), before, width: 200);
            // The counter is created with the coin picture, which gives way to the reward's own.
            counter.Picture.Picture = reward.Icon;
            stocks.Add((reward, counter));
        }
    }

    IEnumerator Present()
    {
        yield return Wait.Seconds(WinSeqOpenLength + PauseBeforeRewards);
        if (centre is not null)
            yield return OpenCentre(centre);
        Sound.Play("Gift");
        var delay = display.ShowWithDelay(request.Rewards);
        // An empty list is only logged. The sequence still reaches Celebrate, without which the
        // popup could not be closed.
        if (request.Rewards.Count == 0)
            Log.Warning("[RewardPopup] No rewards to display!");
        else
            yield return Wait.Seconds(delay + PauseBeforeButton);

        Celebrate();
        if (AutoDismissDelay > 0)
            this.Schedule(AutoDismissDelay, CloseWindow);
    }

    static IEnumerator OpenCentre(Image image)
    {
        Sound.Play("Shuffle");
        image.Node.ShakeRotation(10, ShakeDuration);
        yield return Wait.Seconds(ShakeDuration);
        // The opened picture is found by name: "chest_icon" leads to "chest_bronze_open", and any
        // other name just gets "_open". If that icon cannot be loaded, the closed picture stays.
        var name = image.Picture!.Name == "chest_icon" ? "chest_bronze" : image.Picture.Name;
        image.Picture = RewardHelper.LoadIcon(name + "_open") ?? image.Picture;
        image.Node.Scale = new(1 / 1.15f);
        image.Node.ScaleTo(1, 0.2).Ease(Ease.OutBack);
        image.Node.Glitter();
        yield return Wait.Seconds(0.2);
    }

    void Celebrate()
    {
        // Set before the button appears, so that a press on it can close the window.
        AllowedToClose = true;
        button.Show();
        button.PopIn();
        Node.Confetti();
        Sound.Play("Complete");
        // The counter exists only when coins were won, which is why First expects a coin item.
        // With several coin rewards only the first one flies, yet the counter goes to the full
        // balance.
        if (coins is not null)
            display.Items.First(item => item.Reward.Type == RewardType.Coins).Node.FlyTo(coins, CurrencyController.GetBalance());
        foreach (var (reward, counter) in stocks)
        {
            // Amounts of 0, 2 and 10 send 1, 2 and 4 pieces.
            var pieces = Math.Clamp(reward.Reward?.amount ?? 1, 1, 4);
            display.Items.First(item => item.Reward == reward).Node.FlyTo(counter, reward.Owned!(), pieces);
        }

        OnCelebrationStarted.Raise();
    }

    /// <summary>
    /// Subtitle and Rewards are filled in by ShowWithCenterImage when the caller gives null; Centre
    /// and OnDismiss may still be null.
    /// </summary>
    sealed record Request(
        string Title, string Subtitle, Picture? Centre, IReadOnlyList<RewardItemVis> Rewards, Action? OnDismiss,
            string ButtonText);
}

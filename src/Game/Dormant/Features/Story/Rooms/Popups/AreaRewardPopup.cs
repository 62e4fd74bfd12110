/*
 * Plays the reward for a finished area and then pays it. OnCreated locks the window, builds the
 * scene and starts Celebrate, which runs the rest in order: the chest shakes and opens, Pop sends
 * out one icon after another, and only then is the reward granted and the window unlocked. After
 * that it closes by itself if it is still open.
 */
using System.Collections;
using System.Numerics;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Dormant.Features.Story.Rooms.Popups;

/// <summary>
/// A chest that bursts open and pays the plain area reward. The rooms use the shared reward popup; the console opens this.
/// </summary>
sealed class AreaRewardPopup(string? areaName = null) : QVWindow
{
    const double DisplayDuration = 5;

    static readonly Vector2 chestCentre = new(0, -270);

    /// <summary>
    /// These entries only drive the display: picture, label, amount and the place where the icon
    /// lands.
    /// </summary>
    static readonly (string Picture, string Label, int Amount, Vector2 Place)[] rewards =
    [
        ("UI/hint_icon", "HINT", AreaRewards.Hints, new(-326, 230)),
        ("UI/undo_icon", "UNDO", AreaRewards.Undos, new(0, 290)),
        ("UI/coin_icon", "COINS", AreaRewards.Coins, new(326, 230)),
    ];

    Node stand = null!;

    protected override bool AllowOnlyOneInstance => true;

    protected override float EndBGTransparency => 0;

    protected override double WinSeqOpenLength => 0.3;

    protected override double WinSeqCloseLength => 0.3;

    /// <summary>
    /// The callback runs when the window has closed, not when the reward is paid.
    /// </summary>
    public static void ShowPopup(string? areaName = null, Action? onComplete = null) =>
        new AreaRewardPopup(areaName).Open().OnClosed.Add(() => onComplete?.Invoke());

    [DebugOption("Story")]
    static void ShowAreaRewardPopup() => ShowPopup();

    protected override void OnCreated()
    {
        // The window stays locked until the reward is granted, so it cannot be closed before the
        // payment.
        AllowedToClose = false;
        TurnWithWindow();
        FestiveBackdrop.Violet.ShowBehind(this);
        stand = WindowRect.Part("Reward", Middle(), (960, 1440));
        WindowRect.Add(new CardFit(stand, stand.Size));
        stand.Shine(Middle(up: chestCentre.Y));
        // A null or empty name gives "Area Complete!"; "Kitchen" gives "Kitchen Complete!".
        var title = string.IsNullOrEmpty(areaName) ? "Area Complete!" : $"{areaName} Complete!";
        stand.Ribbon(StoryPopup.Theme.Ribbon, title, Top(20), 820, 160);
        this.Run(Celebrate(stand.Picture("UI/chest_gold", Middle(up: chestCentre.Y), 520)));
    }

    IEnumerator Celebrate(Image chest)
    {
        // Waits for the opening and half a second more, 0.3 + 0.5 = 0.8 seconds, so the shake is
        // not lost in the opening.
        yield return Wait.Seconds(WinSeqOpenLength + 0.5);
        yield return chest.Node.ShakePosition(new(20, 10), 0.3, vibrato: 20);
        Sound.Play("Gift");
        chest.Picture = Resources.Picture("UI/chest_gold_open");
        Node.Confetti();
        yield return chest.Node.ScaleTo(1.15f, 0.2).Ease(Ease.OutBack);
        foreach (var (picture, label, amount, place) in rewards)
        {
            // Waits for each icon to land: 0.4 seconds of flight and a pause of 0.15, about 1.65
            // seconds for all three.
            yield return Pop(picture, label, amount, place);
            yield return Wait.Seconds(0.15);
        }
        // The payment is a single call after the loop, so it does not depend on the number of
        // icons shown.
        AreaRewards.GrantDefaultRewards();
        AllowedToClose = true;
        stand.Text("Tap to Continue", Bottom(60), 60, Palette.White).FadeTo(0.5f, 0.8).Yoyo();
        yield return Wait.Seconds(DisplayDuration);
        CloseWindow();
    }

    Tween Pop(string picture, string label, int amount, Vector2 place)
    {
        // Each icon starts at the chest's centre, so that it seems to come out of it.
        var icon = stand.Part(label, Middle(up: chestCentre.Y), (RewardItemUI.Width, RewardItemUI.Height));
        icon.Add(new RewardItemUI { Reward = RewardItemVis.Booster(Resources.Picture(picture), label, amount) });
        Sound.Play("Pop");
        icon.GrowIn(seconds: 0.4);
        // Growing and moving run side by side for 0.4 seconds each, so waiting for the returned
        // move covers both.
        return icon.MoveTo(place, 0.4).Ease(Ease.OutBack);
    }
}

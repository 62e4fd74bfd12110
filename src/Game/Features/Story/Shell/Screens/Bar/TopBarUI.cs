/*
 * Keeps the balances of the story in sight and plays the flight of newly won icons towards them.
 * Build makes the node with the way home; OnCreated adds the three counters and the settings
 * button, and parks the bar out of view until Show slides it in. The star counter follows the star
 * manager by itself, while RefreshDisplays sets all three from their sources at once. The Play
 * methods only animate: they send icons through Fly and leave the balances alone.
 */
using System.Numerics;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Features.Story.Rooms;

namespace Kestrane.Game.Features.Story.Shell.Screens.Bar;

/// <summary>Lives, coins and stars along the upper edge of the room, between the way home and the settings.</summary>
sealed class TopBarUI : Component
{
    /// <summary>
    /// Coins fly in this number whatever the amount, while stars and lives fly one for each, up to
    /// this limit.
    /// </summary>
    const int CoinFlyIconCount = 8;
    const double CoinFlyStagger = 0.05;
    const float SlideDistance = 200;

    static readonly FlyingRewardIcon flight =
        new() { Size = 76, Spread = 96, StartScale = 0.9f, EndScale = 0.75f, FlyDuration = 0.75 };

    BalanceDisplay lives = null!, coins = null!;

    public static TopBarUI? Instance => Find.First<TopBarUI>();

    public BalanceDisplay Stars { get; private set; } = null!;

    public static TopBarUI Build(Node parent, Action goHome)
    {
        var node = parent.Part("TopBar", Fill());
        node.RoundButton(Sign.Back, "Home", TopLeft(20, 44), goHome, 96, Plates.Token);
        return node.Add<TopBarUI>();
    }

    public void Show(double duration)
    {
        Log.Info("[TopBarUI] Showing");
        Node.MoveYTo(0, duration).Ease(Ease.OutBack).Named("slide");
    }

    public void Hide(double duration)
    {
        Log.Info("[TopBarUI] Hiding");
        Node.MoveYTo(SlideDistance, duration).Ease(Ease.InBack).Named("slide");
    }

    /// <summary>Shows all balances as they are now, without counting.</summary>
    public void RefreshDisplays()
    {
        lives.Show(LifeManager.Instance.Lives);
        coins.Show(GameServices.Coins.Coins);
        Stars.Show(StarManager.Instance.Stars);
    }

    /// <summary>Lets a handful of coins fly from a point of the window, given in pixels, to their counter.</summary>
    public void PlayCoinAddedEffect(Vector2 screenPosition, int amount) =>
        Fly(screenPosition, coins, amount > 0 ? CoinFlyIconCount : 0, "Coin");

    /// <summary>
    /// Three stars send three icons and twenty send eight; zero or less sends none, because Fly
    /// skips such a count.
    /// </summary>
    public void PlayStarAddedEffect(Vector2 screenPosition, int amount)
    {
        Log.Info($"[TopBarUI] Star added effect: +{amount} at {screenPosition}");
        Fly(screenPosition, Stars, Math.Min(amount, CoinFlyIconCount), "Star");
    }

    public void PlayLifeAddedEffect(Vector2 screenPosition, int amount)
    {
        Log.Info($"[TopBarUI] Life added effect: +{amount} at {screenPosition}");
        Fly(screenPosition, lives, Math.Min(amount, CoinFlyIconCount), "Pop");
    }

    protected override void OnCreated()
    {
        // The bar starts where Hide would leave it, above its place, so it needs a call of Show to
        // come into view.
        Node.Position = new(0, SlideDistance);
        // A wide window has the gable of the room in the middle of the bar.
        lives = HeartsDisplay.Build(Node, TopLeft(136, 40));
        coins = CoinDisplay.Build(Node, TopLeft(), OnShopButtonClicked);
        coins.Node.Turns(tall: Top(40, right: 18), wide: TopRight(396, 40));
        Stars = BalanceDisplay.Build(Node, "UI/star_icon", TopRight(136, 40), StarManager.Instance.Stars, width: 210);
        // Stars must be assigned before this line, because the listener is bound to the display
        // held at this moment.
        StarManager.Instance.OnStarsChanged.Add(Stars.Change);
        Node.RoundButton("Icons/Gear", TopRight(20, 44), OnSettingsButtonClicked, 96, Plates.Token);
    }

    [DebugOption("Story", "Add Three Flying Stars")]
    static void AddFlyingStars()
    {
        StarManager.Instance.AddStars(3);
        Instance?.PlayStarAddedEffect(new Vector2(Screen.Width, Screen.Height) / 2, 3);
    }

    static void Fly(Vector2 from, BalanceDisplay counter, int count, string sound)
    {
        // The counter supplies both the picture that flies and the node it flies to, and its Punch
        // is handed over as the callback.
        if (count > 0)
            flight.SpawnMultiple(counter.Icon.Picture, from, counter.Icon.Node, count, CoinFlyStagger, sound, counter.Punch);
    }

    static void OnShopButtonClicked()
    {
        Log.Info("[TopBarUI] Shop button clicked");
        new ShopUI().Open();
    }

    static void OnSettingsButtonClicked()
    {
        Log.Info("[TopBarUI] Settings button clicked");
        new StoryModeSettingsUI().Open();
    }
}

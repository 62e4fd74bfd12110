using System.Numerics;
using Kestrane.Game.Features.Story.Rooms;

namespace Kestrane.Game.Features.Story.Shell.Screens.Bar;

/// <summary>Lives, coins and stars along the upper edge of the room, between the way home and the settings.</summary>
sealed class TopBarUI : Component
{
    const int CoinFlyIconCount = 8;
    const float SlideDistance = 200;

    static readonly FlyingRewardIcon coinFlight =
        new() { Size = 76, Spread = 96, StartScale = 0.9f, EndScale = 0.75f, FlyDuration = 0.75 };

    FadeGroup fade = null!;
    BalanceDisplay coins = null!;

    public static TopBarUI? Instance => Find.First<TopBarUI>();

    public BalanceDisplay Stars { get; private set; } = null!;

    public static TopBarUI Build(Node parent, Action goHome)
    {
        var node = parent.Part("TopBar", Fill());
        node.RoundButton(Sign.Back, "Home", TopLeft(20, 44), goHome, 96);
        return node.Add<TopBarUI>();
    }

    public void Show(double duration)
    {
        fade.BlocksTouches = true;
        fade.FadeTo(1, duration).Named("slide");
        Node.MoveYTo(0, duration).Ease(Ease.OutBack).Named("slide");
    }

    public void Hide(double duration)
    {
        fade.BlocksTouches = false;
        fade.FadeTo(0, duration).Named("slide");
        Node.MoveYTo(SlideDistance, duration).Ease(Ease.InBack).Named("slide");
    }

    /// <summary>Lets a handful of coins fly from a point of the window, given in pixels, to their counter.</summary>
    public void PlayCoinAddedEffect(Vector2 screenPosition) =>
        coinFlight.SpawnMultiple(coins.Icon.Picture, screenPosition, coins.Icon.Node, CoinFlyIconCount, 0.05, "Coin",
            coins.Punch);

    protected override void OnCreated()
    {
        fade = Node.Add(new FadeGroup { Alpha = 0, BlocksTouches = false });
        Node.Position = new(0, SlideDistance);
        HeartsDisplay.Build(Node, TopLeft(140, 40));
        coins = CoinDisplay.Build(Node, TopLeft(404, 40), () => new ShopUI().Open());
        Stars = BalanceDisplay.Build(Node, "UI/star_icon", TopLeft(718, 40), StarManager.Instance.Stars, width: 220);
        StarManager.Instance.OnStarsChanged.Add(Stars.Change);
        Node.RoundButton("Icons/Gear", TopRight(20, 44), () => new StoryModeSettingsUI().Open(), 96);
    }
}

/*
 * Builds a banner once and refills it when the game changes. OnCreated lays the strip over the
 * lowest 7% of the overlay, and Show fills it with icon, name, slogan and button. The content is
 * laid out for 1060 by 134 and scaled as a whole.
 */
namespace Kestrane.Game.Core.Commerce.Ads.House;

/// <summary>The strip with an ad at the lower edge.</summary>
sealed class BannerAd : Component
{
    public const float PartOfScreen = 0.07f;

    const double SecondsToRise = 0.4;
    const float DesignHeight = 134;
    const float DesignWidth = 1060;

    Node strip = null!;
    Node content = null!;
    GameLink? shown;
    Action? clicked;

    public static BannerAd Create() => Parts.Overlay("Banner", Layers.Banner, turns: true).Add<BannerAd>();

    public void Show(GameLink game, Action clicked)
    {
        // Set before the early return: the button reads this field when pressed, so a repeated
        // game still gets the latest callback.
        this.clicked = clicked;
        Node.Show();
        if (game == shown)
            return;

        shown = game;
        content.DestroyChildren();
        content.AppIcon(game, Left(14), 110);
        var name = content.Heading(game.AppName, at => at.Fill(left: 144, top: 10, right: 270, bottom: 66), 48, Skin.Gold.Top);
        var slogan = content.Text(game.Slogan, at => at.Fill(left: 144, top: 68, right: 270, bottom: 12), 34, Palette.White);
        (name.Align, name.IsVerbatim, slogan.Align, slogan.MinSize) = (Align.Left, true, Align.Left, 24);
        content.Button(Skin.Green, "Learn more", Right(14), () => this.clicked?.Invoke(), 240, 84).Guard().HasNavigation = false;
    }

    protected override void OnCreated()
    {
        strip = Node.Plate(new(Palette.Night, Palette.DeepNight), Fill()).Node;
        strip.AnchorMax = new(1, PartOfScreen);
        content = strip.Part("Content", Middle(), (DesignWidth, DesignHeight));
    }

    /// <summary>
    /// As sunk runs from 1 to 0, the strip slides up from its own height below its place.
    /// </summary>
    protected override void OnEnabled() =>
        Node.Drive(1, 0, SecondsToRise, sunk => strip.Position = new(0, -sunk * strip.Height)).Ease(Ease.OutCubic).Named("rise");

    /// <summary>
    /// The smaller ratio wins, so that nothing overflows: a strip of 2120 by 134 gives min(1, 2) =
    /// 1.
    /// </summary>
    protected override void OnResized() => content.Scale = new(Math.Min(strip.Height / DesignHeight, strip.Width / DesignWidth));
}

using SkiaSharp;

namespace Kestrane.Game.Dormant.Ui.Orientation;

/// <summary>Splits a screen into its content and a slot for a banner below it. The game uses <c>BannerRoomFrame</c>.</summary>
public sealed class ScreenController : Component
{
    const float BannerMargin = 20;

    Node? content;
    Node? adPlacement;

    public SKColor BannerPlacementColor { get; init; } = Palette.DeepNight;

    public float BannerHeightInPixels { get; init; } = 130;

    /// <summary>Moves all children into the upper part, in their order, and adds the slot.</summary>
    public void SetupScreenToShowBannerAds()
    {
        var height = BannerHeightInPixels / Node.WorldScale.Y + BannerMargin;
        var children = Node.Children.ToList();
        content = Node.Part("screen_content", at => at.Fill(bottom: height));
        children.ForEach(child => child.SetParent(content));
        adPlacement = Node.Part("ad_placement", at => at.Fill(top: Node.Height - height));
        adPlacement.Add(new Image { Color = BannerPlacementColor });
    }

    /// <summary>Removes the slot, and gives its room back to the content.</summary>
    public void OnAdsRemoved()
    {
        adPlacement?.Destroy();
        content?.Fill();
    }

    [GalleryPage("Banner slot")]
    static void ShowInGallery(Node page)
    {
        var screen = page.Part("Screen", Fill(40)).Add<ScreenController>();
        screen.Node.Panel(Fill(), default).Button(Skin.Gold, "Remove ads", Bottom(60), screen.OnAdsRemoved);
        screen.Node.After(0, screen.SetupScreenToShowBannerAds);
    }
}

using System.Collections;

namespace Kestrane.Game.Core.Ads;

/// <summary>A strip at the lower edge with one ad after the other. The screens make room while it is shown.</summary>
sealed class BannerAd : Component
{
    const float PartOfScreen = 0.07f;
    const float PictureWidth = 110;
    const double SecondsEach = 30;
    const double SecondsToRise = 0.4;

    Node strip = null!;
    Node middle = null!;
    Image picture = null!;
    Label text = null!;

    public static BannerAd Create()
    {
        var canvas = Parts.Overlay("Banner", Layers.Banner, turns: true);
        return canvas.Add<BannerAd>();
    }

    protected override void OnCreated()
    {
        strip = Node.Plate(Plate.Flat(Palette.DeepNight) with { Corner = 0 }, Fill()).Node;
        strip.AnchorMax = new(1, PartOfScreen);
        middle = strip.Part("Middle", Fill(8));
        (middle.AnchorMin, middle.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        picture = middle.Picture("Icons/Gift", Fill(), 0);
        (picture.Node.AnchorMax, picture.Node.Pivot, picture.Node.SizeDelta) = (new(0, 1), new(0, 0.5f), new(PictureWidth, 0));
        text = middle.Text("", at => at.Fill(left: PictureWidth + 20), 40, Palette.White, lines: 2);
        text.MinSize = 30;
        text.Align = Align.Left;
    }

    protected override void OnEnabled()
    {
        // Whoever is playing sees the board make room and does not lose it from sight.
        Node.Drive(0, PartOfScreen, SecondsToRise, Rise).Ease(Ease.OutCubic);
        this.Run(ShowAll());
    }

    protected override void OnResized() => Arrange();

    protected override void OnDisabled()
    {
        Node.StopTweens();
        Rise(0);
    }

    void Rise(float height)
    {
        Screen.Footer = height;
        strip.Position = new(0, (height - PartOfScreen) * Node.Height);
    }

    IEnumerator ShowAll()
    {
        while (true)
        {
            var ad = HouseAd.Any();
            (picture.Picture, text.Text) = (Resources.Picture(ad.Picture), ad.Text);
            Arrange();
            yield return Wait.Seconds(SecondsEach);
        }
    }

    // Picture and text stand together in the middle, however wide the window is.
    void Arrange() =>
        middle.SizeDelta = middle.SizeDelta with { X = Math.Min(Node.Width - 40, PictureWidth + 30 + text.PreferredWidth) };
}

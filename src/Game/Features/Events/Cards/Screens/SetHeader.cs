using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>
/// A set's medal and mascot in the header of its page. Where the window has sky to spare, the medal rises above the ribbon,
/// and the row below moves to the middle.
/// </summary>
sealed class SetHeader(Node header, Node scenery, Node? row = null) : LayoutRule
{
    const float MedalSize = 188;
    const float LeastSky = 180;
    const float GreatestScale = 2.4f;
    const float RibbonTop = 210;

    Image medal = null!;
    Node cover = null!;
    Node mascot = null!;

    public void Show(SetDefinition set)
    {
        // The old pictures go last, so that the sheets that old and new lie on stay decoded.
        List<Node> old = [.. cover.Children, .. mascot.Children];
        medal.Painting = FramedPanel.Of(CardLooks.SkinOf(set)) with { Corner = MedalSize / 2, RimWidth = 10 };
        SeasonPicture.Show(cover, CardLooks.Album.CoverSpriteOf(set), Middle(), (252, 168));
        SeasonPicture.Show(mascot, $"mascots/{CardLooks.Album.sets.IndexOf(set)}", Bottom(), (160, 160)).Node.PopIn();
        old.ForEach(picture => picture.Destroy());
    }

    protected override void OnCreated()
    {
        mascot = scenery.Part("Mascot", BottomRight(0, 4), (200, 200));
        medal = header.Framed(CardLooks.Theme.Panel, Middle(), (MedalSize, MedalSize));
        cover = medal.Node.Part("Cover", Fill(10)).Add(new Mask { Radius = MedalSize / 2 - 10 }).Node;
    }

    protected override void Arrange()
    {
        var spareSky = -header.Position.Y;
        var isAbove = spareSky >= LeastSky;
        (isAbove ? Bottom(RibbonTop) : BottomLeft(26, -100))(medal.Node);
        medal.Node.Scale = new(isAbove ? Math.Min(GreatestScale, (spareSky + 60) / MedalSize) : 1.1f);
        row?.At(0.5f, 0.5f, isAbove ? -125 : 0, 0);
    }
}

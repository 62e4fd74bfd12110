using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Ui.Layouts;

/// <summary>Builders for the decorations of the shop, the events and their popups.</summary>
public static class Ornaments
{
    static readonly SKColor titleGold = 0xFFFFEFA8;

    /// <summary>A panel with rim, lip and shadow.</summary>
    public static Image Framed(this Node parent, FramedPanel panel, Place place, (float Width, float Height) size = default) =>
        parent.Part("Panel", place, size).Add(new Image { Painting = panel });

    /// <summary>A golden title on a ribbon; the ribbon is the label's parent.</summary>
    public static Label Ribbon(this Node parent, Skin skin, string title, Place place, float width = 700, float height = 150)
    {
        var ribbon = parent.Part("Ribbon", place, (width, height));
        ribbon.Decorate(new Ribbon(skin));
        var ink = skin.Lip.Mix(Palette.DeepNight, 0.45f);
        var label = ribbon.Title(title, at => at.Fill(left: 30, right: 30, bottom: 22), height * 0.62f, ink);
        (label.Color, label.MinSize) = (titleGold, 40);
        return label;
    }

    /// <summary>Adds a plain second line to a title, for a name that does not say what it names.</summary>
    /// <param name="title">The title, which gives up a part of its room.</param>
    /// <param name="text">The second line.</param>
    /// <param name="share">How much of the height it takes.</param>
    public static void Explain(this Label title, string text, float share = 0.36f)
    {
        var (box, height) = (title.Node, title.Node.Height);
        var line = box.Parent!.Text(text, Fill(), height * share * 0.8f, title.Color);
        (line.Wrap, line.MinSize, line.Align, line.Outline) = (false, height * share * 0.4f, title.Align, title.Outline);
        var below = line.Node;
        (below.AnchorMin, below.AnchorMax, below.Pivot) = (box.AnchorMin, box.AnchorMax, box.Pivot);
        (below.SizeDelta, below.Position) = (box.SizeDelta, box.Position);
        Trim(below, top: height * (1 - share), bottom: 0);
        Trim(box, top: 0, bottom: height * share);

        static void Trim(Node node, float top, float bottom)
        {
            node.SizeDelta -= new Vector2(0, top + bottom);
            node.Position += new Vector2(0, bottom * (1 - node.Pivot.Y) - top * node.Pivot.Y);
        }
    }

    /// <summary>Static rays behind a subject.</summary>
    public static Image Sunburst(this Node parent, Place place, float size, SKColor? color = null) =>
        parent.Part("Sunburst", place, (size, size))
            .Decorate(new Sunburst(color ?? Palette.White.Fade(0.7f)));

    /// <summary>A soft, round light behind something.</summary>
    public static Image Glow(this Node parent, Place place, float size, SKColor color) =>
        parent.Part("Glow", place, (size, size)).Decorate(new Halo(color));

    /// <summary>An already loaded picture, fitted into a square; invisible while null.</summary>
    public static Image Icon(this Node parent, Picture? picture, Place place, float size)
    {
        var image = parent.Part(picture?.Name ?? "Icon", place, (size, size))
            .Add(new Image { KeepsAspect = true, CatchesTouches = false });
        image.SetPicture(picture);
        return image;
    }

    /// <summary>A content picture with a white outline, for any background; a missing one leaves its place empty.</summary>
    public static Node Sticker(this Node parent, string path, Place place, float size)
    {
        var part = parent.Part("Picture", place, (size, size));
        if (Resources.Picture(path) is { } picture)
            part.Decorate(new Sticker(picture));
        return part;
    }

    /// <summary>Sets a picture. Null shows nothing, instead of an image's default rectangle.</summary>
    public static void SetPicture(this Image image, Picture? picture) =>
        (image.Picture, image.Enabled) = (picture, picture is not null);

    /// <summary>White lettering with an outline, for amounts and names on coloured ground.</summary>
    public static Label Outlined(this Node parent, string text, Place place, float size, SKColor outline, float width = 0)
    {
        var label = parent.Heading(text, place, size, Palette.White, width);
        (label.Outline, label.MinSize) = (new(outline, 0.1f), size * 0.55f);
        return label;
    }

    /// <summary>A round button in a white rim, such as the one that explains an event.</summary>
    public static QVButton SignButton(
        this Node parent, Skin skin, Sign sign, string name, Place place, Action action, float size = 104)
    {
        var plate = Plate.Round(skin) with { Rim = Palette.White.Fade(0.8f), RimWidth = 5, Shadow = 10 };
        return parent.RoundButton(sign, name, place, action, size, plate);
    }

    /// <summary>The red cross.</summary>
    public static QVButton CloseButton(this Node parent, Place place, Action close)
    {
        var cross = parent.SignButton(Skin.Red, Sign.Close, "Close", place, close);
        cross.Precedence = 1; // The main action of a window that has no other.
        return cross;
    }

    /// <summary>A picture on rays, as the subject of a coloured card; the rays pass below its ribbon and texts.</summary>
    public static Image Emblem(this Node parent, string picture, Place place, float size)
    {
        var stand = parent.Part("Emblem", place, (size, size));
        stand.SendToBack();
        stand.Sunburst(Middle(), size * 1.75f, Palette.Sunlight);
        return stand.Picture(picture, Middle(), size);
    }

    /// <summary>A violet panel with a picture that pops in on rays; the panel is the picture's parent.</summary>
    /// <param name="part">The node that the panel fills.</param>
    /// <param name="picture">The picture's path in the content.</param>
    /// <param name="footRoom">The fraction of the height that stays free below the picture.</param>
    public static Image Showcase(this Node part, string picture, float footRoom = 0)
    {
        var stand = part.Framed(FramedPanel.Violet, Fill()).Node;
        var centre = Middle(up: stand.Height * footRoom / 2);
        var light = stand.Part("Light", Fill(8));
        light.Add<Mask>();
        light.Sunburst(centre, stand.Width);
        var image = stand.Picture(picture, centre, stand.Height * 0.82f * (1 - footRoom));
        image.Node.PopIn(0.1).Unscaled().Then(image.Node.Glitter);
        return image;
    }

    /// <summary>An hourglass that rocks while something loads.</summary>
    public static Node Hourglass(this Node parent, Place place, float size)
    {
        var glass = parent.Picture("Icons/Hourglass", place, size).Node;
        glass.Sway(14, 0.5).Restless();
        return glass;
    }

    /// <summary>The green tick that marks something as done.</summary>
    public static Node Tick(this Node parent, Place place, float size = 64)
    {
        var plate = parent.Plate(
            Plate.Chip(Skin.Green, rim: size / 14) with { Shadow = 4 }, place, (size, size));
        (plate.Node.Name, plate.CatchesTouches) = ("Tick", false);
        plate.Node.Sign(Sign.Check, Middle(), size * 0.72f);
        return plate.Node;
    }
}

using SkiaSharp;

namespace Kestrane.Game.Ui.Layouts;

/// <summary>Builders for the basic parts of a screen. Controls have their own builders.</summary>
public static class Parts
{
    /// <summary>How far the ribbon of a card stands out above it.</summary>
    public const float RibbonRise = 50;

    /// <summary>A canvas that always has room for a view of 1080 x 1920, whatever the window's shape.</summary>
    /// <param name="parent">The parent node.</param>
    /// <param name="name">Its name.</param>
    /// <param name="order">Higher ones stand above others.</param>
    /// <param name="turns">Gives room for 1920 x 1080 instead where the window is wider than high.</param>
    public static Node Canvas(this Node parent, string name, int order = 0, bool turns = false)
    {
        var node = new Node(name, parent);
        node.Add(new Canvas { Match = null, SortingOrder = order, TurnsWithWindow = turns });
        return node;
    }

    /// <summary>A separate canvas above the screens that survives scene changes.</summary>
    public static Node Overlay(string name, int order, bool turns = false)
    {
        var node = Scenes.Active.Root.Canvas(name, order, turns);
        node.Persist();
        return node;
    }

    /// <summary>An empty container.</summary>
    public static Node Part(this Node parent, string name, Place place, (float Width, float Height) size = default)
    {
        var node = new Node(name, parent) { SizeDelta = new(size.Width, size.Height) };
        place(node);
        return node;
    }

    /// <summary>The container of a screen's content: inside the safe area, and limited in width.</summary>
    public static Node Frame(this Node parent)
    {
        var safe = parent.Part("Safe", Fill());
        safe.Add<SafeFrame>();
        var frame = safe.Part("Frame", Fill());
        frame.Add<Frame>();
        return frame;
    }

    /// <summary>A landscape that fills the parent.</summary>
    public static Image Landscape(this Node parent, int number = 1) =>
        parent.Part("Landscape", Fill()).Add(new Image { Painting = Background.Numbered(number) });

    /// <summary>A landscape in a rounded frame that clips its children.</summary>
    public static Node LandscapeView(this Node parent, int number, Place place, (float Width, float Height) size = default)
    {
        var view = parent.Part("View", place, size);
        view.Add(new Mask { Radius = 40 });
        view.Landscape(number);
        return view;
    }

    /// <summary>Darkens what lies below and blocks touches.</summary>
    public static Image Dim(this Node parent, float alpha = 0.65f) =>
        parent.Part("Dim", Fill()).Add(new Image { Color = Palette.DeepNight.Fade(alpha) });

    /// <summary>Light around a point: a glow, and beams that turn slowly.</summary>
    public static void Shine(this Node parent, Place place)
    {
        var point = parent.Part("Shine", place);
        point.Part("Rays", Middle(), (4200, 4200))
            .Add(new Rays { Color = new SKColor(0x30C468FF), CatchesTouches = false });
        point.Part("Halo", Middle(), (1200, 1200)).Decorate(new Radiance());
    }

    /// <summary>Shows a painting on the node itself; touches pass through it.</summary>
    public static Image Decorate(this Node node, Painting painting) =>
        node.Add(new Image { Painting = painting, CatchesTouches = false });

    public static Image Plate(this Node parent, Plate plate, Place place, (float Width, float Height) size = default) =>
        parent.Part("Plate", place, size).Add(new Image { Painting = plate });

    /// <summary>A dark, translucent panel.</summary>
    public static Node Panel(this Node parent, Place place, (float Width, float Height) size) =>
        parent.Plate(Plates.Panel, place, size).Node;

    /// <summary>A card in a golden rim. The ribbon of a title stands out at its top and covers its first 110 units.</summary>
    public static Node Card(
        this Node parent, string title, (float Width, float Height) size, Place? place = null, CardLook? look = null)
    {
        const float longestRibbon = 860, roomForCorners = 330;
        look ??= CardLook.Paper;
        var card = parent.Framed(look.Panel, place ?? Middle(), size).Node;
        card.Name = title;
        if (title.Length > 0)
            card.Ribbon(look.Ribbon, title, Top(-RibbonRise), Math.Min(longestRibbon, size.Width - roomForCorners), 130);
        return card;
    }

    /// <summary>A picture of the content, as large as fits into a square.</summary>
    public static Image Picture(this Node parent, string path, Place place, float size) =>
        parent.Part(NameOf(path), place, (size, size))
            .Add(new Image { Picture = Resources.Picture(path), KeepsAspect = true, CatchesTouches = false });

    /// <summary>A pointing hand; its position is that of the fingertip.</summary>
    public static Node Hand(this Node parent, float size)
    {
        var hand = parent.Picture("Icons/Hand", Middle(), size).Node;
        hand.Pivot = new(0.4f, 0.95f);
        return hand;
    }

    public static Image Sign(this Node parent, Sign sign, Place place, float size) =>
        parent.Part("Sign", place, (size, size)).Decorate(sign);

    /// <summary>The last part of a picture's path.</summary>
    internal static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];
}

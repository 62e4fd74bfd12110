using SkiaSharp;

namespace Kestrane.Game.Ui.Writing;

/// <summary>The game's fonts and text builders.</summary>
public static class Texts
{
    /// <summary>For titles and letter tiles.</summary>
    public static readonly Face Letters = new("LilitaOne");

    /// <summary>For numbers, names and whatever else is short.</summary>
    public static readonly Face Strong = new("Baloo2", "ExtraBold");

    /// <summary>For sentences.</summary>
    public static readonly Face Plain = new("Baloo2", "SemiBold", "ExtraBold");

    /// <summary>A label, in ink colour by default. Without a width it spans its parent.</summary>
    public static Label Text(
        this Node parent, string text, Place place, float size = 44, SKColor? color = null, float width = 0, int lines = 1)
    {
        var node = parent.Part("Text", place, (width, size * 1.3f * lines));
        if (width == 0 && node.AnchorMin.X == node.AnchorMax.X)
            Span(node);
        return node.Add(new Label
        {
            Text = text,
            FontSize = size,
            Face = lines > 1 ? Plain : Strong,
            Color = color ?? Palette.Ink,
            CatchesTouches = false,
        });
    }

    /// <summary>A label in the title font.</summary>
    public static Label Heading(
        this Node parent, string text, Place place, float size = 60, SKColor? color = null, float width = 0)
    {
        var label = parent.Text(text, place, size, color, width);
        label.Face = Letters;
        return label;
    }

    /// <summary>A white title with a thick outline and a soft shadow.</summary>
    public static Label Title(
        this Node parent, string text, Place place, float size = 120, SKColor? outline = null, float width = 0)
    {
        var label = parent.Heading(text, place, size, Palette.White, width);
        label.Outline = new(outline ?? 0xFF4A2F96, 0.1f);
        label.Drop = new(Palette.DeepNight.Fade(0.45f), new(0, -0.06f), Blur: 0.05f);
        return label;
    }

    // From edge to edge, less what the place keeps free on its side.
    static void Span(Node node)
    {
        var margin = Math.Min(30, node.Parent!.Width * 0.04f);
        node.AnchorMin = node.AnchorMin with { X = 0 };
        node.AnchorMax = node.AnchorMax with { X = 1 };
        node.SizeDelta = node.SizeDelta with { X = -margin - Math.Max(margin, Math.Abs(node.Position.X)) };
    }
}

/*
 * Gives the console one set of plates, sizes and colours, and two helpers that each hang a new
 * child on a parent and return the component on it, not the node. LiveText, for one, stands on the
 * veil and prints its label through here.
 */
using SkiaSharp;

namespace Kestrane.Game.Ui.Testers;

/// <summary>The console's look: dark, in small print. Its texts are not translated.</summary>
static class SheetParts
{
    public const float TextSize = 38;

    public static readonly SKColor Faint = Palette.White.Fade(0.6f);

    public static readonly Plate Ground =
        new(Palette.Night, Palette.DeepNight) { Corner = 48, Rim = Palette.White.Fade(0.2f), RimWidth = 3 };

    /// <summary>The background of overlays.</summary>
    public static readonly Plate Veil = new(Palette.Night.Fade(0.85f), Palette.DeepNight.Fade(0.85f)) { Corner = 32 };

    /// <summary>
    /// Nearly clear white, so it lightens what lies beneath instead of hiding it.
    /// </summary>
    public static readonly Plate Line = new(Palette.White.Fade(0.08f), Palette.White.Fade(0.08f)) { Corner = 24 };

    public static readonly Plate Action = new(Skin.Violet.Foot, Skin.Violet.Foot) { Corner = 24 };

    /// <summary>The background of text fields.</summary>
    public static readonly Plate Hole =
        new(Palette.DeepNight, Palette.DeepNight) { Corner = 24, Rim = Palette.White.Fade(0.25f), RimWidth = 3 };

    /// <summary>
    /// White unless a colour is given. It does not catch touches, so a label is no obstacle on a
    /// part that should be tapped.
    /// </summary>
    public static Label Print(this Node parent, string text, Place place, SKColor? color = null) =>
        parent.Part("Text", place).Add(new Label
        {
            Text = text,
            IsVerbatim = true,
            FontSize = TextSize,
            MinSize = 28,
            LineHeight = 1,
            Face = Texts.Plain,
            Color = color ?? Palette.White,
            Align = Align.Left,
            CatchesTouches = false,
        });

    /// <summary>
    /// The caller names the child here, and touches stay at the field's default.
    /// </summary>
    public static TextField Entry(this Node parent, string name, Place place) =>
        parent.Part(name, place).Add(new TextField { Face = Texts.Plain, FontSize = TextSize, Color = Palette.White });
}

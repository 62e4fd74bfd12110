/*
 * Draws the icon in two layers of the same size, the tile first because it would otherwise cover
 * the letter.
 */
using Kestrane.Game.Ui.Paint;
using SkiaSharp;

namespace Kestrane.Desktop;

/// <summary>The window icon: a gold letter tile.</summary>
sealed record AppIcon : Painting
{
    static readonly Sign letter = new("M8.7 6V17M15.3 6L9.6 11.5L15.3 17");

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        Plates.GoldTile.Paint(canvas, size);
        letter.Paint(canvas, size);
    }
}

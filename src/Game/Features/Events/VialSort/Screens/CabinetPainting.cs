/*
 * Paints the cabinet's back in layers: the frame, then, clipped to the area inside its rim, the
 * boards and seams, a glow near the bottom and a dark line along the edge. The order counts, as
 * later layers lie over earlier ones and the clip keeps them off the rim.
 */
using SkiaSharp;

namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>The cabinet without its planks: a wooden frame around a back of boards, lit from below.</summary>
sealed record CabinetPainting : Painting
{
    const float BoardWidth = 124;

    public override float Bleed => VialSortVisuals.Cabinet.Bleed;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var frame = VialSortVisuals.Cabinet;
        frame.Paint(canvas, size);
        var back = SKRect.Inflate(SKRect.Create(size), -frame.RimWidth, -frame.RimWidth);
        // The corner shrinks by the rim's width, so the inner curve runs parallel to the outer
        // one.
        using var inside = new SKRoundRect(back, frame.Corner - frame.RimWidth);
        canvas.ClipRoundRect(inside, antialias: true);

        using var lighter = Brush.Flat(Palette.White.Fade(0.035f));
        using var seam = Brush.Flat(Palette.DeepNight.Fade(0.45f));
        // The last board may be too wide: on a back of 300, boards start at 0, 124 and 248, and
        // the clip cuts the third.
        for (var board = 0; board * BoardWidth < back.Width; board++)
        {
            var left = back.Left + board * BoardWidth;
            canvas.DrawRect(left - 2, back.Top, 4, back.Height, seam);
            if (board % 2 == 0)
                canvas.DrawRect(left, back.Top, BoardWidth, back.Height, lighter);
        }

        using var light = Brush.Glow(new(back.MidX, back.Bottom - 120), back.Width * 0.75f, 0x904FE0C8);
        canvas.DrawRect(back, light);
        using var shade = Brush.Line(Palette.DeepNight.Fade(0.35f), 26);
        canvas.DrawRoundRect(inside, shade);
    }
}

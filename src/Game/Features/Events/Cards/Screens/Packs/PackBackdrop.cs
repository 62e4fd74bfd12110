using SkiaSharp;

namespace Kestrane.Game.Features.Events.Cards.Screens.Packs;

/// <summary>The dark stage that packs open on. It hides all below, which then need not be drawn.</summary>
sealed record PackBackdrop : Painting
{
    public override bool IsOpaque => true;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var middle = new SKPoint(size.Width / 2, size.Height / 2);
        using var dark = Brush.Ball(middle, middle.Length, 0xFF5B35B8, Palette.DeepNight);
        canvas.DrawPaint(dark);
        var rng = new Rng(7);
        for (var i = 0; i < 90; i++)
        {
            using var light = Brush.Flat(Palette.White.Fade(rng.Range(0.15f, 0.7f)));
            canvas.DrawCircle(rng.Range(0, size.Width), rng.Range(0, size.Height), rng.Range(1.5f, 4), light);
        }
    }
}

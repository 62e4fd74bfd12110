/*
 * Paints the backdrop from back to front: sky, sunburst, clouds and headlands, then the water over
 * their feet. All heights are counted from the horizon, so moving it moves the whole view.
 */
using SkiaSharp;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens.Sea;

/// <summary>Sky and open sea.</summary>
/// <param name="Horizon">How far from the top the water begins.</param>
sealed record Lagoon(float Horizon) : Painting
{
    const string Headland = "M-230 0L-96-70L-18-122Q0-132 18-122L115-58L230 0Z";
    const string Wave = "M-36 0q18 12 36 0q18 12 36 0";

    public override bool IsOpaque => true;

    public override bool TakesTime => Horizon > 300;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var sky = Brush.Down(0, Horizon, 0xFF2A8CF0, 0xFF7CCBFB, 0xFFBCEBF4, 0xFFFFF3D0);
        canvas.DrawRect(-1, -1, size.Width + 2, Horizon + 2, sky);
        Sunburst.Draw(canvas, new(size.Width / 2, Horizon - 60), Math.Max(700, size.Width / 2), 0x60FFFFFF, count: 18);

        using var white = Brush.Down(-80, 40, Palette.White.Fade(0.9f), Palette.White.Fade(0.5f));
        using var rock = Brush.Down(-130, 0, 0xFF6FB8D8, 0xFFA8E0E8);
        // Pairs go outwards from the middle until they are 200 past the edge. A width of 1080
        // gives one pair, at 420; a width of 2400 gives two, at 420 and 940.
        for (var away = 420f; away < size.Width / 2 + 200; away += 520)
        {
            canvas.Stamp(Woodland.Cloud, size.Width / 2 - away, Horizon - 150, 1, white);
            canvas.Stamp(Woodland.Cloud, size.Width / 2 + away, Horizon - 180, 0.9f, white);
            canvas.Stamp(Headland, size.Width / 2 - away, Horizon + 2, 0.9f, rock);
            canvas.Stamp(Headland, size.Width / 2 + away + 40, Horizon + 2, 1.1f, rock);
        }
        PaintWater(canvas, size);
    }

    void PaintWater(SKCanvas canvas, SKSize size)
    {
        // A low strip of water still gets the gradient of a deep one, so its colours are not
        // squeezed together.
        var depth = Math.Max(900, size.Height - Horizon);
        using var water = Brush.Down(Horizon, Horizon + depth, 0xFF7FF0E8, 0xFF22C0E0, 0xFF1A9CD8, 0xFF137CCA, 0xFF0C56AC);
        canvas.DrawRect(-1, Horizon, size.Width + 2, size.Height, water);

        using var crest = Brush.Line(Palette.White.Fade(0.25f), 5);
        // The same seed for each paint keeps the waves in their places.
        var random = new Rng(4);
        for (var waves = (int)(size.Width * depth / 20000); waves > 0; waves--)
        {
            // Nearer waves lie lower and are larger, from about 0.42 up to 1.5.
            var near = random.Range(0.02f, 1);
            canvas.Stamp(Wave, random.Range(0, size.Width), Horizon + near * depth, 0.4f + near * 1.1f, crest);
        }
    }
}

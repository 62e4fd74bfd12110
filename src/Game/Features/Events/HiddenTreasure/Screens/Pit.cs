using SkiaSharp;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Screens;

/// <summary>The earth below the tiles, with its pebbles, in a frame of sandstone.</summary>
sealed record Pit : Painting
{
    public const float Rim = 24;

    const float AreaOfAPebble = 5200;

    static readonly FramedPanel frame =
        new(0xFF3E1E0C, 0xFF5A3016) { RimTop = 0xFFFAD48C, RimFoot = 0xFFB4742E, Lip = 0xFF5E3010, RimWidth = Rim, Corner = 40 };

    public override float Bleed => frame.Bleed;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        frame.Paint(canvas, size);
        using var light = Brush.Flat(0x888A562C);
        using var dark = Brush.Flat(0x88241006);
        var random = new Rng(12);
        for (var i = 0; i < size.Width * size.Height / AreaOfAPebble; i++)
        {
            var (x, y) = (random.Range(2 * Rim, size.Width - 2 * Rim), random.Range(2 * Rim, size.Height - 2 * Rim));
            canvas.DrawOval(x, y, random.Range(3f, 11), random.Range(2f, 7), i % 2 == 0 ? light : dark);
        }
    }
}

/*
 * Paints the pit in layers, each over the one before: the frame with its earth, then scattered
 * pebbles, then faint outlines of fossils. Pebbles are counted by area and placed by a generator,
 * while fossils stand at fixed shares of the size, so both follow the panel's dimensions. Nothing
 * is kept between paints.
 */
using SkiaSharp;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Screens;

/// <summary>The earth below the tiles, with its pebbles and fossils, in a frame of sandstone.</summary>
sealed record Pit : Painting
{
    public const float Rim = 24;

    const float AreaOfAPebble = 5200;
    const string Ammonite = "M0 0a6 6 0 0 1 12 0a12 12 0 0 1-24 0a19 19 0 0 1 38 0a27 27 0 0 1-54 0h14";
    const string Fish = "M-46 0H28M-26-16v32M-8-22v44M10-20v40M28-20L54 0L28 20ZM-46 0l-16-16v32Z";
    const string Bone = "M-30-6a11 11 0 1 0-12 6a11 11 0 1 0 12 6H30a11 11 0 1 0 12-6a11 11 0 1 0-12-6Z";

    static readonly FramedPanel frame =
        new(0xFF3E1E0C, 0xFF5A3016) { RimTop = 0xFFFAD48C, RimFoot = 0xFFB4742E, Lip = 0xFF5E3010, RimWidth = Rim, Corner = 40 };

    // As parts of the width and the height.
    static readonly (string Outline, float X, float Y)[] fossils =
        [(Ammonite, 0.16f, 0.2f), (Fish, 0.72f, 0.3f), (Bone, 0.3f, 0.64f), (Ammonite, 0.84f, 0.76f)];

    public override float Bleed => frame.Bleed;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        frame.Paint(canvas, size);
        using var light = Brush.Flat(0x888A562C);
        using var dark = Brush.Flat(0x88241006);
        // Starting from the same seed at each paint keeps the pebbles where they were.
        var random = new Rng(12);
        // One pebble for every 5200 of area: 520 by 520 gives 52.
        for (var i = 0; i < size.Width * size.Height / AreaOfAPebble; i++)
        {
            // Centres keep 48 from the edges, so that even a pebble with a radius of 11 stays
            // clear of the rim's 24.
            var (x, y) = (random.Range(2 * Rim, size.Width - 2 * Rim), random.Range(2 * Rim, size.Height - 2 * Rim));
            canvas.DrawOval(x, y, random.Range(3f, 11), random.Range(2f, 7), i % 2 == 0 ? light : dark);
        }

        using var chalk = Brush.Line(0x40E8C898, 5);
        foreach (var (outline, x, y) in fossils)
            canvas.Stamp(outline, x * size.Width, y * size.Height, 1, chalk);
    }
}

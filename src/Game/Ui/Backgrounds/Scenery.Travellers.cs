/*
 * Draws balloons, animals, a rainbow, a shooting star and drifting leaves or snow over what was
 * painted before. Apart from Drift, the methods move the origin with Stand and paint fixed shapes
 * around it, where the order of the calls decides which part covers the ends of another. Drift
 * scatters many copies of one small outline with a constant seed, so a repaint at the same size
 * looks the same.
 */
using SkiaSharp;

namespace Kestrane.Game.Ui.Backgrounds;

// What moves through a landscape, or hangs in its sky.
sealed partial class Scenery
{
    /// <summary>A hot-air balloon.</summary>
    public void Balloon(float across, float level, float scale, SKColor cloth, SKColor stripe)
    {
        using var at = Stand(across, level, scale);
        using var ropes = Brush.Line(0xFF7A5440, 2);
        // The ropes reach 2 units into both the cloth and the basket, which are painted later and
        // hide their ends.
        Draw("M-16 70L-11 96M16 70L11 96", ropes);
        Shade("M-18 72C-40 40-70 14-70-22C-70-110 70-110 70-22C70 14 40 40 18 72Z", cloth, cloth.Mix(Palette.Ink, 0.3f));
        Fill("M-12 72C-60-10-52-76-4-88C-26-60-24 0-4 72ZM12 72C60-10 52-76 4-88C26-60 24 0 4 72Z", stripe);
        Shade("M-14 94H14L11 116H-11Z", 0xFFD89858, 0xFF8C5434);
    }

    /// <summary>Three camels, one behind the other.</summary>
    public void Caravan(float across, float level, SKColor color)
    {
        using var legs = Brush.Line(color, 5);
        for (var camel = 0; camel < 3; camel++)
        {
            // Followers walk 118 units further left and 5 lower; the divisions turn units into the
            // fractions that Stand expects.
            using var at = Stand(across - camel * 118 / width, level + camel * 5 / height);
            Draw("M-28-40L-35-20L-33 0M-20-40L-17-20L-22 0M14-40L12 0M20-42L27-22L26 0", legs);
            Fill("M-38-46Q-38-62-24-66Q-10-92 6-68Q20-56 30-58Q36-62 36-80"
                + "Q38-90 48-87L62-81Q62-74 48-75Q48-46 24-38Q-4-30-38-46Z", color);
            Fill("M-22-69Q-10-88 3-71V-50H-22Z", camel == 1 ? 0xFF2B9AA0 : 0xFFE8485C);
        }
    }

    /// <summary>A stag in outline.</summary>
    public void Stag(float across, float level, SKColor color)
    {
        using var at = Stand(across, level, 0.85f);
        using var limbs = Brush.Line(color, 6);
        using var antlers = Brush.Line(color, 3);
        Draw("M32-54L40-28L36 0M22-52L24 0M-20-52L-22 0M-12-52L-8 0", limbs);
        Draw("M-32-112Q-46-128-42-150M-40-126L-54-134M-28-112Q-10-124-10-148M-17-123L-3-127M-12-136L-22-146", antlers);
        // Painted last, so that the body covers the roots of legs and antlers.
        Fill("M42-66L48-76L36-76Q6-74-14-80L-24-104L-14-114L-34-114L-56-100Q-54-93-40-96Q-36-56-18-48Q14-42 38-50Z", color);
    }

    public void Rainbow(float across, float level, float radius)
    {
        using var at = Stand(across, level);
        SKColor[] bands = [0xFFFF6070, 0xFFFFA850, 0xFFFFE868, 0xFF78E080, 0xFF58B0FF, 0xFFA880F8];
        foreach (var (index, color) in bands.Index())
        {
            // Bands are 20 wide and their radii 20 apart, so they touch without overlapping; at
            // 0.6 opacity an overlap would show as a seam. A radius of 430 leaves 330 for the
            // innermost.
            using var band = Brush.Line(color.Fade(0.6f), 20);
            var reach = radius - index * 20;
            canvas.DrawArc(new(-reach, -reach, reach, reach), 180, 180, useCenter: false, band);
        }
    }

    public void ShootingStar(float across, float level)
    {
        using var at = Stand(across, level);
        using var tail = Brush.Across(0, 220, Palette.White, Palette.White.Fade(0));
        Draw("M0 4A4 4 0 0 1-3-3L220-96Z", tail);
    }

    /// <summary>Leaves, petals or snow in the air, from a level down to the lower edge.</summary>
    public void Drift(int count, float highest, float size, params SKColor[] colors)
    {
        var random = new Rng(17);
        for (count = (int)(count * width / 1080); count > 0; count--)
        {
            using var at = Stand((float)random.Unit(), random.Range(highest, 1), size * random.Range(0.5f, 1));
            canvas.RotateDegrees(random.Range(0f, 360));
            // The outline is 2 long before scaling, so a size of 17 gives leaves 17 to 34 long.
            Fill("M-1 0Q0-1.1 1 0Q0 1.1-1 0Z", random.Pick(colors));
        }
    }
}

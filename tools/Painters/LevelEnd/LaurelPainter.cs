/*
 * Composes a single symmetrical wreath, whatever the order's subject is. AngleOf turns a step
 * along the branch into an angle, PointAt puts that angle on an ellipse around (0, 0), and Branch
 * and Leaf both build on them. Paint adds a coin pile to this half, mirrors the whole and moves it
 * to the middle.
 */
using Kestrane.Painters.Rewards;

namespace Kestrane.Painters.LevelEnd;

/// <summary>Two golden branches that curve around the trophy, with heaps of coins at their feet.</summary>
public sealed class LaurelPainter : Painter
{
    const int Width = 760, Height = 460, Pairs = 7;
    const double RadiusX = 270, RadiusY = 215;

    public override IEnumerable<Artwork> Paint(Order order)
    {
        var half = Branch() + At(190, 176, Treasure.Pile(1), 0.8);
        var glints = Sparkle(-340, -120, 26) + Sparkle(335, -160, 20) + Sparkle(350, 60, 16) + Sparkle(-350, 90, 14);
        var wreath = Shadowed(half + Mirrored(half), 6, 5) + glints;
        return [new Drawing(order.Name, Width, Height, At(Width / 2, Height / 2, wreath))];
    }

    // From the foot, 70 degrees below the level of the middle, to the tip.
    static string Branch()
    {
        // Half steps give 15 points from 0 to 7. Without its closing Z the stem stays open instead
        // of running back from tip to foot.
        var stem = Enumerable.Range(0, 2 * Pairs + 1).Select(step => PointAt(AngleOf(step / 2.0)));
        return Line(Corners(stem).TrimEnd('Z'), "#C8780F", 7)
            + Repeat(Pairs, pair => Leaf(pair + 0.4, 38) + Leaf(pair + 0.4, -38)) + Leaf(Pairs, 0);
    }

    static string Leaf(double step, double spread)
    {
        var (x, y) = PointAt(AngleOf(step));
        var leaf = Shape("M0 0C-24-22-20-58 0-82C20-58 24-22 0 0Z", Treasure.Gold) + Line("M0-6V-58", "#D88A14", 3, 0.7);
        return At(x, y, leaf, 1.08 - step * 0.035, AngleOf(step) + spread);
    }

    /// <summary>
    /// Step 0 gives 70 and step 7 gives -38.5, which is above the middle because y grows downwards.
    /// </summary>
    static double AngleOf(double step) => 70 - step * 15.5;

    static (double X, double Y) PointAt(double degrees) =>
        (RadiusX * Math.Cos(double.DegreesToRadians(degrees)), RadiusY * Math.Sin(double.DegreesToRadians(degrees)));
}

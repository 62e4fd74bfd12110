/*
 * Yields two pictures of the same star on equal canvases, so that the full one fits its socket.
 * Both are layers of Star, which fills and strokes the one Outline that Tip computes.
 */
namespace Kestrane.Painters.Mascot;

/// <summary>The stars of the rating prompt: "Full" in gold, and "Empty", the socket that it drops into.</summary>
public sealed class RatingStarPainter : Painter
{
    const int Side = 256;

    static string Outline => Corners(Enumerable.Range(0, 10).Select(Tip));

    public override IEnumerable<Artwork> Paint(Order order)
    {
        yield return Picture("Full",
            At(0, 10, Star("#B85B0A", 34)) + Star("#F59A1E", 34) + Star("#FFD84E", 16) + Repeat(5, Facet)
            + Line("M-20-40L-4-76", White, 10, 0.85) + Circle(-58, -22, 6, White, 0.85));
        yield return Picture("Empty", At(0, 6, Star(White, 34)) + Star("#B9A6E6", 34) + At(0, 4, Star("#D9CDF6", 20)));

        Drawing Picture(string name, string shapes) =>
            new($"{order.Name}/{name}", Side, Side, At(Side / 2, Side / 2 + 2, shapes));
    }

    /// <summary>
    /// Even indexes are the outer points and odd ones the notches, clockwise from the top: Tip(0)
    /// is (0, -104).
    /// </summary>
    static (double X, double Y) Tip(int index)
    {
        var (sin, cos) = Math.SinCos(index * Math.PI / 5);
        var radius = index % 2 == 0 ? 104 : 54;
        return (radius * sin, -radius * cos);
    }

    /// <summary>
    /// The stroke has the colour of the fill, so it rounds the corners but also enlarges the star;
    /// a smaller rounding on top leaves a rim.
    /// </summary>
    static string Star(string colour, double rounding) => Stroked(Shape(Outline, colour), colour, rounding);

    /// <summary>
    /// Shades the half of a point that lies clockwise of its tip.
    /// </summary>
    static string Facet(int point) => Shape(Corners((0, 0), Tip(2 * point), Tip(2 * point + 1)), "#FFA826", 0.6);
}

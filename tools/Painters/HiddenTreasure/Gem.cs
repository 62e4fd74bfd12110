/*
 * Draws a gem, and the hollow it fits, as shapes around (0, 0). Cut picks the corners for a size
 * and Outline scales them to units; Draw and DrawSocket both start from there, so a gem matches
 * its hollow. Draw spans facets between two outlines of the same gem, which works because both
 * list the same corners in the same order.
 */
namespace Kestrane.Painters.HiddenTreasure;

/// <summary>A cut stone that covers some tiles of the board.</summary>
sealed record Gem(string Kind, int Width, int Height)
{
    /// <summary>The units that a tile measures in a gem's drawing.</summary>
    public const int Cell = 150;

    /// <summary>
    /// Comes off the whole width and height, so 15 units stay free on each side: a 2 x 1 gem
    /// measures 270 x 120.
    /// </summary>
    const double Margin = 30;

    static readonly Dictionary<string, string> colours = new()
    {
        ["ruby"] = "#F8385E",
        ["emerald"] = "#22CC7A",
        ["sapphire"] = "#2F9BFF",
        ["amethyst"] = "#A850E8",
        ["topaz"] = "#FFB020",
        ["aqua"] = "#22D4D0",
        ["rose"] = "#FF7CC4",
    };

    public string Id => $"{Kind}_{Width}x{Height}";

    /// <summary>The stone around (0, 0).</summary>
    public string Draw()
    {
        var (colour, rim) = (colours[Kind], Outline(0));
        var dark = Mix(colour, "#12063A", 0.55);
        // For a 1 x 1 gem this takes off 54 units, so the flat top is 66 wide inside a rim of 120.
        var table = Outline(Math.Min(Width, Height) * Cell * 0.36);
        return Stroked(Shape(Corners(rim), dark), dark, 7) + Repeat(rim.Length, Facet)
            + Stroked(Shape(Corners(table), Along(0, 0, 1, 1, Mix(colour, White, 0.5), colour, colour)), White, 2, 0.4)
            + Sparkle(table[0].X, table[0].Y, Math.Min(Width, Height) * Cell * 0.15);

        string Facet(int from)
        {
            var to = (from + 1) % rim.Length;
            // Corners run clockwise, so an edge's direction tells where its facet faces. A top
            // edge has angle 0 and gets cos 0.6 = 0.83, towards white; a bottom edge gets -0.83,
            // towards dark.
            var light = Math.Cos(Math.Atan2(rim[to].Y - rim[from].Y, rim[to].X - rim[from].X) + 0.6);
            return Shape(Corners(rim[from], rim[to], table[to], table[from]),
                light > 0 ? Mix(colour, White, light * 0.6) : Mix(colour, dark, -light * 0.7));
        }
    }

    /// <summary>The hollow in a door that waits for it.</summary>
    public string DrawSocket()
    {
        var outline = Corners(Outline(0));
        return At(0, 4, Line(outline, "#FFE2A8", 20)) + Stroked(Shape(outline, Down("#2A1206", "#5E3414")), "#6B3A14", 13)
            + Shape(Corners(Outline(34)), colours[Kind], 0.16);
    }

    // Clockwise from the upper left, in shares of the half size.
    (double X, double Y)[] Cut() => (Width, Height) switch
    {
        (1, 1) => [(0, -1), (1, 0), (0, 1), (-1, 0)],
        (2, 1) => [(-0.5, -1), (0.5, -1), (1, 0), (0.5, 1), (-0.5, 1), (-1, 0)],
        (_, 1) => [(-0.82, -1), (0.82, -1), (1, -0.4), (1, 0.4), (0.82, 1), (-0.82, 1), (-1, 0.4), (-1, -0.4)],
        (3, 2) => [(-0.6, -1), (0.6, -1), (1, -0.3), (0.3, 1), (-0.3, 1), (-1, -0.3)],
        (3, 3) =>
            [.. Enumerable.Range(0, 12).Select(i => Math.SinCos((i - 1) * Math.PI / 6)).Select(turn => (turn.Sin, -turn.Cos))],
        _ => [(-0.55, -1), (0.55, -1), (1, -0.55), (1, 0.55), (0.55, 1), (-0.55, 1), (-1, 0.55), (-1, -0.55)],
    };

    (double X, double Y)[] Outline(double less) =>
        [.. Cut().Select(point => (point.X * (Width * Cell - Margin - less) / 2, point.Y * (Height * Cell - Margin - less) / 2))];
}

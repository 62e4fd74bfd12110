/*
 * Holds the brushes that scene lines call by name. JigsawPainter looks up the first word of a line
 * in All and calls that brush once for each stroke, joining the shapes it returns. Short brushes
 * are written out in the table, and longer ones are methods below it; Scatter and Garland take a
 * function that draws one item and see to the placing. Numbers are read by position, so changing
 * their order in a brush changes what existing scenes mean.
 */
using static Kestrane.Painters.Jigsaw.JigsawPainter;


namespace Kestrane.Painters.Jigsaw;

/// <summary>What the scenes of the jigsaw are painted with. The comments name the numbers of a stroke.</summary>
static class SceneBrushes
{
    /// <summary>
    /// The arcs end at (118, 30), level with the start, so closing the path gives the cloud a flat
    /// base.
    /// </summary>
    const string CloudOutline =
        "M-120 30a28 28 0 0 1 8-55a46 46 0 0 1 62-30a58 58 0 0 1 106 14a40 40 0 0 1 52 24a24 24 0 0 1 10 47Z";

    /// <summary>
    /// Rainbow, confetti, flags and lights count on exactly six colours here.
    /// </summary>
    static readonly string[] bright = ["#FF6B7A", "#FFB04A", "#FFE866", "#6FDB7A", "#5AB4FF", "#A67BF0"];
    static readonly string[] leather = ["#D9485C", "#F0A53C", "#3FA878", "#3F86D6", "#8A5BD0", "#F4E2B8", "#2B9AA0", "#E8743C"];

    /// <summary>
    /// The keys are the words that scenes use, so renaming one breaks the lines that name it.
    /// Stripes come every 80 units and a remainder gets none: a width of 200 gives two.
    /// </summary>
    public static readonly Dictionary<string, Func<Stroke, string>> All = new()
    {
        // x, y, size, turn
        ["put"] = s => Shadowed(Emoji(s.Name, s[0], s[1], s[2], s[3], s.IsFlipped), 4, 4, 0.3),
        ["stand"] = s => Standing(s.Name, s[0], s[1], s[2], s.IsFlipped),

        // x, y, width, height, and for a box its corners' radius, for a scatter how many
        ["box"] = s => Rect(s[0], s[1], s[2], s[3], s.Fill, s[4]),
        ["stripes"] = s => Repeat((int)s[2] / 80, i => Rect(s[0] + i * 80, s[1], 36, s[3], s.Fill, 0, 0.3)),
        ["window"] = Window,
        ["books"] = Books,
        ["bricks"] = Bricks,
        ["stars"] = s => Scatter(s, (x, y) => Sparkle(x, y, s.Between(4, 14), s.Fill)),
        ["dots"] = s => Scatter(s, (x, y) => Circle(x, y, s.Between(3, 8), s.Fill, s.Between(0.4, 0.9))),
        ["bubbles"] = s => Scatter(s, (x, y) => Stroked(Circle(x, y, s.Between(5, 17), White, 0.14), White, 2.5, 0.6)),
        ["waves"] = s => Scatter(s, (x, y) => Line($"M{x:0} {y:0}q14-12 28 0t28 0", s.Fill, 5, 0.55)),
        ["grass"] = s => Scatter(s, (x, y) => Line($"M{x:0} {y:0}l-8-15m8 15v-21m0 21l9-14", s.Fill, 4, 0.7)),
        ["confetti"] = s => Scatter(s, (x, y) => At(x, y, Rect(-8, -4, 16, 8, bright[s.Dice.Next(6)], 2), 1, s.Between(0, 180))),

        // x, y, radius or scale, and for an oval its second radius
        ["oval"] = s => Ellipse(s[0], s[1], s[2], s[3], s.Fill),
        ["glow"] = s => Glow(s[0], s[1], s[2], s.Fill),
        ["rays"] = Rays,
        ["firework"] = Firework,
        ["cloud"] = s => At(s[0], s[1], Shape(CloudOutline, Down(s.Fill, Mix(s.Fill, "#9FB4F0", 0.25)), 0.92), s[2]),
        ["peak"] = Peak,
        ["rainbow"] = s => Repeat(6, i => Stroked(Circle(s[0], s[1], s[2] - i * 19, "none"), bright[i], 20, 0.85)),

        // across the whole picture: y, then how far it swings and where the swing begins
        ["hill"] = Hill,
        ["floor"] = Floor,
        ["flags"] = s => Garland(s, i => Shape("M-26 0H26L0 56Z", Soft(bright[i % 6]))),
        ["lights"] = s => Garland(s, i => Glow(0, 14, 40, bright[i % 6]) + Circle(0, 14, 11, Lit(bright[i % 6], 0.55))),

        // a path; for a line its width
        ["shape"] = s => Shape(s.Path, s.Fill),
        ["line"] = s => Line(s.Path, s.Fill, s[0]),
        ["haze"] = s => Blurred(16, Line(s.Path, s.Fill, s[0], 0.6)),
    };

    /// <summary>
    /// Only the middle or starting point of a thing is kept within the box, so the thing itself may
    /// reach past the edge.
    /// </summary>
    static string Scatter(Stroke s, Func<double, double, string> thing) =>
        Repeat((int)s[4], _ => thing(s.Between(s[0], s[0] + s[2]), s.Between(s[1], s[1] + s[3])));

    static string Rays(Stroke s)
    {
        // A wedge with its tip at the centre that fades to nothing at its end. With a radius of
        // 240 it grows to 40 wide, about 10 degrees, which leaves gaps between beams 22.5 degrees
        // apart.
        var beam = Shape($"M0 0L{s[2]} {-s[2] / 12:0}V{s[2] / 12:0}Z", Across(Stop(s.Fill, 0.55), Stop(s.Fill, 0)));
        return Repeat(16, i => At(s[0], s[1], beam, 1, i * 22.5)) + Glow(s[0], s[1], s[2] * 0.4, s.Fill);
    }

    static string Firework(Stroke s)
    {
        // Drawn for a radius of about 100, which is why it is scaled by s[2] / 100 below. The
        // white streak is turned by 13 degrees, about half the step between sparks, so it falls
        // between two of them.
        var spark = Line("M30 0H78", s.Fill, 5) + Circle(94, 0, 5, Lit(s.Fill, 0.7))
            + At(0, 0, Line("M20 0H52", White, 3), 1, 13);
        return Glow(s[0], s[1], s[2] * 1.3, s.Fill, 0.55) + Repeat(14, i => At(s[0], s[1], spark, s[2] / 100, i * 360 / 14.0));
    }

    /// <summary>
    /// Stands on its base line and is 600 wide at scale 1. The snow and the shade repeat corners of
    /// the outline and follow its slopes, so all three paths must change together.
    /// </summary>
    static string Peak(Stroke s) =>
        At(
            s[0],
            s[1],
            Shape("M-300 0L-126-127L-24-218Q0-240 24-218L150-104L300 0Z", s.Fill)
            + Shape("M-87-161L-24-218Q0-240 24-218L90-159L45-170L15-145L-27-173Z", White)
            + Shape("M0-229L24-218L150-104L300 0H60L-12-92L24-143Z", Night, 0.14),
            s[2]);

    static string Hill(Stroke s)
    {
        // Steps of 12 give 81 points from 0 to 960, so the crest meets both edges of the picture.
        // The two waves weigh 0.7 and 0.3, which keeps it within s[1] of s[0].
        var crest = Enumerable.Range(0, Side / 12 + 1).Select(i => i * 12.0)
            .Select(x => (x, s[0] + s[1] * (0.7 * Math.Sin(x / 130 + s[2]) + 0.3 * Math.Sin(x / 61 + 2 * s[2]))));
        // The two lower corners close the crest into an area that fills the picture down to its
        // foot.
        return Shape(Corners([.. crest, (Side, Side), (0, Side)]), s.Fill);
    }

    /// <summary>Chequered tiles that widen towards the viewer.</summary>
    static string Floor(Stroke s)
    {
        // Point spaces the rows by a power, so they deepen towards the viewer: with the floor at
        // 600, the first lines lie at 600, 648 and 714. Its row is a double because row / rows
        // would otherwise be cut to 0 for all but the last line.
        const int rows = 5, columns = 10;
        // The first colour fills the whole floor, and Tile adds only every other tile in the
        // second, so a stroke needs two colours. What reaches past the picture is cut off by its
        // edge.
        return Rect(0, s[0], Side, Side, s.Colours[0]) + Repeat(rows * columns, i => Tile(i / columns, i % columns))
            + Rect(0, s[0], Side, 70, Down(Stop(Night, 0.35), Stop(Night, 0)));

        string Tile(int row, int column) => (row + column) % 2 == 0
            ? Shape(Corners(Point(row, column), Point(row, column + 1), Point(row + 1, column + 1), Point(row + 1, column)),
                s.Colours[1])
            : "";

        (double, double) Point(double row, double column) =>
            (Side / 2 + (column - columns / 2) * 96 * (1 + row * 0.18), s[0] + (Side - s[0]) * Math.Pow(row / rows, 1.25));
    }

    static string Garland(Stroke s, Func<int, string> pendant)
    {
        // A quadratic curve goes only halfway to its control point, so 2 * s[1] makes the string
        // sag by s[1] in the middle.
        return Line($"M0 {s[0]}Q{Side / 2} {s[0] + 2 * s[1]} {Side} {s[0]}", "#FFF3D6", 4)
            + Repeat(14, i => Hang(i, (i + 0.5) / 14));

        // The same curve worked out at one point, so that pendants hang on the string: with s[0] =
        // 60 and s[1] = 80, a quarter of the way along gives 60 + 4 * 80 * 0.25 * 0.75 = 120. The
        // tilt follows the slope and is 0 in the middle.
        string Hang(int i, double along) =>
            At(along * Side, s[0] + 4 * s[1] * along * (1 - along), pendant(i), 1, (0.5 - along) * s[1] * 0.45);
    }

    static string Window(Stroke s)
    {
        var (x, y, width, height) = (s[0], s[1], s[2], s[3]);
        // The top is a half circle with a radius of half the width, so the height must be greater
        // than that. The crossbar sits where the circle meets the straight sides.
        var arch = $"M{x} {y + height}V{y + width / 2}a{width / 2} {width / 2} 0 0 1 {width} 0V{y + height}Z";
        return Shape(arch, s.Fill) + Line(arch, "#FFF3D6", 18)
            + Line($"M{x + width / 2} {y}v{height}M{x} {y + width / 2}h{width}", "#FFF3D6", 8);
    }

    static string Books(Stroke s)
    {
        var (shelf, floor) = (Rect(s[0], s[1], s[2], s[3], Down("#2E1430", "#5A2C38")), s[1] + s[3] - 16);
        // A book is at most 34 wide, so stopping there keeps the last one inside the shelf. A
        // shelf of 38 or less stays empty.
        for (var x = s[0] + 4; x < s[0] + s[2] - 34;)
        {
            var (width, height) = (s.Between(20, 34), s.Between(0.55, 0.8) * s[3]);
            // The two bands lie at 20% and 80% of the book's height.
            shelf += Rect(x, floor - height, width, height, Soft(leather[s.Dice.Next(leather.Length)]), 4)
                + Repeat(2, i => Rect(x, floor - height * (0.2 + 0.6 * i), width, 5, "#FFE9A0", 0, 0.8));
            x += width + 2;
        }
        // The board comes last to lie over the feet of the books, and it juts out by 6 on both
        // sides.
        return shelf + Rect(s[0] - 6, floor, s[2] + 12, 18, Down("#E0A060", "#A05A2C"), 4);
    }

    static string Bricks(Stroke s)
    {
        // One spare column covers the remainder of the division and one the shift of odd rows: a
        // width of 200 gets 4 columns, 280 less 35, where 3 would end at 175.
        var columns = (int)s[2] / 70 + 2;
        var bricks = Repeat(columns * ((int)s[3] / 38 + 1), i => Rect(
            s[0] + i % columns * 70 - i / columns % 2 * 35, s[1] + i / columns * 38, 66, 34, Lit(s.Fill, s.Between(0, 0.3)), 6));
        var wall = Rect(s[0], s[1], s[2], s[3], Shaded(s.Fill));
        // The wall is both the mortar behind the bricks and the shape that trims those that stick
        // out.
        return wall + Clipped(wall, bricks);
    }
}

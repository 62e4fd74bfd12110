/*
 * Paints a crest and three help pictures, all built from one landscape of 260 x 260 cut into four
 * pieces. Pieces count from 0 at the upper left, row by row, so index % 2 is the column and index
 * / 2 the row. Outline walks round a piece with one Edge for each side, and Face clips the whole
 * landscape to it. Board shows the placed pieces in their frame and Loose a single one around (0,
 * 0).
 */
using Kestrane.Painters.Rewards;

namespace Kestrane.Painters.Jigsaw;

/// <summary>The jigsaw's crest and the three pictures that explain it, all made of the pieces of one small landscape.</summary>
sealed class JigsawPropPainter : Painter
{
    const int Side = 130;

    // The landscape is cut two by two. A side bulges outwards (1), inwards (-1) or is flat; clockwise from the top.
    static readonly int[][] sides = [[0, 1, -1, 0], [0, 0, 1, -1], [1, -1, 0, 0], [-1, 0, 0, 1]];

    public override IEnumerable<Artwork> Paint(Order order) =>
    [
        new Drawing($"{order.Name}/Crest", 1000, 480, Crest()),
        Step(order, "Earn", HelpPicture.WonLevel() + At(320, 235, Loose(1), 1.05, 12)),
        Step(order, "Drag", At(165, 172, Board(placed: [0, 1, 2]))
            + At(352, 190, Loose(3), 0.9, 14) + Shadowed(Emoji("backhand-index-pointing-up", 385, 265, 130, -20), 4, 4)),
        Step(order, "Finish", At(175, 165, Board(placed: [0, 1, 2, 3]), 0.95, -6)
            + Glow(335, 230, 125, "#FFE08A") + At(335, 240, Chest.Kinds["gold"].Open(), 0.72) + Sparkle(400, 90, 24)),
    ];

    static Drawing Step(Order order, string name, string shapes) => HelpPicture.Of($"{order.Name}/Help{name}", shapes);

    static string Crest()
    {
        string[] bands = ["#FF6B7A", "#FFB04A", "#FFE866", "#6FDB7A", "#5AB4FF", "#A67BF0"];
        // The circles are centred below the picture's lower edge, so only an arch shows. Each is
        // 25 wide at steps of 24, which leaves no gaps.
        return Repeat(bands.Length, i => Stroked(Circle(500, 500, 420 - i * 24, "none"), bands[i], 25, 0.9))
            + Emoji("cloud", 130, 420, 250) + Emoji("cloud", 870, 420, 250, mirrored: true)
            + Emoji("balloon", 90, 200, 150, -14) + Emoji("kite", 905, 170, 160)
            + At(500, 300, Board(placed: [0, 1, 2]), 1.05, -5) + At(745, 330, Loose(3), 1.15, 18) + At(250, 330, Loose(1), 1, -20)
            + Sparkle(290, 80, 30) + Sparkle(730, 60, 22);
    }

    static string Landscape() =>
        Rect(0, 0, 260, 260, Down("#3FA0F5", "#D8F4FF")) + Emoji("sun", 200, 58, 84) + Emoji("cloud", 60, 48, 76)
        + Shape("M0 170Q70 120 150 165T260 150V260H0Z", Down("#A4E27A", "#3FA850"))
        + Emoji("castle", 92, 140, 130) + Emoji("tulip", 30, 226, 50) + Emoji("rabbit", 200, 205, 76);

    /// <summary>
    /// Draws the outlines of all four pieces, placed or not, so an empty place shows which piece
    /// belongs there.
    /// </summary>
    static string Board(int[] placed) =>
        Rect(-146, -146, 292, 292, Treasure.Gold, 16) + Rect(-133, -133, 266, 266, "#35125F", 6)
        + At(-Side, -Side, Each(placed, Face) + Repeat(4, index => Line(Outline(index), "#2A124A", 2.5, 0.6)));

    /// <summary>A piece around (0, 0).</summary>
    static string Loose(int index) =>
        At(-Side * (index % 2 + 0.5), -Side * (index / 2 + 0.5),
            At(0, 7, Line(Outline(index), "#C9A8E0", 10)) + Line(Outline(index), White, 10) + Face(index));

    static string Face(int index) => Clipped(Shape(Outline(index), White), Landscape());

    static string Outline(int index) =>
        $"M{index % 2 * Side} {index / 2 * Side}" + Repeat(4, turn => Edge(turn, sides[index][turn])) + "Z";

    /// <summary>
    /// Turn 0 runs right, 1 down, 2 left and 3 up. A bulging side is 52 + 26 + 52 = 130 long, the
    /// same as a flat one, so four edges end at the start. The knob is symmetrical, so the
    /// neighbour, which draws it in the other direction, gets the same curve.
    /// </summary>
    static string Edge(int turn, int bulge)
    {
        var (sin, cos) = Math.SinCos(turn * Math.PI / 2);
        return bulge == 0
            ? $"l{Point(Side, 0)}"
            : $"l{Point(52, 0)}c{Point(-26, 40)} {Point(52, 40)} {Point(26, 0)}l{Point(52, 0)}";

        // Turns the step into the edge's direction. With turn 1 and bulge 1, (-26, 40) becomes "40
        // -26": 40 to the right, which is outwards there.
        string Point(double along, double outwards) =>
            $"{along * cos + outwards * bulge * sin:0} {along * sin - outwards * bulge * cos:0}";
    }
}

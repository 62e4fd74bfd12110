/*
 * Yields nine fill levels, the two broken halves and the crack, all on the same 640 by 560 canvas,
 * so they can replace or cover one another without an offset. Pig stacks the layers from back to
 * front, and Coins fills the belly row by row. Belly serves both as a painted shape and as the
 * outline to which other layers are clipped.
 */
namespace Kestrane.Painters.PiggyBank;

/// <summary>A pig of pink glass: "Pig0" (empty) to "Pig8" (full), and the two halves that it breaks into.</summary>
public sealed class PigPainter : Painter
{
    const int Fullest = 8;
    const string Pink = "#FF8FB8";
    const string Rose = "#E2508C";
    /// <summary>
    /// Must run from the upper edge (y = 0) to the lower one (y = 560), since Paint closes it along
    /// the left or right side of the canvas to cut out a half.
    /// </summary>
    const string Crack = "M310 0L296 130L338 200L280 262L334 330L286 392L322 450L304 560";

    public override IEnumerable<Artwork> Paint(Order order)
    {
        for (var level = 0; level <= Fullest; level++)
            yield return Picture($"Pig{level}", Pig(level));

        // Both halves are cut from the same empty pig along the same line, so they fit together
        // exactly.
        yield return Picture("PigLeft", Clipped(Shape(Crack + "H0V0Z", White), Pig(0)));
        yield return Picture("PigRight", Clipped(Shape(Crack + "H640V0Z", White), Pig(0)));
        yield return Picture("Crack", Clipped(Belly(White), Line(Crack, "#8A1E52", 9) + At(5, 0, Line(Crack, White, 3))));

        Drawing Picture(string name, string shapes) =>
            new($"{order.Name}/{name}", 640, 560, shapes) { Edge = name == "Crack" ? 0 : Drawing.FirmEdge };
    }

    /// <summary>
    /// The coins lie between two coats of the belly: an opaque one behind, and a glassy one in
    /// front that is thin in the middle and dense at the rim. Their clipping ellipse is 18 smaller
    /// than the belly each way, which leaves the thickness of the glass.
    /// </summary>
    static string Pig(int level) =>
        Line("M92 270C30 270 18 206 56 200C92 196 84 254 26 238", Rose, 17)
        + Leg(222, 404, Rose) + Leg(408, 404, Rose) + Ear(470, 150, 26, Rose)
        + Leg(158, 418, Pink) + Leg(346, 424, Pink)
        + Belly(Around(0.42, 0.4, 0.7, "#FFE3EE", "#FFB3D0", "#F56AA2"))
        + Clipped(Ellipse(304, 290, 214, 170, White), Coins(level))
        + Belly(Outward(Stop(Pink, 0.06), Stop(Pink, 0.12, 0.72), Stop(Pink, 0.6, 0.9), Stop(Rose, 0.95)))
        + Line("M122 246C140 186 192 150 246 140", White, 20, 0.75) + Circle(114, 286, 10, White, 0.7)
        + Line("M210 446C270 464 350 462 410 438", White, 7, 0.35)
        + At(300, 122, Rect(-66, -13, 132, 26, Rose, 13) + Rect(-54, -6, 108, 12, "#701444", 6), 1, -2)
        + Face(isDelighted: level == Fullest);

    static string Belly(string fill) => Ellipse(304, 290, 232, 188, fill);

    static string Leg(double x, double y, string colour) =>
        Rect(x, y, 78, 104, Soft(colour), 30) + Rect(x + 2, y + 78, 74, 28, Shaded(Rose, 0.25), 14);

    static string Ear(double x, double y, double turn, string colour) =>
        At(x, y, Shape("M-48 26C-56-30-26-74 6-88C44-56 58-10 44 30Q0 48-48 26Z", Soft(colour))
            + Shape("M-24 18C-28-16-12-42 5-54C26-32 30-6 22 20Z", Rose, 0.7), 1, turn);

    /// <summary>
    /// The first layer hides coins and glass behind the face and fades out towards its edge;
    /// clipping keeps it inside the belly.
    /// </summary>
    static string Face(bool isDelighted) =>
        Clipped(Belly(White), Ellipse(486, 264, 150, 180, Outward(Stop(Pink), Stop(Pink, 0.95, 0.62), Stop(Pink, 0))))
        + Ear(388, 146, -8, Pink) + Glow(414, 308, 48, "#FF3D7A", 0.7)
        + Eye(432, 236, isDelighted) + Eye(500, 224, isDelighted)
        + Ellipse(522, 302, 64, 56, Soft(Rose)) + Ellipse(538, 300, 56, 52, Puffed("#FF9DC0"))
        + Ellipse(520, 300, 9, 17, "#9C2460") + Ellipse(558, 298, 9, 17, "#9C2460")
        + Line("M432 346Q452 380 486 372", "#9C2460", 9);

    static string Eye(double x, double y, bool isDelighted) =>
        isDelighted
            ? At(x, y, Line("M-16 8Q0-20 16 8", "#4A1248", 10))
            : Ellipse(x, y, 15, 22, "#4A1248") + Circle(x - 4, y - 8, 6, White);

    // Rows from the top down, so that the lower coins lie in front.
    static string Coins(int level) =>
        Repeat(level, i =>
        {
            // Row 0 is the bottom row but is painted last: at level 3 the rows come as 2, 1, 0.
            // Level 0 paints none.
            var row = level - 1 - i;
            return Repeat(8, column =>
            {
                // Odd rows shift by half a coin's spacing, 29. The wobble is computed, not random,
                // and stays within -4 to 4: row 1, column 0 gives x = 125 and wobble 3, so the
                // coin sinks by 9 and turns by 33 degrees.
                var (x, wobble) = (96 + column * 58 + row % 2 * 29, (row * 7 + column * 13) % 9 - 4);
                return Coin(x, 420 - row * 37 + wobble * 3 + Math.Abs(x - 280) * 0.07, wobble * 11);
            });
        });

    static string Coin(double x, double y, double turn) =>
        At(x, y, Ellipse(0, 7, 41, 33, "#C96A08") + Ellipse(0, 0, 41, 33, Down("#FFF0A0", "#FFC235"))
            + Ellipse(0, 0, 28, 21, Down("#F5A623", "#FFD760")), 1, turn);
}

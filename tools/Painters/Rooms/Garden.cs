/*
 * Paints the landscape behind a room, and lends its fir, boat and reeds to other painters. Draw
 * joins sky, mere and lawn from far to near, so each covers the lower edge of what lies behind it.
 * Border is separate and works in the room's coordinates, because its bushes follow the room's
 * open sides. Variation comes from Noise, and some parts count on it to return the same value for
 * the same arguments.
 */
using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms;

/// <summary>The night, the mere and the lawn that every room stands in.</summary>
static class Garden
{
    const string Shade = "#1E1448", Lamplight = "#FFE08A";

    /// <summary>
    /// Width stretches the hills and spreads the stars and tufts, but the moon, clouds, cottages
    /// and outer firs keep a fixed x, up to 3390. A narrower picture would cut them off, not move
    /// them.
    /// </summary>
    public static string Draw(double width, double height) => Sky(width) + Mere(width) + Lawn(width, height);

    /// <summary>What grows along the room's two open sides, in the room's coordinates; it blooms once the room is done.</summary>
    public static string Border(bool isTended) =>
        Each([Plane.Left, Plane.Right], wall => Repeat(17, i => wall.Put(20 + i * 64, Shell.Size + 74, -74,
            Bush(i + (wall == Plane.Left ? 40 : 0), isTended))));

    /// <summary>
    /// Tiers go from the bottom up, each 50 higher and drawn at 1, 0.81, 0.62 and 0.43 of full
    /// size, so each overlaps the one below.
    /// </summary>
    public static string Fir(double x, double y, double scale) =>
        At(x, y, Rect(-9, -30, 18, 40, Shade, 4) + Repeat(4, tier => At(0, -20 - tier * 50,
            Shape("M0-130Q30-50 84-8Q50 6 30-2Q0 18-30-2Q-50 6-84-8Q-30-50 0-130Z", Across("#4C3E9A", "#261A5C")),
            1 - tier * 0.19)), scale);

    public static string Boat() =>
        Ellipse(0, 26, 120, 12, Shade, 0.4) + Shape("M-110-18Q0-44 116-24Q0 4-110-18Z", "#3A2450")
        + Shape("M-112-20Q0 2 120-26Q96 28 40 28H-70Q-104 20-112-20Z", Down("#C8647A", "#7A3560"))
        + Line("M-112-20Q0 2 120-26", "#F0C8B8", 6) + Line("M-10-20L-90 44", "#D8A888", 6);

    /// <summary>
    /// Nine blades stand 13 apart and lean from -24 to 24 like a fan; blades 1, 4 and 7 carry a
    /// head. As x is a seed for their size, moving a clump also reshapes it.
    /// </summary>
    public static string Reeds(double x, double y, double scale) =>
        At(x, y, Repeat(9, i => At(i * 13 - 52, 0,
            Shape("M-4 0Q-2-70 10-130Q6-60 5 0Z", "#2A2466") + (i % 3 == 1 ? Rect(4, -160, 11, 44, "#54305E", 6) : ""),
            0.7 + Noise(i, x) * 0.5, (i - 4) * 6)), scale);

    static string Sky(double width) =>
        Rect(0, 0, width, 1100, Down("#2C1F66", Stop("#6A46A8", 1, 0.4), Stop("#B868A4", 1, 0.72), "#F5A088"))
        + Repeat(170, i => Circle(Noise(i) * width, Noise(i, 1) * 640, 1.2 + Noise(i, 2) * 2.2, White, 0.3 + Noise(i, 3) * 0.6))
        + Repeat(14, i => Sparkle(Noise(i, 21) * width, 180 + Noise(i, 22) * 300, 8 + Noise(i, 23) * 8, "#FFF3D6"))
        + Glow(2880, 500, 340, "#FFF0C0", 0.5) + Circle(2880, 500, 92, Soft("#FFF6DA"))
        + Each([(-30, -24, 18), (26, 22, 24), (34, -40, 10)],
            pit => Circle(2880 + pit.Item1, 500 + pit.Item2, pit.Item3, "#E8CCB8", 0.4))
        + Cloud(430, 600, 1.3) + Cloud(820, 740, 0.8) + Cloud(2700, 610, 1) + Cloud(3200, 740, 1.2);

    static string Cloud(double x, double y, double scale) =>
        At(x, y, Shape("M-210 0q-8-38 44-42q14-48 76-36q40-58 108-18q64-14 78 40q56-8 66 26q52 0 48 30Z",
            Down(Stop("#FFC8D0", 0.5), Stop("#E88AB0", 0.12))), scale);

    /// <summary>
    /// The lights on the water use the same Noise(i) as the cottages, and 162 plus half their width
    /// of 16 is the cottages' 170, so each stays below its house. The moon's streaks start 5
    /// further left and grow 10 wider at each step, which keeps them centred under the moon at 2880
    /// as they fade from 0.6 to 0.2.
    /// </summary>
    static string Mere(double width) =>
        Shape($"M0 900L260 760L420 850L620 730L900 900H2500L2760 800L2960 880L3200 750L{width} 860V1100H0Z",
            Down("#8E58AC", "#B46CA4"))
        + Hill(width, 980, 70, "#7A4C9E", "#6A429A")
        + Repeat(11, i => Cottage(170 + i * 58 + Noise(i) * 20, 1026 + Noise(i, 4) * 14))
        + Rect(0, 1040, width, 320, Down("#D888A8", "#5A3C9A"))
        + Repeat(11, i => Rect(162 + i * 58 + Noise(i) * 20, 1050, 16, 70, Down(Stop(Lamplight, 0.5), Stop(Lamplight, 0))))
        + Repeat(11, i => Rect(2880 - 70 + Noise(i) * 50 - i * 5, 1056 + i * 18, 90 + i * 10, 5, "#FFF0C0", 3, 0.6 - i * 0.04))
        + At(380, 1170, Boat(), 0.9);

    static string Cottage(double x, double y) =>
        At(x, y, Rect(-22, -26, 44, 40, "#5A3A8E") + Shape("M-28-24L0-50L28-24Z", "#472C7A") + Glow(0, -8, 22, Lamplight, 0.6)
            + Rect(-5, -15, 10, 13, "#FFF0B8", 2), 0.7 + Noise(x) * 0.5);

    /// <summary>
    /// Goes from the far bank to the near one. The reeds come before the first hill, which hides
    /// their feet, and the firs stand between the two hills.
    /// </summary>
    static string Lawn(double width, double height) =>
        Each([250, 760, 2700, 3080], x => Reeds(x, 1330, 1)) + Hill(width, 1310, -30, "#46408E", "#2E2A70")
        + Each([40, 150, 3180, 3290, 3390], x => Fir(x, 1380 + Noise(x) * 70, 1.2 + Noise(x, 1) * 0.6))
        + Hill(width, 1600, 60, "#322A74", Shade) + Rect(0, height - 2, width, 2, Shade)
        + Each([-1, 1], side => Path(width / 2, side))
        + Repeat(90, i => Tuft(Noise(i, 8) * width, 1420 + Noise(i, 9) * 420))
        + Repeat(36, i => Firefly(Noise(i, 5) * width, 1300 + Noise(i, 6) * 560));

    // Stepping stones lead from the room to a lantern.
    static string Path(double middle, int side) =>
        Glow(middle + side * 1130, 1570, 330, Lamplight, 0.3, 120)
        + Repeat(9, i => Ellipse(middle + side * (800 + i * 100), 1610 + 44 * Math.Sin(i * 0.8), 42, 17, Soft("#6E62A8"), 0.85))
        + At(middle + side * 1130, 1540, Ellipse(0, 0, 24, 9, Shade) + Rect(-6, -270, 12, 270, Across("#4A3C86", Shade), 4)
            + Glow(0, -304, 170, Lamplight, 0.7) + Shape("M-18-270L-28-336H28L18-270Z", Down("#FFFBE0", "#FFC86A"))
            + Shape("M-38-334L0-368L38-334Z", "#2E2068") + Rect(-22, -274, 44, 10, "#2E2068", 4));

    static string Tuft(double x, double y) => Line($"M{x:0} {y:0}l-9-16m9 16l1-24m-1 24l11-17", "#5654A4", 3.5, 0.5);

    /// <summary>
    /// The minus binds before the remainder, and C# keeps its sign: for i 0, 1 and 2 the height is
    /// 0, -14 and 0, so the middle ball stands higher. The seed varies the sizes and the places of
    /// the flowers.
    /// </summary>
    static string Bush(int seed, bool isTended) =>
        Repeat(3, i => Circle(i * 24 - 24, -i % 2 * 14, 26 + Noise(seed, i) * 12, Puffed(isTended ? "#35806E" : "#3C4678")))
        + (isTended
            ? Repeat(4, i => Circle(Noise(i, seed) * 70 - 35, Noise(seed, i + 5) * 40 - 30, 6,
                i % 2 == 0 ? "#FF9AB8" : "#FFE9A0"))
            : "");

    /// <summary>
    /// Each T mirrors the control point before it, so the edge swings up and down by turns over
    /// four quarters of the width. The curve reaches half way to its control point: a rise of 60
    /// gives crests 48 above y and dips 48 below, and a negative rise starts with a dip. The shape
    /// is closed at 1920, whatever the height given to Draw.
    /// </summary>
    static string Hill(double width, double y, double rise, string top, string bottom) =>
        Shape($"M0 {y}Q{width / 8} {y - rise * 1.6} {width / 4} {y}T{width / 2} {y}T{width * 0.75} {y}T{width} {y}V1920H0Z",
            Between(0, y - 100, 0, y + 340, top, bottom));

    static string Firefly(double x, double y) => Glow(x, y, 18, "#FFE08A", 0.5) + Circle(x, y, 2.6, "#FFF8D8", 0.9);
}

/*
 * Draws the four framed views and the buoy for the subjects that Paint tells apart. A view is a
 * string of SVG shapes laid from back to front, which View clips to a rounded frame. By day, dusk
 * and night the sky comes first, then what hangs in it, then the water, which covers all that
 * reaches below the horizon, and last the islands. The won view has its own backdrop and does not
 * follow Horizon.
 */
using Kestrane.Painters.Rewards;

namespace Kestrane.Painters.SurvivalRun;

/// <content>The framed views on the run's cards.</content>
public sealed partial class IslandPainter
{
    const double ViewWidth = 824;
    const double ViewHeight = 444;
    const double Horizon = 262;

    /// <summary>
    /// The clip lets shapes run over the edges, as the hills do from -40 to 900 in a width of 824.
    /// </summary>
    static Drawing View(Order order, string shapes) =>
        new(order.Name, ViewWidth, ViewHeight, Clipped(Rect(0, 0, ViewWidth, ViewHeight, White, 44), shapes)) { Scale = 1.2 };

    static string DayView() =>
        Sky("#2A8CF0", "#7CCBFB", "#FFF3D0") + Beams(412, 220, 0.16) + Clouds(White, 0.85)
        + Water("#6FB8D8", "#7FF0E8", "#159FD6") + At(440, 336, TreasureIsland(), 0.9);

    /// <summary>
    /// The sun reaches down to 324, but the water hides it from 262 on. Its reflections narrow from
    /// 140 to 50 and move right by half of that, so they stay centred on 610.
    /// </summary>
    static string DuskView() =>
        Sky("#5A3AA0", "#F08A7E", "#FFD89A") + Glow(610, 250, 260, "#FFE9A0") + Circle(610, 250, 74, "#FFF3C4")
        + Clouds("#FFC2B0", 0.6) + Water("#9A5CB4", "#F0A08E", "#2A4C9C")
        + Repeat(6, i => Rect(540 + i * 9, 276 + i * 22, 140 - i * 18, 7, "#FFF3C4", 4, 0.7 - i * 0.09))
        + At(690, 274, Tinted(TreasureIsland(), "#5A3AA0", 0.4), 0.34)
        + At(292, 384, Ring(0, 190, 44, 0.3) + Ring(0, 140, 30, 0.45));

    /// <summary>
    /// Remainders scatter the stars without a random generator, so the picture comes out the same
    /// each time. Star 3 is at 24 + 131 and 18 + 143, with size 9; none is lower than 207.
    /// </summary>
    static string NightView() =>
        Sky("#101A52", "#2A3C94", "#6A6AC8") + Repeat(26, i => Sparkle(24 + i * 307 % 790, 18 + i * i * 37 % 190, 3 + i % 4 * 2))
        + Glow(700, 90, 130, "#FFF3C4", 0.5) + Emoji("crescent-moon", 700, 90, 120)
        + Water("#2C3A88", "#3A62B8", "#0E2A6C")
        + At(400, 346, Tinted(SleepingIsland(), "#1E2A78", 0.3), 0.9) + At(730, 350, Tinted(Boat(), "#1E2A78", 0.35), 0.7);

    static string WonView() =>
        Rect(0, 0, ViewWidth, ViewHeight, Around(0.5, 0.4, 0.7, "#FFF8D0", "#8FDCFB", "#2A8CF0")) + Beams(412, 170, 0.22)
        + Rect(0, 290, ViewWidth, 160, Down("#7FF0E8", "#159FD6"))
        + Ellipse(412, 440, 500, 136, White, 0.4) + Ellipse(412, 446, 470, 126, sand)
        + Standing("palm-tree", 96, 384, 330) + Standing("palm-tree", 734, 384, 310, mirrored: true)
        + At(226, 340, Treasure.Pile(2), 0.7) + At(600, 340, Treasure.Pile(2), 0.7)
        + Sparkle(250, 70, 22) + Sparkle(590, 100, 26) + Sparkle(545, 40, 12);

    /// <summary>
    /// Ground and palms repeat the numbers of TreasureIsland, so move them in both.
    /// </summary>
    static string SleepingIsland() =>
        Ellipse(0, 6, 350, 86, White, 0.2) + Ellipse(0, 0, 318, 72, sand) + Ellipse(0, -32, 250, 52, Down("#9BE26A", "#45AE4E"))
        + Standing("palm-tree", -210, -16, 270) + Standing("palm-tree", 220, -16, 240, mirrored: true)
        + At(0, -90, Chest.Kinds["red"].Shut(), 0.95) + Standing("crab", 140, 34, 76) + Emoji("zzz", 96, -226, 96);

    /// <summary>
    /// A stroke of 56 on radius 98 makes a ring from 70 to 126, the radii of the four red pieces.
    /// </summary>
    static string Buoy() =>
        Shadowed(Stroked(Circle(0, 0, 98, "none"), "#F4F0FF", 56), 8, 6, 0.35)
        + Repeat(4, i => At(0, 0, Shape("M-40-119A126 126 0 0 1 40-119L22-66A70 70 0 0 0-22-66Z", "#F5485E"), 1, 45 + i * 90))
        + Line("M-96-44A106 106 0 0 1-10-105", White, 10, 0.55) + Line("M112 30A116 116 0 0 1-30 112", Night, 14, 0.12);

    /// <summary>
    /// Two units more than the horizon, so that no seam shows where the water begins.
    /// </summary>
    static string Sky(params string[] colours) => Rect(0, 0, ViewWidth, Horizon + 2, Down(colours));

    static string Beams(double x, double y, double opacity) => Motifs.Beams(x, y, 16, 600, 112, White, opacity);

    static string Clouds(string colour, double opacity) =>
        Motifs.Cloud(110, 110, 0.8, colour, opacity) + Motifs.Cloud(740, 80, 0.65, colour, opacity);

    static string Water(string hills, string far, string near) =>
        Shape($"M-40 {Horizon}L60 190Q76 178 92 190L220 {Horizon}ZM640 {Horizon}L770 200Q784 192 798 202L900 {Horizon}Z", hills)
        + Rect(0, Horizon, ViewWidth, ViewHeight - Horizon, Down(far, near))
        + Repeat(14, i => At(30 + i * 241 % 780, 290 + i * 53 % 140, Line("M-24 0q12 9 24 0q12 9 24 0", White, 4, 0.25)));
}

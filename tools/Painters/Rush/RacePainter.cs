/*
 * Draws two pictures as strings of SVG shapes, joined with + so that later shapes cover earlier
 * ones. Paint names both after the order. Wing and Watch are built around (0, 0), and At moves
 * them into the picture together, the wings behind.
 */
namespace Kestrane.Painters.Rush;

/// <summary>The rush's header: a race under bunting, and a winged stopwatch whose hand the game adds.</summary>
public sealed class RacePainter : Painter
{
    const double Width = 1080;
    const double Height = 640;

    static readonly string[] pennants = ["#FF5C7A", "#FFD15C", "#6CC4FF", "#7BE07A", White];

    /// <summary>
    /// At 276 the watch stands below the middle of 480, because its knob reaches 246 up but its
    /// case 180 down: it fills 30 to 456.
    /// </summary>
    public override IEnumerable<Artwork> Paint(Order order) =>
    [
        new Drawing($"{order.Name}/Race", Width, Height, Race()),
        new Drawing($"{order.Name}/Watch", 760, 480, At(380, 276, Wing() + Mirrored(Wing()) + Watch())) { Edge = 0.16 },
    ];

    static string Race() =>
        Motifs.Pennants(50, Width - 50, 180, 110, pennants) + Pole(50) + Pole(Width - 50)
        + Standing("rabbit", 92, 630, 160, mirrored: true) + Standing("turtle", 990, 634, 160, mirrored: true)
        + Sparkle(230, 330, 20) + Sparkle(860, 300, 26);

    /// <summary>
    /// Stripes are 38 high and repeat after 76, which leaves white gaps of 38; the last ends at
    /// 562, above the pole's end at 610.
    /// </summary>
    static string Pole(double x) =>
        Rect(x - 13, 170, 26, 440, White, 13)
        + Repeat(5, i => Shape($"M{x - 13} {220 + i * 76}l26-20v38l-26 20Z", "#F2455E"))
        + Circle(x, 166, 26, Puffed("#FFC53D"));

    static string Wing() =>
        Shadowed(Repeat(4, i => At(130, 56 - i * 26, Feather(150 + i * 36), 1, 8 - i * 13)), 6, 6, 0.3);

    static string Feather(double length) =>
        Shape($"M0-26Q{length * 0.6}-22 {length}-44Q{length + 6} 34 0 32Z", Down(White, Stop(White, at: 0.5), "#C8BCF4"));

    /// <summary>
    /// The two slanted knobs come first, so that the case hides their inner ends. The pink sector
    /// covers 60 degrees left of the top, two of twelve marks.
    /// </summary>
    static string Watch()
    {
        var gold = Along(0.2, 0, 0.8, 1, "#FFF2A8", "#FFC53D", "#E0861A");
        var knob = Rect(-14, -204, 28, 50, "#D07A10") + Rect(-30, -216, 60, 30, Down("#FF8A8A", "#E02E4E"), 12);
        return At(0, 0, knob, 0.94, 42) + At(0, 0, knob, 0.94, -42)
            + Rect(-22, -214, 44, 60, "#D07A10") + Rect(-52, -246, 104, 46, gold, 18)
            + Shadowed(Circle(0, 8, 172, "#A85A10") + Circle(0, 0, 172, gold), 8, 8)
            + Circle(0, 0, 142, "#B86A14") + Circle(0, 2, 136, Down("#E4DAFA", White, White))
            + Shape("M0 2V-134A136 136 0 0 0-118-66Z", "#FF5C7A", 0.35)
            + Repeat(12, i =>
                At(0, 2, Line(i % 3 == 0 ? "M0-118V-94" : "M0-118V-106", "#43307E", i % 3 == 0 ? 13 : 8), 1, i * 30))
            + Line("M-138-74A156 156 0 0 1-60-144", White, 10, 0.7) + Sparkle(128, -120, 30);
    }
}

/*
 * Builds pictures by joining strings of shapes, where a later shape covers an earlier one. Paint
 * picks the picture by the order's subject: the emblem and the lightning return early, and the
 * rest share one landscape, in which isClear chooses between stars with a comet and clouds with
 * rain. The inn is drawn once for the landscape but used twice, upright and as the reflection that
 * Mere turns over. Shore ties the parts together, since the sky ends and the water starts there.
 */
using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms;

/// <summary>
/// Paints Quillmere Inn from outside, for the scenes that play in no room: dark in the "storm" of the first night, or lit up
/// under the "comet". A tall window shows the middle 1080 units, a wide one the middle 1440 of the height. The "emblem" is
/// the inn alone, and the "lightning" is what strikes behind it.
/// </summary>
public sealed class BackdropPainter : Painter
{
    const double Width = 2560;
    const double Height = 1920;
    const double Middle = Width / 2;
    const double Shore = 1240;
    const string Bolt = "M20 0L-50 170L0 166L-70 340L-30 336L-80 500L30 300L-16 304L56 130L6 134L44 0Z";

    public override IEnumerable<Artwork> Paint(Order order)
    {
        if (order.Subject == "emblem")
            return [new Drawing(order.Name, 1100, 1100, Emblem()) { Scale = 0.7 }];
        if (order.Subject == "lightning")
            return [new Drawing(order.Name, 200, 560, At(110, 30, Blurred(12, Line(Bolt, "#CFC8FF", 26, 0.8)) + Shape(Bolt, "#FFF9E0")))];
        // A subject that is none of the three named ones gets the stormy picture.
        var isClear = order.Subject == "comet";
        // Under the comet the inn stands further off, to leave it the sky.
        var inn = At(0, 0, new InnFront(isRestored: isClear) { HasDome = isClear }.Draw(), isClear ? 0.68 : 1);
        var shapes = Sky(isClear) + (isClear ? Stars() + Comet() : Clouds()) + Hills()
            + (isClear ? Glow(Middle, Shore - 300, 800, "#FFB86A", 0.35, 520) : "")
            + Mere(isClear, inn) + At(Middle, Shore - 50, inn) + Foreground() + (isClear ? "" : Rain());
        return [new Drawing(order.Name, Width, Height, shapes) { Scale = 0.7, Quality = 82 }];
    }

    static string Sky(bool isClear) =>
        Rect(0, 0, Width, Shore,
            isClear ? Down("#150C38", "#2E2070", "#6A45B0", "#E88A9A") : Down("#1A1538", "#37306A", "#6A5F9C"));

    static string Stars()
    {
        // The fixed seed repeats the same stars at every run. The numbers are drawn in sequence,
        // so one more call here would move the stars that follow it.
        var random = new Random(21);
        return Repeat(260, _ => Circle(random.Next((int)Width), random.Next(1000), 1.5 + 2.5 * random.NextDouble(), White, 0.75))
            + Repeat(22, _ => Sparkle(random.Next((int)Width), random.Next(800), random.Next(9, 20), "#FFF3D6"));
    }

    /// <summary>
    /// The head lies at (0, 0) with the tail to its right, and the turn of -14 then lifts the tail.
    /// The five streaks fan out to y -125, -73, -21, 31 and 83, ending by turns at x 760 and 950,
    /// and the head comes last to cover their roots.
    /// </summary>
    static string Comet() =>
        At(Middle - 360, 640, turn: -14, shapes:
            Blurred(14, Shape("M0-26Q420-110 1150-190L1200 110Q420 70 0 26Z", Across(Stop("#9FE8FF", 0.8), Stop("#B58CFF", 0))))
            + Blurred(4, Repeat(5, i => Shape($"M0-9Q400 {i * 26 - 60} {760 + i % 2 * 190} {i * 52 - 125}Q400 {i * 26 - 40} 0 9Z",
                Across(White, Stop("#CFF4FF", 0)))))
            + Glow(0, 0, 150, "#BFF0FF") + Circle(0, 0, 24, White) + Sparkle(0, 0, 78));

    static string Clouds()
    {
        var random = new Random(4);
        return Glow(Middle + 330, 470, 420, "#CFC8FF", 0.55)
            + Repeat(46, i => Glow(random.Next((int)Width), random.Next(60, 620), 380, i % 3 == 0 ? "#7A72AE" : "#1C1740", 0.8, 130));
    }

    static string Hills() =>
        Shape("M0 1010Q380 820 820 1010T1700 980T2560 930V1300H0Z", Down("#4A3790", "#33256E"))
        + Shape("M0 1150Q420 1040 800 1150Q1280 1080 1760 1150Q2200 1030 2560 1140V1300H0Z", Down("#2B2466", "#1D1748"))
        + Repeat(34, i => Garden.Fir(i * 76 + Noise(i) * 50, Shore - 44 - Noise(i, 2) * 40, 0.6 + Noise(i, 1) * 0.9));

    static string Emblem() =>
        At(560, 930, Ellipse(-10, 24, 530, 62, Down("#3E7C74", "#2E2068")) + new InnFront(isRestored: true).Draw());

    /// <summary>
    /// The scale of -.62 turns the inn over: a point 500 above its origin lands 310 below Shore +
    /// 30. Stripes in the water's own colour then cut the reflection into ripples. Their 680 is
    /// Height - Shore, which keeps the share in Mix in step with the depth, and as they are at most
    /// 9.4 thick in steps of 12 they never touch. The bank comes later, to cover the line where the
    /// reflection begins.
    /// </summary>
    static string Mere(bool isClear, string inn)
    {
        var water = isClear ? "#6A4AA8" : "#453D80";
        return Rect(0, Shore, Width, Height - Shore, Down(water, "#150C38"))
            + Faded(isClear ? 0.4 : 0.25, Transformed($"translate({Middle} {Shore + 30}) scale(1 -.62)", inn))
            + Repeat(46, i =>
                Rect(0, Shore + 44 + i * 12, Width, 3 + i / 7.0, Mix(water, "#150C38", (44 + i * 12) / 680.0), 0, 0.8))
            + Repeat(70, i => Ellipse(Middle + (Noise(i) - 0.5) * 760 * (i % 2 * 2 + 1), Shore + 70 + Noise(i, 1) * 450,
                30 + Noise(i, 2) * 70, 3.5, isClear && i % 2 == 0 ? "#FFD08A" : "#A99CE8", 0.35))
            + Shape($"M0 {Shore - 54}H{Width}v60Q{Middle} {Shore + 90} 0 {Shore + 10}Z", Down("#2E3470", "#1D1748"))
            + At(Middle, Shore, Shape("M-70-30H70L96 44H-96Z", "#7A6E9E") + Jetty());
    }

    static string Jetty() =>
        Each([-104, 92], x => Rect(x, 40, 14, 110, "#2E2450", 5))
        + Repeat(5, i => Rect(-92 - i * 5, 42 + i * 15, 184 + i * 10, 13, Mix("#8A6A84", "#5E4670", Noise(i)), 4))
        + At(290, 130, Garden.Boat(), 1.1);

    static string Foreground() =>
        Each([(120, 1700), (700, 1660), (1880, 1640), (2420, 1700)], at => Garden.Reeds(at.Item1, at.Item2, 1.7));

    static string Rain()
    {
        var random = new Random(2);
        // The drops form one path, each with its own M, so a single line element with one colour
        // and opacity holds all 520.
        return Line(Repeat(520, _ => $"M{random.Next((int)Width)} {random.Next((int)Height)}l-18 62"), "#CFD4FF", 2.5, 0.3);
    }
}

/*
 * Composes one large picture of an inn by the water in two moods, chosen by the order's subject.
 * Paint joins the layers from back to front, and that order matters: hills hide low stars, the
 * water and its bank cover the feet of hills and inn, and rain falls over the whole. The methods
 * that scatter things start their own random generator with a fixed number, so the picture repeats
 * and a change in one layer leaves the others in place.
 */
namespace Kestrane.Painters.Cast;

/// <summary>
/// Paints Quillmere Inn from outside, for the scenes that play in no room: dark in the "storm" of the first night, or lit up
/// under the "comet". A tall window shows the middle 1080 units, a wide one the middle 1440 of the height.
/// </summary>
public sealed class BackdropPainter : Painter
{
    const double Width = 2560;
    const double Height = 1920;
    /// <summary>
    /// The things that matter stay near here, because windows crop the picture: the inn spans 885
    /// to 1675, inside the 740 to 1820 that a tall window shows.
    /// </summary>
    const double Middle = Width / 2;
    const double Shore = 1240;

    public override IEnumerable<Artwork> Paint(Order order)
    {
        // Any subject other than "comet" gives the storm; no subject is refused.
        var isClear = order.Subject == "comet";
        var shapes = Sky(isClear) + (isClear ? Stars() + Comet() : Clouds()) + Hills()
            + At(Middle, Shore - 50, Inn(isLit: isClear)) + Mere(isClear) + (isClear ? "" : Rain());
        return [new Drawing(order.Name, Width, Height, shapes) { Scale = 0.7, Quality = 82 }];
    }

    static string Sky(bool isClear) =>
        Rect(0, 0, Width, Shore,
            isClear ? Down("#150C38", "#2E2070", "#6A45B0", "#E88A9A") : Down("#1A1538", "#37306A", "#6A5F9C"));

    static string Stars()
    {
        // Stars are strewn down to 1000, and the hills painted later cover the lowest.
        var random = new Random(21);
        return Repeat(260, _ => Circle(random.Next((int)Width), random.Next(1000), 1.5 + 2.5 * random.NextDouble(), White, 0.75))
            + Repeat(22, _ => Sparkle(random.Next((int)Width), random.Next(800), random.Next(9, 20), "#FFF3D6"));
    }

    /// <summary>
    /// The comet is drawn lying down, its head at (0, 0) and its tail to the right, and tilted as a
    /// whole by the turn. Tail, streaks and head follow each other so that the bright core ends up
    /// on top.
    /// </summary>
    static string Comet() =>
        At(Middle - 230, 520, turn: -22, shapes:
            Blurred(14, Shape("M0-26Q420-110 1150-190L1200 110Q420 70 0 26Z", Across(Stop("#9FE8FF", 0.8), Stop("#B58CFF", 0))))
            + Blurred(4, Repeat(5, i => Shape($"M0-9Q400 {i * 26 - 60} {760 + i % 2 * 190} {i * 52 - 125}Q400 {i * 26 - 40} 0 9Z",
                Across(White, Stop("#CFF4FF", 0)))))
            + Glow(0, 0, 150, "#BFF0FF") + Circle(0, 0, 24, White) + Sparkle(0, 0, 78));

    /// <summary>
    /// The pale glow comes first, so the dark clouds drift across it; the lightning goes over both.
    /// </summary>
    static string Clouds()
    {
        var random = new Random(4);
        return Glow(Middle + 330, 470, 420, "#CFC8FF", 0.55)
            + Repeat(
            46, i => Glow(random.Next((int)Width), random.Next(60, 620), 380, i % 3 == 0 ? "#7A72AE" : "#1C1740", 0.8, 130))
            + Line($"M{Middle + 380} 400l-60 150l55 10l-85 170l45 5l-50 130", "#FFF6D0", 9);
    }

    static string Hills() =>
        Shape("M0 1010Q380 820 820 1010T1700 980T2560 930V1300H0Z", Down("#4A3790", "#33256E"))
        + Shape("M0 1150Q420 1040 800 1150Q1280 1080 1760 1150Q2200 1030 2560 1140V1300H0Z", Down("#2B2466", "#1D1748"))
        + Each([-1080, -900, -720, -490, 480, 700, 930, 1120], x =>
            Tinted(Emoji("evergreen-tree", Middle + x, Shore - 175, 250 + x % 7 * 9), "#1D1748", 0.72));

    /// <summary>
    /// Drawn around the middle of its foot, with its base at y = 10 so that the bank overlaps it
    /// slightly.
    /// </summary>
    static string Inn(bool isLit)
    {
        var (wall, roof) = isLit ? ("#C9A6B8", "#7A3560") : ("#7E739F", "#3B2C5E");
        // The dome is shown under the comet only. It is put down before the roof, whose upper edge
        // at -450 hides its flat base at -440.
        var dome = Shape("M70-440a125 135 0 0 1 250 0Z", Puffed("#3FA8A8")) + Shape("M150-440L172-572H204L200-440Z", "#FFD98A")
            + Line("M180-490L120-590", "#E8B04A", 24);
        // In the storm one window is lit, the lower one at -185; the lamp above the door burns in
        // both moods.
        return (isLit ? Glow(0, -170, 620, "#FFB86A", 0.35, 380) + dome : "")
            + Rect(-260, -530, 56, 150, Soft(roof)) + Rect(-350, -290, 700, 300, Soft(wall))
            + Shape("M-395-280L-310-450H330L395-280Z", Soft(roof))
            + Shape("M-115 10V-350L0-480L115-350V10Z", Soft(Lit(wall, 0.15))) + Line("M-135-335L0-488L135-335", Shaded(roof), 28)
            + Each([-280, -185, 185, 280], x => Window(x, -245, isLit) + Window(x, -125, isLit || x == -185))
            + Window(0, -350, isLit) + Shape("M-48 10V-95a48 48 0 0 1 96 0V10Z", Soft("#2B7A86"))
            + Glow(0, -175, 90, "#FFC86A") + Circle(0, -175, 13, "#FFF0B8");
    }

    /// <summary>
    /// Takes the middle of the window's upper edge; the glow goes first to lie around the pane and
    /// not over it.
    /// </summary>
    static string Window(double x, double y, bool isLit) =>
        (isLit ? Glow(x, y + 40, 85, "#FFC86A", 0.6) : "")
        + Rect(x - 28, y, 56, 80, isLit ? Down("#FFF0B8", "#FFB84A") : "#282050", 12)
        + Line($"M{x} {y}v80M{x - 28} {y + 36}h56", "#4A3468", 5);

    static string Mere(bool isClear)
    {
        var random = new Random(9);
        // Even glints stay within 380 units of the middle, below the inn, and turn golden under
        // the comet like a reflection of its lights. Odd ones are spread three times as wide, up
        // to 1140.
        return Rect(0, Shore, Width, Height - Shore, Down(isClear ? "#6A4AA8" : "#453D80", "#150C38"))
            + Shape($"M0 {Shore - 50}H{Width}v60Q{Middle} {Shore + 70} 0 {Shore + 10}Z", "#1D1748")
            + Repeat(70, i => Ellipse(Middle + random.Next(-380, 380) * (i % 2 * 2 + 1), Shore + random.Next(60, 520),
                random.Next(30, 110), 4, isClear && i % 2 == 0 ? "#FFD08A" : "#A99CE8", 0.35));
    }

    static string Rain()
    {
        var random = new Random(2);
        // The streaks form a single path and so share one line with one opacity.
        return Line(Repeat(520, _ => $"M{random.Next((int)Width)} {random.Next((int)Height)}l-18 62"), "#CFD4FF", 2.5, 0.3);
    }
}

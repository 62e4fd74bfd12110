/*
 * Draws single objects from fixed outlines around 0, 0, a few of them in a colour passed in.
 * Hero.Craft picks the method; both clocks share Dial, and Balloon looks its digit up in a table
 * of strokes. The order of the parts in a sum is the order of painting, so later parts cover
 * earlier ones.
 */
namespace Kestrane.Painters.Cards.Heroes;

/// <summary>Single things that the emoji set lacks, or has only as a square picture.</summary>
static class Curios
{
    const string Gold = "#FFC52E";
    const string Wood = "#A8622C";
    const string Ink = "#3A2C58";

    static readonly Dictionary<string, string> digits = new()
    {
        ["1"] = "M-18-22L4-38V36",
        ["2"] = "M-22-20Q-18-38 2-38Q24-36 22-16Q18 2-22 36H24",
        ["3"] = "M-20-28Q-10-40 4-38Q32-28 8-5H-2Q34 0 22 26Q6 46-22 28",
        ["4"] = "M12 36V-38L-26 14H28",
        ["5"] = "M20-38H-16L-20-4Q22-16 23 14Q18 48-22 30",
    };

    public static string Balloon(string digit, string colour) =>
        Line("M0 62Q-14 80 6 98", "#D8D0F0", 3) + Shape("M0 52L-11 70H11Z", Shaded(colour))
        + Shape("M0 60Q-70 36-70-26A70 70 0 0 1 70-26Q70 36 0 60Z", Puffed(colour)) + Line("M-52-40Q-46-66-24-77", White, 8, 0.5)
        + At(0, -20, Line(digits.GetValueOrDefault(digit) ?? throw Hero.Unknown("digit", digit), White, 16));

    /// <summary>
    /// Forty discs wind outwards by 20 degrees each. Growth runs from about 0.12 at i = 0 to 1 at i
    /// = 39 and scales both distance and size, so the coil keeps its proportions. The small discs
    /// must come first, for each larger one to overlap those before it.
    /// </summary>
    public static string Ammonite(string colour) => Repeat(40, i =>
    {
        var growth = Math.Pow(1.055, i - 39);
        var (x, y) = Polar.Point(i * 20 + 160, 62 * growth);
        return Stroked(Circle(x + 10, y - 10, 35 * growth, Puffed(i % 2 == 0 ? colour : Lit(colour))), Shaded(colour, 0.45), 2);
    });

    public static string CuckooClock() =>
        Line("M-24 40V74M24 40V62", Gold, 3) + Ellipse(-24, 84, 9, 14, Puffed(Wood)) + Ellipse(24, 72, 9, 14, Puffed(Wood))
        + Shape("M-58-30L0-84L58-30V50H-58Z", Soft("#D9904A")) + Line("M-76-24L0-90L76-24", "#C8303C", 17)
        + Circle(0, -50, 17, Ink) + Emoji("bird", -6, -52, 46) + Dial(0, 8, 35);

    public static string ClockTower() =>
        Rect(-36, -10, 72, 106, Soft("#E8B878")) + Line("M-14 34V90M14 34V90", Shaded("#E8B878", 0.5), 7)
        + Shape("M-50-50L0-100L50-50Z", Soft("#2F9CA8")) + Rect(-46, -52, 92, 76, Soft("#F5D098"), 5) + Dial(0, -14, 30);

    public static string CowboyHat() =>
        Shape("M-54 30L-44-48Q-22-66 0-48Q22-66 44-48L54 30Z", Soft("#C8844C")) + Shape("M-51 2Q0 18 51 2L54 30H-54Z", "#6A3616")
        + Shape("M-98-6Q-70 34 0 28Q70 34 98-6Q104 64 0 68Q-104 64-98-6Z", Soft("#B0682F")) + Emoji("star", 0, 14, 32);

    public static string ChefsHat() =>
        Each(Polar.Parse("-48,-22 48,-22 0,-42"), puff => Circle(puff.X, puff.Y, 46, Puffed("#F4F0FC")))
        + Shape("M-56-6H56L50 60H-50Z", Across("#F8F4FF", "#D8D0EC")) + Line("M-24 6V46M0 2V46M24 6V46", "#BCB0DC", 4)
        + Rect(-55, 54, 110, 30, Soft("#F0586A"), 8);

    /// <summary>
    /// The rays turn about 0, 34, the centre of the half sun, from -78 to 78 degrees.
    /// </summary>
    public static string Sunset() =>
        Repeat(7, i => At(0, 34, Line("M0-76V-94", "#FFB030", 10), 1, i * 26 - 78))
        + Shape("M-62 34A62 62 0 0 1 62 34Z", Down("#FFE060", "#FF6A3C"))
        + Line("M-90 44H90", "#7A5BD0", 14) + Line("M-54 66H54", "#FF9A5C", 11) + Line("M-24 86H24", "#FFC060", 10);

    /// <summary>
    /// The main cable sags to -5 in the middle, halfway between its ends at -60 and its control
    /// point at 50. The hangers start on that curve and end behind the deck, which is therefore
    /// drawn last.
    /// </summary>
    public static string Bridge() =>
        Rect(-98, 56, 196, 26, Soft("#38A8F0"), 12) + Line("M-96 16Q-66 2-50-60Q0 50 50-60Q66 2 96 16", "#F0485A", 6)
        + Line("M-26-20V28M0-6V28M26-20V28M-72 0V28M72 0V28", "#F0485A", 4)
        + Each([-50, 50], x => Rect(x - 8, -74, 16, 140, Soft("#E02848"), 5)) + Rect(-100, 24, 200, 14, Soft("#FFB030"), 5);

    /// <summary>
    /// The marks follow the radius, but the hands keep their size, and the long one reaches 20 from
    /// the centre. At radius 30 the marks lie at 22.8, just beyond it; on a much smaller dial the
    /// hand would cross them.
    /// </summary>
    static string Dial(double x, double y, double radius) =>
        Stroked(Circle(x, y, radius, "#FFF9EC"), Gold, 5)
        + Each(Polar.Ring(12, radius * 0.76), mark => Circle(x + mark.X, y + mark.Y, 1.8, Ink))
        + At(x, y, Line("M0-20V0L12 7", Ink, 4));
}

/*
 * Draws a treasure chest, shut or open, as SVG text. Kinds holds the ready-made colourings; Shut
 * and Open join the same box, rim and lock with either the closed lid or a raised lid and a heap
 * of coins. The other shades are mixed from Light, Dark and Metal whenever they are needed, so a
 * new kind only has to name its base colours. The text is joined from back to front, and that
 * order matters.
 */
namespace Kestrane.Painters.Rewards;

/// <summary>A chest with metal bands and a jewel in its lock, about 200 wide, around (0, 0).</summary>
public sealed record Chest(string Light, string Dark)
{
    const string Black = "#000000";
    const string LidOutline = "M-94-4V-26Q-94-78-44-78H44Q94-78 94-26V-4Z";

    /// <summary>
    /// The first three kinds set their own metal; the others keep the golden default.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Chest> Kinds = new Dictionary<string, Chest>
    {
        ["bronze"] = new("#B8642E", "#6E3016") { Metal = "#F5A04E", Jewel = "#37C060" },
        ["silver"] = new("#8A9CCC", "#4A5890") { Metal = "#DCE6F8", Jewel = "#2FA0FF" },
        ["gold"] = new("#F2901A", "#A8480A") { Metal = "#FFD94A", Jewel = "#F0284F" },
        ["blue"] = new("#4FA3FF", "#2350C4") { Jewel = "#3FE0F0" },
        ["red"] = new("#F5566E", "#A81C42") { Jewel = "#F0284F" },
        ["violet"] = new("#A06BF5", "#5B2DB5") { Jewel = "#F05CD8" },
    };

    /// <summary>
    /// Upper coins come first, so that the lower ones overlap them.
    /// </summary>
    static readonly (double X, double Y)[] heap =
        [(0, -56), (-32, -46), (32, -47), (-60, -27), (60, -28), (-16, -28), (22, -24)];

    /// <summary>
    /// Private, as Jewel is, so only code within this record can set it, as the initialisers in
    /// Kinds do.
    /// </summary>
    string Metal { get; init; } = "#FFC93D";

    string Jewel { get; init; } = White;

    string Shine => Mix(Metal, White, 0.65);

    string Tarnish => Shaded(Mix(Metal, Dark, 0.25), 0.4);

    string Plating => Down(Shine, Stop(Metal, at: 0.4), Shaded(Metal, 0.28));

    string Band => Across(Shine, Stop(Metal, at: 0.35), Shaded(Metal, 0.25));

    public string Shut() => Box() + Lid() + Rim() + Lock(y: 2) + Sparkle(-62, -64, 13) + Sparkle(84, 6, 9);

    /// <summary>
    /// The box is painted after the heap, so its front and the rim hide the lowest edges of the
    /// coins and they seem to lie inside. The lock sits 14 lower than on a shut chest.
    /// </summary>
    public string Open() =>
        RaisedLid() + Glow(0, -30, 104, "#FFE680", 1) + Heap() + Box() + Rim() + Lock(y: 16)
        + Sparkle(-68, -70, 15) + Sparkle(66, -62, 11) + Sparkle(14, -90, 9);

    /// <summary>
    /// The outline is filled twice, first with the wood and then with the translucent Rounding.
    /// Straps and rivets follow the planks so that the joints run beneath them, and the foot plate
    /// covers the ends of the straps.
    /// </summary>
    string Box()
    {
        const string outline = "M-90-8H90L85 62Q84 74 72 74H-72Q-84 74-85 62Z";
        return Glow(0, 76, 116, Night, 0.5, 16) + Shape(outline, Down(Light, Dark)) + Shape(outline, Rounding)
            + Planks("M-87 30H87M-85 52H85") + Rect(-89, 6, 178, 10, Black, 0, 0.22)
            + Each([-60, 60], x => Strap(x, 4, 72) + Rivet(x, 28) + Rivet(x, 52))
            + Rect(-88, 65, 176, 13, Tarnish, 6) + Rect(-88, 63, 176, 12, Plating, 6);
    }

    /// <summary>
    /// The straps stand at the same x as those of the box, -60 and 60, so that they appear to
    /// continue across the rim.
    /// </summary>
    string Lid() =>
        Shape(LidOutline, Down(Lit(Light, 0.35), Stop(Light, at: 0.45), Mix(Light, Dark, 0.6))) + Shape(LidOutline, Rounding)
        + Planks("M-84-56H84M-93-34H93") + Rect(-38, -71, 76, 9, White, 5, 0.4)
        + Each([-60, 60], x => Strap(x, -80, 76) + Rect(x - 8, -73, 9, 20, White, 4, 0.55) + Rivet(x, -30));

    /// <summary>
    /// Shows the dark inside of the lid. The tarnished stroke is wider (15) than the plating over
    /// it (11) and sits 2 lower, so it shows as an edge.
    /// </summary>
    string RaisedLid() =>
        Stroked(Shape("M-86-8L-97-88Q-96-112-60-114H60Q96-112 97-88L86-8Z", Dark), Tarnish, 15)
        + Stroked(Shape("M-86-10L-97-90Q-96-114-60-116H60Q96-114 97-90L86-10Z", Down(Mix(Dark, Black, 0.35), Dark)), Plating, 11)
        + Line("M-88-86H88M-86-60H86", Black, 2.5, 0.2);

    /// <summary>
    /// The index turns each coin differently but repeatably: 0 gives -25 degrees, 1 gives -22 and 6
    /// gives -7.
    /// </summary>
    string Heap() =>
        Each(heap.Index(), coin => At(coin.Item.X, coin.Item.Y, Coin(), 1, coin.Index * 53 % 50 - 25))
        + At(-42, -20, Stone("#F0284F"), 1, -18) + At(46, -19, Stone("#2FC8F0"), 0.9, 14);

    string Rim() => Rect(-99, -9, 198, 20, Tarnish, 9) + Rect(-99, -12, 198, 19, Plating, 9) + Rivet(-86, -3) + Rivet(86, -3);

    string Lock(double y)
    {
        const string shield = "M-27-22Q0-34 27-22V10Q27 30 0 41Q-27 30-27 10Z";
        return At(0, y, At(0, 4, Shape(shield, Black, 0.25), 1.06) + Stroked(Shape(shield, Plating), Tarnish, 3)
            + Circle(0, 2, 18, Tarnish) + At(0, 2, Stone(Jewel)));
    }

    string Strap(double x, double top, double height) =>
        Rect(x - 13, top + 1, 29, height, Black, 8, 0.2) + Rect(x - 13, top, 26, height, Band, 8);

    string Rivet(double x, double y) => Circle(x, y + 1, 4.6, Tarnish) + Circle(x - 0.5, y, 3.6, Shine);

    // Darkens the sides of a face, so that it looks round.
    static string Rounding => Across(Stop(Black, 0.16), Stop(White, 0.1, 0.25), Stop(Black, 0, 0.6), Stop(Black, 0.28));

    /// <summary>
    /// Each joint is a dark line with a faint light one 2.5 below it, which makes it look like a
    /// groove.
    /// </summary>
    static string Planks(string joints) => Line(joints, Black, 2.5, 0.22) + At(0, 2.5, Line(joints, White, 1.5, 0.16));

    static string Coin() =>
        Circle(0, 2, 23, "#C96A08") + Circle(0, 0, 23, Down("#FFF0A0", "#FFC02E")) + Circle(0, 0, 16, Down("#F0A01F", "#FFD85C"))
        + At(0, 1, Treasure.Star("#FFF6C0", "#FFE070", "#E08E14"), 9);

    /// <summary>
    /// Cut from layers: a dark octagon, a light upper left half, then a smaller facet in the plain
    /// colour and a glint.
    /// </summary>
    static string Stone(string colour) =>
        Shape("M0-16L14-8V8L0 16L-14 8V-8Z", Shaded(colour, 0.35)) + Shape("M0-16L14-8L-14 8V-8Z", Mix(colour, White, 0.45))
        + Shape("M0-9L8-4.5V4.5L0 9L-8 4.5V-4.5Z", colour) + Circle(-4, -5, 2.5, White, 0.9);
}

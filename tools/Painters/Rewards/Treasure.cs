namespace Kestrane.Painters.Rewards;

/// <summary>Coins, stars and card packs, drawn around (0, 0) so that any painter can put them into its pictures.</summary>
public static class Treasure
{
    public static readonly string Gold = Down("#FFF2A8", Stop("#FFCB45", at: 0.35), "#F0941F");

    static readonly (double X, double Y, int Coins)[][] piles =
    [
        [(-26, 0, 3)],
        [(8, -14, 6), (-48, 4, 3)],
        [(0, -22, 8), (-62, -6, 5), (62, -8, 4), (-18, 14, 2)],
        [(-35, -30, 9), (38, -28, 7), (-92, -6, 5), (96, -4, 4), (-32, 14, 3)],
    ];

    /// <summary>Stacks of coins that stand on (0, 0); the size runs from 0 to 3.</summary>
    public static string Pile(int size) =>
        Glow(0, 10, 70 + size * 24, "#401800", 0.45, 28)
        + Each(piles[size], stack => Stack(stack.X, stack.Y, stack.Coins))
        + Shadowed(Emoji("coin", size > 1 ? 38 : 32, -10, 82, 10), 3, 3);

    /// <summary>A plump star with a radius of 1.</summary>
    public static string Star(string top = "#FFF08A", string foot = "#FFAE1F", string edge = "#A85408")
    {
        var outline = Corners(Enumerable.Range(0, 10).Select(i =>
            (Math.Sin(i * Math.PI / 5) * (i % 2 == 0 ? 100 : 52), -Math.Cos(i * Math.PI / 5) * (i % 2 == 0 ? 100 : 52))));
        var face = Between(0, -100, 0, 90, top, foot);
        return At(0, 0, Stroked(Shape(outline, edge), edge, 42) + Stroked(Shape(outline, face), face, 14)
            + Ellipse(-15, -25, 20, 13, White, 0.6), 0.01);
    }

    /// <summary>A wand that is bright enough for dark grounds, 208 by 208.</summary>
    public static string Wand()
    {
        const string stick = "M-76 82L24-20", grip = "M-76 82L-42 47";
        return Line(stick, "#2F6FC4", 36) + Line(stick, "#9ADBFF", 25) + Line(grip, "#F4659C", 25)
            + Line("M-78 74L12-18", White, 6, 0.7)
            + At(38, -36, Star(), 56, 14)
            + Sparkle(-56, -46, 30, "#FFE47A") + Sparkle(72, 62, 24, "#FFE47A");
    }

    /// <summary>A sealed pack of cards, 120 by 176.</summary>
    public static string Pack(string top, string foot, string dark, int stars)
    {
        var wrapper = $"M-60-80{Repeat(12, _ => "l5-7l5 7")}Q54 0 60 80{Repeat(12, _ => "l-5 7l-5-7")}Q-54 0-60-80";
        var rays = Repeat(12, i => At(0, 0, Shape("M0 0L-7-55H7Z", Down(Stop(White, 0), Stop(White, 0.75))), 1, i * 30));
        var sides = Across(Stop(dark, 0.3), Stop(White, 0.22, 0.12), Stop(White, 0, 0.3), Stop(dark, 0, 0.8), Stop(dark, 0.45));
        return Shape(wrapper, Down(Mix(top, White, 0.1), foot)) + At(0, -14, Glow(0, 0, 52, "#FFF6C8", 0.8) + rays)
            + Shape("M-58 32Q0 42 58 32L59 64H-59Z", dark, 0.82) + Line("M-57 32Q0 42 57 32", "#FFE9A0", 2.2)
            + Shape(wrapper, sides) + Seal(-79, dark) + Seal(64, dark)
            + Each([-1, 1], side => At(side * 21, -9, SmallCard(foot, dark, starSize: 8), 0.82, side * 19))
            + At(0, -15, SmallCard(foot, dark, starSize: 14))
            + Sparkle(-40, -48, 7) + Sparkle(43, -42, 5) + Sparkle(42, 22, 4)
            + Repeat(stars, i => At((i - (stars - 1) / 2.0) * 20, 50, Star(edge: dark), 7.5));
    }

    /// <summary>
    /// Shapes in a white rim over a shadow. The two are drawn apart, since a rim is lost inside another filter.
    /// </summary>
    public static string Sticker(string shapes) => Shadowed(shapes, 8, 4) + Rimmed(shapes, 5);

    static string Seal(double top, string dark) =>
        Rect(-59, top + 2, 118, 15, dark, 0, 0.3) + Rect(-59.5, top, 119, 15, Gold)
        + Line(Repeat(23, i => $"M{i * 5 - 55} {top + 3}v9"), "#B8680A", 1, 0.4);

    static string SmallCard(string colour, string dark, double starSize) =>
        Rect(-24, -29, 50, 66, dark, 8, 0.4) + Rect(-25, -32, 50, 65, White, 7)
        + Rect(-21, -28, 42, 57, Down(colour, dark), 4) + Glow(0, 0, 21, "#FFF6C8", 0.7) + At(0, 1, Star(), starSize);

    static string Stack(double x, double y, int coins) => Repeat(coins, i => At(x + (i * 7 % 5 - 2) * 1.4, y - i * 13,
        Shape("M-38-11v11a38 15 0 0 0 76 0v-11Z", Across("#E58A14", Stop("#FFC53D", at: 0.3), "#C96A08"))
        + Ellipse(0, -11, 38, 15, Down("#FFF0A0", "#FFCB45"))
        + (i == coins - 1 ? Ellipse(0, -11, 26, 9, "#F7B52E") : "")));
}

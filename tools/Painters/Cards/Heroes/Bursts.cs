/*
 * Draws fireworks, sparks and other bursts as strings of shapes around 0, 0. Firework turns a
 * shape name into the tips of its trails and leaves the drawing to Burst, except for the finale,
 * which calls Firework again for three smaller peonies. Hero.Draw adds no rim to these results;
 * Shower rims its own emoji.
 */
using Kestrane.Painters.Rewards;

namespace Kestrane.Painters.Cards.Heroes;

/// <summary>What flies apart in the air, and so has no rim as a whole.</summary>
static class Bursts
{
    /// <summary>
    /// In the star the radius swings from 106 at i = 0 to 46 at i = 3 and back, which makes five
    /// points 72 degrees apart. An unknown shape throws.
    /// </summary>
    public static string Firework(string shape, string outer, string inner) => shape switch
    {
        "peony" => Burst(Polar.Ring(22, 98), outer, inner),
        "ring" => Burst([.. Polar.Ring(24, 98).Select(tip => (tip.X, tip.Y * 0.6 - tip.X * 0.3))], outer, inner),
        "willow" => Burst(Polar.Ring(22, 88), outer, inner, bend: tip => (tip.X * 0.8, tip.Y * 0.8 - 56)),
        "spiral" => Burst(Polar.Ring(14, 96), outer, inner, bend: tip => (tip.X * 0.5 + tip.Y * 0.6, tip.Y * 0.5 - tip.X * 0.6)),
        "star" =>
            Burst([.. Enumerable.Range(0, 30).Select(i => Polar.Point(i * 12, 46 + 20 * Math.Abs(i % 6 - 3)))], outer, inner),
        "heart" => Burst([.. Enumerable.Range(0, 28).Select(i => OnHeart(i * Math.Tau / 28))], outer, inner),
        "finale" => At(-58, 30, Firework("peony", "#6CCBFF", White), 0.55) + At(60, 34, Firework("peony", "#FFC52E", White), 0.55)
            + At(0, -34, Firework("peony", outer, inner), 0.85),
        _ => throw Hero.Unknown("firework", shape),
    };

    public static string Sparkler() =>
        Line("M-62 96L8-18", "#C8C0E0", 7) + Line("M-22 30L8-18", "#7C6C96", 12) + Glow(14, -28, 100, "#FFC52E", 0.9)
        + At(14, -28, Repeat(18, i => At(0, 0, Line($"M0-16V{-48 - i % 3 * 14}", "#FFF0A0", 3), 1, i * 20)))
        + Each(Polar.Ring(7, 72), tip => Sparkle(14 + tip.X, tip.Y - 28, 10)) + Sparkle(14, -28, 34);

    public static string ShootingStar() =>
        Shape("M-56 8Q0-70 104-96Q40-30-6 70Z", Along(0, 1, 1, 0, "#FFE060", Stop("#FF7FB8", 0.7), Stop("#B98CFF", 0.1)))
        + Glow(-36, 40, 90, "#FFF0A0") + At(-36, 40, Treasure.Star(), 50, -14) + Sparkle(54, 10, 14) + Sparkle(-8, -72, 11);

    public static string Galaxy() =>
        At(0, -6, Glow(0, 0, 124, "#B060FF", 0.9, 84) + Transformed("scale(1 .66)", Repeat(120, i =>
        {
            // Three arms start 120 degrees apart, and after every third dot they move on by 7
            // degrees. The last dot, i = 119, stands at 513 degrees and radius 112.2; angles past
            // 360 simply wrap round in the sine and cosine.
            var (x, y) = Polar.Point(i / 3 * 7 + i % 3 * 120, 12 + i * 0.8 + i * 7 % 9);
            return Glow(x, y, 15, i % 2 == 0 ? "#6CCBFF" : "#FF8FD8", 0.5) + Circle(x, y, 1.5 + i % 4 * 0.6, White);
        })) + Glow(0, 0, 46, "#FFF6C8", 1, 32) + Sparkle(0, 0, 20), 1, -22);

    /// <summary>A popper that throws out an emoji many times.</summary>
    public static string Shower(string emoji)
    {
        var places = Polar.Parse("26,-30 -40,-62 78,-72 80,14 18,-92 44,56 -84,-30");
        return Rimmed(Emoji("party-popper", -42, 44, 108) + Repeat(places.Length, Piece), 3);

        // The first emoji is the largest and the others shrink from 52 to 32. The remainder
        // scatters the tilts without chance, so the same order gives the same picture.
        string Piece(int i) => Emoji(emoji, places[i].X, places[i].Y, i == 0 ? 80 : 56 - i * 4, i * 47 % 60 - 30);
    }

    static string Burst(
        (double X, double Y)[] tips, string outer, string inner, Func<(double X, double Y), (double X, double Y)>? bend = null)
    {
        var trails = Each(tips, tip =>
        {
            // This is the control point of a quadratic curve. Without a bend it lies halfway to
            // the tip, so the trail is straight; willow lifts it by 56, so its trails arch before
            // they droop.
            var (x, y) = bend?.Invoke(tip) ?? (tip.X / 2, tip.Y / 2);
            return $"M{tip.X * 0.14:0.#} {tip.Y * 0.14:0.#}Q{x:0.#} {y:0.#} {tip.X * 0.88:0.#} {tip.Y * 0.88:0.#}";
        });
        return At(0, -14,
            Line("M0 0Q-8 60 4 108", inner, 3, 0.5) + Glow(0, 0, 116, outer, 0.7) + Line(trails, outer, 4)
            + Each(tips, tip => Glow(tip.X, tip.Y, 12, outer) + Circle(tip.X, tip.Y, 4.5, Lit(outer, 0.6))
                + Circle(tip.X * 0.52, tip.Y * 0.52, 3.5, inner))
            + Sparkle(0, 0, 26));
    }

    /// <summary>
    /// The notch is at angle 0, which gives 0, -30, and the lower point at half a turn, which gives
    /// 0, 102.
    /// </summary>
    static (double X, double Y) OnHeart(double angle) =>
        (96 * Math.Pow(Math.Sin(angle), 3), -78 * Math.Cos(angle) + 30 * Math.Cos(2 * angle) + 12 * Math.Cos(3 * angle)
            + 6 * Math.Cos(4 * angle));
}

/*
 * Builds cut stones, crystal clusters and coins out of flat shapes, with light that seems to come
 * from the upper left. Gem and Pendant share Outline, which names the corners of each cut, so a
 * pendant's setting follows its stone. Coin presses its emblem into metal with the filter of
 * Exhibits.Cast, for which Hero.Draw paints it once more above its rim.
 */
namespace Kestrane.Painters.Cards.Heroes;

/// <summary>Cut stones, crystals and coins.</summary>
static class Jewels
{
    const string Gold = "#FFC52E";

    public static string Gem(string cut, string colour)
    {
        var edge = Outline(cut);
        // The flat top is the outline at 0.55 of its size, 3 higher. It keeps the order of the
        // corners, because Facet joins corner i of one to corner i of the other.
        var table = edge.Select(point => (point.X * 0.55, point.Y * 0.55 - 3)).ToArray();
        return Repeat(edge.Length, Facet) + Shape(Corners(table), Along(0, 0, 1, 1, Mix(colour, White, 0.55), colour))
            + Sparkle(-30, -34, 22);

        string Facet(int i)
        {
            var next = (i + 1) % edge.Length;
            // Corners up and to the left have negative sums and so catch light, and the 0.12 sets
            // neighbouring facets apart. For the hexagon's last facet, i = 5, the sum is about
            // -218: 0.84 less 0.12 is 0.72, which mixes in 43 percent white.
            var light = -(edge[i].X + edge[next].X + edge[i].Y + edge[next].Y) / 260 + (i % 2 == 0 ? 0.12 : -0.12);
            var fill = light > 0 ? Mix(colour, White, light * 0.6) : Shaded(colour, -light * 0.6);
            return Stroked(Shape(Corners(edge[i], edge[next], table[next], table[i]), fill), Lit(colour, 0.5), 1.2);
        }
    }

    /// <summary>
    /// The root makes each chain leave the stone flat and then steepen: its beads go from 0, -22 to
    /// 66, -88.5 on either side. The wide gold outline lies under the gem and shows round it as a
    /// setting.
    /// </summary>
    public static string Pendant(string cut, string colour) =>
        Each([-1, 1], side => Repeat(8, i => Circle(side * 66 * Math.Sqrt(i / 7.0), -22 - i * 9.5, 7.5, Puffed(Gold))))
        + At(0, 38, Stroked(Shape(Corners(Outline(cut)), Gold), Gold, 20) + Gem(cut, colour), 0.58);

    public static string Crystals(int count, string colour)
    {
        (double Turn, double Scale)[] spikes = [(0, 1), (27, 0.76), (-28, 0.8), (56, 0.56), (-58, 0.58)];
        var spike = Shape("M-22 0L-30-128L0-170L0 0Z", Down(Mix(colour, White, 0.6), colour))
            + Shape("M22 0L30-128L0-170L0 0Z", Down(colour, Shaded(colour, 0.45)))
            + Shape("M-9 0L-13-120L0-170L13-120L9 0Z", Down(Mix(colour, White, 0.35), colour));
        // The list starts with the tallest spike, so taking the first few keeps it, and reversing
        // them paints it last, in front. A count above 5 still gives five spikes, and 0 leaves
        // only the rock.
        return Each(spikes.Take(count).Reverse(), each => At(each.Turn * 0.3, 74, spike, each.Scale, each.Turn))
            + Shape("M-70 92L-54 64L-18 56L26 58L58 66L72 92Z", Soft("#7C6C96")) + Sparkle(-14, -52, 16);
    }

    public static string Coin(string metal, string emblem) =>
        Circle(5, 5, 86, Shaded(metal, 0.45)) + Circle(0, 0, 86, Soft(Lit(metal)))
            + Circle(0, 0, 66, Down(Shaded(metal, 0.45), metal))
        + Each(Polar.Ring(24, 76), dot => Circle(dot.X, dot.Y, 3, Shaded(metal, 0.35)))
        + Exhibits.Cast(Lit(metal, 0.3), Emoji(emblem, 0, 0, 104));

    /// <summary>
    /// Corners must follow one another round the stone, since Gem makes a facet from each
    /// neighbouring pair.
    /// </summary>
    static (double X, double Y)[] Outline(string cut) => cut switch
    {
        "round" => Polar.Ring(12, 88),
        "oval" => [.. Polar.Ring(10, 92).Select(point => (point.X * 0.76, point.Y))],
        "hexagon" => Polar.Ring(6, 92),
        "triangle" => Polar.Parse("-16,-78 16,-78 92,56 76,84 -76,84 -92,56"),
        "step" => Polar.Parse("-40,-90 40,-90 66,-64 66,64 40,90 -40,90 -66,64 -66,-64"),
        "marquise" => Polar.Parse("0,-96 42,-52 58,0 42,52 0,96 -42,52 -58,0 -42,-52"),
        "pear" => Polar.Parse("0,-96 44,-42 68,14 60,62 24,90 -24,90 -60,62 -68,14 -44,-42"),
        "heart" => Polar.Parse("0,-46 30,-76 68,-72 92,-36 80,14 0,90 -80,14 -92,-36 -68,-72 -30,-76"),
        _ => throw Hero.Unknown("cut", cut),
    };
}

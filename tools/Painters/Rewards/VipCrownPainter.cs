/*
 * Draws a crown as one 400 by 400 image. Crown stacks cap, gold and jewels from back to front
 * under one common shadow and puts the sparkles on top. Coordinates run from the middle of the
 * image, and the outermost pearls reach 172 + 15 + 4 = 191 of the 200 units to either side, so
 * there is hardly room to widen it.
 */
namespace Kestrane.Painters.Rewards;

/// <summary>The crown of the VIP subscription: gold and jewels around a velvet cap.</summary>
public sealed class VipCrownPainter : Painter
{
    const int Size = 400;
    const string Edge = "#A8560A";
    const string Ruby = "#F0365A", Sapphire = "#2F9BF5", Emerald = "#2CCB78";
    const string Band = "M-138 78Q0 112 138 78L132 128Q0 164-132 128Z";

    const string Points = "M-134 96L-172-58Q-140-4-108 6Q-92-30-90-92Q-66-22-44-14Q-14-56 0-128"
        + "Q14-56 44-14Q66-22 90-92Q92-30 108 6Q140-4 172-58L134 96Q0 130-134 96Z";

    static readonly string metal = Across("#F5A623", Stop("#FFF2A8", at: 0.24), Stop("#FFCB3D", at: 0.55), "#E07E12");
    static readonly (double X, double Y, double Radius)[] pearls = [(-172, -62, 15), (-90, -98, 16), (0, -136, 20)];

    public override IEnumerable<Artwork> Paint(Order order) =>
        [new Drawing(order.Name, Size, Size, At(Size / 2, Size / 2, Crown())) { Scale = 1.6 }];

    static string Crown() => Shadowed(Cap() + Gold() + Jewels(), 8, 6) + Sparkle(-122, 4, 24) + Sparkle(24, -152, 20);

    static string Cap() => Shape("M-132 60C-160-128 160-128 132 60Z", Down("#E8407A", "#7A1048"));

    /// <summary>
    /// The Edge stroke is laid first and wider than the metal above it, so what sticks out becomes
    /// the outline: on the band (22 - 13) / 2 = 4.5 units. The clip keeps only the inner half of
    /// the light line round the points.
    /// </summary>
    static string Gold() =>
        Stroked(Shape(Points, Edge), Edge, 10) + Shape(Points, metal)
        + Clipped(Points, Line(Points, "#FFF6C8", 9, 0.7) + Line("M-138 72Q0 106 138 72", Edge, 22, 0.3))
        + Stroked(Shape(Band, Edge), Edge, 22) + Stroked(Shape(Band, metal), metal, 13)
        + Line("M-130 81Q-70 94-20 95", White, 5, 0.8);

    static string Jewels()
    {
        var side = Each(pearls, pearl => Stone(pearl.X, pearl.Y, pearl.Radius, "#FFF3D6"))
            + Stone(-88, 46, 17, Sapphire) + Stone(-100, 113, 10, Ruby) + Stone(-52, 120, 10, Emerald);
        // Stones in side appear at both x and -x. The sapphire and the cut ruby stand on the axis,
        // so they are added once, outside it.
        return side + Mirrored(side) + Stone(0, 123, 13, Sapphire) + At(0, 30, CutRuby());
    }

    static string Stone(double x, double y, double radius, string colour) =>
        Circle(x, y, radius + 4, Edge) + Circle(x, y, radius, Puffed(colour))
        + Circle(x - radius * 0.3, y - radius * 0.35, radius * 0.28, White, 0.85);

    static string CutRuby() =>
        Stroked(Shape("M0-52L38 0L0 48L-38 0Z", Ruby), Edge, 9) + Shape("M0-52L38 0L0 48L-38 0Z", Ruby)
        + Shape("M0-52V0H-38Z", "#FF8FA6") + Shape("M38 0L0 48V0Z", "#A8123C")
        + Shape("M0-26L19 0L0 24L-19 0Z", Down("#FF7A96", Ruby));
}

/*
 * Composes a card's picture from back to front: surroundings, light behind the hero, the hero, and
 * props at the bottom edge, cut to a rounded rectangle. Card and Cover return a finished drawing,
 * while Miniature returns shapes to be put into a larger one; they all meet in Shapes. Positions
 * are shares of width and height, and sizes mostly shares of the shorter side, so the same code
 * serves each format. Outdoors, hills and stars take their variation from one seeded random
 * sequence, whose order of use is part of the result.
 */
using Kestrane.Painters.Cards.Heroes;

namespace Kestrane.Painters.Cards;

/// <summary>A little landscape with a hero in it. The seed moves the sun and the hills and picks the props.</summary>
sealed class Scene(Landscape land, double width, double height, int seed)
{
    const string Sunlight = "#FFFBD0";

    /// <summary>
    /// The same seed repeats the same picture. A roll that is added, removed or moved changes the
    /// ones after it, and a second call of Shapes on the same scene would go on in the sequence and
    /// give other hills.
    /// </summary>
    readonly Random dice = new(seed * 31 + 7);
    readonly double unit = Math.Min(width, height);

    /// <summary>
    /// Heroes of one drawing need different rims: with equal filters, the renderer shows the first hero in all places.
    /// </summary>
    double Rim { get; init; } = 4.5;

    /// <summary>
    /// The hero is 0.76 of the shorter side: about 216 of 284 units.
    /// </summary>
    public static Drawing Card(CardRow card, int seed) => new Scene(card.Landscape, 284, 304, seed).Draw(card, 0.76, 22);

    /// <summary>
    /// One star keeps the rays of rare cards off the cover.
    /// </summary>
    public static Drawing Cover(CardRow card, int seed) =>
        new Scene(card.Landscape, 300, 200, seed).Draw(card with { Stars = 1 }, 0.82, 30);

    /// <summary>
    /// A whole card in its white rim, around (0, 0). Those of one drawing need different, small seeds. A line covers the edge
    /// of the landscape, which would be dotted where the card is tilted.
    /// </summary>
    public static string Miniature(CardRow card, int seed) =>
        Shadowed(Rect(-148, -188, 296, 376, White, 36))
        + At(-134, -174, new Scene(card.Landscape, 268, 348, seed) { Rim = 4.5 + seed * 0.2 }.Shapes(card, 0.88, 24))
        + Stroked(Rect(-135, -175, 270, 350, "none", 25), White, 4);

    Drawing Draw(CardRow card, double heroShare, double corner) =>
        new("", width, height, Shapes(card, heroShare, corner)) { Scale = 1.25 };

    /// <summary>
    /// Clipping is needed because hills, clouds, props and floor lines run past the edges.
    /// </summary>
    string Shapes(CardRow card, double heroShare, double corner) =>
        Clipped(Rect(0, 0, width, height, White, corner),
            Surroundings() + Halo(card.Stars) + Figure(card.Hero, unit * heroShare) + NearProps());

    /// <summary>
    /// The indoor arm has to come before the last one, which would otherwise take the rooms too.
    /// That last arm serves clouds, stars, peaks and water.
    /// </summary>
    string Surroundings() => land.Kind switch
    {
        _ when land.IsIndoors => new Interior(land, width, height, seed).Shapes(),
        Backdrop.Space => Space(),
        Backdrop.Cave => Cave(),
        Backdrop.Shore => Sky() + Shore(),
        Backdrop.Skyline => Sky() + Houses(0.34, land.Hills[0]) + Houses(0.2, land.Hills[1]) + Hill(0.83, land.Hills[2]),
        _ => Sky() + Ground(),
    };

    string Sky()
    {
        // Odd seeds put the sun on the right, even ones on the left. The large cloud goes to the
        // opposite side at width - sunX.
        var sunX = width * (seed % 2 == 1 ? 0.82 : 0.18);
        var sun = Glow(sunX, height * 0.17, unit * 0.5, Sunlight, 0.66) + Circle(sunX, height * 0.17, unit * 0.085, Sunlight);
        // The switch belongs to land.Kind alone and its result is added to the sky. Under water
        // there are rays and bubbles in place of the sun.
        return Rect(0, 0, width, height, Down(land.Sky[0], Stop(land.Sky[1], 1, 0.7))) + land.Kind switch
        {
            Backdrop.Water => Rays(width * 0.3, -height * 0.2, height * 1.2, White, 0.4) + Repeat(9, _ => Bubble()),
            Backdrop.Stars or Backdrop.Skyline => sun + Stars(11, depth: 0.5),
            Backdrop.Peaks => sun + Cloud(width - sunX, 0.15, 760) + Peak(0.18, 0.38) + Peak(0.85, 0.3),
            _ => sun + Cloud(width - sunX, 0.17, 760) + Cloud(width * 0.55, 0.36, 1200),
        };
    }

    /// <summary>
    /// From far to near. The far props stand at 0.74, just below the second ridge, which dips to
    /// 0.726 at most, and are tinted with the farthest hill's colour to set them back.
    /// </summary>
    string Ground() =>
        Hill(0.6, land.Hills[0]) + Hill(0.7, Down(Lit(land.Hills[1], 0.12), land.Hills[1]))
        + Tinted(FarProps(0.74), land.Hills[0], 0.35) + Hill(0.83, Down(Lit(land.Hills[2], 0.12), land.Hills[2]));

    /// <summary>
    /// The white hill lies a little higher than the sand painted over it and shows as surf. Both
    /// roll their own wave, so the strip varies in width.
    /// </summary>
    string Shore() =>
        Rect(0, height * 0.56, width, height * 0.3, Down(land.Hills[0], land.Hills[1]))
        + Repeat(7, _ => Rect(Roll(width), height * (0.59 + Roll(0.14)), 14 + Roll(26), 3, White, 2, 0.6))
        + Hill(0.77, White) + Hill(0.8, Down(Lit(land.Hills[2], 0.4), land.Hills[2])) + FarProps(0.84);

    /// <summary>
    /// The ground is the top of a huge ellipse: centred at 1.12 with a radius of 0.32, it rises to
    /// 0.8 of the height. The craters lie between 0.88 and 0.97, on its visible part.
    /// </summary>
    string Space() =>
        Rect(0, 0, width, height, Down(land.Sky)) + Glow(Roll(width), height * 0.3, unit * 0.7, land.Hills[0], 0.5)
        + Stars(22, depth: 0.8) + Circle(width * (seed % 2 == 1 ? 0.86 : 0.14), height * 0.15, unit * 0.07, Puffed("#6CCBFF"))
        + Ellipse(width / 2, height * 1.12, width * 0.9, height * 0.32, Down(land.Hills[1], land.Hills[2]))
        + Repeat(4, i => Ellipse(width * (0.2 + i * 0.2), height * (0.88 + Roll(0.09)), 9 + Roll(12), 4, Night, 0.25));

    /// <summary>
    /// The floor comes after the standing spikes, whose feet at 0.86 it covers.
    /// </summary>
    string Cave() =>
        Rect(0, 0, width, height, Around(0.5, 0.55, 0.7, land.Sky[1], land.Sky[0])) + Stars(6, depth: 0.8)
        + Spikes(0, 0.3, land.Hills[1]) + Spikes(0, 0.17, land.Hills[0]) + Spikes(0.86, -0.26, land.Hills[1])
        + Hill(0.83, Down(Lit(land.Hills[2], 0.15), land.Hills[2]));

    /// <summary>Points of rock that hang from a level, or stand on it when their length is negative.</summary>
    string Spikes(double level, double length, string fill) =>
        Shape(Repeat(9, i => Corners(
            (width * i / 8 - 24, height * level),
            (width * i / 8, height * (level + length * (0.3 + Math.Abs(i - 4) * 0.14 + Roll(0.25)))),
            (width * i / 8 + 24, height * level))), fill);

    string Houses(double tall, string fill) => Repeat(7, i =>
    {
        // A house rises 0.6 to 1.3 times the given share above the level of 0.8 and goes on 0.1
        // below it, where the ground hides its foot.
        var (x, rise) = (width * i / 7, height * tall * (0.6 + Roll(0.7)));
        var top = height * 0.8 - rise;
        // Two windows for each full 16 units of rise: a rise of 70 gives 4 rows and 8 windows.
        // Each rolls whether it is lit, so the height of a house also shifts the random sequence.
        return Rect(x, top, width / 7 - 3, rise + height * 0.1, fill, 3) + Repeat((int)(rise / 16) * 2, window =>
            Rect(x + 8 + window % 2 * 14, top + 8 + window / 2 * 16, 7, 8, "#FFE08A", 1, Roll(1) < 0.45 ? 0.85 : 0.12));
    });

    string Stars(int count, double depth) => Repeat(count, _ => Sparkle(Roll(width), Roll(height * depth), 2 + Roll(6)));

    string FarProps(double level) => Prop(land.Far, 0, 0.1, level, 0.42) + Prop(land.Far, 1, 0.9, level, 0.36);

    /// <summary>The rarer the card, the more light stands behind its hero.</summary>
    string Halo(int stars) =>
        (stars >= 4 ? Rays(width / 2, height * 0.54, unit * 0.75, stars == 5 ? "#FFE680" : White, 0.75) : "")
        + Glow(width / 2, height * 0.55, unit * 0.5, White, 0.35);

    /// <summary>
    /// Under water the hero floats in the middle without a shadow. Elsewhere its centre is raised
    /// by 0.47 of its size from 0.91 of the height, which sets its lower edge near the shadow at
    /// 0.9.
    /// </summary>
    string Figure(string hero, double size) =>
        land.Kind == Backdrop.Water
            ? At(width / 2, height * 0.5, Hero.Draw(hero, Rim), size / Hero.Size)
            : Glow(width / 2, height * 0.9, size * 0.46, Night, 0.4, size * 0.09)
                + At(width / 2, height * 0.91 - size * 0.47, Hero.Draw(hero, Rim), size / Hero.Size);

    string NearProps() => Prop(land.Near, 0, 0.08, 1, 0.21) + Prop(land.Near, 1, 0.92, 1, 0.18);

    /// <summary>
    /// The two sides take neighbouring entries, so they differ if the list holds different names
    /// there; a list of one gives the same prop twice. The right one is mirrored. The list must not
    /// be empty.
    /// </summary>
    string Prop(string[] choice, int side, double x, double y, double size) =>
        Standing(choice[(seed + side) % choice.Length], width * x, height * y, unit * size, mirrored: side == 1);

    string Hill(double level, string fill)
    {
        // The ridge covers 4.8 radians, about three quarters of a wave, and the rolled phase
        // decides which part of it is seen.
        var phase = Roll(6);
        var ridge = Enumerable.Range(0, 25).Select(i => (width * i / 24, height * (level + 0.026 * Math.Sin(i * 0.2 + phase))));
        return Shape(Corners([(0, height), .. ridge, (width, height)]), fill);
    }

    /// <summary>
    /// Drawn about one unit high and then scaled to its share of the height. The foot at 0.7
    /// vanishes behind the farthest hill at about 0.6.
    /// </summary>
    string Peak(double x, double tall) =>
        At(width * x, height * 0.7,
            Shape("M-1.1 0L-.1-.95Q0-1.04 .1-.95L1.1 0Z", Down(Mix(land.Hills[0], land.Sky[0], 0.5), land.Hills[0]))
            + Shape("M-.36-.7L-.1-.95Q0-1.04 .1-.95L.36-.7L.16-.74L0-.62L-.16-.75Z", White, 0.9), height * tall);

    /// <summary>
    /// A larger number makes a smaller cloud: with a unit of 284, 760 gives a scale of 0.37 and
    /// 1200 one of 0.24.
    /// </summary>
    string Cloud(double x, double y, double smallness) => Motifs.Cloud(x, height * y, unit / smallness);

    string Bubble() => Stroked(Circle(Roll(width), Roll(height * 0.7), 3 + Roll(6), White, 0.2), White, 1.5, 0.6);

    static string Rays(double x, double y, double reach, string colour, double opacity)
    {
        // Sixteen steps of 22.5 degrees fill the circle; each wedge takes half a step and leaves a
        // gap of the same angle.
        var wedges = Repeat(16, i => Corners((0, 0), Polar.Point(i * 22.5, reach), Polar.Point(i * 22.5 + 11.25, reach)));
        return At(x, y, Shape(wedges, Outward(Stop(colour, opacity), Stop(colour, 0))));
    }

    /// <summary>
    /// From 0 up to, but not including, the given limit.
    /// </summary>
    double Roll(double most) => dice.NextDouble() * most;
}

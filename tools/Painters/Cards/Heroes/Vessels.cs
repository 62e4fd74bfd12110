/*
 * Builds a bottle, a pot or a heap of spice around (0, 0) as a string of shapes with an emblem on
 * it. The methods share no state. Pieces are joined from back to front, so the order of each sum
 * decides which joints are hidden. Potion and Pot pick an outline by its name and throw on an
 * unknown one, while Spice has a single form.
 */
namespace Kestrane.Painters.Cards.Heroes;

/// <summary>Bottles, pots and bowls.</summary>
static class Vessels
{
    const string Glass = "#DDF0FF";

    public static string Potion(string shape, string colour, string emblem)
    {
        var body = shape switch
        {
            "round" => "M-17-70V-42A68 68 0 1 0 17-42V-70Z",
            "cone" => "M-17-70V-36L-72 70Q-80 92-56 92H56Q80 92 72 70L17-36V-70Z",
            "tall" => "M-17-70V-48Q-44-40-44-14V74Q-44 92-26 92H26Q44 92 44 74V-14Q44-40 17-48V-70Z",
            "square" => "M-17-70V-40H-44Q-64-40-64-20V72Q-64 92-44 92H44Q64 92 64 72V-20Q64-40 44-40H17V-70Z",
            _ => throw Hero.Unknown("bottle", shape),
        };
        // The stops at 0.3 and 0.31 nearly touch, so the glass changes to liquid at a sharp level
        // instead of fading into it.
        var liquid = Down(Glass, Stop(Glass, 1, 0.3), Stop(Lit(colour, 0.4), 1, 0.31), Stop(colour, 1, 0.55),
            Shaded(colour, 0.45));
        // The cork reaches from -96 to -66 and the outline starts at -70; the lip from -76 to -63
        // is painted later and covers that joint.
        return Rect(-14, -96, 28, 30, Soft("#C98A52"), 7) + Stroked(Shape(body, liquid), "#B9D8F5", 6)
            + Rect(-25, -76, 50, 13, Soft(Glass), 6) + Line("M-27-4Q-35 10-35 26", White, 6, 0.6)
            + Circle(14, -6, 5, White, 0.6) + Circle(0, 44, 33, "#FFF6E0") + Emoji(emblem, 0, 44, 50);
    }

    public static string Pot(string shape, string colour, string emblem)
    {
        // Height and half width of the mouth must follow the outline: the bowl's path starts at
        // (-94, -24), hence -24 and 94, and its rim ellipse is 94 by 18.8.
        var (body, mouthY, mouth) = shape switch
        {
            "bowl" => ("M-94-24Q-90 56-36 76V90H36V76Q90 56 94-24Z", -24, 94),
            "jar" => ("M-48-62Q-40-46-58-30Q-98 24-46 90H46Q98 24 58-30Q40-46 48-62Z", -62, 50),
            "vase" => ("M-32-86Q-8-48-36-18Q-86 36-32 92H32Q86 36 36-18Q8-48 32-86Z", -86, 33),
            "urn" => ("M-42-80Q-24-56-58-40Q-90 10-26 72L-40 92H40L26 72Q90 10 58-40Q24-56 42-80Z", -80, 44),
            _ => throw Hero.Unknown("pot", shape),
        };
        // Handles go behind the body, which hides their ends.
        var handle = shape == "urn" ? Line("M50-42Q98-66 88-20Q82 4 60 12", Shaded(colour, 0.2), 10) : "";
        return handle + Mirrored(handle) + Shape(body, Puffed(colour)) + Ellipse(0, mouthY, mouth, mouth * 0.2, Lit(colour, 0.4))
            + Ellipse(0, mouthY, mouth * 0.82, mouth * 0.13, Shaded(colour, 0.7))
            + Circle(0, 30, 35, "#FFF6E0", 0.9) + Emoji(emblem, 0, 30, 56);
    }

    /// <summary>
    /// The grains sway wider as they go down, from a factor of 8 to 54.2, to keep to the widening
    /// heap. The bowl is painted after them and covers the foot of the heap.
    /// </summary>
    public static string Spice(string colour, string emblem) =>
        Shape("M-76 22Q-40-10-14-56Q0-74 14-56Q40-10 76 22Z", Puffed(colour))
        + Repeat(22, i =>
        Circle(Math.Sin(i * 2.4) * (8 + i * 2.2), -46 + i * 3, 2.2, i % 2 == 0 ? Lit(colour, 0.6) : Shaded(colour)))
        + Shape("M-90 22Q-82 78-34 90H34Q82 78 90 22Z", Soft("#A8683C")) + Rect(-94, 14, 188, 16, Soft("#CE8E58"), 8)
        + Emoji(emblem, 52, -36, 84, 12);
}

namespace Kestrane.Painters.VialSort;

/// <summary>A corked potion bottle in a square of 200, drawn around the middle of its foot, with y growing downward.</summary>
/// <param name="Name">Its colour's name.</param>
/// <param name="Colour">The potion's colour.</param>
/// <param name="Glass">The outline from the left of its neck round to the right of it.</param>
sealed record Bottle(string Name, string Colour, string Glass)
{
    public static readonly Bottle[] All =
    [
        new("Red", "#E63333", "V-112C-44-134-70-104-60-74C-52-48-26-22-16 0H16C26-22 52-48 60-74C70-104 44-134 16-112"),
        new("Blue", "#3366E6", "V-112C-76-96-72-8-24 0H24C72-8 76-96 16-112"),
        new("Green", "#33CC4D", "V-112L-60-20Q-66 0-44 0H44Q66 0 60-20L16-112"),
        new("Yellow", "#F2D933", "V-124H-32Q-50-124-50-106V-18Q-50 0-32 0H32Q50 0 50-18V-106Q50-124 32-124H16"),
        new("Purple", "#9933CC", "V-124L-62-78L-26 0H26L62-78L16-124"),
        new("Orange", "#FF991A", "V-134C-48-128-48-88-28-78C-72-60-62 0-28 0H28C62 0 72-60 28-78C48-88 48-128 16-134"),
        new("Pink", "#FF80B3", "V-138Q-32-134-32-120V-30Q-32 0 0 0Q32 0 32-30V-120Q32-134 16-138"),
        new("Cyan", "#33D9D9", "V-126L-56-102V-26L-24 0H24L56-26V-102L16-126"),
    ];

    string Outline => $"M-16-152{Glass}V-152Z";

    public string Whole() =>
        Glow(0, 0, 58, Night, 0.45, 9)
        + Shape(Outline, Mix("#E8F4FF", Colour, 0.2), 0.55)
        + Clipped(Shape(Outline, White), Potion())
        + Line(Outline, Mix(White, Colour, 0.25), 5, 0.9)
        + Stopper();

    /// <summary>What is left when it was wrong: a puddle, the foot with its jagged edge, shards, and the cork.</summary>
    public string Broken()
    {
        const string stump = "M-80 6V-40L-44-58L-30-34L-12-66L4-36L22-56L36-32L80-62V6Z";
        var pale = Mix("#E8F4FF", Colour, 0.3);
        return Ellipse(0, -2, 66, 12, Down(Lit(Colour), Shaded(Colour, 0.15)))
            + Clipped(
                Shape(stump, White),
                Shape(Outline, pale, 0.5) + Clipped(Shape(Outline, White), Rect(-80, -30, 160, 40, Soft(Colour))) + Line(
                    Outline, pale, 5))
            + Shape("M-52-70L-38-98L-28-72Z", pale, 0.85) + Shape("M30-74L54-92L48-64Z", pale, 0.85)
            + Drop(-12, -92, 1) + Drop(14, -112, 0.75) + Drop(-34, -118, 0.55)
            + At(48, -8, Rect(-13, -11, 26, 22, Soft("#C98B52"), 6), turn: 70);
    }

    /// <summary>The dashed outline of a bottle that is not known yet.</summary>
    public static string Ghost()
    {
        var outline = All[1].Outline;
        return Shape(outline, White, 0.1)
            + $"""<path d="{outline}" stroke="#FFFFFF" stroke-opacity=".6" stroke-width="5" """
            + """stroke-dasharray="12 11" stroke-linecap="round"/>"""
            + Line("M-15-72C-15-94 17-94 17-73C17-60 1-62 1-46", White, 10, 0.7) + Circle(1, -27, 6.5, White, 0.7);
    }

    string Potion() =>
        Rect(-80, -98, 160, 110, Between(-50, -100, 50, 10, Lit(Colour, 0.3), Colour, Shaded(Colour, 0.35)))
        + Ellipse(0, -98, 80, 7, Lit(Colour, 0.55))
        + Glow(0, -48, 44, Lit(Colour, 0.8), 0.55)
        + Circle(12, -34, 8, White, 0.45) + Circle(-8, -58, 5.5, White, 0.5) + Circle(16, -74, 4, White, 0.55)
        + At(11, -7, Line(Outline, White, 9, 0.3))
        + Sparkle(-18, -80, 13);

    static string Stopper() =>
        Rect(-15, -182, 30, 32, Soft("#C98B52"), 7) + Rect(-24, -160, 48, 15, Down(White, "#BFD8F2"), 7.5);

    string Drop(double x, double y, double scale) =>
        At(x, y, Shape("M0-16C12 0 10 10 0 10C-10 10-12 0 0-16Z", Soft(Colour)), scale);
}

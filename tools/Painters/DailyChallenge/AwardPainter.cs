/*
 * Paints four pictures for an order, of which it reads only the name: a trophy for each metal and
 * a gold medal. Metal carries the colours, Trophy and Medal draw around x = 0, and both call
 * Embossed for their star. The metal's Name becomes part of the artwork's name, so renaming a
 * metal renames its picture.
 */
namespace Kestrane.Painters.DailyChallenge;

/// <summary>The calendar's awards: a trophy in three metals, and the medal on a solved day.</summary>
public sealed class AwardPainter : Painter
{
    /// <summary>
    /// About 1 in radius, so the scale given to At is the star's size; the stroke of 0.16 grows
    /// with it, to about 8.3 at 52.
    /// </summary>
    const string Star = "M0-1L.3-.38L.95-.3L.48.17L.59.82L0 .52L-.59.82L-.48.17L-.95-.3L-.3-.38Z";

    /// <summary>
    /// Must stay above metals: static fields are set in the order of the text, and the array would
    /// otherwise hold null for gold.
    /// </summary>
    static readonly Metal gold = new("Gold", "#FFF2A8", "#FFC53D", "#D07A10");

    static readonly Metal[] metals =
        [new("Bronze", "#FFD0A0", "#E08A4A", "#94481C"), new("Silver", "#FFFFFF", "#C8D2EC", "#7884B0"), gold];

    public override IEnumerable<Artwork> Paint(Order order) =>
    [
        .. metals.Select(metal =>
            new Drawing($"{order.Name}/{metal.Name}", 400, 400, At(200, 0, Trophy(metal))) { Edge = Drawing.FirmEdge }),
        new Drawing($"{order.Name}/Medal", 200, 200, At(100, 88, Medal())) { Scale = 2 },
    ];

    static string Trophy(Metal metal)
    {
        // The narrower bright line lies 3 to 4 higher than the dark one, which leaves a thicker
        // dark edge below. The cup is drawn later and covers the handles where they join it.
        var handle = Line("M96 84H140C176 84 166 186 70 204", metal.Dark, 24)
            + Line("M96 81H140C174 81 164 182 70 200", metal.Face, 16);
        return Glow(0, 378, 140, Night, 0.4, 18) + handle + Mirrored(handle)
            + Shape("M-22 230H22Q20 290 62 312H-62Q-20 290-22 230Z", metal.Round)
            + Shape("M-112 50H112C116 170 74 250 0 250C-74 250-116 170-112 50Z", metal.Round)
            + Rect(-126, 30, 252, 34, Down(metal.Light, metal.Face), 17)
            + Line("M-82 88C-80 130-70 162-54 186", White, 13, 0.6) + Embossed(metal, 0, 146, 52)
            + Rect(-96, 306, 192, 70, Down("#8F6BE8", "#452A93"), 18) + Rect(-52, 326, 104, 30, Down(metal.Light, metal.Face), 8)
            + Sparkle(104, 44, 26);
    }

    static string Medal()
    {
        var tail = Shape("M6 30H52L70 100L44 90L26 108Z", Down("#B81E40", "#FF5C7A"));
        return tail + Mirrored(tail) + Circle(0, 5, 76, gold.Dark) + Circle(0, 0, 76, Down(gold.Light, gold.Face))
            + Circle(0, 0, 58, Down("#F0981F", "#FFD15C")) + Embossed(gold, 0, 2, 42);
    }

    /// <summary>
    /// The shift of 5 is outside the scaling, so the relief is equally deep on trophy and medal,
    /// whatever the radius.
    /// </summary>
    static string Embossed(Metal metal, double x, double y, double radius) =>
        At(x, y + 5, Stroked(Shape(Star, metal.Dark), metal.Dark, 0.16), radius)
        + At(x, y, Stroked(Shape(Star, metal.Light), metal.Light, 0.16), radius);

    sealed record Metal(string Name, string Light, string Face, string Dark)
    {
        public string Round => Across(Face, Stop(Light, at: 0.25), Stop(Face, at: 0.6), Dark);
    }
}

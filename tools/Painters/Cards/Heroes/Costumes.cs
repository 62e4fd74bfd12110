/*
 * Draws a party hat, a mask and a piece of cloth as strings of shapes around 0, 0, shading and
 * lightening the colours passed in. The three methods are independent and keep no state;
 * Hero.Craft turns dye names into colour codes before it calls them.
 */
namespace Kestrane.Painters.Cards.Heroes;

/// <summary>Hats, masks and the cloth they are made of.</summary>
static class Costumes
{
    const string Gold = "#FFD15C";

    public static string PartyHat(string colour, string emblem) =>
        At(0, 0,
            Shape("M0-80L64 70Q0 98-64 70Z", Across(Lit(colour, 0.35), colour, Shaded(colour)))
            + Shape("M-13-50L9-59L15-45L-21-31ZM-29-12L22-29L28-15L-36 5Z", White, 0.55)
            + Repeat(8, i => Circle(-59 + i * 17, 72 + 12 * Math.Sin(i * Math.PI / 7), 12, Puffed("#FFF3D6")))
            + Circle(0, -80, 16, Puffed(Gold)) + Circle(0, 34, 31, White, 0.85) + Emoji(emblem, 0, 34, 48), 1, 8);

    public static string Mask(string colour, string emblem)
    {
        // Only the right half is drawn and then mirrored. Its fill runs to -1, just past the
        // middle, so the halves overlap and leave no gap.
        var half = Shape("M-1-8Q44-34 98-30Q96 50 46 54Q18 54-1 30Z", Down(Lit(colour), Shaded(colour, 0.2)))
            + Line("M0-8Q44-34 98-30Q96 50 46 54Q18 54 0 30", Gold, 5)
            + Stroked(Shape("M22 20Q42-8 74 4Q58 36 22 20Z", "#2A1850"), Gold, 3);
        // Five plumes fan from -48 to 48 degrees. They are placed before the halves, which hide
        // their roots.
        var plumes = Repeat(5, i =>
            At(0, 0, Shape("M0 0Q-26-56 0-96Q26-56 0 0Z", Soft(i % 2 == 0 ? Lit(colour, 0.4) : Gold)), 1, i * 24 - 48));
        return Line("M72 36L84 94", Gold, 7) + plumes + half + Mirrored(half) + Emoji(emblem, 0, -26, 58);
    }

    public static string Cloth(string pattern, string ground, string thread)
    {
        var stripes = Repeat(5, i => Rect(-70 + i * 31, -75, 16, 150, thread, 0, 0.6));
        // The checks reuse the stripes, turned by 90 degrees over themselves. A zigzag row has
        // three strides of 46, so it runs from -69 to 69.
        var weave = pattern switch
        {
            "stripes" => stripes,
            "checks" => stripes + At(0, 0, stripes, 1, 90),
            "dots" => Repeat(25, i => Circle(i % 5 * 30 - 60, i / 5 * 30 - 60, i % 2 == 0 ? 10 : 5, thread)),
            "diamonds" => Repeat(9, i =>
                At(i % 3 * 50 - 50, i / 3 * 50 - 50, Shape("M0-25L22 0L0 25L-22 0Z", thread) + Circle(0, 0, 5, White))),
            "zigzag" => Line(Repeat(5, i => $"M-69 {i * 29 - 50}" + Repeat(3, _ => "l23-16l23 16")), thread, 9),
            _ => throw Hero.Unknown("pattern", pattern),
        };
        return At(0, 4, Rect(-75, -75, 150, 150, Shaded(thread, 0.2), 6), 1, 8)
            + At(0, 0, Rect(-75, -75, 150, 150, Soft(ground), 4) + weave, 1, -7) + Emoji("thread", 60, 60, 72);
    }
}

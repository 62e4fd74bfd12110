/*
 * Draws scenery as shapes that stand on (0, 0) and grow upward into negative y, so that a caller
 * can place and scale them. Bush fans out copies of Frond, and Pyramid stacks its terraces, lays
 * the stairs and the shrine over them, and reuses Bush for the overgrowth. Later shapes lie on
 * top.
 */
namespace Kestrane.Painters.HiddenTreasure;

/// <summary>The plants and ruins around the temple and the board.</summary>
static class Jungle
{
    const string Green = "#2FA35C";
    const string Deep = "#04281E";

    /// <summary>
    /// In degrees, from the outside in: the two outermost fronds come first, darker and smaller,
    /// and the upright one lies on top.
    /// </summary>
    static readonly double[] spread = [-66, 62, -34, 30, 0];

    /// <summary>Five fronds that grow upward from (0, 0).</summary>
    public static string Bush() =>
        Repeat(spread.Length, i => At(0, 0, Frond(i < 2 ? Mix(Green, Deep, 0.3) : Green), 0.75 + i * 0.06, spread[i]));

    /// <summary>A far step pyramid that stands on (0, 0), with parrots around it.</summary>
    public static string Pyramid()
    {
        const string stone = "#BCC070";
        return Repeat(5, Terrace) + Shape("M-92 0L-44-370H44L92 0Z", Down(Lit(stone, 0.55), Lit(stone, 0.25)))
            + Line(Repeat(15, i => $"M{-88 + i * 3} {-20 - i * 24}H{88 - i * 3}"), Shaded(stone), 4, 0.4)
            + Rect(-90, -450, 180, 84, Across(Lit(stone, 0.4), Shaded(stone, 0.2)), 6)
            + Rect(-104, -466, 208, 24, Lit(stone, 0.5), 8)
            + Rect(-28, -428, 56, 60, "#4A6A48", 10) + Glow(0, -398, 60, "#FFE08A", 0.9)
            + At(-290, -216, Bush(), 0.36) + At(228, -290, Bush(), 0.28)
            + Emoji("parrot", -205, -336, 96, mirrored: true) + Emoji("monkey", 305, -258, 92);

        static string Terrace(int step)
        {
            // Terraces rise by 74 but are 76 high, so each overlaps the one below by 2 units and
            // no gap shows.
            var (half, top) = (470 - step * 72, -74 * (step + 1));
            return Rect(-half, top, 2 * half, 76, Across(Lit(stone, 0.3), stone, Shaded(stone, 0.25)), 6)
                + Rect(-half - 8, top, 2 * half + 16, 14, Lit(stone, 0.5), 7);
        }
    }

    /// <summary>
    /// The two stops at 0.5 make a hard edge, so the halves of the leaf differ in tone along its
    /// rib.
    /// </summary>
    static string Frond(string colour) =>
        Shape("M0 0C-60-60-58-170 0-250C58-170 60-60 0 0",
            Across(Lit(colour, 0.18), Stop(colour, at: 0.5), Stop(Mix(colour, Deep, 0.3), at: 0.5), Mix(colour, Deep, 0.4)))
        + Line("M0 0V-225" + Repeat(4, i => $"M-28 {-85 - i * 32}L0 {-55 - i * 34}L28 {-85 - i * 32}"), White, 4, 0.15);
}

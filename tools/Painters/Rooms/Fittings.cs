/*
 * Draws fittings as strings of shapes, projected onto a wall where the caller passes one. Along
 * the wall u runs sideways and z upward from the floor, while y in a shape grows downward, so
 * heights turn up negated. A Finish fades the colours and picks between the renovated and the
 * shabby form; Garland and Flames have a single form. The distance from the wall decides what
 * stands in front: window panes at 12, doors at 16, garlands at 20, curtains at 30.
 */
using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms;

/// <summary>What hangs on a wall or is let into it.</summary>
static class Fittings
{
    /// <summary>A window from z upward, with the dusk behind it; cracked and dim while it is shabby.</summary>
    public static string Window(Plane wall, Finish finish, double u, double z, double width, double height, double top,
        double bottom = 2,
        string frame = "#FFEBD0")
    {
        var (v, pane) = (-z - height, Corners(Rounded(u, -z - height, width, height, top, bottom)));
        // The hills are wider than many a window, so the view relies on the clip further down.
        // Passing u as a seed gives windows at different places different stars, and the 0.4 keeps
        // these in the upper part of the sky.
        var view = Rect(u, v, width, height, Down("#4A3498", "#A95EB4", "#F58E80", "#FFD494"))
            + Transformed($"translate({u + width / 2} {-z - height * 0.26:0}) skewY(-30)",
                Glow(-20, 0, 130, "#FFF0C0", 0.9) + Circle(-20, -6, 24, "#FFF6DA")
                + Shape("M-200 10Q-90-40-10 8T200-10V300H-200Z", "#A85C9C")
                + Shape("M-200 40Q-60 60 20 30T200 40V300H-200Z", "#6A3F96"))
            + Repeat(9, i => Circle(u + Noise(i, u) * width, v + Noise(u, i) * height * 0.4, 2, White));
        var glass = finish.IsNew
            ? Line($"M{u} {v + height * 0.2:0}l{width} {width}", White, 34, 0.12)
            : Rect(u, v, width, height, "#55507A", 0, 0.5) + Damage.Crack(u + width * 0.3, v + height * 0.25, 0, White);
        // The frame is 20 larger on each side, and its radii grow by the same 20 to stay parallel
        // to the pane; a bottom radius of 2 or less counts as square and becomes 2. The pane is
        // drawn at 12, level with the front of the frame, and the bars come after the clip to lie
        // over the glass.
        return wall.Prism(Rounded(u - 20, v - 20, width + 40, height + 40, top + 20, bottom > 2 ? bottom + 20 : 2), 0, 12,
            finish[frame])
            + wall.On(12, Clipped(Shape(pane, White), view + glass + Line(pane, Gloom, 12, 0.25))
                + Line($"M{u + width / 2} {v}v{height}M{u} {v + height / 2}h{width}", finish[frame], 9));
    }

    /// <summary>A pair of tied curtains on a rod; a rag on half a rod while they are shabby.</summary>
    public static string Curtains(Plane wall, Finish finish, double from, double to, string colour)
    {
        // The cloth starts at -590, just under the rod at -592, so curtains have one fixed height;
        // from and to only change how far apart they hang.
        const string cloth = "M0-590H105Q100-430 32-345Q62-260 58-150Q30-138-6-150Q4-260 2-345Z";
        var curtain = At(4, 10, Shape(cloth, Gloom, 0.25))
            + Edged(Shape(cloth,
                Across(Shaded(colour, 0.25), Lit(colour, 0.2), colour, Shaded(colour, 0.2), Lit(colour, 0.15), colour)), colour)
            + Line("M28-588Q30-440 12-350M56-588Q56-440 20-350M82-588Q78-440 27-350M14-335V-152M24-335Q40-250 38-150",
                Shaded(colour, 0.5), 4, 0.5)
            + Rect(-4, -356, 44, 17, Soft(finish.Gold), 8);
        var rag = Edged(Shape("M0-585L85-570Q80-470 57-390L45-430L33-340L19-400L1-360Z", Soft(finish[colour])), finish[colour])
            + Line("M-15-592L205-556", finish.Gold, 10);
        // Mirroring makes the right-hand curtain fall inward from to, as the other does from from.
        // The shabby form has nothing at from: its rag and half rod hang at to alone.
        return wall.On(30, finish.IsNew
            ? At(from, 0, curtain) + At(to, 0, Mirrored(curtain)) + Line($"M{from - 15} -592H{to + 15}", finish.Gold, 11)
                + Each([from - 17, to + 17], end => Circle(end, -592, 12, Puffed(finish.Gold)))
            : At(to, 0, Mirrored(rag)));
    }

    /// <summary>A gilt frame around shapes that are drawn about (0, 0); it hangs askew while it is shabby.</summary>
    public static string Framed(Plane wall, Finish finish, double u, double distance, double z, double width, double height,
        string picture) =>
        wall.On(distance + 6, At(u, -z,
            Rect(-width / 2 - 12, -height / 2 - 8, width + 36, height + 36, Gloom, 8, 0.3)
            + Rect(-width / 2 - 18, -height / 2 - 18, width + 36, height + 36, Soft(finish.Gold), 8)
            + Rect(-width / 2 - 4, -height / 2 - 4, width + 8, height + 8, Shaded(finish.Gold, 0.35), 3) + picture,
            1, finish.IsNew ? 0 : -13));

    /// <summary>The inn at dusk, 144 by 150.</summary>
    public static string InnPicture(Finish finish) =>
        Rect(-72, -75, 144, 150, Down(finish["#6A46B8"], finish["#F58E90"], finish["#FFD494"]))
            + Circle(34, -30, 15, finish["#FFF6DA"])
        + Shape("M-72 40Q-20 0 72 36V75H-72Z", finish["#5A3A8E"])
        + Shape("M-44 30V-4L-22-26L0-4H8V-26L18-42L28-26V30Z", finish["#38245E"])
        + Rect(-30, 0, 12, 14, finish.Gold) + Rect(13, -16, 9, 12, finish.Gold);

    /// <summary>
    /// The casing adds 18 to the door's 190 by 420 at the sides and the top but not at the floor,
    /// and its radius of 113 is 95 + 18. As 95 is half the door's width, the top is a full half
    /// circle.
    /// </summary>
    public static string Door(Plane wall, Finish finish, double u, string colour) =>
        wall.Prism(Rounded(u - 18, -438, 226, 438, 113, 1), 0, 16, finish.Cream)
        + wall.On(16, Shape(Corners(Rounded(u, -420, 190, 420, 95, 1)), Soft(wall.Tone(finish[colour])))
            + Repeat(4, i => Rect(u + 24 + i % 2 * 78, -310 + i / 2 * 150, 64, 124, Gloom, 8, 0.2))
            + Circle(u + 18, -176, 10, Puffed(finish.Gold)));

    /// <summary>A string of lights that sags between two places under the cornice.</summary>
    public static string Garland(Plane wall, double from, double to)
    {
        // The cast comes before the division, so this divides whole numbers: a span of 300 gives 7
        // bulbs, and one under 42 gives none.
        var bulbs = (int)(to - from) / 42;
        double Sag(double share) => -612 + 220 * share * (1 - share);
        // Sag is the formula of this very curve: ends at -612 and a control point at -502 put the
        // middle at -557. Change one without the other and the bulbs leave the wire, below which
        // the - 9 hangs them.
        return wall.On(20, Line($"M{from} -612Q{(from + to) / 2} -502 {to} -612", "#3A3050", 2.5))
            + Repeat(bulbs, i => wall.Put(from + (to - from) * (i + 0.5) / bulbs, 20, -Sag((i + 0.5) / bulbs) - 9,
                Glow(0, 0, 34, "#FFE08A") + Circle(0, 0, 7.5, "#FFF8D8")));
    }

    public static string Sconce(Plane wall, Finish finish, double u, double z) =>
        wall.Put(u, 16, z, finish.New(Glow(0, -34, 100, "#FFE08A", 0.7)) + Line("M0 34V0M-24-8Q0 26 24-8", finish.Gold, 6)
            + Each([-24, 0, 24], x => Candle(x, x == 0 ? -10 : -6, finish)));

    /// <summary>
    /// The flame's middle lies 35 above y and its half height is 9, so it starts at 26, exactly
    /// where the wax ends. A shabby candle is unlit.
    /// </summary>
    public static string Candle(double x, double y, Finish finish) =>
        Rect(x - 4.5, y - 26, 9, 26, finish["#FFF8E8"], 3)
        + finish.New(Glow(x, y - 36, 24, "#FFE08A") + Ellipse(x, y - 35, 4.5, 9, Down("#FFB02E", "#FFFBD8")));

    /// <summary>A fire that stands on (0, 0).</summary>
    public static string Flames() =>
        Shape("M-44 0Q-66-40-36-78Q-32-56-20-52Q-26-100 6-128Q4-92 28-70Q36-78 38-88Q66-30 40 14Z", Down("#FF5A2E", "#FFB02E"))
        + Shape("M-24 2Q-36-30-14-44Q-8-34-2-36Q-2-58 8-70Q38-26 22 10Z", Down("#FFD84A", "#FFFBD8"));
}

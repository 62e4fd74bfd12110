/*
 * Returns worn-out things as strings of shapes that a caller joins to a room's drawing. A caller
 * must know which coordinates apply: BareBricks and Boards project themselves onto the given wall,
 * Crate, Litter and Sheeted take places in the room, and Hole has to be put on the floor by
 * whoever calls it. Heights grow upward while y in a shape grows downward, hence the negated z.
 * Scattered things get their places from Noise with fixed seeds.
 */
using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms;

/// <summary>What years of neglect have left in a room.</summary>
static class Damage
{
    /// <summary>A cobweb that fans out from a point between two angles, in radians.</summary>
    public static string Web(double x, double y, double radius, double from = 0, double to = 1.57)
    {
        // Gives the point on a thread at a share of the radius. The threads are numbered 0 to 5,
        // and a fraction lies between two of them: with the default angles, 2.5 gives 0.785, half
        // a right angle.
        string Knot(double thread, double share) =>
            $"{x + Math.Cos(from + (to - from) * thread / 5) * radius * share:0.#} "
            + $"{y + Math.Sin(from + (to - from) * thread / 5) * radius * share:0.#}";
        // The threads reach 1.08 of the radius, past the outermost ring at 0.97. A ring is five
        // curves, and their control points lie midway between two threads at 0.8 of the ring,
        // which pulls the curves inward so that they sag.
        return Line(
            Repeat(6, i => $"M{x} {y}L{Knot(i, 1.08)}")
            + Each([0.25, 0.49, 0.73, 0.97], ring =>
                $"M{Knot(0, ring)}" + Repeat(5, i => $"Q{Knot(i + 0.5, ring * 0.8)} {Knot(i + 1, ring)}")),
            "#F0EAFF", 2.2, 0.6);
    }

    public static string CornerWeb() =>
        Web(540, 225, 190, 0.55, 2.6) + Line("M600 330V440", "#F0EAFF", 2, 0.7) + Emoji("spider", 600, 458, 54);

    /// <summary>Broken boards, in the floor's coordinates.</summary>
    public static string Hole(double x, double y)
    {
        const string edge =
            "M0 0h170l-22 14 30 14-20 14 14 18h48l-20 16 16 14-26 12 12 18h-150l18-16-24-14 20-14-12-16h-60l20-18-18-14 22-12z";
        // The dark copy is moved 13 right and down and clipped to the outline. That leaves a strip
        // of the lighter colour along the upper and left edges, which reads as the thickness of
        // the boards.
        return At(x, y, Shape(edge, "#54404A")
            + Clipped(Shape(edge, White), At(13, 13, Shape(edge, "#1E1428")) + Rect(95, -10, 22, 150, "#42323F"))
            + Line(edge, "#C4AC9C", 2, 0.6));
    }

    public static string Puddle(double x, double y, string colour, double scale = 1) =>
        At(x, y, Shape("M-110 0Q-120-70-40-66Q10-120 70-70Q140-50 104 14Q120 90 30 76Q-30 120-66 62Q-106 56-110 0Z",
            Puffed(colour), 0.8)
            + Line("M-70-20Q-60-44-26-40M10 40q36 4 54-20", White, 5, 0.35), scale);

    public static string Crack(double x, double y, double turn, string colour = "#2E2440") =>
        At(x, y, Line("M0 0l-40 20-14 40-30 12M0 0l20 44 40 10M0 0l-20-50 12-30M0 0l50-14 26 10", colour, 3, 0.75), 1, turn);

    /// <summary>A patch of wall where the plaster has come off.</summary>
    public static string BareBricks(Plane wall, double u, double z, double scale = 1)
    {
        const string edge = "M-50-50L-14-66L4-48L44-58L56-10L38 18L46 52L2 44L-22 70L-36 28L-60 8Z";
        // Bricks of 40 by 20 stand in steps of 44 by 24, so 4 units of the ground colour remain as
        // mortar, and odd rows shift by half a step. The grid spills over the outline and needs
        // the clip; the flap of plaster hangs below and is added outside it.
        return wall.On(0, At(u, -z, Line(edge, "#D8CEC4", 9) + Shape(edge, "#66505A")
            + Clipped(Shape(edge, White), Repeat(6, j => Repeat(4, i =>
                Rect(-85 + i * 44 + j % 2 * 22, -68 + j * 24, 40, 20, Mix("#A87468", "#8A6262", Noise(i, j)), 3)))
                    + Line(edge, Gloom, 9, 0.3))
            + Shape("M-22 70L46 52Q40 96 6 112Q8 84-22 70Z", Soft("#CFC8C4")), scale));
    }

    /// <summary>Three boards nailed over a window whose middle is at (u, z).</summary>
    public static string Boards(Plane wall, double u, double z, double length = 340) =>
        wall.On(22, Each([(-72, 11), (0, -9), (64, 5)], board => At(u, board.Item1 - z,
            Rect(2 - length / 2, -16, length, 46, "#1E1428", 3, 0.35) + Rect(-length / 2, -23, length, 46, Soft("#A88468"), 3)
            + Line("M-100-8q80-6 150 2M-20 10h110", "#6A4C44", 2, 0.6)
            + Circle(18 - length / 2, 0, 4.5, "#3E3444") + Circle(length / 2 - 18, 0, 4.5, "#3E3444"), 1, board.Item2)));

    /// <summary>Loose sheets of paper, and things from the emoji set, all over the floor.</summary>
    public static string Litter(string emoji, int sheets, int things, double size = 48) =>
        Plane.Floor.On(0, Repeat(sheets, i => At(240 + Noise(i, 7) * 720, 240 + Noise(i, 8) * 720,
            Rect(-22, -30, 44, 60, "#D8D0CC", 2) + Line("M-13-16h26M-13-4h26M-13 8h16", "#8A8098", 2.5), 1, Noise(i) * 180)))
        + Repeat(things, i =>
            Put(220 + Noise(i, 11) * 760, 220 + Noise(i, 12) * 760, 10, Emoji(emoji, 0, 0, size, Noise(i, 13) * 70 - 35)));

    public static string Crate(double x, double y, double z, double side, string colour = "#B08C6C")
    {
        var height = side * 0.85;
        // Draws the panel, slats and brace of one side. The side starts at u along the plane and
        // stands out from it by distance, so y + side and x + side give the two outer faces of the
        // box.
        string Face(Plane plane, double u, double distance) => plane.On(distance, At(u, -z - height,
            Rect(13, 13, side - 26, height - 26, Shaded(plane.Tone(colour), 0.35))
            + Line(Repeat(3, i => $"M14 {13 + (i + 1) * (height - 26) / 4:0}h{side - 28}"), Shaded(colour, 0.65), 2)
            + Line($"M17 {height - 17:0}L{side - 17} 17", plane.Tone(colour), 14)));
        // Only a crate on the floor casts a shadow; with z above 0 it stands on something else.
        return (z > 0 ? "" : Shadow(x, y, side, side, 8)) + Box(x, y, z, side, side, height, colour, 2)
            + Face(Plane.Right, x, y + side) + Face(Plane.Left, y, x + side)
            + Plane.Floor.On(z + height,
                Line(Repeat(3, i => $"M{x + 3} {y + (i + 1) * side / 4:0}h{side - 6}"), Shaded(colour), 2));
    }

    /// <summary>
    /// The third crate stands at 119, the height of the first (140 * 0.85), and is drawn last
    /// because it is on top. If 140 changes, 119 must follow.
    /// </summary>
    public static string Crates(double x, double y) =>
        Crate(x, y, 0, 140) + Crate(x + 150, y + 24, 0, 105, "#9C8070") + Crate(x + 18, y + 15, 119, 100, "#BC9C7C");

    /// <summary>Something under a dust sheet; it is 300 units wide and 260 high before it is scaled.</summary>
    public static string Sheeted(double x, double y, double scale = 1) =>
        RoundShadow(x, y, 110 * scale) + Put(x, y, 0, At(0, 0,
            Edged(Shape("M-150 20Q-128-60-118-150Q-100-186-50-196Q-20-270 36-256Q78-246 88-170Q126-150 128-90Q134-20 152 24"
                + "Q120 62 84 52Q50 88 6 70Q-40 86-72 54Q-120 58-150 20Z", Soft("#BDB4C8")), "#BDB4C8")
            + Line("M-50-190Q-74-80-72 48M30-240Q2-100 6 64M88-166Q72-60 84 46", "#6E6488", 6, 0.4)
            + Line("M-104-146Q-108-60-122 20M-16-200Q-36-90-34 56", White, 6, 0.25), scale));
}

/*
 * Builds furniture as strings of shapes, from boxes, cylinders and prisms in the room and flat
 * drawings set upright in it. Parts are joined from back to front and from the floor up, since a
 * later one covers an earlier one, so their order is part of the picture. Seat, Shelves and Chair
 * stand against a wall and measure along it and out from it; the others take a place on the floor.
 * Bookcase fills Shelves by handing it a function that draws the books of one row.
 */
using Kestrane.Painters.Cast;
using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms;

/// <summary>Furniture that more than one room has, each time in its own size and colour.</summary>
static class Furniture
{
    static readonly string[] bindings = ["#F0566E", "#FFC247", "#4FB8D8", "#8F6BE8", "#FFEBD0", "#58C080"];

    /// <summary>A sofa or an armchair with its back to a wall. Whoever sits on it is drawn between the arms.</summary>
    public static string Seat(Plane wall, Finish finish, double u, double distance, double length, string cover, string cushion,
        string sitter = "")
    {
        // A length above 300 makes two places, so 300 itself is still an armchair. The 88 below is
        // 44 for each arm: a length of 388 leaves two places of 150.
        var (colour, places) = (finish[cover], length > 300 ? 2 : 1);
        var place = (length - 88) / places;
        string Upright(double from, double width, double z, double height, double top, double bottom, double back, double front,
            string fill) =>
            wall.Prism(Rounded(u + from, -z - height, width, height, top, bottom), distance + back, distance + front, fill, true);
        string Button(double x, double y) => Glow(x, y, 20, Shaded(colour, 0.6), 0.55) + Circle(x, y, 4.5, Lit(colour, 0.4));
        // The arm at the far end of the length comes last, after sitter, so that it covers whoever
        // sits there. The sitter belongs to the renovated branch: a shabby seat drops it, along
        // with the loose cushions, and shows a spring instead.
        return wall.Shadow(u, distance, length, 165)
            + Each([(14, 135), (length - 32, 135), (length - 32, 10)],
                ((double U, double Out) leg) => wall.Box(u + leg.U, distance + leg.Out, 0, 18, 18, 28, Shaded(finish.Wood), 9))
            + Upright(8, length - 16, 26, 200, 70, 6, 0, 38, colour)
            + wall.On(distance + 38, Repeat(places * 4, i => Button(u + 44 + place / 4 + i / 2 * place / 2, -188 + i % 2 * 44)))
            + Upright(0, 46, 26, 118, 23, 6, 20, 166, colour)
            + wall.Box(u + 44, distance + 30, 26, length - 88, 130, 40, Shaded(colour, 0.12))
            + Repeat(places, i => wall.Box(u + 45 + i * place, distance + 38, 66, place - 2, 130, 30, Lit(colour, 0.1), 22, true))
            + (finish.IsNew
                ? Repeat(places, i =>
                    Upright(58 + i * (length - 206), 80, 94, 76, 22, 22, 42, 66, i == 0 ? cushion : "#FFF0DA")) + sitter
                : wall.Put(u + 100, distance + 105, 96, Spring()))
            + Upright(length - 46, 46, 26, 118, 23, 6, 20, 166, colour);
    }

    /// <summary>The inn's own cat, as the story shows her.</summary>
    public static string Cat(double x, double y, double z, double size) =>
        Put(x, y, z, Glow(0, -4, size * 0.4, Gloom, 0.55, size * 0.1)
            + At(0, 0, Rimmed(CatPainter.Sitting(), 14, Gloom), size / 800));

    /// <summary>Open shelves; what stands on each is drawn from its left end on its board.</summary>
    public static string Shelves(Plane wall, double u, double z, double length, int rows, string colour, Func<int,
        string> contents) =>
        (z > 0 ? "" : wall.Shadow(u, 0, length, 70)) + wall.Box(u, 0, z, length, 72, rows * 96 + 26, colour, 3)
        + wall.Box(u - 8, 0, z + rows * 96 + 26, length + 16, 82, 16, colour)
        + wall.On(72, Repeat(rows, row => At(u + 14, -z - 25 - row * 96,
            Rect(0, -82, length - 28, 82, Down(Shaded(colour, 0.85), Shaded(colour, 0.5)), 3) + contents(row))));

    /// <summary>
    /// The cast binds first, so a length of 300 gives 266 / 21 = 12 books in steps of 21. A shabby
    /// case keeps a book only where Noise is below 0.17 and has a web in the upper left of its odd
    /// rows. Adding u to the index gives cases at different places different books.
    /// </summary>
    public static string Bookcase(Plane wall, Finish finish, double u, double length, int rows, string wood = "#B86A38") =>
        Shelves(wall, u, 0, length, rows, finish[wood], row =>
            Repeat((int)(length - 34) / 21, i =>
                finish.IsNew || Noise(i + u, row) < 0.17 ? Book(finish, 4 + i * 21, i + u, row) : "")
            + (row % 2 == 1 ? finish.Old(Damage.Web(0, -82, 75)) : ""));

    /// <summary>
    /// The surface lies exactly at height, so that is the z for things on the table. The frame
    /// below fills height - 42 to height - 16, and the legs run up into it to height - 30, which
    /// leaves no gap.
    /// </summary>
    public static string Table(double x, double y, double width, double depth, double height, string legs, string top) =>
        Shadow(x, y, width, depth)
        + Each([(x + width - 30, y + 10), (x + 10, y + depth - 30), (x + width - 30, y + depth - 30)],
            leg => Box(leg.Item1, leg.Item2, 0, 20, 20, height - 30, legs, 6))
        + Box(x + 8, y + 8, height - 42, width - 16, depth - 16, 26, legs) + Box(x, y, height - 16, width, depth, 16, top, 12);

    /// <summary>A round table on one foot, with a lace cloth.</summary>
    public static string RoundTable(double x, double y, double radius, double height, string colour) =>
        RoundShadow(x, y, radius * 0.8) + Cylinder(x, y, 0, radius / 2, 10, Shaded(colour, 0.15))
            + Cylinder(x, y, 10, 13, height - 25, colour)
        + Cylinder(x, y, height - 15, radius, 15, colour)
        + Plane.Floor.On(height,
            At(x, y, Circle(0, 0, radius * 0.7, "#FFF3E0") + Rosette(26, _ => Circle(radius * 0.74, 0, 7, "#FFF3E0"))));

    /// <summary>A chair with its back towards a wall.</summary>
    public static string Chair(Plane wall, double u, double distance, string frame, string cushion) =>
        wall.Shadow(u, distance, 70, 80)
            + Repeat(4, i => wall.Box(u + i % 2 * 70, distance + i / 2 * 70, 0, 14, 14, 66, frame, 6))
        + wall.Prism(Rounded(u, -190, 84, 124, 42, 4), distance, distance + 12, frame)
        + wall.On(distance + 12, Rect(u + 14, -176, 56, 76, Puffed(cushion), 28))
        + wall.Box(u - 2, distance + 10, 62, 88, 78, 18, cushion, 16, true);

    /// <summary>
    /// The cushion comes after the legs and hides their upper ends: they reach 60, and its
    /// underside is at 56.
    /// </summary>
    public static string Stool(double x, double y, string legs, string cushion) =>
        RoundShadow(x, y, 32) + Put(x, y, 0, Line("M-20-60L-30 4M20-60L30 4M0-56V20", legs, 11))
            + Cylinder(x, y, 56, 36, 16, cushion, true);

    /// <summary>
    /// The upper part is drawn from an origin 335 above the floor. The pole goes 328 down from
    /// there and ends at 7, inside the foot, which is 10 high. The glow comes before the shade so
    /// that the shade stands out against it; a shabby lamp has no glow, a torn shade and a tilt of
    /// 17.
    /// </summary>
    public static string Lamp(Finish finish, double x, double y, string trim) =>
        RoundShadow(x, y, 26) + Cylinder(x, y, 0, 32, 10, finish.Gold) + Put(x, y, 335,
            Rect(-4, 0, 9, 328, Across(Lit(finish.Gold), Shaded(finish.Gold))) + finish.New(Glow(0, -15, 240, "#FFE08A", 0.75))
            + At(0, 0, Edged(Shape("M-36-70Q0-82 36-70L62 18Q0 46-62 18Z", finish.IsNew
                ? Down("#FFF9E0", "#FFCB66")
                : Soft(finish["#E8C890"])), finish["#E8C890"])
                + Ellipse(0, -70, 36, 10, finish.IsNew ? White : "#54485A") + Line("M-62 18Q0 46 62 18", finish[trim], 7)
                + finish.Old(Shape("M6 30L16-22L26 2L36-10L40 25Z", "#443A52")), 1, finish.IsNew ? 0 : 17));

    /// <summary>
    /// Even steps are staves 38 high and odd ones are hoops 10 high with a radius 2 larger. They
    /// start at 0, 38, 48, 86 and 96, so the barrel closes without gaps and ends at 134.
    /// </summary>
    public static string Barrel(Finish finish, double x, double y) =>
        RoundShadow(x, y, 50) + Repeat(5, i => Cylinder(x, y, i / 2 * 48 + i % 2 * 38, 54 + i % 2 * 2, i % 2 == 0 ? 38 : 10,
            i % 2 == 0 ? finish["#C8804A"] : finish["#6A5A80"]));

    static string Book(Finish finish, double x, double index, int row)
    {
        // Books are 52 to 74 high and so stay below the 82 that Shelves leaves for a row.
        var height = 52 + Noise(row, index) * 22;
        // Noise has to stay below 1 here, since 1 would index past the end of bindings.
        return At(x, 0, Rect(0, -height, 19.5, height, Soft(finish[bindings[(int)(Noise(index, row + 9) * bindings.Length)]]), 2)
            + Rect(2, 10 - height, 15, 4, "#FFF3D6", 0, 0.7), 1, finish.IsNew ? 0 : 14);
    }

    static string Spring() =>
        Shape("M-32-4L-12-13L0-7L26-14L22 0L36 8L6 9L-10 16L-16 6Z", "#3E3044") + Ellipse(-2, 0, 16, 8, "#E8E0D8")
        + Line("M0 0" + Repeat(4, _ => "c-22-2-16-18 2-14c16 4 12 8 0 2"), "#D8D8E8", 3);
}

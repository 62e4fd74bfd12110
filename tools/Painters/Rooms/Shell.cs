/*
 * Supplies the body of a room and the coverings for it. Structure gives the slab and bare walls on
 * which a room then lays Floor and Walls. Paint, Wallpaper, Panelling, Planks, Tiles and Parquet
 * return flat drawings in plane coordinates, the floor from (0, 0) to (1040, 1040) and walls from
 * y = -640 to 0; Floor and Walls clip, shade and project them.
 */
using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms;

/// <summary>The floor slab and the two walls, and what covers them.</summary>
static class Shell
{
    public const double Size = 1040, Height = 640;
    const double Thickness = 26, Plinth = 72;

    /// <summary>
    /// The walls lie outside the room, at negative coordinates, and the first takes the corner so
    /// that they do not overlap. On at distance Size reaches the slab's two front faces, where
    /// positive y is below the floor. Integer division pairs the 26 stones: i / 2 is the column, i
    /// % 2 the row.
    /// </summary>
    public static string Structure(Finish walls) =>
        Box(-Thickness, -Thickness, -Plinth, Size + Thickness, Size + Thickness, Plinth, "#7A6494", 1)
        + Each([Plane.Left, Plane.Right], wall => wall.On(Size, Repeat(26, i =>
            Rect(i / 2 * 80 - 22 + i % 2 * 20, 8 + i % 2 * 32, 75, 27, wall.Tone(Mix("#A890B0", "#8A74A4", Noise(i))), 8))))
        + Box(-Thickness, -Thickness, 0, Size + Thickness, Thickness, Height, walls.Cream, 1)
        + Box(-Thickness, 0, 0, Thickness, Size, Height, walls.Cream, 1);

    /// <summary>A floor covering, cut to the room, dusty while it is shabby and darker towards the walls.</summary>
    public static string Floor(Finish finish, string covering) =>
        Plane.Floor.On(0, Clipped(Rect(0, 0, Size, Size, White),
            covering
            + finish.Old(Repeat(22, i =>
                Glow(Noise(i) * Size, Noise(i, 1) * Size, 60 + Noise(i, 2) * 130, i % 2 == 0 ? "#2E2440" : "#D8D0D8", 0.3)))
            + Rect(0, 0, Size, 110, Down(Stop(Gloom, 0.42), Stop(Gloom, 0)))
            + Rect(0, 0, 110, Size, Across(Stop(Gloom, 0.42), Stop(Gloom, 0)))));

    /// <summary>Both walls with the same covering, and the skirting and cornice along them.</summary>
    public static string Walls(Finish finish, string covering, string trim, double rail = 0) =>
        Each([Plane.Left, Plane.Right], wall => wall.On(0, Clipped(Rect(0, -Height, Size, Height, White),
            covering + finish.Old(Stains(wall == Plane.Left ? 1 : 2))
            + Rect(0, -Height, Size, Height, Gloom, 0, wall == Plane.Left ? 0.12 : 0)
            + Rect(0, -Height, Size, 110, Down(Stop(Gloom, 0.35), Stop(Gloom, 0)))
            + Rect(0, -Height, 130, Height, Across(Stop(Gloom, 0.27), Stop(Gloom, 0))))))
        + Moulding(0, 0, 30, 10, finish[trim]) + (rail > 0 ? Moulding(0, rail, 16, 12, finish[trim]) : "")
        + Moulding(-Thickness, Height - 14, 26, 16, finish[trim]);

    /// <summary>
    /// Opaque and as large as the wall, so it has to come before other coverings.
    /// </summary>
    public static string Paint(string top, string bottom) => Rect(0, -Height, Size, Height, Down(top, bottom));

    /// <summary>A motif in staggered rows all over a wall.</summary>
    public static string Wallpaper(string motif) =>
        Repeat(15, i => Rect(i * 70, -Height, 35, Height, White, 0, 0.07)
            + Repeat(6, j => At(i * 70 + 17, -Height + 62 + j * 76 + i % 2 * 38, motif)));

    /// <summary>
    /// The lighter rectangle shares its lower right corner with the darker one but is 4 narrower
    /// and 5 lower, which leaves a shadow along the left and upper edges and makes the field look
    /// sunken.
    /// </summary>
    public static string Panelling(string colour) =>
        Rect(0, -190, Size, 190, colour) + Repeat(10, i =>
            Rect(14 + i * 103, -160, 80, 112, Shaded(colour, 0.25), 5)
                + Rect(18 + i * 103, -155, 76, 107, Shaded(colour, 0.06), 4));

    /// <summary>
    /// Bricks repeat every 64 by 30 with joints of 4. The two extra columns make up for the rounded
    /// division and the half brick by which odd courses move left. Until the finish is new, about a
    /// tenth are dark.
    /// </summary>
    public static string Bricks(double x, double y, double width, double height, string colour, Finish finish) =>
        Clipped(Rect(x, y, width, height, White), Rect(x, y, width, height, finish["#E8BC9C"])
            + Repeat((int)height / 30 + 1, j => Repeat((int)width / 64 + 2, i => Rect(x + i * 64 - j % 2 * 32, y + j * 30, 60, 26,
                !finish.IsNew && Noise(j, i) < 0.1
                    ? "#4A3848"
                    : finish[Mix(Lit(colour, 0.2), Shaded(colour, 0.2), Noise(i, j))], 4))));

    /// <summary>
    /// Five boards of 280 make 1400, and a row moves left by less than 260, so at least 1140
    /// remains to cover the 1040. The shift differs by row, which staggers the joints.
    /// </summary>
    public static string Planks(string light, string dark) =>
        Rect(0, 0, Size, Size, Shaded(dark, 0.5)) + Repeat(18, j => Repeat(5, i =>
        {
            var (x, y, colour) = (i * 280 - Noise(j) * 260, j * 60, Mix(light, dark, Noise(i, j)));
            // The grain starts 20 to 80 along the board and is 170 long, so it ends by 250, within
            // the board's 277.
            return Rect(x + 1.5, y + 1.5, 277, 57, Across(Lit(colour, 0.08), colour), 3)
                + Line($"M{x + 20 + Noise(j, i) * 60:0} {y + 20}q60-5 130 1m-70 17q50 4 110-1", Shaded(colour, 0.4), 1.6, 0.25);
        }));

    /// <summary>Square tiles from (0, 0) on, each in the colour that its column and row give.</summary>
    public static string Tiles(double side, int columns, int rows, string joints, Func<int, int, string> colour,
        double radius = 5) =>
        Rect(0, 0, side * columns, side * rows, joints) + Repeat(rows, j => Repeat(columns, i =>
            Rect(i * side + 2, j * side + 2, side - 4, side - 4, Shaded(colour(i, j), Noise(i, j) * 0.1), radius)));

    /// <summary>Squares of three boards, turned against each other.</summary>
    public static string Parquet(string light, string dark) =>
        Rect(0, 0, Size, Size, Shaded(dark, 0.5)) + Repeat(8, j => Repeat(8, i => At(i * 130 + 65, j * 130 + 65,
            Repeat(3, k => Rect(-64, -64 + k * 43.3, 128, 41,
                Mix(light, dark, (i + j) % 2 * 0.5 + Noise(i + k * 9, j) * 0.5), 2)),
            1, (i + j) % 2 * 90)));

    /// <summary>
    /// The seed gives the two walls different stains, though their covering is the same.
    /// </summary>
    static string Stains(int seed) =>
        Repeat(12, i => Glow(Noise(i, seed) * Size, -Height + Noise(seed, i) * 520, 50 + Noise(i) * 60, "#3A3028", 0.32, 130));

    /// <summary>
    /// One L-shaped outline follows both walls, so no seam shows in the corner. It must stay
    /// clockwise, since Prism tells visible sides by their direction. The cornice starts at -26 to
    /// cover the wall tops and rises from 626 to 652.
    /// </summary>
    static string Moulding(double back, double z, double height, double depth, string colour) =>
        Plane.Floor.Prism([(back, back), (Size, back), (Size, depth), (depth, depth), (depth, Size), (back, Size)], z, z
            + height, colour);
}

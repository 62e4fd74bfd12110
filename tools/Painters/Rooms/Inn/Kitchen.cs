/*
 * Builds the kitchen picture as one string, joining floor, walls, range, sink, dresser, pantry and
 * table so that later pieces cover earlier ones. The walls finish also governs the sink, and the
 * dresser finish governs the pantry. Cupboard is shared by Sink and Dresser and fixes their height
 * at 160, while Jar fills shelves for both Dresser and Pantry. Done tasks bring food and light;
 * undone ones bring puddles, cobwebs and loose doors.
 */
using static Kestrane.Painters.Rooms.Damage;
using static Kestrane.Painters.Rooms.Fittings;
using static Kestrane.Painters.Rooms.Furniture;
using static Kestrane.Painters.Rooms.Plane;
using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms.Inn;

/// <summary>Butter yellow and blue: floor, tiles and sink, range, dresser, table.</summary>
sealed class Kitchen : IRoom
{
    const string Blue = "#4F9CE0", Copper = "#F08A4A";

    /// <summary>
    /// Both table states use the same place, size and height, repeated here and in LaidTable, so a
    /// move has to be made twice. The floor's dirt is drawn before the table and is partly covered
    /// by it.
    /// </summary>
    public string Draw(Finish floor, Finish walls, Finish range, Finish dresser, Finish table) =>
        Shell.Floor(floor, Shell.Tiles(104, 10, 10, floor["#B88A78"], (i, j) => floor[(i + j) % 2 == 0 ? "#FFF0DA" : "#E8785A"])
            + floor.Old(Puddle(700, 720, "#5A5040", 1.3) + Puddle(300, 760, "#5A5040") + Crack(820, 480, 0)
                + Crack(520, 860, 70)))
        + Walls(walls) + Range(range) + Sink(walls) + Dresser(dresser) + Pantry(dresser)
        + floor.Old(Litter("bone", 3, 5) + Prop("mouse", 870, 640, 0, 78) + Prop("broom", 300, 690, 0, 170))
        + (table.IsNew ? LaidTable(table) : Table(350, 370, 290, 170, 120, table.Wood, table["#D8A068"])
            + Prop("bucket", 384, 844, 0, 80));

    /// <summary>
    /// Six rows of 52 make the 312 by which the tiles are raised, so they end at the foot of the
    /// wall. In the old state a tile with Noise below 0.25 takes a fixed dark colour; the others
    /// are blue across row 0 and at even places in row 2. The awning's 8 stripes of 40 run from 170
    /// to 490, centred like the window and boards on 330.
    /// </summary>
    static string Walls(Finish finish) =>
        Shell.Walls(finish, Shell.Paint(finish["#FFC85A"], finish["#FFE6A0"])
            + At(0, -312, Shell.Tiles(52, 20, 6, finish["#B8CCE0"],
            (i, j) => !finish.IsNew && Noise(j, i) < 0.25
                ? "#5E5060" : finish[j == 0 || (j == 2 && i % 2 == 0) ? Blue
                : "#F8FBFF"])), "#FFF6E8")
        + finish.Old(BareBricks(Left, 580, 460, 1.2) + BareBricks(Right, 80, 440, 0.8) + BareBricks(Right, 880, 470))
        + Window(Left, finish, 200, 270, 260, 250, 20) + finish.Old(Boards(Left, 330, 400))
        + finish.New(Left.On(24,
            Repeat(8, i => Shape($"M{170 + i * 40} -560h40v62a20 20 0 0 1-40 0z", i % 2 == 0 ? "#F0566E" : White))))
        + Door(Right, finish, 800, Blue);

    /// <summary>
    /// The worktop starts at the cupboard's 160 and is 16 thick, so the things on it use 176. Seen
    /// from the floor plane, x is the distance from the left wall and y runs along it: the basin
    /// covers 240 to 420, with its middle at 330 beside the tap and below the window. The dirty
    /// plates rise 11 apiece, from 176 to 231.
    /// </summary>
    static string Sink(Finish finish) =>
        Left.Shadow(130, 0, 430, 130) + Cupboard(Left, finish, 130, 430, 130, "#6CC8A8")
            + Left.Box(124, 0, 160, 442, 140, 16, finish["#E0A868"])
        + Floor.On(176, Rect(26, 240, 100, 180, finish[White], 18)
            + Rect(36, 250, 80, 160, Soft(finish.IsNew ? "#7CD0F0" : "#5A6048"), 14))
        + Put(22, 330, 176, Line("M0 0V-52Q2-76 26-66Q40-58 40-36", finish.Gold, 10))
        + (finish.IsNew
            ? Prop("potted-plant", 60, 180, 176, 90) + Prop("teapot", 70, 490, 176, 80)
            : Repeat(6, i => Cylinder(70 + Noise(i) * 14, 490, 176 + i * 11, 36, 7, "#B8B0C0")));

    /// <summary>
    /// Draws a row of doors that fills whatever length it is given, on a box 160 high. Callers put
    /// their worktop at 160 to match.
    /// </summary>
    static string Cupboard(Plane wall, Finish finish, double u, double length, double depth, string colour)
    {
        // The pitch from one door to the next, with 12 kept back so that the gaps at both ends are
        // equal. For length 430 the count is 4 and the pitch 104.5, which gives doors of 92.5; for
        // 270 it is 3 and 86. A length of 52.5 or less rounds to no doors.
        var door = (length - 12) / Math.Round(length / 105);
        // A dark recess goes under each door, which is 6 smaller both ways so that a rim shows.
        // The door is drawn from its own top left corner, so the 12 degree turn given to odd doors
        // in the old state swings it about that corner and uncovers the recess, as if a hinge had
        // failed.
        return wall.Box(u, 0, 0, length, depth, 160, finish[colour]) + wall.On(depth, Repeat((int)Math.Round(length / 105), i =>
            Rect(u + 12 + i * door, -144, door - 12, 124, Gloom, 8, 0.35) + At(u + 15 + i * door, -141,
                Rect(0, 0, door - 18, 118, Soft(wall.Tone(finish[colour])), 6) + Circle(door / 2 - 9, 22, 7, Puffed(finish.Gold)),
                1, !finish.IsNew && i % 2 == 1 ? 12 : 0)));
    }

    static string Range(Finish finish)
    {
        var enamel = finish["#E8484F"];
        // The hood is built from the top down with small overlaps that hide the joints: the flue
        // starts at 470, the slope runs from 480 to 390 and the lip from 392 to 370. The stove's
        // body ends at 165 and its plate at 179, where the pots stand. The new pot is 56 high, so
        // its soup lies at 235 and the steam starts at 245. The oven holds flames or a cobweb in
        // the same window.
        return Box(215, 0, 470, 130, 70, 156, finish[Copper])
            + Right.Prism([(210, -480), (350, -480), (420, -390), (140, -390)], 0, 100, finish[Copper])
            + Box(134, 0, 370, 292, 108, 22, finish.Gold) + Shadow(150, 0, 270, 140) + Box(150, 0, 0, 270, 140, 165, enamel, 12)
            + Box(144, 0, 165, 282, 148, 14, "#463A5A", 12)
            + Right.On(140, Rect(170, -122, 140, 100, finish.Cream, 14) + Rect(182, -110, 116, 76, "#2A1428", 10)
                + (finish.IsNew ? Glow(240, -60, 70, "#FF7A2A", 1, 46) + At(240, -42, Flames(), 0.5) : Web(182, -110, 70))
                + Repeat(2, i => Rect(324, -122 + i * 53, 78, 47, Soft(finish.Cream), 10)
                    + Line($"M345 {-100 + i * 53}h36", finish.Gold, 7))
                + Repeat(5, i => Circle(190 + i * 48, -144, 9, Puffed(finish.Gold))))
            + finish.Old(Right.On(2, Glow(280, -280, 170, "#1E1428", 0.8, 110)) + Cylinder(340, 80, 179, 40, 40, "#54485A"))
            + finish.New(Put(280, 230, 0, Glow(0, 0, 240, "#FFB04A", 0.5, 140)) + Cylinder(220, 80, 179, 42, 56, Copper)
                + Floor.On(235, Circle(220, 80, 35, Puffed("#FFD15C"))) + Prop("shallow-pan-of-food", 350, 84, 172, 96)
                + Put(220, 80, 245, Line("M-16 0q-14-20 0-38t0-38M16 4q-14-20 0-38t0-38", White, 8, 0.55)));
    }

    /// <summary>
    /// Shelves asks for the contents row by row, in coordinates where the shelf board is 0 and up
    /// is negative. Row 1 gets jars and the others three plates, with a red ring on row 0 and a
    /// blue one elsewhere. Cobwebs grow by 6 a row. The honey and cheese stand at 174, on the top
    /// that starts at 160 and is 14 thick.
    /// </summary>
    static string Dresser(Finish finish) =>
        Right.Shadow(470, 0, 270, 120) + Cupboard(Right, finish, 470, 270, 120, Blue)
            + Right.Box(464, 0, 160, 282, 128, 14, finish.Cream)
        + Shelves(Right, 476, 174, 258, 3, finish[Blue], row => finish.Old(Web(0, -82, 75 + row * 6)) + finish.New(row == 1
            ? Repeat(5, i => Jar(26 + i * 44, i))
            : Repeat(3, i => Circle(42 + i * 73, -34, 33, White) + Ring(42 + i * 73, -34, 24, row == 0 ? "#F0566E" : Blue, 5))))
        + finish.New(Prop("honey-pot", 520, 104, 174, 60) + Prop("cheese-wedge", 620, 104, 174, 56)
            + Prop("basket", 600, 40, 504, 90));

    /// <summary>
    /// Stands on y = 0 and is centred on x. The index selects the colour modulo 4 and must not be
    /// negative, since a negative remainder would fall outside the array.
    /// </summary>
    static string Jar(double x, int index) =>
        Rect(x - 17, -52, 34, 52, Soft(new[] { "#F0566E", "#FFB02E", "#8F6BE8", "#58C080" }[index % 4]), 9)
        + Rect(x - 15, -60, 30, 11, "#FFEBD0", 4) + Rect(x - 11, -34, 22, 18, White, 3, 0.8);

    /// <summary>
    /// Adding the row to the jar index starts a shelf one colour later than the one before it, so
    /// the colours run diagonally and do not line up in columns. The garlic, carrot and onion hang
    /// from 520, the height of the rail; the strings are 40 long and slip behind the food, which is
    /// drawn after them.
    /// </summary>
    static string Pantry(Finish finish) =>
        Shelves(Left, 640, 0, 250, 4, finish.Wood, row =>
            finish.IsNew ? Repeat(5, i => Jar(24 + i * 43, i + row)) : Web(0, -82, 70))
        + Barrel(finish, 80, 970) + finish.New(Prop("red-apple", 70, 985, 134, 56) + Prop("red-apple", 100, 955, 134, 56)
            + Left.On(14, Line("M500-520H630", finish.Wood, 10))
            + Each([("garlic", 520), ("carrot", 565), ("onion", 610)], thing =>
                Left.Put(thing.Item2, 16, 520, Line("M0 0V40", "#8A5A3C", 3) + Emoji(thing.Item1, 0, 62, 58))));

    /// <summary>
    /// The cloth is a white top with half-clear red stripes both ways, so crossings come out darker
    /// and form checks. Seven stripes from 362 to 628 leave 12 free at both sides of the table.
    /// Chairs precede the table and stools follow it, which puts them behind and in front.
    /// </summary>
    static string LaidTable(Finish finish) =>
        Floor.On(0, RagRug()) + Garland(Right, 430, 780) + Garland(Left, 500, 1000)
        + Chair(Right, 390, 290, finish.Wood, Blue) + Chair(Right, 520, 290, finish.Wood, Blue)
        + Table(350, 370, 290, 170, 120, finish.Wood, White)
        + Floor.On(120, Repeat(7, i => Rect(362 + i * 41, 371, 20, 168, "#F0566E", 0, 0.5))
            + Repeat(4, i => Rect(351, 383 + i * 41, 288, 20, "#F0566E", 0, 0.5)))
        + Prop("sunflower", 532, 400, 130, 110) + Prop("bread", 420, 500, 120, 74) + Prop("pie", 510, 460, 112, 104)
        + Prop("hot-beverage", 600, 410, 120, 52) + Prop("croissant", 595, 500, 116, 60)
        + Stool(420, 610, finish.Wood, "#FFC247") + Stool(710, 450, finish.Wood, "#FFC247")
        + Harvest(300, 860, "leafy-green", "carrot") + Harvest(510, 930, "tomato", "lemon")
        + RoundShadow(930, 400, 34) + Cat(930, 400, 0, 128) + Prop("bowl-with-spoon", 980, 490, 0, 56);

    /// <summary>
    /// Eight discs shrink by 25 from 210 to 35, and a smaller one covers the middle of the last, so
    /// what remains visible is a set of bands. Stitches lie 12 inside a band's outer edge, and
    /// their number falls from 48 to 13 as the bands get shorter.
    /// </summary>
    static string RagRug() =>
        At(760, 760, Circle(6, 8, 214, Gloom, 0.25)
            + Repeat(8, i => Circle(0, 0, 210 - i * 25, new[] { Blue, "#F8FBFF", "#6CC8A8", "#FFD15C" }[i % 4])
                + Rosette(48 - i * 5, _ => Ellipse(198 - i * 25, 0, 8, 3, Gloom, 0.12))));

    /// <summary>
    /// Whole-number division splits the six pieces into two rows of three: i = 4 gives x + 60 and y
    /// + 72. The back row is drawn first so that the front one overlaps it. Pieces start at 46 in a
    /// crate 56 high, so they look sunk into it.
    /// </summary>
    static string Harvest(double x, double y, string back, string front) =>
        Shadow(x, y, 116, 96) + Box(x, y, 0, 116, 96, 56, "#E0A868") + Box(x + 9, y + 9, 56, 98, 78, 1, "#7A4830")
        + Repeat(6, i => Prop(i < 3 ? back : front, x + 26 + i % 3 * 34, y + 28 + i / 3 * 44, 46, 58));
}

/*
 * Builds the library picture as one string, joined from back to front: floor, walls, carpet,
 * bookcases, then the seats and the desk. The five finishes decide which version appears, and the
 * nook finish also covers the carpet and lamp. Stacks lines both walls with bookcases and calls
 * Ladder, which works out its own points because it leans and so lies in no single plane.
 */
using static Kestrane.Painters.Rooms.Damage;
using static Kestrane.Painters.Rooms.Fittings;
using static Kestrane.Painters.Rooms.Furniture;
using static Kestrane.Painters.Rooms.Plane;
using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms.Inn;

/// <summary>Green and walnut: floor, round window and walls, shelves, reading nook, map desk.</summary>
sealed class Library : IRoom
{
    /// <summary>
    /// Passed straight to pieces drawn when their task is done, and through a finish where the
    /// shabby state needs the colour as well.
    /// </summary>
    const string Walnut = "#9A5436", Wine = "#C8405E";

    /// <summary>
    /// The carpet goes down before the bookcases and seats that stand over it. The first seat is
    /// drawn in both states, while the side table, stool and second seat with the cat appear with a
    /// new nook and give way to a sheeted shape otherwise.
    /// </summary>
    public string Draw(Finish floor, Finish walls, Finish shelves, Finish nook, Finish desk) =>
        Shell.Floor(floor, Shell.Parquet(floor["#D08E54"], floor["#A05C38"])
            + floor.Old(Puddle(680, 700, "#6A88C0", 1.6) + Puddle(420, 330, "#6A88C0") + Puddle(860, 420, "#6A88C0", 0.8)))
        + Walls(walls) + nook.New(Carpet()) + Stacks(shelves)
        + floor.Old(Litter("closed-book", 14, 5, 60) + Prop("bucket", 700, 855, 0, 100) + Prop("frog", 850, 640, 0, 60))
        + Lamp(nook, 150, 150, "#2E9C6A")
        + Seat(Left, nook, 230, 60, 205, Wine, "#FFC247", Prop("open-book", 170, 335, 96, 70))
        + (nook.IsNew
            ? RoundTable(130, 510, 58, 100, Walnut) + Prop("hot-beverage", 130, 510, 100, 56) + Stool(310, 335, Walnut, Wine)
                + Seat(Left, nook, 590, 130, 205, "#3E9CC8", "#FFC247", Cat(245, 695, 96, 100))
            : Sheeted(220, 660, 0.9))
        + (desk.IsNew ? MapDesk(desk) : Table(480, 290, 290, 160, 130, desk[Walnut], desk[Walnut]) + Crate(520, 320, 130, 96)
            + Crate(875, 210, 0, 120));

    /// <summary>
    /// The window is 290 square with radius 145, which makes it a circle, centred at 190 + 145 =
    /// 335 along the wall and 270 + 145 = 415 up. The ring and boards repeat that centre. The 16
    /// gems sit at 131, between the ring at 118 and the window's edge at 145.
    /// </summary>
    static string Walls(Finish finish) =>
        Shell.Walls(finish, Shell.Paint(finish["#1F7A5E"], finish["#48B488"])
            + Shell.Wallpaper(Shape("M0-13L9 0L0 13L-9 0Z", finish["#FFE08A"], 0.55)) + Shell.Panelling(finish["#B86A42"]),
                "#D8945C", rail: 186)
        + finish.Old(BareBricks(Left, 90, 480) + BareBricks(Left, 570, 330, 0.9))
        + Window(Left, finish, 190, 270, 290, 290, 145, 145, "#FFC247")
        + Left.On(13, At(335, -415, Ring(0, 0, 118, finish.Gold, 6)
            + Rosette(16, i => Circle(131, 0, 11, finish[i % 2 == 0 ? "#4FD8E8" : "#F0566E"], 0.9))))
        + finish.Old(Boards(Left, 335, 415, 370)) + Sconce(Left, finish, 570, 440);

    /// <summary>
    /// Steps of 232 and 196 leave a gap of 6 between cases 226 and 190 wide. The fallen books are
    /// stacked three to a layer, 18 apart in height for a thickness of 16: i = 13 lands in the
    /// second pile at 72. Noise nudges them so the piles look untidy.
    /// </summary>
    static string Stacks(Finish finish) =>
        Repeat(4, i => Bookcase(Right, finish, 90 + i * 232, 226, 5, Walnut))
            + Repeat(2, i => Bookcase(Left, finish, 640 + i * 196, 190, 5, Walnut))
        + (finish.IsNew
            ? Ladder() + Prop("owl", 200, 44, 522, 96) + Prop("amphora", 450, 44, 522, 76)
                + Prop("potted-plant", 680, 44, 522, 90)
            : Repeat(14, i => Box(250 + i % 3 * 70 + Noise(i) * 16, 120 + Noise(i, 1) * 16, i / 3 * 18, 60, 78, 16,
                finish[i % 2 == 0 ? Wine : "#4FB8D8"])));

    static string Ladder()
    {
        // Turns a spot on the ladder into a screen point. Share runs from 0 at the foot, 170 out
        // from the wall, to 1 at the top, 480 high and 78 out; halfway is 240 high and 124 out.
        string Point(double u, double share)
        {
            var (x, y) = Right.Project(u, -480 * share, 170 - 92 * share);
            return $"{x:0} {y:0}";
        }
        // Rungs sit at 1/8 to 7/8 of the length, which leaves both ends free. Dividing by 8.0
        // matters, as whole-number division would put them all at the foot. The rails come second
        // and cover the rung ends.
        return Line(Repeat(7, i => $"M{Point(330, (i + 1) / 8.0)}L{Point(400, (i + 1) / 8.0)}"), "#D89848", 9)
            + Line(Each([330, 400], u => $"M{Point(u, 0)}L{Point(u, 1)}"), "#FFC878", 12);
    }

    /// <summary>
    /// One edge of 11 diamonds, from -220 to 220, is written once and turned four times. It sits at
    /// 268, between the gold frame and the border's edge, and has to clear both on the long and the
    /// short sides.
    /// </summary>
    static string Carpet() =>
        Floor.On(0, At(570, 600, Rect(-300, -310, 600, 620, "#FFE0A8", 14)
            + Rect(-286, -296, 572, 592, Outward("#D8506A", "#9A2E56"), 8)
            + Stroked(Rect(-240, -250, 480, 500, "none", 6), "#FFD15C", 7)
            + Rosette(4, _ => Repeat(11, i => At(-220 + i * 44, -268, Shape("M0-12L12 0L0 12L-12 0Z", "#FFE0A8"))))
            + Shape("M0-200L190 0L0 200L-190 0Z", "#2E6C8A")
            + Rosette(8, _ => Shape("M0-20Q36-70 0-124Q-36-70 0-20Z", "#FFD15C", 0.85))));

    /// <summary>
    /// Things on the desk use its height of 130, except the scroll at 126. The map is drawn around
    /// its own centre so that it can be turned by -6 degrees in place. The lamp's shade follows its
    /// stem to cover the top, and the globe's stem starts at 14, on top of its foot.
    /// </summary>
    static string MapDesk(Finish finish) =>
        Chair(Right, 580, 200, Walnut, "#2E9C6A") + Table(480, 290, 290, 160, 130, Walnut, "#B86A42")
        + Floor.On(130, Rect(494, 302, 262, 136, "#2E9C6A", 8) + At(630, 376, Rect(-80, -50, 160, 100, "#FFF0CC", 4)
            + Line("M-64-36h128v72h-128zM-20-36v40h-44M-20 4v32M24-36v72M24 0h40", "#8A5A3C", 3)
            + Line("M36 10l16 16m0-16l-16 16", Wine, 4), 1, -6))
        + Put(520, 330, 130, Glow(0, -70, 150, "#FFE08A", 0.7) + Ellipse(0, 0, 24, 11, finish.Gold)
            + Line("M0 0V-70", finish.Gold, 7)
            + Shape("M-44-62Q-40-104 0-104Q40-104 44-62Q0-48-44-62Z", Puffed("#3ED08A")))
        + Prop("feather", 735, 330, 130, 70) + Prop("scroll", 730, 420, 126, 56) + RoundShadow(872, 350, 44)
        + Cylinder(872, 350, 0, 44, 14, Walnut)
        + Put(872, 350, 14, Line("M0 0V-70", Walnut, 16) + Line("M46-212A84 84 0 0 1-46-76", finish.Gold, 9)
            + Emoji("globe-showing-europe-africa", 0, -146, 156, 20));
}

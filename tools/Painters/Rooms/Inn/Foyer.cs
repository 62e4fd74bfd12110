/*
 * Builds the foyer picture as one string, with later pieces painted over earlier ones. Draw lays
 * the floor and walls, then the fireplace and bookcase, then the rug, seats and reception towards
 * the viewer. A finish can reach further than its name suggests: the sofas finish also rules the
 * lamp, rug and tea table, and the reception finish rules the bookcase. The remaining helpers draw
 * single furnishings at fixed places, and just Suitcase is written to be placed and sized by its
 * caller.
 */
using static Kestrane.Painters.Rooms.Damage;
using static Kestrane.Painters.Rooms.Fittings;
using static Kestrane.Painters.Rooms.Furniture;
using static Kestrane.Painters.Rooms.Plane;
using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms.Inn;

/// <summary>Teal and coral: floor, window and walls, fireplace, sofas, reception.</summary>
sealed class Foyer : IRoom
{
    /// <summary>
    /// The firelight on the floor comes after the rug and litter, so it tints them, but before the
    /// seats, which stand in front of it. The teapot and cup use 91, the height given to the round
    /// table; crates and a bare corner stand in until the reception is done.
    /// </summary>
    public string Draw(Finish floor, Finish walls, Finish fire, Finish sofas, Finish reception) =>
        Shell.Floor(floor, Shell.Planks(floor["#E6A560"], floor["#CC8445"])
            + floor.Old(Hole(440, 480) + Hole(300, 250) + Hole(805, 620)))
        + Walls(walls) + Lamp(sofas, 70, 70, "#F0566E") + Fireplace(fire) + Bookcase(Right, reception, 480, 200, 4)
        + sofas.New(Rug())
        + floor.Old(Litter("fallen-leaf", 6, 8) + Prop("bucket", 400, 520, 0, 100) + Prop("mouse", 880, 620, 0, 78))
        + fire.New(Put(290, 210, 0, Glow(0, 0, 300, "#FFB04A", 0.55, 175)))
        + Seat(Left, sofas, 215, 60, 400, "#F2686E", "#FFC94A", Prop("yarn", 178, 415, 96, 56))
        + Seat(Right, sofas, 560, 170, 205, "#FFB93E", "#F0566E")
        + sofas.New(RoundTable(410, 470, 88, 91, sofas.Wood) + Prop("teapot", 385, 480, 91, 84)
            + Prop("hot-beverage", 455, 450, 91, 52))
        + (reception.IsNew ? Reception(reception) : Crates(150, 660) + Crate(850, 270, 0, 125));

    /// <summary>
    /// Bare bricks are painted before the window, curtains and door, so those cover any overlap.
    /// The left window runs from 200 to 470, and its sill, curtains and boards share its middle at
    /// 335: the sill spans 170 to 500 and the curtains 135 to 535.
    /// </summary>
    static string Walls(Finish finish) =>
        Shell.Walls(finish, Shell.Paint(finish["#2B9AA0"], finish["#5CCBB8"])
            + Shell.Wallpaper(
                Shape("M0 12Q-8-2 0-14Q8-2 0 12M0 12Q-14 10-15-2Q-4 0 0 12M0 12Q14 10 15-2Q4 0 0 12", finish["#FFF0C0"], 0.5))
            + Shell.Panelling(finish["#FBE6CC"]), "#FFEBD0", rail: 186)
        + finish.Old(BareBricks(Left, 110, 470) + BareBricks(Left, 630, 400) + BareBricks(Right, 560, 530)
            + BareBricks(Right, 900, 400, 1.3))
        + Window(Left, finish, 200, 225, 270, 320, 135) + Left.Box(170, 0, 195, 330, 34, 16, finish.Cream)
        + Curtains(Left, finish, 135, 535, "#F0566E") + finish.Old(Boards(Left, 335, 350))
        + Door(Left, finish, 760, "#F2686E") + Sconce(Left, finish, 660, 400)
        + Window(Right, finish, 780, 250, 170, 270, 85);

    static string Fireplace(Finish finish)
    {
        // One outline serves as the dark hole, its moulding and the clip for what lies inside, so
        // the three cannot drift apart. It ends at -16, level with the top of the hearth slab.
        var opening = Corners(Rounded(200, -180, 180, 164, 80, 1));
        // Everything is centred on 290: the chimney from 160 to 420, the slab from 130 to 450, the
        // opening from 200 to 380. Heights stack as well, with the slab to 16, the surround to 226
        // and the shelf to 246, where the candle, clock and plant stand. The clip holds the glow
        // or cobweb inside the arch. The logs are drawn in both states, the flames through New and
        // before the logs, so that they rise from behind.
        return Shadow(150, 0, 280, 110) + Box(160, 0, 0, 260, 46, 626, finish["#DE7558"], 1)
            + Right.On(46, Shell.Bricks(160, -626, 260, 420, "#DE7558", finish)
                + finish.Old(Glow(290, -270, 130, "#1E1428", 0.7, 200)))
            + Box(150, 0, 626, 280, 60, 26, finish.Cream, 1) + Box(130, 0, 0, 320, 150, 16, finish["#C4A8B8"], 10)
            + Box(148, 0, 16, 284, 84, 210, finish.Cream)
            + Right.On(84, Line(opening, Shaded(finish.Cream, 0.18), 18) + Shape(opening, "#2A1428")
                + Clipped(Shape(opening, White), finish.IsNew ? Glow(290, -40, 150, "#FF7A2A", 1) : Web(200, -170, 120))
                + Each([160, 398], x => Rect(x, -205, 22, 178, Shaded(finish.Cream, 0.12), 8)))
            + Box(134, 0, 226, 312, 102, 20, finish.Wood)
            + Put(290, 84, 30, finish.New(Flames()) + Line("M-44-8l84 30", finish["#7A4028"], 19)
                + Line("M-40 12l70-6", finish["#96522E"], 17))
            + Framed(Right, finish, 290, 46, 450, 144, 150, InnPicture(finish))
            + finish.New(Prop("candle", 165, 70, 246, 76) + Prop("mantelpiece-clock", 290, 74, 246, 80)
                + Prop("potted-plant", 410, 66, 246, 92));
    }

    /// <summary>
    /// The 28 diamonds span 224 to 262, centred between the gold rings at 214 and 272, and the
    /// petals stop at 190 inside the inner ring. A new ring radius needs new diamond points.
    /// </summary>
    static string Rug() =>
        Floor.On(0, At(540, 560, Circle(4, 4, 318, Gloom, 0.25) + Circle(0, 0, 315, "#FFE6C0")
            + Circle(0, 0, 302, Outward("#9A70E8", "#6A45C9"))
            + Ring(0, 0, 272, "#FFD15C", 6) + Ring(0, 0, 214, "#FFD15C", 6)
            + Rosette(28, i => Shape("M0-262L15-243L0-224L-15-243Z", i % 2 == 0 ? "#FF8E9A" : "#FFE6C0"))
            + Rosette(12, _ => Shape("M0-50Q44-120 0-190Q-44-120 0-50Z", "#C4A4FA", 0.5))));

    /// <summary>
    /// The desk is drawn at its own coordinates and then shifted as a finished picture, so the
    /// numbers inside Desk do not tell where it ends up. The upper suitcase starts at 66, the
    /// height of the one beneath it.
    /// </summary>
    static string Reception(Finish finish) =>
        Garland(Right, 20, 150) + Garland(Right, 440, 730) + Garland(Right, 730, 1020) + Garland(Left, 570, 1020)
        + Prop("amphora", 560, 44, 426, 96) + Prop("potted-plant", 950, 90, 0, 220)
        + At(-78, -145, Desk(finish))
        + Shadow(830, 270, 170, 115) + Suitcase(830, 270, 0, 165, 115, 66, "#2FA0A8")
        + Suitcase(848, 280, 66, 130, 92, 50, "#E8685A");

    /// <summary>
    /// The plinth ends at 14, the body at 154 and the top at 170, where the book, bell and plant
    /// are set. The front face is at 764 + 102 = 866. Dark panels go down first and the coloured
    /// ones sit on them with a rim left showing, which makes them look recessed.
    /// </summary>
    static string Desk(Finish finish) =>
        Shadow(310, 760, 300, 110) + Box(310, 760, 0, 300, 110, 14, Shaded(finish.Wood))
        + Box(314, 764, 14, 292, 102, 140, finish.Wood)
        + Right.On(866, Repeat(3, i => Rect(330 + i * 90, -138, 80, 108, Shaded(finish.Wood, 0.35), 8)
            + Rect(334 + i * 90, -134, 74, 102, Soft("#38A8A4"), 6) + Circle(371 + i * 90, -84, 8, Puffed(finish.Gold))))
        + Box(298, 750, 154, 324, 130, 16, finish.Cream, 16)
        + Floor.On(170, At(435, 780, Rect(0, 0, 100, 72, "#8A3048", 5) + Rect(5, 4, 44, 64, White, 3)
            + Rect(51, 4, 44, 64, "#F0E8F0", 3)
            + Line("M13 18h28M13 32h28M13 46h20M59 18h28", "#9A8AB8", 3)))
        + Prop("bellhop-bell", 580, 815, 170, 66) + Prop("potted-plant", 370, 815, 170, 135);

    /// <summary>
    /// A strap is two strips that must meet at the front top edge: one across the lid at z +
    /// height, one down the front face at y + depth. For the upper case, 50 high at 66, the front
    /// strip runs from -116 to -66. Heights turn negative on a wall because up is minus there.
    /// </summary>
    static string Suitcase(double x, double y, double z, double width, double depth, double height, string colour) =>
        Box(x, y, z, width, depth, height, colour, 14) + Each([x + width * 0.22, x + width * 0.72], strap =>
            Floor.On(z + height, Rect(strap, y, 14, depth, "#FFE6C0"))
            + Right.On(y + depth, Rect(strap, -z - height, 14, height, "#E8C8A0")
                + Rect(strap - 3, -z - height * 0.65, 20, 16, "#FFC247", 3)));
}

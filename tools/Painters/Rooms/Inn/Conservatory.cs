/*
 * Builds the conservatory picture as one string, joined from back to front: floor, glazed walls,
 * plants, fountain and tea corner. Draw hands the finishes to the helpers, which choose between a
 * tended and a neglected version. The fountain stands in the middle of a ring laid by the floor
 * code at (380, 380), so the two share that centre by agreement. Bed and Vines take the wall as an
 * argument and serve both sides.
 */
using static Kestrane.Painters.Rooms.Damage;
using static Kestrane.Painters.Rooms.Fittings;
using static Kestrane.Painters.Rooms.Furniture;
using static Kestrane.Painters.Rooms.Plane;
using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms.Inn;

/// <summary>Glass and leaves: floor, panes, fountain, flower beds, tea corner.</summary>
sealed class Conservatory : IRoom
{
    const string Iron = "#F4FFF8", Stone = "#E8DCEC";
    /// <summary>
    /// Bed walks this list with a modulo and starts the left wall 3 further on, half of the six
    /// names, so the two beds show different flowers at the same step.
    /// </summary>
    static readonly string[] flowers = ["tulip", "sunflower", "rose", "hyacinth", "hibiscus", "blossom"];

    /// <summary>
    /// The potted plant follows the beds finish, and the second mosaic at (760, 760) appears with
    /// the fountain, not with the floor. The palm is set at 96 in a pot 100 high, so its foot sinks
    /// below the rim; the bare branches of the other state start at 100.
    /// </summary>
    public string Draw(Finish floor, Finish glass, Finish fountain, Finish beds, Finish tea) =>
        Shell.Floor(floor, Shell.Tiles(130, 8, 8, floor["#7CB878"], (i, j) => floor[Mix("#FFE8C8", "#E8B8A0", Noise(j, i))], 22)
            + At(380, 380, Circle(0, 0, 250, floor["#3EA8A0"])
                + Rosette(30, i => Rect(200, -17, 40, 34, floor[i % 2 == 0 ? Iron : "#FFC247"], 8)))
            + floor.Old(Puddle(720, 700, "#4E6848", 1.5) + Puddle(380, 820, "#4E6848") + Crack(860, 520, 20)))
        + Glazing(glass) + beds.New(Vines(Left) + Vines(Right))
        + Cylinder(80, 80, 0, 60, 100, beds["#E8785A"]) + (beds.IsNew ? Prop("palm-tree", 80, 80, 96, 400) : Put(80, 80, 100,
            Line("M0 0Q-14-110 8-230M-4-90L-62-170M0-140L58-200M-36-134L-80-140", "#5A4850", 12)))
        + Bed(Right, beds) + Bed(Left, beds) + floor.Old(Litter("herb", 0, 22, 84) + Prop("snail", 860, 700, 0, 64))
        + Fountain(fountain) + fountain.New(Floor.On(0, At(760, 760, Mosaic())))
        + (tea.IsNew ? TeaCorner() : Crate(800, 260, 0, 125) + Crate(290, 740, 0, 110, "#9C8070")
            + Prop("bucket", 850, 320, 106, 80));

    /// <summary>
    /// Sky, hills, panes, bars and bricks are layered in that order, so the bars cover the seams
    /// between panes. The grid has to agree in several places: 8 columns of 130 span 1040, and 3
    /// rows of 170 run from -640 to -130, where the brick base begins. Changing a pane's size means
    /// changing the bar paths and the arches of radius 65 too.
    /// </summary>
    static string Glazing(Finish finish) =>
        Shell.Walls(finish, Shell.Paint(finish["#5A7CD8"], finish["#FFD0B0"])
            + Shape("M0-250Q130-340 280-260T560-270T820-250T1040-280V0H0Z", finish["#58A8B0"], 0.7)
            + Repeat(8, i => Repeat(3, j => Pane(finish, i * 130, -640 + j * 170, Noise(i, j))))
            + Line(Repeat(9, i => $"M{i * 130} -640V-130") + "M0-470H1040M0-300H1040"
                + Repeat(8, i => $"M{i * 130} -520a65 80 0 0 1 130 0"), finish[Iron], 10)
            + Shell.Bricks(0, -130, Shell.Size, 130, "#E8886A", finish), Iron, rail: 126);

    /// <summary>
    /// A new pane ignores luck and gets two glints. Otherwise luck picks the damage: below 0.35 a
    /// jagged hole, below 0.6 a crack, and from there up a murky film. It also turns the crack, so
    /// 0.5 gives an angle of 300 and neighbouring cracks differ.
    /// </summary>
    static string Pane(Finish finish, double u, double v, double luck) =>
        finish.IsNew ? Line($"M{u + 24} {v + 110}l60-70M{u + 50} {v + 130}l40-46", White, 9, 0.25)
        : luck < 0.35 ? At(u, v, Shape("M8 8L70 30L120 10L104 80L122 150L60 120L14 160L30 84Z", "#2A2048", 0.85))
        : luck < 0.6 ? Crack(u + 66, v + 84, luck * 600, White)
        : Rect(u, v, 130, 170, "#566048", 0, 0.45);

    /// <summary>
    /// Leaves are 23 apart, from 20 to 1009, and those with i % 6 equal to 3 hang 46 lower to break
    /// the line. Where i % 4 is 1 a blossom hangs too. It is added outside the turned leaf, so it
    /// drops straight down while its leaf tilts; its 7 circles swing between -6 and 6 and shrink
    /// from 13 to 7.
    /// </summary>
    static string Vines(Plane wall) =>
        Repeat(44, i => wall.Put(20 + i * 23, 20, 622 - Noise(i) * 34 - (i % 6 == 3 ? 46 : 0),
            At(0, 0, Shape("M0-24Q26 0 0 30Q-26 0 0-24Z", Soft(i % 2 == 0 ? "#3EB060" : "#78D068")), 1, Noise(i, 1) * 140 - 70)
            + (i % 4 == 1 ? Repeat(7, k => Circle(k % 2 * 12 - 6, 22 + k * 11, 13 - k, Puffed("#C49CFA"))) : "")));

    /// <summary>
    /// The front board lies at 14 + 116 = 130 from the wall, and the soil is inset by 12 on top of
    /// the box at height 80. Bushes at distance 46 are drawn before the flowers at 96, so the
    /// flowers overlap them.
    /// </summary>
    static string Bed(Plane wall, Finish finish) =>
        wall.Shadow(180, 14, 820, 110) + wall.Box(180, 14, 0, 820, 116, 80, finish["#D8905A"], 8)
            + wall.Box(192, 26, 80, 796, 92, 1, "#5A3440")
        + wall.On(130, Line("M186-28H994M186-54H994", Gloom, 2.5, 0.3))
        + (finish.IsNew
            ? Repeat(13, i =>
                wall.Put(220 + i * 62, 46, 116 + Noise(i) * 30, Circle(0, 0, 52, Puffed(i % 2 == 0 ? "#2E9C5A" : "#58BC60"))))
                + Repeat(14, i =>
                    wall.Prop(flowers[(i + (wall == Left ? 3 : 0)) % flowers.Length], 216 + i * 58, 96, 80, 92 + Noise(i) * 34))
            : Repeat(5, i => wall.Put(250 + i * 165, 80, 80, Faded(0.75, Standing("wilted-flower", 0, 0, 90)))));

    static string Fountain(Finish finish)
    {
        // Chosen once and captured by Basin, so the basins share the same stone and the same clear
        // or stagnant water.
        var (stone, water) = (finish[Stone], finish.IsNew ? Outward("#B8F4FF", "#38B4E8") : Outward("#5E6850", "#464058"));
        string Basin(double z, double radius, double height) =>
            Cylinder(380, 380, z, radius, height, stone) + Floor.On(z + height, Circle(380, 380, radius * 0.84, water));
        // The heights stack from the ground up: the basin ends at 56, the column runs from there
        // to 166, the next basin starts at 160 to hide the joint and ends at 182, and in the new
        // state a column to 252 and a basin from 250 lead to the jets at 264. A change low down
        // must be carried upwards. The floating things sit at 50, just under the first rim.
        return RoundShadow(380, 380, 150) + Basin(0, 160, 56) + Cylinder(380, 380, 56, 24, 110, stone) + Basin(160, 84, 22)
            + (finish.IsNew
                ? Cylinder(380, 380, 182, 14, 70, stone) + Basin(250, 42, 14) + Put(380, 380, 264, Jets())
                    + Prop("lotus", 470, 390, 50, 60) + Prop("duck", 360, 470, 50, 66)
                : Put(380, 380, 30, Crack(-60, 84, 0)) + Prop("rock", 560, 400, 0, 70) + Prop("fallen-leaf", 380, 380, 176, 50));
    }

    static string Jets()
    {
        // Drawn around the spout at (0, 0) with y growing downwards, so the streams rise briefly
        // and then fall. Just one side is written out, and the mirrored copy supplies the other.
        var jets = Line("M0 0V-70M0-40Q40-110 74 70M0-30Q22-70 36 90M92 92Q130 90 142 210M56 126Q74 140 78 250",
            "#C8F4FF", 7, 0.8);
        return jets + Mirrored(jets) + Repeat(6, i => Sparkle(Noise(i) * 280 - 140, Noise(i, 2) * 260 - 70, 11));
    }

    /// <summary>
    /// Draw calls this when the tea task is done, so no finish is passed in and Seat is given
    /// Finish.Fresh. The chairs come before the table to stand behind it, and the tea things use
    /// 112, the table's height.
    /// </summary>
    static string TeaCorner() =>
        Garland(Right, 140, 560) + Garland(Right, 560, 1000) + Garland(Left, 140, 560) + Garland(Left, 560, 1000)
        + Chair(Right, 690, 190, Iron, "#FF8EAA") + Chair(Left, 330, 570, Iron, "#FF8EAA") + RoundTable(745, 375, 92, 112, Iron)
        + Prop("teapot", 715, 365, 112, 78) + Prop("shortcake", 790, 360, 112, 56)
        + Prop("teacup-without-handle", 750, 425, 112, 42)
        + Seat(Left, Finish.Fresh, 620, 170, 205, "#F0D090", "#3EA8A0", Prop("parrot", 280, 725, 96, 100))
        + Emoji("butterfly", 330, 740, 58, -20) + Emoji("butterfly", 760, 690, 46, 24)
        + Pot(950, 230, 46, "cactus") + Pot(960, 520, 36, "tulip") + Pot(230, 950, 46, "deciduous-tree")
        + Pot(520, 960, 36, "sunflower");

    /// <summary>
    /// Proportions follow the radius. For 46 the body is 50.6 high, the rim brings the top to 66.6,
    /// and the plant starts at 58.6, which is 8 below the soil so that its foot looks buried.
    /// </summary>
    static string Pot(double x, double y, double radius, string plant) =>
        RoundShadow(x, y, radius * 0.8) + Cylinder(x, y, 0, radius * 0.8, radius * 1.1, "#E8785A")
        + Cylinder(x, y, radius * 1.1, radius, 16, "#F09470") + Floor.On(radius * 1.1 + 16, Circle(x, y, radius * 0.8, "#5A3440"))
        + Prop(plant, x, y, radius * 1.1 + 8, radius * 3);

    /// <summary>
    /// Border tiles reach from 168 to 192, between the pale disc of 160 and the edge at 200. Both
    /// tile and petal counts are even, so the two colours alternate all the way round.
    /// </summary>
    static string Mosaic() =>
        Circle(0, 0, 200, "#3EA8A0") + Circle(0, 0, 160, "#DDF6EA")
        + Rosette(28, i => Rect(168, -14, 24, 28, i % 2 == 0 ? Iron : "#FFC247", 6))
        + Rosette(12, i => Shape("M0-24Q46-90 0-152Q-46-90 0-24Z", i % 2 == 0 ? "#58BC60" : "#FF8EAA"))
        + Circle(0, 0, 30, "#FFC247");
}

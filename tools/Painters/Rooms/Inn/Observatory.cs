/*
 * Builds the SVG of one room as a single string, in which later pieces cover earlier ones, so the
 * order of concatenation sets the depth. Draw hands its five finishes to the helpers, which use
 * IsNew, New and Old to choose between the shabby and the finished picture. Nothing is stored
 * between calls, and scattered details come from Noise, so they keep their places from one picture
 * to the next.
 */
using static Kestrane.Painters.Rooms.Damage;
using static Kestrane.Painters.Rooms.Fittings;
using static Kestrane.Painters.Rooms.Furniture;
using static Kestrane.Painters.Rooms.Plane;
using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms.Inn;

/// <summary>Midnight blue and brass: star floor, shutters and walls, orrery, star charts, telescope.</summary>
sealed class Observatory : IRoom
{
    const string Navy = "#2E3C9A", Oak = "#B87848";

    /// <summary>
    /// A larger x + y is nearer the viewer and comes later: the telescope at (310, 310) precedes
    /// the orrery at (230, 640). Stargazing shares the telescope's finish but must follow the
    /// orrery, as its cushions lie in front.
    /// </summary>
    public string Draw(Finish floor, Finish walls, Finish orrery, Finish charts, Finish telescope) =>
        Shell.Floor(floor, floor.IsNew ? StarFloor() : Shell.Planks(floor["#B89878"], floor["#987058"]) + Hole(660, 700))
        + Walls(walls) + floor.Old(Litter("feather", 12, 5)) + Charts(charts) + Telescope(telescope)
        + (orrery.IsNew ? Orrery(230, 640) : Sheeted(230, 640)) + Bookcase(Left, charts, 830, 190, 3, Oak)
        + telescope.New(Stargazing())
        + walls.Old(Emoji("bat", 450, 430, 70));

    /// <summary>
    /// Eight tiles of 130 fill the 1040 of Shell.Size. In the ring of 24, even places cover a pale
    /// disc with a dark one shifted by 10 - i, from 10 down to -12, so the crescent changes along
    /// the circle.
    /// </summary>
    static string StarFloor() =>
        Shell.Tiles(130, 8, 8, "#28287A", (i, j) => (i + j) % 2 == 0 ? "#4858C0" : "#3E4AB0") + At(580, 580,
            Circle(0, 0, 380, Outward("#4A68D8", "#242878")) + Ring(0, 0, 380, "#FFC247", 12) + Ring(0, 0, 310, "#FFC247", 5)
            + Rosette(24, i =>
                i % 2 == 0 ? Circle(345, 0, 15, "#FFF0C0") + Circle(345, 10 - i, 13, "#2A2E84") : Sparkle(345, 0, 13, "#FFD15C"))
            + Rosette(8, i =>
                At(0, 0, Shape("M0 0L-40-60L0-300Z", "#FFE08A") + Shape("M0 0L40-60L0-300Z", "#E89A2E"), i % 2 == 0 ? 0.65 : 1)));

    /// <summary>
    /// Stars stay between heights 620 and 210, clear of the panelling, whose upper edge at 190 is
    /// hidden by the rail at 186.
    /// </summary>
    static string Walls(Finish finish) =>
        Shell.Walls(finish, Shell.Paint(finish["#28287A"], finish["#5A6CD8"])
            + finish.New(Repeat(60, i => Sparkle(Noise(i) * 1040, -620 + Noise(i, 1) * 410, 4 + Noise(i, 2) * 7, "#FFE08A")))
            + Shell.Panelling(finish["#3E8CB8"]), "#FFC86A", rail: 186)
        + finish.Old(BareBricks(Left, 640, 470) + BareBricks(Right, 900, 420, 1.2))
        + Skylight(Left, finish, 130, 380) + Skylight(Right, finish, 110, 260) + Sconce(Left, finish, 700, 420)
        + Door(Right, finish, 820, Oak);

    static string Skylight(Plane wall, Finish finish, double u, double width)
    {
        // A radius of half the width makes the top a semicircle. The frame is 20 larger on all
        // sides, radius included, so both arches share a centre.
        var opening = Shape(Corners(Rounded(u, -580, width, 350, width / 2, 2)), White);
        var sky = Rect(u, -580, width, 350, Down("#140E48", "#3A3CB0", "#58C8D8"))
            + Line($"M{u} -330q{width / 3:0} -150 {width} -110", "#7CF0C8", 60, 0.22)
            + Repeat(34, i => Circle(u + Noise(i, u) * width, -580 + Noise(u, i) * 320, 1.5 + Noise(i) * 2.5, White));
        // The cast precedes the division: a width of 260 gives 6 + 1 = 7 slats, 266 in all, and
        // the opening clips the excess.
        var shutters = Repeat((int)width / 38 + 1, i => Rect(u + i * 38, -580, 38, 350, Across(finish[Oak], Shaded(finish[Oak]))))
            + Line($"M{u} -470h{width}M{u} -290h{width}", "#463A5A", 16);
        return wall.Prism(Rounded(u - 20, -600, width + 40, 390, width / 2 + 20, 2), 0, 12, finish.Gold)
            + wall.On(12, Clipped(opening, finish.IsNew ? sky : shutters))
            + finish.New(wall.Put(u + width / 2, 12, 460,
                Glow(0, 0, 110, "#FFF6DA", 0.5) + Emoji(wall == Left ? "crescent-moon" : "ringed-planet", 0, 0, 104)));
    }

    /// <summary>
    /// A frame's place is also the seed of its constellation, so the two charts differ. Things on
    /// the table repeat its height of 130, or 126, and must move with it.
    /// </summary>
    static string Charts(Finish finish) =>
        Each([(500, 450), (690, 420)], place => Framed(Right, finish, place.Item1, 0, place.Item2, 120, 150,
            Rect(-60, -75, 120, 150, finish[Navy]) + finish.New(Constellation(place.Item1))))
        + Table(490, 30, 280, 150, 130, finish[Oak], finish[Oak])
        + (finish.IsNew
            ? Floor.On(130, Rect(560, 56, 140, 104, "#FFF0CC", 4) + Ring(630, 108, 40, Navy, 3)
                + Line("M590 108h80M630 68v80", Navy, 2))
                + Put(520, 70, 130, Glow(0, -50, 150, "#FFE08A", 0.7)) + Prop("candle", 520, 70, 130, 84)
                + Prop("books", 735, 70, 130, 76)
                + Prop("love-letter", 545, 150, 126, 52) + Stool(620, 240, Oak, "#F0566E")
                + Seat(Right, finish, 705, 205, 205, "#F2686E", "#FFC247", Prop("owl", 840, 287, 96, 96))
            : Crate(540, 50, 130, 100) + Prop("scroll", 710, 110, 126, 66) + Crates(720, 220));

    /// <summary>
    /// The book and the bear repeat the coordinates of the first and third cushion, so these must
    /// change together.
    /// </summary>
    static string Stargazing() =>
        Each([(330, 900, "#F0566E"), (480, 950, "#FFC247"), (950, 620, "#58C8D8")], pouffe =>
            RoundShadow(pouffe.Item1, pouffe.Item2, 50) + Cylinder(pouffe.Item1, pouffe.Item2, 0, 58, 34, pouffe.Item3, true))
        + Prop("open-book", 330, 900, 22, 70) + Prop("teddy-bear", 950, 620, 26, 92)
        + Each([(620, 980), (985, 770)], lamp =>
            Put(lamp.Item1, lamp.Item2, 30, Glow(0, 0, 130, "#FFE08A", 0.6)) + Prop("candle", lamp.Item1, lamp.Item2, 0, 70));

    static string Constellation(int seed)
    {
        var stars = Enumerable.Range(0, 6).Select(i => (X: Noise(i, seed) * 88 - 44, Y: i * 22.0 - 55)).ToArray();
        // Without its last character the path stays open, and the line ends at the sixth star
        // instead of returning to the first.
        return Line(Corners(stars)[..^1], "#A8C4F0", 2) + Each(stars, star => Sparkle(star.X, star.Y, 9, "#FFE08A"));
    }

    static string Telescope(Finish finish)
    {
        var brass = finish.Gold;
        string Tube(double from, double length, double radius, string colour) =>
            Edged(Rect(from, -radius, length, 2 * radius, Down(Lit(colour, 0.6), colour, Shaded(colour, 0.45)), 6), colour);
        // The tube is drawn level around (0, 0) and turned later as a whole. Its sections overlap
        // by 10: the first ends at -160, the next starts at -170.
        var tube = Tube(-220, 60, 13, brass) + Tube(-170, 90, 27, brass) + Tube(-90, 300, 44, finish["#F4F0FF"])
            + Tube(200, 84, 56, brass)
            + Each([-96, 40, 130], x => Tube(x, 18, 48, brass))
            + Ellipse(284, 0, 16, 52, finish.IsNew ? Puffed("#8CE4FF") : "#2A2048")
            + finish.New(At(0, -60, Tube(-50, 130, 11, brass)) + Sparkle(290, -22, 30));
        // The two discs reach 26 + 24 = 50, the height at which the tripod is put.
        return RoundShadow(310, 310, 140) + Cylinder(310, 310, 0, 150, 26, finish["#C8C0E8"])
            + Cylinder(310, 310, 26, 110, 24, finish["#C8C0E8"])
            + Put(310, 310, 50, Line("M0-170L-84 10M0-170L84 10M0-170V48", finish[Oak], 20) + Line("M-48-70H48", brass, 8)
                + Circle(0, -180, 30, Puffed(brass))
                + (finish.IsNew
                    ? Glow(0, -260, 300, "#FFE9A0", 0.35) + At(0, -236, Mirrored(At(0, 0, tube, 1, -36)))
                    : At(40, 50, tube, 0.8, 12) + Web(0, -170, 110, 1.1, 2.05)));
    }

    /// <summary>
    /// The rod drops 136 from height 250 to 114, the top of the stand. Planets share the radii and
    /// the 0.42 flattening of the orbits, which keeps them on the rings: angle 3.9 at radius 150
    /// gives about (-109, -13). They are listed from back to front, because later ones cover
    /// earlier ones.
    /// </summary>
    static string Orrery(double x, double y)
    {
        (double Radius, double Angle, double Size, string Colour)[] planets =
            [(150, 3.9, 21, "#C49CFA"), (110, 5.7, 17, "#F0566E"), (70, 2.6, 14, "#58C080"), (150, 0.9, 24, "#4FB8D8")];
        return RoundShadow(x, y, 80) + Cylinder(x, y, 0, 84, 20, Oak) + Cylinder(x, y, 20, 58, 80, Navy)
            + Cylinder(x, y, 100, 76, 14, "#FFC247")
            + Put(x, y, 250, Glow(0, 0, 210, "#FFE08A", 0.6) + Line("M0 0V136", "#FFC247", 10)
                + Each([70, 110, 150], radius => Stroked(Ellipse(0, 30, radius, radius * 0.42, "none"), "#FFD878", 4))
                + Circle(0, 0, 40, Puffed("#FFC02E"))
                + Each(planets, planet =>
                    At(Math.Cos(planet.Angle) * planet.Radius, 30 + Math.Sin(planet.Angle) * planet.Radius * 0.42,
                    Line("M0 0V-20", "#FFD878", 4) + Circle(0, -30, planet.Size, Puffed(planet.Colour)))));
    }
}

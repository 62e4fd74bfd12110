/*
 * Builds the ballroom picture as one string of drawing markup. Draw joins the pieces from back to
 * front, so the order of the concatenation is the order of overlap: floor, walls, stage, feast,
 * then the arch and chandelier in front. Five finishes steer it, one per task, and a helper takes
 * the finish of the task it belongs to, except the pieces drawn just in the new state, which use
 * fixed colours. The helpers keep no state, and Feast serves both side walls by taking the wall as
 * an argument.
 */
using static Kestrane.Painters.Rooms.Damage;
using static Kestrane.Painters.Rooms.Fittings;
using static Kestrane.Painters.Rooms.Furniture;
using static Kestrane.Painters.Rooms.Plane;
using static Kestrane.Painters.Rooms.Solids;

namespace Kestrane.Painters.Rooms.Inn;

/// <summary>Rose and gold: dance floor, walls and mirrors, piano, chandelier, feast.</summary>
sealed class Ballroom : IRoom
{
    const string Velvet = "#7A4FD0";

    /// <summary>
    /// The arch and chain share numbers. The gold curve from 398 with control height 302 passes its
    /// middle at (398 + 302) / 2 = 350, so the chain starts at 352. It ends at 470, where the
    /// chandelier hung at 640 has the top of its rod, 170 higher. Moving one means moving the
    /// others. The shabby branch leaves a hooked chain end and lays the same chandelier on the
    /// floor, smaller and tilted.
    /// </summary>
    public string Draw(Finish floor, Finish walls, Finish piano, Finish chandelier, Finish feast) =>
        Shell.Floor(floor, DanceFloor(floor)) + Walls(walls)
        + chandelier.New(Floor.On(0, Glow(560, 560, 460, "#FFF0B0", 0.5))) + Stage(piano)
        + floor.Old(Litter("fallen-leaf", 10, 6))
        + (feast.IsNew
            ? Floor.On(0, Confetti()) + Feast(Left, "birthday-cake") + Feast(Right, "bouquet")
            : Sheeted(170, 640) + Sheeted(150, 890, 0.8) + Crates(600, 90))
        + Line("M190 402Q540 306 890 402", Shaded(walls.Gold), 20) + Line("M190 398Q540 302 890 398", walls.Gold, 13)
        + (chandelier.IsNew
            ? Line("M540 352V470", chandelier.Gold, 7) + At(540, 640, Chandelier(chandelier))
            : Line("M540 352V470q0 20 14 14", chandelier.Gold, 6) + RoundShadow(600, 430, 100)
                + Put(600, 430, 50, At(0, 0, Chandelier(chandelier), 0.8, 24)));

    /// <summary>
    /// Ten tiles of 110 make an 1100 square, and a 45 degree turn about its top corner gives a
    /// diamond about 1556 tall. Starting at (540, -230), its middle falls near (540, 548), close to
    /// the centre of the clipped 900 square. The clip keeps the turned tiles out of the border, and
    /// the gold outline comes afterwards to cover the cut edge.
    /// </summary>
    static string DanceFloor(Finish finish) =>
        Rect(0, 0, Shell.Size, Shell.Size, finish["#B8506E"])
        + Clipped(Rect(90, 90, 900, 900, White),
            At(540, -230, Shell.Tiles(110, 10, 10, finish["#D8B898"], (i, j) =>
                finish[(i + j) % 2 == 0 ? "#FFF4E4" : "#F0C890"], 2), 1, 45))
        + Stroked(Rect(90, 90, 900, 900, "none"), finish.Gold, 10) + finish.New(Medallion())
        + finish.Old(Hole(640, 780) + Crack(420, 640, 0) + Crack(860, 560, 50) + Crack(560, 920, 100));

    /// <summary>
    /// Petals run from 20 to 184 out from the centre, inside the pale disc of 190, and the hub of
    /// 34 is drawn last to hide where they start. The petal count has to stay even, or two of the
    /// same colour would meet where the circle closes.
    /// </summary>
    static string Medallion() =>
        At(620, 620, Circle(0, 0, 230, "#B8506E") + Ring(0, 0, 230, "#FFC247", 10) + Circle(0, 0, 190, "#FFF4E4")
            + Rosette(16, i => Shape("M0-20Q44-110 0-184Q-44-110 0-20Z", i % 2 == 0 ? "#FF9EB4" : "#FFC247", 0.85))
            + Circle(0, 0, 34, "#B8506E"));

    /// <summary>
    /// Pilasters 44 wide stand at 30, 300, 700 and 990, leaving bays for the fittings: mirrors at
    /// 95 and 775, curtains from 350 to 650. The sconces at 300 and 700 hang on the pilasters, and
    /// the boards sit at 500, the middle of a window that starts at 410 and is 180 wide.
    /// </summary>
    static string Walls(Finish finish) =>
        Shell.Walls(finish, Shell.Paint(finish["#A83A7C"], finish["#F08AA8"]) + Shell.Panelling(finish["#FFF0E0"])
            + Each([30, 300, 700, 990], u => Rect(u - 22, -640, 44, 450, Across(finish.Cream, Shaded(finish.Cream, 0.15)))
                + Line($"M{u - 9} -580V-220M{u + 9} -580V-220", finish.Gold, 4)
                + Rect(u - 30, -620, 60, 30, Soft(finish.Gold), 8)), "#FFD478", rail: 186)
        + Each([Left, Right], wall => Mirror(wall, finish, 95) + Mirror(wall, finish, 775)
            + Window(wall, finish, 410, 225, 180, 330, 90) + Curtains(wall, finish, 350, 650, Velvet)
            + finish.Old(Boards(wall, 500, 370, 260)) + Sconce(wall, finish, 300, 420) + Sconce(wall, finish, 700, 420));

    /// <summary>
    /// The frame is the glass grown by 14 on all sides: 140 by 300 becomes 168 by 328, and the
    /// radius goes from 70 to 84. Both radii are half the width, which keeps the top round and the
    /// rim even. The frame is 8 deep, so the glass is drawn at 8 to lie on its face.
    /// </summary>
    static string Mirror(Plane wall, Finish finish, double u) =>
        wall.Prism(Rounded(u - 14, -564, 168, 328, 84, 20), 0, 8, finish.Gold)
        + wall.On(8, Shape(Corners(Rounded(u, -550, 140, 300, 70, 10)),
            Along(0, 0, 1, 1, finish["#F0FBFF"], finish["#A8C4F0"], finish["#E0D0FA"]))
            + (finish.IsNew ? Line($"M{u + 24} -400l80-80M{u + 40} -340l70-70", White, 12, 0.6) : At(u + 74, -400,
                Crack(0, 0, 0), 0.8)));

    /// <summary>
    /// The gold base is 36 high and the velvet adds 4, so whatever stands on the stage is lifted by
    /// 40. Piano and Sheeted can then measure height from zero, but the lift must follow a change
    /// to either box.
    /// </summary>
    static string Stage(Finish finish) =>
        Shadow(14, 14, 400, 400) + Box(14, 14, 0, 410, 410, 36, finish.Gold, 50)
            + Box(24, 24, 36, 390, 390, 4, finish[Velvet], 44)
        + (finish.IsNew ? At(0, -40, Piano()) : At(0, -40, Sheeted(220, 220, 1.15)));

    static string Piano()
    {
        const string lacquer = "#FFF8F0";
        List<(double, double)> body = [.. Rounded(110, 60, 220, 230, 100, 4)];
        // Legs reach 96 while the body starts at 90, so the body, drawn later, hides their tops.
        // The key shelf is 26 high from 90, hence keys at 116. Dark keys skip the gaps where i % 7
        // is 2 or 6, here 2, 6, 9 and 13, which leaves the familiar groups of two and three.
        return Shadow(110, 70, 220, 230)
            + Each([(290, 120), (120, 280), (305, 280)], leg => Box(leg.Item1, leg.Item2, 0, 18, 18, 96, "#FFC247", 8))
            + Floor.Prism(body, 90, 146, lacquer)
            + Floor.On(146, Shape(Corners(Rounded(122, 72, 196, 196, 90, 4)), Soft("#E8A040"))
                + Line(Repeat(9, i => $"M{150 + i * 17} 110V260"), "#FFF0C0", 2))
            + Put(110, 280, 146, Edged(Shape("M0 0L130-75Q200-130 250-190Q270-230 220-206L104-104Z", Soft(lacquer)), lacquer)
                + Line("M220-190L250 30", "#FFC247", 6))
            + Box(110, 290, 90, 220, 46, 26, lacquer)
            + Floor.On(116, Line(Repeat(15, i => $"M{122 + i * 14} 292v42"), "#B8A8C8", 1.5)
                + Repeat(14, i => i % 7 is 2 or 6 ? "" : Rect(125 + i * 14, 291, 8, 26, "#2A1848")))
            + Stool(285, 385, "#FFC247", "#F0566E") + Prop("violin", 375, 130, 0, 130)
            + Put(60, 330, 250, Emoji("musical-notes", 0, 0, 70, -12));
    }

    static string Chandelier(Finish finish)
    {
        // Draws one ring of arms seen at a slant: the circle is flattened to 0.3 of its height,
        // and the arms end on that same ellipse.
        string Tier(double y, double radius, int arms) =>
            Stroked(Ellipse(0, y, radius, radius * 0.3, "none"), finish.Gold, 8) + Repeat(arms, i =>
            {
                // The half step turns the ring so that no arm points straight sideways. With 6
                // arms, radius 80 and y at -110, the first angle is 30 degrees, giving x near 69
                // and low = -110 + 0.5 * 24 = -98.
                var (x, low) = (Math.Cos((i + 0.5) * Math.Tau / arms) * radius, y
                    + Math.Sin((i + 0.5) * Math.Tau / arms) * radius * 0.3);
                return Line($"M0 {y + 50}Q{x * 0.8:0} {low + 70:0} {x:0} {low:0}", finish.Gold, 4) + Candle(x, low, finish)
                    + At(x, low + 30, Shape("M0-18L9 4L0 18L-9 4Z", finish["#D8F4FF"]));
            });
        // The glow goes behind the frame and the sparkles in front. The rod begins at -170, a
        // height Draw relies on for its chain.
        return finish.New(Glow(0, -40, 340, "#FFE9A0", 0.35))
            + Shadowed(Line("M0-170V60", finish.Gold, 12) + Tier(-110, 80, 6) + Tier(-10, 160, 12), 5, 3, 0.8)
            + Circle(0, 62, 18, Puffed(finish.Gold))
            + finish.New(Repeat(7, i => Sparkle(Noise(i) * 380 - 190, Noise(i, 4) * 240 - 150, 13)));
    }

    /// <summary>
    /// The table front lies at 70 + 150 = 220 from the wall, which is where the cloth is drawn.
    /// Five scallops of 88 run from 480 to 920, leaving 10 at both ends of the 460 wide table.
    /// Balloons come first so that the table covers the foot of their strings.
    /// </summary>
    static string Feast(Plane wall, string centrepiece) =>
        wall.Put(470, 60, 120, Each([(-34, -250, "#4FB8D8"), (36, -236, "#FFC247"), (0, -300, "#F0566E")], balloon =>
            Line($"M0 0L{balloon.Item1} {balloon.Item2}", White, 2, 0.7)
                + Ellipse(balloon.Item1, balloon.Item2, 34, 41, Puffed(balloon.Item3))))
        + wall.Shadow(470, 70, 460, 150) + wall.Box(470, 70, 0, 460, 150, 124, White, 14)
        + wall.On(220, Repeat(5, i =>
            Shape($"M{480 + i * 88} -122q44 76 88 0z", Velvet) + Circle(480 + i * 88, -118, 8, "#FFC247")))
        + wall.Prop("clinking-glasses", 510, 160, 124, 70) + wall.Prop(centrepiece, 610, 150, 120, 150)
        + Each([("cupcake", 710), ("grapes", 775), ("pie", 835), ("custard", 895)], dish =>
            wall.Prop(dish.Item1, dish.Item2, 160, 124, 66))
        + Garland(wall, 720, 1010) + Present(wall, 930, 270, 84, "#4FB8D8") + Present(wall, 950, 380, 58, "#F0566E");

    /// <summary>
    /// Sizes follow from one number, so a present can be scaled freely. For 84 the box is 67.2 high
    /// and the ribbon 16.8 wide, starting 33.6 in, which centres it on the front face at distance +
    /// size.
    /// </summary>
    static string Present(Plane wall, double u, double distance, double size, string paper) =>
        wall.Shadow(u, distance, size, size) + wall.Box(u, distance, 0, size, size, size * 0.8, paper)
        + wall.On(distance + size, Rect(u + size * 0.4, -size * 0.8, size * 0.2, size * 0.8, "#FFE08A"))
        + wall.Prop("ribbon", u + size / 2, distance + size / 2, size * 0.66, size * 0.8);

    /// <summary>
    /// Steps of 47 degrees share no factor with 180, so no two of the 120 pieces lie at the same
    /// tilt. The offset of 300 keeps the scatter away from the back walls as long as Noise is not
    /// negative.
    /// </summary>
    static string Confetti() =>
        Repeat(120, i => At(300 + Noise(i) * 710, 300 + Noise(i, 1) * 710,
            Rect(-9, -5, 18, 10, new[] { "#F0566E", "#4FB8D8", Velvet, "#58C080" }[i % 4], 2), 1, i * 47));
}

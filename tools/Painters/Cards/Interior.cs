/*
 * Paints a room as a back wall and a floor, in the colours of a landscape. Shapes puts the wall
 * down first, then a shadow at its foot, then the floor and a light edge, so anything on the wall
 * that reaches too low is covered. The backdrop kind picks the wall, and the tiled one also gets a
 * tablecloth for a floor. Variety comes from arithmetic on the seed and not from random numbers,
 * so equal arguments give an equal room.
 */
namespace Kestrane.Painters.Cards;

/// <summary>The wall and floor of a room, for heroes that would look lost in a landscape.</summary>
sealed class Interior(Landscape room, double width, double height, int seed)
{
    /// <summary>
    /// Indexed by remainders that include the seed. A remainder keeps the sign of its dividend, so
    /// a negative seed can lead to an index below zero and an exception.
    /// </summary>
    static readonly string[] bright = ["#FF5C7A", "#FFD15C", "#58D8A0", "#B98CFF", "#FF9A4E", "#6CC4FF"];

    /// <summary>
    /// The level where wall meets floor: 231 in a picture 304 high.
    /// </summary>
    double Floor => height * 0.76;

    string Pattern => room.Hills[0];

    public string Shapes() =>
        Rect(0, 0, width, Floor, Down(room.Sky)) + Wall()
        + Rect(0, Floor - 16, width, 16, Down(Stop(Night, 0), Stop(Night, 0.25)))
        + (room.Kind == Backdrop.Tiles ? Tablecloth() : Boards()) + Rect(0, Floor, width, 4, White, 0, 0.35);

    /// <summary>
    /// Kinds without an arm of their own get the bunting.
    /// </summary>
    string Wall() => room.Kind switch
    {
        Backdrop.Tiles => Tiles(),
        Backdrop.Awning => Awning(),
        Backdrop.Planks => Planks(),
        Backdrop.Shelves => Shelves(),
        Backdrop.Curtains => Curtains(),
        Backdrop.Arches => Arches(),
        _ => Bunting(),
    };

    string Boards() =>
        Rect(0, Floor, width, height - Floor, Down(room.Hills[1], room.Hills[2]))
        + Line(Repeat(9, i => $"M{width * i / 8:0} {Floor:0}L{width * (i * 1.5 - 2) / 8:0} {height:0}"), Night, 2, 0.14);

    /// <summary>
    /// Six stripes between threads cross three bands that grow from 10 to 16 units towards the
    /// viewer. Both are half transparent, so the crossings come out stronger, as in woven checks.
    /// </summary>
    string Tablecloth() =>
        Rect(0, Floor, width, height - Floor, room.Hills[1])
        + Each([0, 2, 4, 6, 8, 10], i => Shape(
            Corners(Thread(i, Floor), Thread(i + 1, Floor), Thread(i + 1, height), Thread(i, height)), room.Hills[2], 0.5))
        + Repeat(3, i => Rect(0, Floor + 8 + i * 27, width, 10 + i * 3, room.Hills[2], 0, 0.5));

    (double X, double Y) Thread(int number, double y) => (width / 2 + (number - 5.5) * width / 11 * y / Floor, y);

    /// <summary>
    /// Eight tiles to a row, with odd rows moved left by half the pitch of 46: tile 9 lies in row
    /// 1, column 1, at (23, 32). The opacity takes one of four steps from 0.12 to 0.27.
    /// </summary>
    string Tiles() =>
        Repeat(64, i => Rect(i % 8 * 46 - i / 8 % 2 * 23, i / 8 * 30 + 2, 42, 26, Pattern, 4, 0.12 + (i + seed) * 7 % 4 * 0.05));

    /// <summary>
    /// The scallops start at -24 and their corner radius is half their width, so the round tops
    /// stay above the picture and the lower ends hang as half circles.
    /// </summary>
    string Awning() =>
        Repeat(10, i => Rect(i * 32, 0, 14, Floor, White, 0, 0.22))
        + Rect(0, 20, width, 44, Down(Stop(Night, 0.3), Stop(Night, 0)))
        + Repeat(8, i => Rect(width * i / 8, -24, width / 8, 68, i % 2 == 0 ? Pattern : "#FFF6EC", width / 16));

    /// <summary>
    /// The seed moves the boards left by 0, 14 or 28. Even then the last one ends at 305, past the
    /// widest scene of 300.
    /// </summary>
    string Planks() =>
        Repeat(7, i => Rect(i * 48 - seed % 3 * 14, 0, 45, Floor, i % 2 == 0 ? White : Pattern, 0, 0.09)
            + Rect(i * 48 - seed % 3 * 14 - 3, 0, 3, Floor, Pattern, 0, 0.45))
        + Rect(0, 26, width, 12, room.Hills[2]) + Rect(0, 38, width, 4, Night, 0, 0.2)
        + Repeat(6, i => Circle(width * (i + 0.5) / 6, 32, 3, White, 0.7));

    /// <summary>
    /// The veil in the wall colour comes last to push books and shelves into the background.
    /// </summary>
    string Shelves() =>
        Repeat(3, row => Repeat(17, i => Book(row, i)) + Rect(0, Floor * (row + 1) / 3 - 9, width, 9, Soft(Pattern)))
        + Rect(0, 0, width, Floor, room.Sky[0], 0, 0.35);

    string Book(int row, int place)
    {
        // One number sets both height and colour. Place 2 in row 1 with seed 4 gives 17: remainder
        // 1 of 4 for a height of 0.59 of the row, and remainder 5 of 6 for the last colour.
        var number = place * 5 + row * 3 + seed;
        var (foot, tall) = (Floor * (row + 1) / 3 - 9, Floor / 3 * (0.52 + number % 4 * 0.07));
        return Rect(place * 18, foot - tall, 16, tall, Shaded(bright[number % bright.Length], 0.45), 2)
            + Rect(place * 18 + 2, foot - tall + 7, 12, 3, "#FFE9A0", 1, 0.6);
    }

    string Curtains()
    {
        // Seven alternating colours across the cloth, dark at both edges, look like folds.
        var folds = Across([.. Enumerable.Range(0, 7).Select(i => i % 2 == 0 ? Shaded(Pattern, 0.45) : Pattern)]);
        var drape = Shape($"M0 0H74Q66 {Floor * 0.5:0} 22 {Floor * 0.66:0}Q40 {Floor * 0.8:0} 42 {Floor:0}H0Z", folds)
            + Rect(-4, Floor * 0.63, 32, 9, "#FFD15C", 4);
        var beam = Corners((width * 0.42, 0), (width * 0.58, 0), (width * 0.92, Floor), (width * 0.08, Floor));
        // The beam lies behind the drapes. The right drape is mirrored at x = 0 and then moved to
        // the right edge. The swags are centred on the top edge, so just their lower halves show,
        // and at width / 7.4 they are wide enough to overlap.
        return Shape(beam, Down(Stop("#FFF3C8", 0.55), Stop("#FFF3C8", 0.12))) + drape + At(width, 0, Mirrored(drape))
            + Repeat(4, i =>
                Stroked(Ellipse(width * (i + 0.5) / 4, 0, width / 7.4, 26, Down(Shaded(Pattern), Pattern)), "#FFD15C", 3));
    }

    string Arches()
    {
        var column = Rect(0, 0, 30, Floor, Across(Shaded(Pattern, 0.25), Lit(Pattern, 0.5), Shaded(Pattern, 0.35)))
            + Line($"M9 24V{Floor:0}M20 24V{Floor:0}", Shaded(Pattern), 2, 0.4)
            + Each([8, Floor - 14], y => Rect(-6, y, 43, 14, Soft(Pattern), 4));
        // The radius is half the niche's width, which makes the top a half circle. The lower end
        // lies far below the floor line, where the floor covers its round corners.
        var niche = Rect(52, 24, width - 104, Floor + 120, Down(Stop(Night, 0.28), Stop(Night, 0)), width / 2 - 52);
        return Stroked(niche, Pattern, 4, 0.55) + column + At(width, 0, Mirrored(column));
    }

    /// <summary>
    /// The pennants follow the string by a formula of their own: the curve hangs at 28 in the
    /// middle, as does pennant 4, and pennant 0 is at 13.6 with a tilt of 12. Change the two
    /// together.
    /// </summary>
    string Bunting() =>
        Repeat(26, i =>
            Circle((i * 97 + seed * 31) % width, (i * 53 + seed * 17) % Floor, 3 + i % 3, bright[i % bright.Length], 0.7))
        + Line($"M0 10Q{width / 2:0} 46 {width:0} 10", Pattern, 2)
        + Repeat(9, i => At(width * (i + 0.5) / 9, 28 - Math.Pow(i - 4, 2) * 0.9,
            Shape("M-13 0H13L0 28Z", bright[(i + seed) % bright.Length]), 1, (4 - i) * 3))
        + Each([0, 1], side =>
            Balloon(width * (0.07 + side * 0.86), Floor * (0.42 + side * 0.14), bright[(seed + side * 2) % 5]));

    /// <summary>
    /// The string ends at the floor line, whatever the height of the balloon.
    /// </summary>
    string Balloon(double x, double y, string colour) =>
        Line($"M{x:0} {y:0}q-8 50 2 {Floor - y:0}", Pattern, 1.5, 0.7) + Ellipse(x, y, 22, 27, Puffed(colour));
}

namespace Kestrane.Painters.HiddenTreasure;

/// <summary>The stone tiles that hide the gems. Each door has a set of its own, in the colour of its temple.</summary>
static class Cover
{
    const int Side = 164;
    const int Marks = 6;

    public static string NameOf(Door door) => $"cover_{door.Number}";

    public static IEnumerable<Drawing> SetOf(Door door) =>
        Enumerable.Range(0, Marks).Select(mark =>
            new Drawing($"{NameOf(door)}_{mark}", Side, Side, Draw(door, mark)) { Scale = door.Number <= 4 ? 1.25 : 1 });

    /// <summary>A cover is solid to its very corners, or a gem would shine through between the tiles.</summary>
    public static string Draw(Door door, int mark)
    {
        var stone = Lit(door.Stone, mark % 2 == 0 ? 0.12 : 0);
        var groove = Shaded(door.Stone, 0.62);
        var inlay = Rect(16, 15, 132, 122, Down(stone, Lit(stone, 0.16)), 14);
        return Rect(0, 0, Side, Side, "#3E1E0C") + Rect(3, 13, 158, 148, groove, 20)
            + Rect(3, 3, 158, 146, Down(Lit(stone, 0.45), stone), 20)
            + Stroked(inlay, Down(Stop(groove, 0.4), Stop(White, 0.5)), 3) + Mark(mark, groove);
    }

    static string Mark(int mark, string carving) => mark switch
    {
        0 => Line("M56 100V50h52v36H80V68", carving, 8, 0.5),
        1 => Line("M110 16l-14 30l16 16l-12 22M96 46l-22 6", carving, 4, 0.6),
        2 => Line("M65 74a17 17 0 1 0 34 0a17 17 0 1 0-34 0", carving, 7, 0.5)
            + Repeat(8, i => At(82, 74, Line("M29 0h9", carving, 6, 0.5), turn: i * 45)),
        3 => Ellipse(52, 100, 9, 6, carving, 0.35) + Ellipse(108, 52, 12, 8, carving, 0.3) + Circle(116, 104, 5, carving, 0.35),
        4 => Shape("M2 52V21Q2 2 21 2H76Q72 22 54 20Q50 42 30 36Q24 58 2 52", Down("#8FD45A", "#4FA83E")),
        _ => Ellipse(112, 96, 11, 7, carving, 0.3) + Ellipse(58, 50, 7, 5, carving, 0.35),
    };
}

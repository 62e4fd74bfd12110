namespace Kestrane.Painters.VialSort;

/// <summary>
/// All pictures of vial sort: the bottles whole and broken, the cauldron, and what stands about on the shelves.
/// </summary>
sealed class VialPainter : Painter
{
    static readonly (string Emoji, double X, double Size)[][] stillLifes =
    [
        [("potted-plant", 90, 140), ("mushroom", 190, 84), ("scroll", 730, 110), ("candle", 860, 140)],
        [("books", 130, 140), ("hourglass-done", 250, 104), ("owl", 700, 130), ("feather", 820, 100)],
        [("amphora", 200, 136), ("crystal-ball", 480, 120), ("alembic", 780, 140)],
    ];

    public override IEnumerable<Artwork> Paint(Order order)
    {
        foreach (var bottle in Bottle.All)
        {
            yield return Vial(bottle.Name, bottle.Whole());
            yield return Vial($"{bottle.Name}Broken", bottle.Broken());
        }
        foreach (var (index, things) in stillLifes.Index())
        {
            var shapes = Each(things, thing => Standing(thing.Emoji, thing.X, 156, thing.Size));
            yield return new Drawing($"{order.Name}/Shelf{index}", 960, 160, Tinted(shapes, "#35205A", 0.42));
        }
        yield return Vial("Ghost", Bottle.Ghost());
        yield return Square("Elixir", Shadowed(At(104, 104, Elixir(), 1.05), 4, 3));
        yield return Square("Cauldron", Cauldron()) with { Scale = 2 };
        yield return Square("Potions", At(62, 192, Bottle.All[4].Whole(), 0.85) + At(134, 196, Bottle.All[5].Whole(), 0.68));
        yield return Square("Tomes", Standing("books", 118, 194, 140) + At(52, 196, Bottle.All[0].Whole(), 0.62));

        Drawing Square(string name, string shapes) => new($"{order.Name}/{name}", 200, 200, shapes) { Scale = 1.4 };
        Drawing Vial(string name, string shapes) => Square(name, At(100, 189, shapes));
    }

    static string Elixir()
    {
        const string drop = "M0-88C30-46 62-16 62 20A62 62 0 0 1-62 20C-62-16-30-46 0-88Z";
        return Line(drop, White, 12) + Shape(drop, Around(0.4, 0.55, 0.7, "#C8FFE8", "#4FE0C8", "#12909A"))
            + Line("M-38 22C-38 0-26-16-16-32", White, 10, 0.7) + Sparkle(16, 30, 26);
    }

    static string Cauldron()
    {
        const string brew = "#6CF2B0";
        const string pot = "M34 96C6 138 34 186 100 186C166 186 194 138 166 96Z";
        return Glow(100, 76, 84, brew, 0.6, 72)
            + Rect(48, 170, 20, 26, "#2A1E52", 9) + Rect(132, 170, 20, 26, "#2A1E52", 9)
            + Line("M30 112C8 110 8 142 26 140M170 112C192 110 192 142 174 140", "#FFC247", 7)
            + Shape(pot, Around(0.34, 0.25, 0.9, "#8A74D8", "#4E3A96", "#241850"))
            + Line("M44 122C40 140 48 156 62 164", White, 7, 0.25) + Sparkle(104, 146, 20, "#FFD15C")
            + Ellipse(100, 94, 78, 20, Down("#A894F0", "#54409E"))
            + Ellipse(100, 91, 66, 13, Down("#2FBF8A", brew))
            + Shape("M118 100C118 124 132 124 132 108C134 116 144 114 144 98Z", brew)
            + Bubble(74, 80, 16) + Bubble(108, 76, 21) + Bubble(134, 85, 11)
            + Bubble(86, 44, 11) + Bubble(124, 34, 8) + Bubble(102, 16, 6)
            + Sparkle(48, 50, 13) + Sparkle(156, 56, 10);

        static string Bubble(double x, double y, double radius) =>
            Circle(x, y, radius, Puffed(brew)) + Circle(x - radius * 0.35, y - radius * 0.35, radius * 0.24, White, 0.85);
    }
}

/*
 * Draws the whole set of vial sort for one order, whatever its subject. Paint is an iterator, so a
 * picture is built when the caller asks for the next one. Bottles come from Bottle.All, and the
 * local functions Vial and Square give them a common size, name prefix and edge. Elixir, Pot and
 * the two cauldrons are SVG strings, and HelpPictures combines them with bottles into small
 * scenes.
 */
using Kestrane.Painters.Rewards;

namespace Kestrane.Painters.VialSort;

/// <summary>
/// All pictures of vial sort: the bottles whole and broken, the cauldron, and what stands about on the shelves.
/// </summary>
sealed class VialPainter : Painter
{
    /// <summary>
    /// One row for each shelf picture, 960 wide and 160 high. The row's index becomes part of the
    /// name, Shelf0 to Shelf2, so reordering rows swaps the pictures behind the names.
    /// </summary>
    static readonly (string Emoji, double X, double Size)[][] stillLifes =
    [
        [("potted-plant", 80, 150), ("mushroom", 185, 92), ("teapot", 480, 116), ("scroll", 750, 116), ("candle", 870, 146)],
        [("books", 110, 146), ("hourglass-done", 240, 112), ("honey-pot", 470, 116), ("owl", 720, 140), ("feather", 850, 108)],
        [("amphora", 150, 140), ("gem-stone", 290, 76), ("crystal-ball", 480, 122), ("old-key", 660, 84), ("alembic", 820, 144)],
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
            yield return new Drawing($"{order.Name}/Shelf{index}", 960, 160, Tinted(shapes, "#35205A", 0.2));
        }
        yield return Vial("Ghost", Bottle.Ghost());
        yield return Square("Elixir", Shadowed(At(104, 104, Elixir(), 1.05), 4, 3));
        // The cauldrons replace the scale of 1.4 and the firm edge that Square has set.
        yield return Square("Cauldron", Cauldron()) with { Scale = 2.4, Edge = 0 };
        yield return Square("ColdCauldron", ColdCauldron()) with { Scale = 2.4, Edge = 0 };
        // Bottles are picked by their place in Bottle.All, here purple and orange; a new one
        // inserted before them would change this picture and the others that use an index.
        yield return Square("Potions", At(62, 192, Bottle.All[4].Whole(), 0.85) + At(134, 196, Bottle.All[5].Whole(), 0.68));
        yield return Square("Tomes", Standing("books", 118, 194, 140) + At(52, 196, Bottle.All[0].Whole(), 0.62));

        foreach (var (name, shapes) in HelpPictures())
            yield return HelpPicture.Of($"{order.Name}/Help{name}", shapes);

        Drawing Square(string name, string shapes) => new($"{order.Name}/{name}", 200, 200, shapes) { Scale = 1.4, Edge = Drawing.FirmEdge };
        // A bottle's origin is its foot and its cork reaches 182 up, so with the foot at 189 its
        // top is at 7 in the square of 200.
        Drawing Vial(string name, string shapes) => Square(name, At(100, 189, shapes));
    }

    static (string Name, string Shapes)[] HelpPictures()
    {
        // The plank's top is at 262, the height at which the standing bottles have their feet. In
        // "Judge" the ticks belong to the whole bottles and the broken one gets none.
        var plank = Rect(10, 262, 440, 26, Down("#E8B072", "#B86A38"), 8);
        var tick = Stroked(Circle(0, 0, 26, Down("#7BE07A", "#37B057")), White, 4) + Line("M-12 1L-3 10L13-9", White, 7);
        return
        [
            ("Earn", HelpPicture.WonLevel() + At(325, 240, Elixir(), 0.95)),
            ("Fill", plank + At(90, 262, Bottle.All[0].Whole()) + At(370, 262, Bottle.Ghost())
                + At(240, 215, Bottle.All[2].Whole(), turn: -10) + Emoji("backhand-index-pointing-up", 275, 262, 130, -20)),
            ("Judge", plank + At(90, 262, Bottle.All[0].Whole()) + At(230, 262, Bottle.All[1].Broken())
                + At(370, 262, Bottle.All[3].Whole()) + At(130, 245, tick) + At(410, 245, tick)),
        ];
    }

    static string Elixir()
    {
        const string drop = "M0-88C30-46 62-16 62 20A62 62 0 0 1-62 20C-62-16-30-46 0-88Z";
        // The shape covers the inner half of the line, which leaves a white border of 6.
        return Line(drop, White, 12) + Shape(drop, Around(0.4, 0.55, 0.7, "#C8FFE8", "#4FE0C8", "#12909A"))
            + Line("M-38 22C-38 0-26-16-16-32", White, 10, 0.7) + Sparkle(16, 30, 26);
    }

    /// <summary>
    /// The rim covers the pot's straight upper edge, and the brew lies in the rim. The brew must be
    /// a plain colour, since Shaded derives its darker tone from it.
    /// </summary>
    static string Pot(string brew)
    {
        const string pot = "M34 96C6 138 34 186 100 186C166 186 194 138 166 96Z";
        return Rect(48, 170, 20, 26, "#2A1E52", 9) + Rect(132, 170, 20, 26, "#2A1E52", 9)
            + Line("M30 112C8 110 8 142 26 140M170 112C192 110 192 142 174 140", "#FFC247", 7)
            + Shape(pot, Around(0.34, 0.25, 0.9, "#8A74D8", "#4E3A96", "#241850"))
            + Line("M44 122C40 140 48 156 62 164", White, 7, 0.25) + Sparkle(104, 146, 20, "#FFD15C")
            + Ellipse(100, 94, 78, 20, Down("#A894F0", "#54409E"))
            + Ellipse(100, 91, 66, 13, Down(Shaded(brew), brew));
    }

    static string ColdCauldron() =>
        Pot("#3C6A80") + Line("M84 82C66 62 102 50 84 26M118 80C104 66 132 56 120 40", "#D8E8F4", 6, 0.6)
        + At(26, 198, Bottle.All[0].Whole(), 0.36) + At(172, 198, Bottle.All[1].Broken(), 0.36);

    static string Cauldron()
    {
        // A constant, so that the static local function Bubble can use it too.
        const string brew = "#6CF2B0";
        // The drip follows the pot because it runs over the rim. Three bubbles lie on the brew and
        // three smaller ones rise above it.
        return Glow(100, 76, 84, brew, 0.6, 72) + Pot(brew)
            + Shape("M118 100C118 124 132 124 132 108C134 116 144 114 144 98Z", brew)
            + Bubble(74, 80, 16) + Bubble(108, 76, 21) + Bubble(134, 85, 11)
            + Bubble(86, 44, 11) + Bubble(124, 34, 8) + Bubble(102, 16, 6)
            + Sparkle(48, 50, 13) + Sparkle(156, 56, 10);

        static string Bubble(double x, double y, double radius) =>
            Circle(x, y, radius, Puffed(brew)) + Circle(x - radius * 0.35, y - radius * 0.35, radius * 0.24, White, 0.85);
    }
}

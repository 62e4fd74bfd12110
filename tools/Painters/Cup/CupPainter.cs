/*
 * Paints one picture per order, chosen by the subject. Paint maps it to a canvas and to a method
 * that returns the shapes, and rejects an unknown one with an OrderException. Podium and medal
 * share metals and digits, both indexed from 0 for the first place. Podium is drawn around its
 * foot at (0, 0), so the banner can use it at full size and the podium picture at 0.74.
 */
using Kestrane.Painters.Rewards;
using Kestrane.Painters.WordGame;

namespace Kestrane.Painters.Cup;

/// <summary>
/// The cup in red and gold. Subjects: "banner", "bunting", "podium", "words", "prizes", and "medal/1" to "medal/3".
/// </summary>
public sealed class CupPainter : Painter
{
    /// <summary>
    /// In the order of the places. Index 0 also colours the knobs of the poles and two of every
    /// three scraps.
    /// </summary>
    static readonly string[] metals = ["#FFC83D", "#C9D3EA", "#E08A4C"];
    /// <summary>
    /// Bunting uses the list twice, once from index 3, so that one string starts with gold and the
    /// other with red.
    /// </summary>
    static readonly string[] pennants = ["#E8403F", "#5FD68A", White, "#FFC83D", "#4FA8FF"];

    // Digits as strokes, so that the painter needs no font.
    static readonly string[] digits =
    [
        "M-10-12L3-21V21",
        "M-13-11C-10-27 17-24 13-7C11 2-6 10-13 21H15",
        "M-12-15C-2-28 22-16 8-4L0-1C24 0 14 32-13 16",
    ];

    /// <summary>
    /// The subject medal/1 becomes index 0. A place outside 1 to 3 fails on the array index and a
    /// word fails in int.Parse, neither as an OrderException.
    /// </summary>
    public override IEnumerable<Artwork> Paint(Order order) =>
    [
        order.Subject.Split('/') switch
        {
            ["banner"] => new Drawing(order.Name, 800, 440, Banner()) { Scale = 1.2 },
            ["bunting"] => new Drawing(order.Name, 1080, 520, Bunting()),
            ["podium"] => new Drawing(order.Name, 400, 300, At(200, 286, Podium(), 0.74)) { Scale = 1.2 },
            ["words"] => new Drawing(order.Name, 400, 300, Words()) { Scale = 1.2 },
            ["prizes"] => new Drawing(order.Name, 400, 300, Prizes()) { Scale = 1.2 },
            ["medal", var place] => new Drawing(order.Name, 120, 120, At(60, 52, Medal(int.Parse(place) - 1))) { Scale = 1.5, Edge = Drawing.FirmEdge },
            _ => throw new OrderException($"The cup has no '{order.Subject}'."),
        },
    ];

    /// <summary>
    /// Scraps come before the podium so that they fall behind it, and the first, rounded rectangle
    /// clips everything at the corners.
    /// </summary>
    static string Banner() =>
        Clipped(
            Rect(0, 0, 800, 440, White, 44),
            Rect(0, 0, 800, 440, Around(0.5, 0.35, 0.75, "#FFC070", "#FF8560", "#D42F3F"))
            + Motifs.Beams(400, 160, 14, 600, 120, White, 0.13)
            + Ellipse(400, 470, 560, 100, "#962030") + Repeat(35, i => Scrap(i + 1))
            + At(400, 420, Podium())
            + Sparkle(290, 70, 22) + Sparkle(520, 110, 16));

    // Two poles with strings of pennants between them, and a prop at the foot of each.
    static string Bunting() =>
        Motifs.Pennants(60, 1020, 100, 60, [.. pennants[3..], .. pennants[..3]]) + Motifs.Pennants(60, 1020, 170, 130, pennants)
        + Pole(60) + Pole(1020)
        + Standing("teddy-bear", 104, 512, 150) + Standing("drum", 984, 512, 140);

    /// <summary>
    /// The eight stripes, 48 apart, run from y = 112 to 484 and so stay on the pole, which spans 84
    /// to 514.
    /// </summary>
    static string Pole(double x) =>
        Rect(x - 9, 84, 18, 430, Across("#FFFFFF", "#E8C8C0"), 9)
        + Repeat(8, i => Shape($"M{x - 9} {126 + i * 48}l18-14v22l-18 14Z", "#E8403F"))
        + Circle(x, 78, 20, Puffed(metals[0]));

    /// <summary>
    /// Scatters by arithmetic instead of chance, so a picture comes out the same each time. Scrap 4
    /// gets x = 20 + 844 % 760 = 104 and y = 16 + 388 % 300 = 104. As 211 and 760 share no factor,
    /// no two of the banner's 35 scraps have the same x.
    /// </summary>
    static string Scrap(int i) =>
        At(20 + i * 211 % 760, 16 + i * 97 % 300, Rect(-7, -4, 14, 8, i % 3 == 0 ? White : metals[0], 2, 0.85), 1, i * 47);

    // It stands on (0, 0).
    static string Podium() =>
        Block(-170, 112, 1) + Block(170, 84, 2) + Block(0, 156, 0)
        + Glow(0, -250, 135, "#FFF3A0") + Standing("trophy", 0, -158, 230)
        + Standing("panda", -170, -114, 120) + Standing("frog", 170, -86, 120);

    /// <summary>
    /// Rises from y = 0 to -height, with a lip 6 above that. Podium sets each figure at height + 2,
    /// which is 4 below the lip's top, so a new height must move its figure too. Blocks are 176
    /// wide but 170 apart; the middle one is drawn last and covers the overlap.
    /// </summary>
    static string Block(double x, double height, int place) =>
        Shadowed(Rect(x - 88, -height, 176, height, Soft(metals[place]), 16), 4, 6, 0.3)
        + Rect(x - 94, -height - 6, 188, 24, Lit(metals[place], 0.5), 12)
        + At(x, -height / 2 + 10, Line(digits[place], Shaded(metals[place], 0.55), 11), place == 0 ? 1.4 : 1);

    /// <summary>
    /// The darker disc and digit lie a little lower than the bright ones and show as a rim. The
    /// medal reaches from -46 to 66, so placing it at y = 52 fills 6 to 118 of the 120.
    /// </summary>
    static string Medal(int place) =>
        Shape("M-30 20L-40 62L-20 54L-8 66L0 28L8 66L20 54L40 62L30 20Z", Down("#E8403F", "#B02438"))
        + Circle(0, 4, 46, Shaded(metals[place], 0.5)) + Circle(0, 0, 46, Puffed(metals[place]))
        + Stroked(Circle(0, 0, 37, "none"), White, 3, 0.5)
        + At(0, 2, Line(digits[place], Shaded(metals[place], 0.6), 15)) + Line(digits[place], White, 9);

    static string Words() =>
        Glow(200, 110, 108, "#FFF3A0") + Emoji("trophy", 200, 84, 150) + At(200, 222, LetterTiles.Word("WIN"));

    /// <summary>
    /// The chest comes after the packs and covers them where they overlap.
    /// </summary>
    static string Prizes() =>
        Glow(200, 145, 140, "#FFF3A0")
        + At(135, 116, Treasure.Pack("#62A8FF", "#2F66E4", "#14246B", 2), 0.9, -18)
        + At(265, 116, Treasure.Pack("#DD84F5", "#A63FD0", "#3A1264", 3), 0.9, 18)
        + At(200, 196, Chest.Kinds["gold"].Shut(), 0.95) + Sparkle(60, 200, 18) + Sparkle(350, 220, 14);
}

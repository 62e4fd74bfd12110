/*
 * Draws one picture of the season pass, chosen by the order's subject. Paint builds it during the
 * call, so an unknown subject throws there and not when the result is enumerated. Shapes are SVG
 * strings, and later ones cover earlier ones. Ticket serves both its own picture and the one of
 * the premium offer, so a change to it shows in both.
 */
using Kestrane.Painters.Rewards;
using Kestrane.Painters.WordGame;

namespace Kestrane.Painters.SeasonPass;

/// <summary>
/// The pictures of the season pass: "castle" for its header, "ticket" and "no-ads" for its offer, and "words", "tiers" and
/// "premium" for its help.
/// </summary>
public sealed class SeasonPassPainter : Painter
{
    /// <summary>
    /// A ticket of 340 by 180 around (0, 0). The outline runs clockwise while the two arcs of
    /// radius 28 run against it, which makes them notches instead of bulges. Turned by 9 degrees it
    /// needs about 364 by 231.
    /// </summary>
    const string TicketOutline =
        "M-150-90H150Q170-90 170-70V-28A28 28 0 0 0 170 28V70Q170 90 150 90"
        + "H-150Q-170 90-170 70V28A28 28 0 0 0-170-28V-70Q-170-90-150-90Z";

    public override IEnumerable<Artwork> Paint(Order order) =>
    [
        order.Subject switch
        {
            "castle" => new Drawing(order.Name, 1080, 520, Castle()),
            "ticket" => new Drawing(order.Name, 420, 300, At(210, 146, Ticket(), 1, -9)) { Scale = 1.25 },
            "no-ads" =>
                new Drawing(order.Name, 256, 256, Emoji("television", 128, 122, 170) + Emoji("prohibited", 184, 184, 130)),
            "words" => new Drawing(order.Name, 400, 300, Words()) { Scale = 1.2 },
            "tiers" => new Drawing(order.Name, 400, 300, Tiers()) { Scale = 1.2 },
            "premium" => new Drawing(order.Name, 400, 300, Premium()) { Scale = 1.2 },
            _ => throw new OrderException($"There is no picture '{order.Subject}' of the season pass."),
        },
    ];

    static string Castle() =>
        Ellipse(540, 400, 330, 96, Down("#9BE282", "#4DB36A"))
        + Standing("evergreen-tree", 362, 340, 140) + Standing("evergreen-tree", 720, 340, 140)
        + Shadowed(Emoji("castle", 540, 190, 330), 6, 6, 0.25)
        + Standing("deciduous-tree", 92, 500, 180) + Standing("deciduous-tree", 988, 500, 180)
        + Treasure.Sticker(Emoji("crown", 232, 222, 170, -16))
        + At(856, 232, Chest.Kinds["violet"].Shut(), 0.74, 10)
        + Sparkle(205, 90, 20) + Sparkle(360, 140, 14) + Sparkle(730, 110, 22) + Sparkle(860, 80, 13);

    /// <summary>
    /// KEY puts its tiles at 84, 200 and 316. A new word needs strokes for its letters in the table
    /// of LetterTiles, or the lookup throws.
    /// </summary>
    static string Words() =>
        Glow(200, 96, 96, "#FFF3A0") + Emoji("key", 200, 86, 150) + Sparkle(110, 70, 18) + Sparkle(296, 104, 14)
        + At(200, 222, LetterTiles.Word("KEY"));

    /// <summary>
    /// The badges stand on the line, at heights 254, 240 and 226, and grow from 0.8 to 1.04. The
    /// dark line of 26 under the yellow one of 14 leaves a border of 6 on both sides.
    /// </summary>
    static string Tiers() =>
        Glow(286, 108, 106, "#FFF3A0") + Line("M66 254L176 240L294 226", "#0B1448", 26)
        + Line("M66 254L176 240L294 226", "#FFD15C", 14)
        + Repeat(3, i => At(66 + i * 114, 254 - i * 14, Badge(), 0.8 + i * 0.12))
        + At(62, 196, Treasure.Pile(1), 0.5) + Emoji("light-bulb", 176, 140, 104)
        + At(298, 106, Chest.Kinds["gold"].Shut(), 0.7) + Sparkle(216, 44, 16);

    static string Badge() =>
        Stroked(Shape("M0-36L32-18V18L0 36L-32 18V-18Z", Down("#FFD15C", "#FF9A2E")), "#B85B0A", 8)
        + At(0, 0, Treasure.Star(White, "#FFF3C4", White), 19);

    static string Premium() =>
        Glow(200, 140, 140, "#F6D0FF") + At(104, 96, Chest.Kinds["blue"].Shut(), 0.66, -12)
        + At(296, 96, Chest.Kinds["violet"].Shut(), 0.66, 12) + At(200, 198, Ticket(), 0.8, -6);

    /// <summary>
    /// The same outline lies 9 lower in brown and shows as the ticket's thickness. Both are inside
    /// one Shadowed, so they cast a shadow together.
    /// </summary>
    static string Ticket() =>
        Shadowed(At(0, 9, Shape(TicketOutline, "#A85A10")) + Shape(TicketOutline, Treasure.Gold))
        + Stroked(Rect(-122, -66, 244, 132, Down("#E274F0", "#7A2AB8"), 20), "#FFF2A8", 5)
        + Shape("M-120 40L-20-64H40L-84 64H-104Q-120 64-120 48Z", White, 0.16)
        + Glow(0, 0, 90, White, 0.6) + Emoji("crown", 0, -4, 124)
        + At(-88, 0, Treasure.Star(), 16) + At(88, 0, Treasure.Star(), 16) + Sparkle(150, -84, 24) + Sparkle(-156, 78, 16);
}

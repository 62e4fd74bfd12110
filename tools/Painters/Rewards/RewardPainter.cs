/*
 * Turns an order's subject into a reward picture. Paint picks the edge and wraps the result in a
 * drawing, or in a sheet for "packs"; Shapes splits the subject at the slash and passes it to the
 * helper for its kind. Helpers draw around (0, 0), mostly from Treasure and Chest, and Square
 * moves the result to the middle of the canvas and scales it.
 */
namespace Kestrane.Painters.Rewards;

/// <summary>
/// The pictures of rewards. Subjects: "chest/gold", "open/gold", "coins/1" to "coins/6", "pack/0" to "pack/4", "packs" (all
/// five as a sheet), "spark", "star", "undo", "wand", and "sticker/" with "wand" or the name of an emoji, which gets a white rim.
/// </summary>
public sealed class RewardPainter : Painter
{
    const int Side = 240;

    // Captions call the packs by these colours: brown, green, blue, purple, gold.
    internal static readonly (string Top, string Foot, string Dark)[] Wrappers =
    [
        ("#E0A468", "#A8622C", "#6A3616"),
        ("#5FD68A", "#22A060", "#11623F"),
        ("#62A8FF", "#2F66E4", "#1A3A9C"),
        ("#B884FF", "#6A35C9", "#3F1C8C"),
        ("#FFE04A", "#FFA01A", "#A83410"),
    ];

    public override IEnumerable<Artwork> Paint(Order order)
    {
        // The first word alone decides, so both "pack/3" and "packs" get the firm edge, while
        // stars, wands and stickers get 0.
        var edge = order.Subject.Split('/')[0] is "chest" or "open" or "coins" or "pack" or "packs" ? Drawing.FirmEdge : 0;
        // Handled before Shapes, which has no case for the sheet. Its parts are named after the
        // last part of the order's name: "Rewards/Packs" gives "Packs_0" to "Packs_4".
        if (order.Subject == "packs")
            return [new PictureSheet(
                order.Name, 5, [.. Wrappers.Select((_, i) => Square($"{Path.GetFileName(order.Name)}_{i}", Pack(i)))])];
        return [Square(order.Name, Shapes(order.Subject))];

        // Shapes always use 240 units, and only the scale follows the order: size 480 gives 2, and
        // without a size 256 / 240 applies.
        Drawing Square(string name, string shapes) =>
            new(name, Side, Side, At(Side / 2, Side / 2, shapes))
            {
                Scale = (order.Size > 0 ? order.Size : 256.0) / Side,
                Edge = edge,
            };
    }

    /// <summary>
    /// An unknown chest fails its guard and falls through to the exception at the end. The number
    /// after "coins" or "pack" is parsed without a guard, and a pack's rank must be an index into
    /// Wrappers.
    /// </summary>
    static string Shapes(string subject) => subject.Split('/') switch
    {
        ["chest", var kind] when Chest.Kinds.TryGetValue(kind, out var chest) => At(0, 0, chest.Shut(), 1.04),
        ["open", var kind] when Chest.Kinds.TryGetValue(kind, out var chest) => At(0, 8, chest.Open(), 1.02),
        ["coins", var size] => Coins(int.Parse(size)),
        ["pack", var rank] => Pack(int.Parse(rank)),
        ["spark"] => Shadowed(At(0, 4, Treasure.Star("#F6D0FF", "#C45CF0", White), 86), 5, 4),
        ["star"] => Shadowed(At(0, 4, Treasure.Star(edge: White), 86), 5, 4),
        ["undo"] => Treasure.Sticker(Undo()),
        ["wand"] => Treasure.Wand(),
        ["sticker", "wand"] => Treasure.Sticker(Treasure.Wand()),
        ["sticker", var emoji] => Treasure.Sticker(Emoji(emoji, 0, -2, 208)),
        _ => throw new OrderException($"There is no reward picture '{subject}'."),
    };

    /// <summary>
    /// Ranks count from 0 but stars from 1, so "pack/0" has one star.
    /// </summary>
    static string Pack(int rank) =>
        Shadowed(
            At(0, -2, Treasure.Pack(Wrappers[rank].Top, Wrappers[rank].Foot, Wrappers[rank].Dark, rank + 1), 1.16, -8), 5, 4);

    /// <summary>
    /// The arrow is drawn twice, the dark copy 7 lower, which gives it a thick lower edge.
    /// </summary>
    static string Undo()
    {
        const string arrow = "M-92-30L-26-88V-54H14A72 72 0 0 1 14 90H-40V44H14A26 26 0 0 0 14-8H-26V28Z";
        return At(0, 4, Stroked(Shape(arrow, "#0E7F9C"), "#0E7F9C", 10))
            + At(0, -3, Stroked(Shape(arrow, Down("#9CF4F0", "#22B8D8")), "#4AD0E4", 8))
            + Line("M-70-33L-38-61M0-42H16A58 58 0 0 1 62-18", White, 8, 0.55);
    }

    /// <summary>
    /// Sizes 1 to 4 use piles 0 to 3, with a scale that shrinks as the piles grow wider. Size 5
    /// adds a money bag, and every other number gets the open chest.
    /// </summary>
    static string Coins(int size) => size switch
    {
        1 => At(-2, 26, Treasure.Pile(0), 1.45),
        2 => At(8, 48, Treasure.Pile(1), 1.3),
        3 => At(0, 56, Treasure.Pile(2), 1.12),
        4 => At(-2, 48, Treasure.Pile(3), 0.86),
        5 => Standing("money-bag", -36, 72, 170) + At(36, 66, Treasure.Pile(2), 0.76),
        _ => At(0, -6, Chest.Kinds["blue"].Open(), 0.86) + Each([-66, 74], x => At(x, 76, Treasure.Pile(1), 0.56)),
    };
}

/*
 * Answers an order by its subject, which Paint maps to one sheet, one drawing or a run of
 * drawings. The faces are strings of vector shapes joined with +, so what stands later in a sum
 * lies on top. Front, GoldFront and Back all start from the plate that Blank makes. Pack colours
 * come from RewardPainter.Wrappers, whose index also serves as the rank in the names of the torn
 * pieces. Nothing is kept between calls.
 */
using Kestrane.Painters.Rewards;

namespace Kestrane.Painters.Cards;

/// <summary>What all seasons share: the faces and the back of a card, its stars, and packs that can be torn.</summary>
public sealed class CardPartsPainter : Painter
{
    const double Width = 312;
    const double Height = 396;
    const double PackScale = 4.4;

    /// <summary>
    /// An unknown subject throws as soon as Paint is called, but steps and packs are lazy: their
    /// shapes are built while the caller enumerates. A pack order yields three pieces for each
    /// wrapper, for rank 0 the order's name followed by Body_0, Top_0 and Bottom_0.
    /// </summary>
    public override IEnumerable<Artwork> Paint(Order order) => order.Subject switch
    {
        "sheet" =>
            [new PictureSheet(order.Name, 4, [Face(0, Back()), Face(1, Front()), Face(2, GoldFront()), Face(15, Unknown())])],
        "foil" => [new Drawing(order.Name, Width, Height, Foil())],
        "star" => [Star(order.Name, Treasure.Star())],
        "star-off" => [Star(order.Name, Treasure.Star("#7FC4A8", "#4E9C80", "#0B4237"))],
        "entry" => [new Drawing(order.Name, 256, 256, Entry())],
        "steps" => Steps().Select((shapes, i) => new Drawing($"{order.Name}_{i}", 400, 300, shapes) { Scale = 1.25 }),
        "packs" => RewardPainter.Wrappers.SelectMany((wrapper, rank) => PackPieces(order.Name, rank, wrapper)),
        _ => throw new OrderException($"There is no card part '{order.Subject}'."),
    };

    static Drawing Face(int number, string shapes) => new($"Cards_Sheet_{number}", Width, Height, shapes) { Scale = 1.5 };

    static Drawing Star(string name, string star) => new(name, 128, 128, At(64, 68, star, 50));

    /// <summary>
    /// Both plates are 388 high and the lip starts 8 lower, so it shows as a strip from 388 to 396
    /// below the face, like the thickness of the card.
    /// </summary>
    static string Blank(string face, string lip) =>
        Rect(0, 8, Width, Height - 8, lip, 32) + Rect(0, 0, Width, Height - 8, face, 32);

    static string Front() => Blank(Down(White, "#F4EFDC"), "#A9B8A0") + Rect(14, 14, 284, 304, "#DCE8F0", 22);

    static string GoldFront() =>
        Blank(Along(0, 0, 1, 1, "#FFF6B8", "#FFC02E", "#FFF0A0", "#F09A1A", "#FFD85C"), "#A85A10")
            + Rect(10, 10, 292, 312, "#B8680A", 26);

    static string Foil() =>
        Shape("M14 144L164 14H229L14 204Z", White, 0.2) + Sparkle(26, 96, 22) + Sparkle(284, 250, 24) + Sparkle(268, 74, 15);

    static string Back() =>
        Blank(Down(White, "#EFE7FF"), "#9C8CC8") + Inside(Down("#3FCB86", "#137A58"), 360)
        + Stroked(Rect(28, 28, 256, 332, White, 14, 0), "#FFE9A0", 4)
        + Glow(156, 194, 140, "#FFF6B8", 0.6) + Stroked(Circle(156, 194, 84, "#0C4436", 0.55), "#FFE9A0", 7)
        + At(156, 198, Treasure.Star(), 54);

    static string Unknown() =>
        $"""<g stroke-dasharray="16 14">{Stroked(Rect(3, 3, Width - 6, Height - 8, "#0B4A3C", 30, 0.9), "#5FB894", 4)}</g>"""
        + Inside(Down("#1C7560", "#125646"), 304) + Stroked(Circle(156, 172, 78, "#0B4237"), "#3E9E7E", 6)
        + Line("M132 148Q134 126 157 126Q182 127 181 148Q180 161 165 169Q156 174 156 186", "#58B896", 19)
        + Circle(156, 215, 11.5, "#58B896");

    /// <summary>A field of faint diamonds.</summary>
    static string Inside(string fill, double height)
    {
        var field = Rect(14, 14, 284, height, fill, 22);
        // Six columns and seven rows of diamonds, 56 wide and 56 apart, touch at their corners.
        // The last, i = 41, starts at 296, 336 and reaches past the field, so the field itself
        // serves as the clip.
        return field
            + Clipped(field, Shape(Repeat(42, i => $"M{i % 6 * 56 + 16} {i / 6 * 56}l28 28l-28 28l-28-28Z"), White, 0.07));
    }

    static string Entry() => Small(92, -16, "sea", "dolphin") + Small(160, 12, "meadow", "giraffe");

    static string Small(double x, double turn, string landscape, string hero) =>
        At(x, 128, Scene.Miniature(new("", hero, Landscape.Named(landscape), 1), seed: turn > 0 ? 1 : 0), 0.48, turn);

    /// <summary>Packs; cards that lead to a chest; two equal cards that lead to a star.</summary>
    static IEnumerable<string> Steps()
    {
        var arrow = Line("M176 150H216M200 132L218 150L200 168", "#FFE9A0", 11);
        // The middle pack comes last so that it overlaps the two beside it.
        yield return Glow(200, 150, 170, "#FFE680", 0.6)
            + Pack(1, 104, -18, 1.15) + Pack(4, 296, 18, 1.15) + Pack(2, 200, 0, 1.4);
        yield return Card(62, -12, "sea", "dolphin", 0) + Card(108, 8, "meadow", "giraffe", 1) + At(4, 0, arrow)
            + Glow(312, 150, 100, "#FFE680") + At(312, 152, Chest.Kinds["violet"].Shut(), 0.72);
        yield return Card(62, -12, "night", "owl", 0) + Card(108, 8, "night", "owl", 2) + At(4, 0, arrow)
            + Glow(312, 150, 100, "#F6D0FF") + At(312, 154, Treasure.Star("#F6D0FF", "#C45CF0", White), 60);

        static string Card(double x, double turn, string landscape, string hero, int seed) =>
            At(x, 150, Scene.Miniature(new("", hero, Landscape.Named(landscape), 1), seed), 0.36, turn);

        // The tilt also lowers a pack: at 18 degrees either way it sits at 168 instead of 150,
        // which fans the three out.
        static string Pack(int rank, double x, double turn, double scale)
        {
            var (top, foot, dark) = RewardPainter.Wrappers[rank];
            return At(x, 150 + Math.Abs(turn), Treasure.Pack(top, foot, dark, rank + 1), scale, turn);
        }
    }

    static IEnumerable<Artwork> PackPieces(string name, int rank, (string Top, string Foot, string Dark) wrapper)
    {
        var pack = Treasure.Pack(wrapper.Top, wrapper.Foot, wrapper.Dark, stars: 0);
        // Ten steps of 13 cross the pack from -65 to 65, and their rises and falls of 6 cancel
        // out. Top and Bottom close this same line upwards and downwards, so the torn edges fit
        // together.
        var tear = "M-65-54" + Repeat(10, i => i % 2 == 0 ? "l13-6" : "l13 6");
        yield return Piece("Body", -92, 184, pack);
        yield return Piece("Top", -92, 44, Clipped(Shape(tear + "V-92H-65Z", White), pack));
        yield return Piece("Bottom", -62, 154, Clipped(Shape(tear + "V92H-65Z", White), pack));

        // Moves the pack so that x = -65 and the given top land on 0, 0. Top ends at -48 and
        // Bottom begins at -62, which leaves room for the teeth between -54 and -60.
        Drawing Piece(string part, double top, double height, string shapes) =>
            new($"{name}{part}_{rank}", 130, height, At(65, -top, shapes)) { Scale = PackScale, Edge = Drawing.FirmEdge };
    }
}

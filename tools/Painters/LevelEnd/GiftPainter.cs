/*
 * Draws one half of a gift per order: the subject "lid" picks Lid, and any other subject gets Box.
 * Both use the same 200 by 200 canvas and colours, so the two pictures can be laid over each other
 * without an offset.
 */
namespace Kestrane.Painters.LevelEnd;

/// <summary>The gift of a finished set, as "box" and "lid" of the same size, so that the lid can fly off.</summary>
public sealed class GiftPainter : Painter
{
    const string Wrapping = "#FFC83D";
    const string Ribbon = "#F0365A";

    public override IEnumerable<Artwork> Paint(Order order) =>
        [new Drawing(order.Name, 200, 200, order.Subject == "lid" ? Lid() : Box()) { Scale = 2, Edge = Drawing.FirmEdge }];

    static string Box() =>
        Rect(30, 88, 140, 104, Soft(Wrapping), 16) + Rect(84, 88, 32, 104, Across(Lit(Ribbon), Ribbon, Shaded(Ribbon)))
        + Ellipse(100, 90, 69, 10, Shaded(Wrapping, 0.55)) + Ellipse(100, 91, 54, 6, "#FFF3A0");

    static string Lid()
    {
        // Drawn to the left of x = 0 only; Mirrored supplies the right loop before At moves the
        // pair.
        var loop = Shape("M0 0C-14-52-66-56-60-20C-56 0-20 2 0 0Z", Puffed(Ribbon))
            + Shape("M-6-4C-18-30-44-34-42-18C-38-8-20-4-6-4Z", Shaded(Ribbon, 0.45));
        // Later shapes cover earlier ones, so the knot comes last and hides where the loops meet.
        return Rect(32, 96, 136, 14, Shaded(Wrapping, 0.5), 4, 0.45) + At(100, 62, loop + Mirrored(loop))
            + Rect(18, 60, 164, 42, Down(Lit(Wrapping, 0.5), Wrapping, Shaded(Wrapping, 0.12)), 13)
            + Rect(81, 60, 38, 42, Across(Lit(Ribbon), Ribbon, Shaded(Ribbon))) + Ellipse(100, 56, 16, 13, Puffed(Ribbon));
    }
}

/*
 * Paints the trophy around (0, 0) and moves it to the middle of the canvas, so x runs from -230 to
 * 230 and y from -250 to 250. Plinth, Cup and Handle each return SVG text, and the order in which
 * it is joined decides what lies in front. The gradient in metal is shared by cup and plinth.
 */
using Kestrane.Painters.Rewards;

namespace Kestrane.Painters.LevelEnd;

/// <summary>The cup of a won level. Its plinth has a blank plaque for the level's number.</summary>
public sealed class TrophyPainter : Painter
{
    const int Width = 460, Height = 500;
    const string Edge = "#B4620C";
    const string Velvet = "#E03050";
    const string Bowl = "M-132-196H132C136-84 92-8 22 12H-22C-92-8-136-84-132-196Z";

    static readonly string metal = Across("#FFD95E", Stop("#FFF6C0", at: 0.2), Stop("#FFCB3D", at: 0.5), "#E07E12");

    public override IEnumerable<Artwork> Paint(Order order) =>
        [new Drawing(order.Name, Width, Height, At(Width / 2, Height / 2, Trophy())) { Scale = 1.6, Edge = Drawing.FirmEdge }];

    /// <summary>
    /// The sparkles are added outside Shadowed, so they cast no shadow.
    /// </summary>
    static string Trophy() => Shadowed(Plinth() + Cup(), 8, 6) + Sparkle(-122, -206, 30) + Sparkle(92, -60, 18);

    /// <summary>
    /// The handles come first so that the bowl, painted over them, hides their inner ends. The rim
    /// follows the bowl, and the star goes on top of its medallion.
    /// </summary>
    static string Cup() =>
        Handle() + Mirrored(Handle())
        + Shape("M-20 4H20C18 44 30 66 66 84H-66C-30 66-18 44-20 4Z", metal)
        + Ellipse(0, 26, 40, 13, metal) + Rect(-84, 78, 168, 26, metal, 12)
        + Shape(Bowl, metal) + Shape("M132-196C136-84 92-8 22 12H-10C66-20 104-92 100-196Z", Edge, 0.22)
        + Line("M-104-156C-102-112-88-74-64-48", White, 13, 0.75)
        + Rect(-130, -186, 260, 12, Edge, 0, 0.25) + Rect(-148, -220, 296, 38, metal, 19)
        + Line("M-126-209H-40", White, 7, 0.8)
        + Circle(0, -94, 62, Down(Edge, "#FFF2A8")) + Circle(0, -94, 53, Puffed("#F0365A"))
        + At(0, -92, Treasure.Star("#FFFFFF", "#FFE28A", "#FFF6C8"), 38);

    static string Handle()
    {
        // One curve is stroked 30 wide and then 17 wide, which leaves a darker border of 6.5 on
        // either side.
        const string curve = "M122-164C206-190 222-84 96-44";
        return Line(curve, "#E8921A", 30) + Line(curve, "#FFD458", 17) + Line("M146-170C170-171 182-160 184-146", "#FFF6C8", 6);
    }

    static string Plinth() =>
        Rect(-128, 100, 256, 116, Soft(Velvet), 18) + Rect(-128, 100, 256, 12, White, 6, 0.22)
        + Rect(-154, 206, 308, 30, metal, 14)
        + Rect(-102, 122, 204, 74, Treasure.Gold, 18) + Rect(-95, 129, 190, 60, Down("#FFFBE6", "#FFE9A8"), 12);
}

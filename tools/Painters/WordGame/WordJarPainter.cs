/*
 * Draws a jar of 256 by 256 with three letter tiles in it, as SVG shapes laid from back to front.
 * The glass is filled before the tiles and its outline drawn after them, so they seem to lie
 * inside.
 */
namespace Kestrane.Painters.WordGame;

/// <summary>The glass jar that extra words are collected in.</summary>
sealed class WordJarPainter : Painter
{
    const string Glass = "M78 56H178V66Q212 80 212 116V208Q212 242 178 242H78Q44 242 44 208V116Q44 80 78 66Z";

    public override IEnumerable<Artwork> Paint(Order order) =>
    [
        new Drawing(
            order.Name,
            256,
            256,
            Shape(Glass, Along(0, 0, 1, 1, "#E6F7FF", "#9FD4F7", "#8FA6F0"))
            + Tile(92, 198, -8, "#FFC247", "#7A3C05", "M-13 15L0-16L13 15M-8 6H8")
            + Tile(164, 196, 10, White, "#43307E", "M-9-16V16H3A8 8 0 0 0 3 0H-9H1A8 8 0 0 0 1-16Z")
            + Tile(132, 128, -16, "#8F6BE8", White, "M11-10A15 16 0 1 0 11 10")
            + Line("M60 150V118Q60 96 80 84", White, 9, 0.8)
            + Line(Glass, White, 5)
            + Rect(68, 22, 120, 42, Down("#FFE28A", "#FF9A2E"), 14)
            + Repeat(6, i => Line($"M{86 + 17 * i} 33V53", "#B85B0A", 4, 0.35))) { Scale = 2, Edge = Drawing.FirmEdge },
    ];

    /// <summary>
    /// The shaded copy reaches down to 38 and the face to 31, so 7 units show as the tile's
    /// thickness. Named arguments let the turn precede the shapes.
    /// </summary>
    static string Tile(double x, double y, double turn, string face, string ink, string letter) =>
        At(x, y, turn: turn, shapes:
            Rect(-33, -28, 66, 66, Shaded(face, 0.45), 14) + Rect(-33, -33, 66, 64, Soft(face), 14) + Line(letter, ink, 8));
}

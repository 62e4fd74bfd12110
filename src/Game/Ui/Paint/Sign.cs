/*
 * Paints an icon by stroking path data in white, scaled from a square of 24 units to the width of
 * the rectangle. The height is not used, so a sign needs a square area to sit in its middle.
 */
using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>A plain sign in thick white strokes.</summary>
/// <param name="Strokes">Its lines on a square of 24 x 24, as path data.</param>
public sealed record Sign(string Strokes) : Painting
{
    public static readonly Sign Back = new("M14.5 6L8.5 12L14.5 18");
    public static readonly Sign Next = new("M9.5 6L15.5 12L9.5 18");
    public static readonly Sign Up = new("M6 14.5L12 8.5L18 14.5");
    public static readonly Sign Down = new("M6 9.5L12 15.5L18 9.5");
    public static readonly Sign Close = new("M7 7L17 17M17 7L7 17");
    public static readonly Sign Plus = new("M12 6V18M6 12H18");
    public static readonly Sign Check = new("M6 12.5L10.5 17L18 8");
    /// <summary>
    /// The first line is only 0.1 long; the round caps of the pen turn it into the dot.
    /// </summary>
    public static readonly Sign Info = new("M12 5.5V5.6M12 11V18.5");
    public static readonly Sign Menu = new("M6 6.5H18M6 12H18M6 17.5H18");
    public static readonly Sign Shuffle = new(
        "M3 7.5H5C10 7.5 11 16.5 16 16.5H20M3 16.5H5C10 16.5 11 7.5 16 7.5H20M18 4.5L21 7.5L18 10.5M18 13.5L21 16.5L18 19.5")
    {
        Pen = 2.5f,
    };
    public static readonly Sign Pause = new("M9 7V17M15 7V17");

    /// <summary>
    /// The stroke's width in units of the 24 square, not in those of the canvas: at a width of 48,
    /// 3.4 becomes 6.8.
    /// </summary>
    public float Pen { get; init; } = 3.4f;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var path = SKPath.ParseSvgPathData(Strokes);
        using var line = Brush.Line(Palette.White, Pen);
        // Scales before drawing, so that the pen grows along with the outline.
        canvas.Scale(size.Width / 24);
        canvas.DrawPath(path, line);
    }
}

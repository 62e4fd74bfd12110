using SkiaSharp;

namespace Kestrane.Game.Ui.Mascots;

/// <summary>A paper bubble whose tail points to the speaker at its left.</summary>
public sealed record SpeechBubble : Painting
{
    const string Tail = "M10-26Q-12-2-40 4Q-14 26 10 22Z";

    static readonly Plate paper = Plates.Tile with { Corner = 48, Outline = 0, Shadow = 14 };

    public override float Bleed => 44;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        paper.Paint(canvas, size);
        using var fill = Brush.Down(-size.Height / 2, size.Height / 2, paper.Top, paper.Foot);
        canvas.Stamp(Tail, 0, size.Height / 2, 1, fill);
    }
}

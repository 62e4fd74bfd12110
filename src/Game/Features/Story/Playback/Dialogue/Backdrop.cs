using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>A picture that fills the window. It is shown near its own size, which spares it the costly smaller copies.</summary>
sealed record Backdrop(Picture Picture) : Painting
{
    public override bool IsOpaque => true;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size) =>
        canvas.DrawImage(Picture.Image, Picture.Area, SKRect.Create(size), new SKSamplingOptions(SKFilterMode.Linear));
}

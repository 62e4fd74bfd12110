using SkiaSharp;

namespace Kestrane.Game.Features.Story.Rooms.Scenery;

/// <summary>A room's picture, which is so large that even scaling it to the window is left to another thread.</summary>
sealed record RoomPainting(Picture Picture) : Painting
{
    public override bool IsOpaque => true;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        // The coarse stand-in of the first frames must not wait for mipmaps.
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, MainThread.IsCurrent ? SKMipmapMode.None : SKMipmapMode.Linear);
        canvas.DrawImage(Picture.Image, Picture.Area, SKRect.Inflate(SKRect.Create(size), 1, 1), sampling);
    }
}

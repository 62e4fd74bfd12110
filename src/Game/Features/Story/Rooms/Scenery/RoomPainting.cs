using SkiaSharp;

namespace Kestrane.Game.Features.Story.Rooms.Scenery;

/// <summary>A room's picture, which is so large that even scaling it to the window is left to another thread.</summary>
/// <param name="Picture">What is shown.</param>
/// <param name="Corner">The radius of its corners; painted in, they cost no mask in every frame.</param>
sealed record RoomPainting(Picture Picture, float Corner = 0) : Painting
{
    public override bool IsOpaque => Corner == 0;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var outline = new SKRoundRect(SKRect.Create(size), Corner);
        if (Corner > 0)
            canvas.ClipRoundRect(outline, antialias: true);

        // Mipmaps take ten times as long as all the rest, and until then the room is out of focus.
        var needsMipmaps = canvas.TotalMatrix.ScaleX * size.Width < Picture.Area.Width * 0.49f && !MainThread.IsCurrent;
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, needsMipmaps ? SKMipmapMode.Linear : SKMipmapMode.None);
        canvas.DrawImage(Picture.Image, Picture.Area, SKRect.Inflate(SKRect.Create(size), 1, 1), sampling);
    }
}

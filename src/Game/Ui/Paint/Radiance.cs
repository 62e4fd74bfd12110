using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>
/// The light of a celebration. It cools from gold through pink to violet, since fading gold turns grey on the night.
/// </summary>
public sealed record Radiance : Painting
{
    public override bool IsBlurry => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var (middle, radius) = (new SKPoint(size.Width / 2, size.Height / 2), size.Width / 2);
        using var light = Brush.Ball(middle, radius, 0xE0FFE9A0, 0xB0FF9A5C, 0x78E858B0, 0x40A040E0, 0x148A38E8, 0x008A38E8);
        canvas.DrawCircle(middle, radius, light);
    }
}

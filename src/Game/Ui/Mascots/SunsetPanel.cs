/*
 * Paints a framed sky first, then three hills over it, clipped to the area within the rim so that
 * they never cover the frame.
 */
using SkiaSharp;

namespace Kestrane.Game.Ui.Mascots;

/// <summary>Hills under an evening sky, in a violet rim.</summary>
sealed record SunsetPanel : Painting
{
    static readonly FramedPanel sky = new FramedPanel(0xFF8A58C4, 0xFFFFB48A) { RaysAt = new(0.5f, 0.8f), RimWidth = 6 }
        .WithRim(Skin.Violet);

    public override float Bleed => sky.Bleed;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        var (width, height) = (size.Width, size.Height);
        // Undoes any clip or transform that the sky leaves behind, before the hills are placed.
        using (new SKAutoCanvasRestore(canvas))
            sky.Paint(canvas, size);
        // The negative amount shrinks the face by the rim's 6 on each side; the corner loses 6
        // too, so both curves stay parallel.
        var face = SKRect.Inflate(SKRect.Create(size), -sky.RimWidth, -sky.RimWidth);
        using var inside = new SKRoundRect(face, sky.Corner - sky.RimWidth);
        canvas.ClipRoundRect(inside, antialias: true);
        using var far = Brush.Down(height * 0.65f, height, 0xFFC878B0, 0xFF9A5CB4);
        canvas.DrawOval(width * 0.08f, height, width * 0.36f, height * 0.36f, far);
        canvas.DrawOval(width * 0.92f, height, width * 0.4f, height * 0.3f, far);
        using var near = Brush.Down(height * 0.8f, height, 0xFF7A4FB0, 0xFF553893);
        // Its centre lies below the panel, so only a low crest shows: 1.1 - 0.28 puts the top at
        // 0.82 of the height.
        canvas.DrawOval(width / 2, height * 1.1f, width * 0.6f, height * 0.28f, near);
    }
}

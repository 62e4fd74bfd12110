using SkiaSharp;

namespace Kestrane.Game.Ui.Motion;

/// <summary>What flashes and flies when a chest, a pack or a card opens.</summary>
public static class Bursts
{
    static readonly ParticleEffect stars = new()
    {
        Shapes = [Silhouette.Star],
        Size = (26, 62),
        Growth = Ease.Keys((0, 0.4f, 4), (0.25f, 1, 0), (1, 0.3f, 0)),
        Life = (0.6f, 1.1f),
        Gravity = new(0, -500),
        Drag = 3,
        Spin = (-300, 300),
    };

    static readonly ParticleEffect fountain = new()
    {
        Size = (54, 92),
        Burst = 10,
        Rate = 36,
        Seconds = 0.4,
        Life = (1.1f, 1.5f),
        Direction = (58, 122),
        Speed = (900, 1600),
        Gravity = new(0, -3000),
        Spin = (-120, 120),
        Tumble = (-500, 500),
    };

    /// <summary>A flash, a ring of light and stars that fly apart, all from the middle of a part.</summary>
    /// <param name="part">Where it happens.</param>
    /// <param name="color">That of the ring and of most stars.</param>
    /// <param name="size">How wide the ring becomes.</param>
    public static void Burst(this Node part, SKColor color, float size)
    {
        Flash(part, new Halo(Palette.White), size * 0.9f, seconds: 0.35);
        Flash(part, new Ring(color.Mix(Palette.White, 0.5f)), size, seconds: 0.5);
        part.Emit(stars with
        {
            Colors = [color, color, Palette.White, Skin.Gold.Top],
            Burst = (int)(size / 45),
            Speed = (size * 0.7f, size * 1.9f),
        });
    }

    /// <summary>Throws many of a picture up from the middle of a part.</summary>
    public static void Fountain(this Node part, Picture picture) =>
        part.Emit(fountain with { Shapes = [new PicturePainting(picture)] });

    static void Flash(Node part, Painting light, float size, double seconds)
    {
        var image = part.Part("Flash", Middle(), (size, size)).Decorate(light);
        image.Node.Scale = new(0.25f);
        image.Node.ScaleTo(1, seconds).Ease(Ease.OutCubic);
        image.FadeTo(0, seconds).Ease(Ease.InQuad).Then(image.Node.Destroy);
    }

    sealed record Ring(SKColor Color) : Painting
    {
        public override bool IsBlurry => true;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            var (middle, clear) = (new SKPoint(size.Width / 2, size.Height / 2), Color.Fade(0));
            using var light = Brush.Ball(
                middle, middle.X, clear, clear, clear, clear, clear, Color.Fade(0.15f), Color.Fade(0.4f), Color, clear);
            canvas.DrawCircle(middle, middle.X, light);
        }
    }
}

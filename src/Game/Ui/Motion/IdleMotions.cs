using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Ui.Motion;

/// <summary>Animations that repeat until they are stopped, to draw attention to a part.</summary>
public static class IdleMotions
{
    const float SheenWidth = 150;
    const double SheenPeriod = 3.6;
    const double WigglePeriod = 3.2;

    // A wiggle takes the first fifth of its period; the part then rests.
    static readonly Ease wiggle = new(static time => time < 0.2f ? MathF.Sin(time * 20 * MathF.PI) * (1 - time * 5) : 0);

    /// <summary>Lets a band of light pass over a button's face every few seconds.</summary>
    public static void Sheen(this PushButton button)
    {
        var face = button.Face.Node;
        var window = face.Part("Sheen", Fill(6));
        window.Add(new Mask { Radius = face.Height / 3 - 6 });
        window.SendToBack();
        var band = window.Part("Band", Left(-SheenWidth), (SheenWidth, face.Height));
        band.Decorate(new LightBand());
        var sweep = new Ease(static time => Math.Min(1, time * 5));
        band.MoveXTo(face.Width, SheenPeriod).Ease(sweep).Delay(0.8).Loop();
    }

    /// <summary>Rocks a part briefly every few seconds, until its tweens are stopped.</summary>
    public static Tween Wiggle(this Node node, double delay = 0) =>
        node.TurnBy(14, WigglePeriod).Ease(wiggle).Delay(delay).Loop();

    /// <summary>Lets a part rise and sink a little, by whole pixels, so that all that is on it steps at once.</summary>
    public static Tween Hover(this Node node, float height = 12, double seconds = 1.6)
    {
        return node.MoveBy(new(0, height), seconds).Ease(new(InPixels)).Yoyo();

        float InPixels(float time)
        {
            var pixels = MathF.Max(1, Vector2.Distance(node.Parent!.ToScreen(), node.Parent!.ToScreen(new(0, height))));
            return MathF.Round(Ease.InOutSine.At(time) * pixels) / pixels;
        }
    }

    /// <summary>Rocks a part from side to side; the time is that of one way.</summary>
    public static Tween Sway(this Node node, float degrees, double seconds)
    {
        node.Rotation = -degrees;
        return node.TurnTo(degrees, seconds).Ease(Ease.InOutSine).Yoyo();
    }

    /// <summary>Lets a part grow and shrink; the time is that of one way.</summary>
    public static Tween Pulse(this Node node, float scale = 1.06f, double seconds = 0.8) =>
        node.ScaleTo(scale, seconds).Ease(Ease.InOutSine).Yoyo();

    sealed record LightBand : Painting
    {
        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var light = Brush.Flat(Palette.White.Fade(0.38f));
            canvas.Skew(-0.4f * size.Width / size.Height, 0);
            canvas.DrawRect(size.Width * 0.4f, 0, size.Width * 0.36f, size.Height, light);
            canvas.DrawRect(size.Width * 0.86f, 0, size.Width * 0.12f, size.Height, light);
        }
    }
}

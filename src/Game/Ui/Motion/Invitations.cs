using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Ui.Motion;

/// <summary>Idle motions that draw the eye to what can be tapped.</summary>
public static class Invitations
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
        band.Add(new Image { Painting = new LightBand(), CatchesTouches = false });
        var sweep = new Ease(static time => Math.Min(1, time * 5));
        band.MoveXTo(face.Width, SheenPeriod).Ease(sweep).Delay(0.8).Loop();
    }

    /// <summary>Rocks a part briefly every few seconds, until its tweens are stopped.</summary>
    public static Tween Wiggle(this Node node, double delay = 0) =>
        node.TurnBy(14, WigglePeriod).Ease(wiggle).Delay(delay).Loop();

    /// <summary>Lets a part rise and sink a little.</summary>
    public static Tween Hover(this Node node, float height = 12, double seconds = 1.6) =>
        node.MoveBy(new(0, height), seconds).Ease(Ease.InOutSine).Yoyo();

    /// <summary>Grows from nothing; unlike <see cref="Motions.PopIn"/> it is not seen while it waits.</summary>
    public static Tween GrowIn(this Node node, double delay = 0)
    {
        var tween = node.PopIn(delay);
        node.Scale = Vector2.Zero;
        return tween;
    }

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

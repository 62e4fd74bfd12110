using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>Beams of light that turn slowly about the middle.</summary>
public sealed class Rays : Graphic
{
    // Plain shapes: on a processor they cost a tenth of a painting that is turned.
    static readonly SKPath beams = Beams(12);

    public override void Draw(DrawContext context)
    {
        context.Surface.Save();
        context.Surface.Translate(context.Size.X / 2, context.Size.Y / 2);
        context.Surface.Scale(context.Size.X / 2);
        context.Surface.DrawPath(beams, context.Fill(Color));
        context.Surface.Restore();
    }

    // They stop after a while, so that an idle window draws nothing.
    protected override void OnCreated() => Node.TurnBy(90, 20).Ease(Ease.OutSine);

    static SKPath Beams(int count)
    {
        using var path = new SKPathBuilder();
        // Half a ray back, since an edge that stands upright looks like a seam in the picture.
        for (var i = 0; i < count; i++)
        {
            path.MoveTo(0, 0);
            path.ArcTo(new SKRect(-1, -1, 1, 1), (360f * i - 90) / count, 180f / count, forceMoveTo: false);
            path.Close();
        }
        return path.Detach();
    }
}

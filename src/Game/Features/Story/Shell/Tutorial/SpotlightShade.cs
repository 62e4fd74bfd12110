using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Shell.Tutorial;

/// <summary>A colour all over its part but for a rounded hole, through which touches go.</summary>
sealed class SpotlightShade : Graphic
{
    public const float Corner = 64;

    /// <summary>Whether it takes the touches in the hole, too.</summary>
    public bool IsSolid { get; set; }

    /// <summary>Measured from the middle of the part, upwards.</summary>
    public (Vector2 Centre, Vector2 Size) Hole
    {
        get;
        set
        {
            if (field != value)
                Repaint();
            field = value;
        }
    }

    SKRect Area =>
        SKRect.Create((Node.Width - Hole.Size.X) / 2 + Hole.Centre.X, (Node.Height - Hole.Size.Y) / 2 - Hole.Centre.Y,
            Hole.Size.X, Hole.Size.Y);

    public override bool IsHit(Vector2 point) => IsSolid || !Area.Contains(point.X, point.Y);

    public override void Draw(DrawContext context)
    {
        using var whole =
            new SKRoundRect(SKRect.Create(-Corner, -Corner, context.Size.X + 2 * Corner, context.Size.Y + 2 * Corner));
        using var hole = new SKRoundRect(Area, Corner);
        context.Surface.DrawRoundRectDifference(whole, hole, context.Fill(Color));
    }
}

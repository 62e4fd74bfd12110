using System.Numerics;
using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.UI;

/// <summary>Dims everything but a soft round hole, through which touches reach what lies below.</summary>
public sealed class Spotlight : Graphic
{
    SKShader? light;
    (SKColor Color, float Softness) lightOf;

    /// <summary>Creates a spotlight that dims by nearly three quarters.</summary>
    public Spotlight() => Color = new(0, 0, 0, 184);

    /// <summary>The middle of the hole, as a fraction from the lower left corner.</summary>
    public Vector2 Centre
    {
        get;
        set => Change(ref field, value);
    } = new(0.5f);

    /// <summary>How far the hole reaches to the side and upwards, as fractions of the width and height.</summary>
    public Vector2 Radius
    {
        get;
        set => Change(ref field, value);
    } = new(0.2f);

    /// <summary>How much of the radius the edge of the hole takes.</summary>
    public float Softness
    {
        get;
        set => Change(ref field, value);
    } = 0.1f;

    /// <inheritdoc/>
    public override bool IsHit(Vector2 point) => ((point - Middle(Node.Size)) / (Radius * Node.Size)).Length() > 1;

    /// <inheritdoc/>
    public override void Draw(DrawContext context)
    {
        var (middle, reach) = (Middle(context.Size), Radius * context.Size);
        if (reach.X <= 0 || reach.Y <= 0)
        {
            context.Surface.DrawRect(0, 0, context.Size.X, context.Size.Y, context.Fill(Color));
            return;
        }

        // Only around the hole does the dimming need a gradient, which costs some ten times as much as a plain colour.
        var hole = new SKRect(middle.X - reach.X, middle.Y - reach.Y, middle.X + reach.X, middle.Y + reach.Y);
        context.Surface.Save();
        context.Surface.ClipRect(hole, SKClipOperation.Difference);
        context.Surface.DrawRect(0, 0, context.Size.X, context.Size.Y, context.Fill(Color));
        context.Surface.Restore();

        // Drawn where the hole is a circle of radius 1, so that one gradient serves all places and sizes.
        var paint = context.Fill(Color);
        paint.Shader = Light();
        context.Surface.Save();
        context.Surface.ClipRect(hole);
        context.Surface.ClipRect(new SKRect(0, 0, context.Size.X, context.Size.Y));
        context.Surface.Translate(middle.X, middle.Y);
        context.Surface.Scale(reach.X, reach.Y);
        context.Surface.DrawPaint(paint); // To the very edge: a rectangle's own would be smoothed, and seen.
        context.Surface.Restore();
    }

    /// <inheritdoc/>
    protected internal override void OnDestroyed() => light?.Dispose();

    Vector2 Middle(Vector2 size) => new Vector2(Centre.X, 1 - Centre.Y) * size;

    SKShader Light()
    {
        var color = Color.WithAlpha(255);
        if (light is not null && lightOf == (color, Softness))
            return light;
        lightOf = (color, Softness);
        light?.Dispose();
        light = SKShader.CreateRadialGradient(
            default, 1, [color.WithAlpha(0), color], [1 - Math.Clamp(Softness, 0.001f, 1), 1], SKShaderTileMode.Clamp);
        return light;
    }
}

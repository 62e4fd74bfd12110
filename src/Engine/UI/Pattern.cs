using System.Numerics;
using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.UI;

/// <summary>Covers its element with repetitions of a picture, which can be moved along.</summary>
public sealed class Pattern : Graphic
{
    SKShader? shader;

    /// <summary>What is repeated.</summary>
    public Picture? Picture
    {
        get;
        set
        {
            Change(ref field, value);
            DropShader();
        }
    }

    /// <summary>How far the pattern is moved, to the right and upwards, in units.</summary>
    public Vector2 Offset
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>How much larger than its natural size the picture is shown.</summary>
    public float Zoom
    {
        get;
        set => Change(ref field, value);
    } = 1;

    /// <inheritdoc/>
    public override void Draw(DrawContext context)
    {
        if (Picture is null)
            return;
        var paint = context.Tint(Color);
        paint.Shader = shader ??= Repeat(Picture);

        // Drawn in the picture's own pixels, so that one shader serves all offsets.
        var scale = Zoom / Picture.PixelsPerUnit;
        var start = new Vector2(-Offset.X, Offset.Y) / scale;
        var end = start + context.Size / scale;
        context.Surface.Save();
        context.Surface.Scale(scale);
        context.Surface.Translate(-start.X, -start.Y);
        context.Surface.DrawRect(new SKRect(start.X, start.Y, end.X, end.Y), paint);
        context.Surface.Restore();
    }

    /// <inheritdoc/>
    protected internal override void OnDestroyed() => DropShader();

    static SKShader Repeat(Picture picture)
    {
        using var part = picture.Image.Subset(picture.Area);
        return part.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear));
    }

    void DropShader()
    {
        shader?.Dispose();
        shader = null;
    }
}

using System.Numerics;
using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.UI;

/// <summary>Shows a picture or a painting, or a plain rectangle where there is neither.</summary>
public sealed class Image : Graphic
{
    /// <summary>What is shown. A picture with a border keeps it while the rest stretches.</summary>
    public Picture? Picture
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>What is shown where there is no <see cref="Picture"/>.</summary>
    public Painting? Painting
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Enlarges the picture's border.</summary>
    public float BorderScale
    {
        get;
        set => Change(ref field, value);
    } = 1;

    /// <summary>Shows the picture as large as fits without distorting it.</summary>
    public bool KeepsAspect
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Whether, and how, only a part is shown.</summary>
    public FillKind Fill
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The part that is shown, from 0 to 1, if <see cref="Fill"/> says so.</summary>
    public float FillAmount
    {
        get;
        set => Change(ref field, Math.Clamp(value, 0, 1));
    } = 1;

    /// <inheritdoc/>
    public override void Draw(DrawContext context)
    {
        var whole = Area(context.Size);
        var part = Part(whole);
        if (Fill == FillKind.None || FillAmount == 1)
        {
            DrawIn(whole, context);
        }
        else if (Fill != FillKind.Radial && Picture is { HasBorder: true })
        {
            // Drawn smaller rather than cut off, a bar keeps its round end.
            DrawIn(part, context);
        }
        else if (FillAmount > 0)
        {
            context.Surface.Save();
            if (Fill == FillKind.Radial)
                ClipSlice(context.Surface, whole);
            else
                context.Surface.ClipRect(part, SKClipOperation.Intersect, antialias: true);
            DrawIn(whole, context);
            context.Surface.Restore();
        }
    }

    void DrawIn(SKRect area, DrawContext context)
    {
        if (Picture is not null)
            context.Picture(Picture, area, Color, BorderScale);
        else if (Painting is not null)
            context.Painting(Painting, Color);
        else
            context.Rectangle(area, Color);
    }

    SKRect Area(Vector2 size)
    {
        var whole = new SKRect(0, 0, size.X, size.Y);
        return KeepsAspect && Picture is not null ? whole.AspectFit(new(Picture.Area.Width, Picture.Area.Height)) : whole;
    }

    SKRect Part(SKRect whole) =>
        Fill switch
        {
            FillKind.Horizontal => whole with { Right = whole.Left + whole.Width * FillAmount },
            FillKind.Vertical => whole with { Top = whole.Bottom - whole.Height * FillAmount },
            _ => whole,
        };

    void ClipSlice(SKCanvas surface, SKRect whole)
    {
        var reach = new Vector2(whole.Width, whole.Height).Length() / 2;
        var circle = new SKRect(whole.MidX - reach, whole.MidY - reach, whole.MidX + reach, whole.MidY + reach);
        using var builder = new SKPathBuilder();
        builder.MoveTo(whole.MidX, whole.MidY);
        builder.ArcTo(circle, -90, 360 * FillAmount, forceMoveTo: false);
        builder.Close();
        using var slice = builder.Detach();
        surface.ClipPath(slice, SKClipOperation.Intersect, antialias: true);
    }
}

using SkiaSharp;

namespace Kestrane.Game.Ui.Paint;

/// <summary>The paints that the game's pictures are made with. They are dithered, so wide gradients show no bands.</summary>
static class Brush
{
    public static SKPaint Flat(SKColor color) => new() { Color = color, IsAntialias = true };

    public static SKPaint Line(SKColor color, float width) =>
        new()
        {
            Color = color,
            IsAntialias = true,
            IsStroke = true,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };

    /// <summary>A colour with blurred edges.</summary>
    public static SKPaint Soft(SKColor color, float blur)
    {
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        return new() { Color = color, MaskFilter = filter };
    }

    /// <summary>Colours from top to bottom, evenly spread.</summary>
    public static SKPaint Down(float top, float bottom, params SKColor[] colors) =>
        With(SKShader.CreateLinearGradient(new(0, top), new(0, bottom), colors, SKShaderTileMode.Clamp));

    /// <summary>The metal of rims and trimmings, lit from above.</summary>
    public static SKPaint Gold(float top, float bottom) => Down(top, bottom, 0xFFFFF2A8, 0xFFFFCB45, 0xFFF0941F);

    /// <summary>Colours from left to right, evenly spread.</summary>
    public static SKPaint Across(float left, float right, params SKColor[] colors) =>
        With(SKShader.CreateLinearGradient(new(left, 0), new(right, 0), colors, SKShaderTileMode.Clamp));

    /// <summary>A colour that fades out from its core to the rim.</summary>
    public static SKPaint Glow(SKPoint middle, float radius, SKColor color, float core = 0)
    {
        // A linear ramp shows a visible edge at the rim; this one eases out.
        SKColor[] colors = [color, color.Fade(0.55f), color.Fade(0.2f), color.Fade(0.05f), color.Fade(0)];
        float[] stops = [core, float.Lerp(core, 1, 0.25f), float.Lerp(core, 1, 0.5f), float.Lerp(core, 1, 0.75f), 1];
        return With(SKShader.CreateRadialGradient(middle, radius, colors, stops, SKShaderTileMode.Clamp));
    }

    /// <summary>A radial gradient for a sphere, starting at its highlight.</summary>
    public static SKPaint Ball(SKPoint lit, float radius, params SKColor[] colors) =>
        With(SKShader.CreateRadialGradient(lit, radius, colors, SKShaderTileMode.Clamp));

    /// <summary>Draws a shape that is given as path data around (0, 0), at a place and in a size.</summary>
    public static void Stamp(this SKCanvas canvas, string outline, float x, float y, float scale, SKPaint paint)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(x, y);
        canvas.Scale(scale);
        canvas.DrawPath(path, paint);
    }

    static SKPaint With(SKShader shader)
    {
        using (shader)
            return new() { Shader = shader, IsAntialias = true, IsDither = true };
    }
}

using SkiaSharp;

namespace Kestrane.ContentBuilder;

/// <summary>A line around a picture, in a darker shade of its own colours: brown around yellow, plum around grey.</summary>
static class Edge
{
    // The emoji set fades to white towards its edges, and stars and coins would get a violet line there.
    const float ColourBlur = 0.08f;

    static readonly SKColorFilter darker = SKColorFilter.CreateColorMatrix(
    [
        0.8f, -0.12f, -0.12f, 0, 0,
        -0.24f, 0.74f, -0.12f, 0, 0,
        -0.12f, -0.12f, 0.8f, 0, 0,
        0, 0, 0, 0, 1,
    ]);

    /// <summary>
    /// Draws it behind what is on a surface. A small picture needs a firmer line for its size than a large one, so the width grows
    /// with the root of the side.
    /// </summary>
    public static void Add(SKSurface surface, int side, double width)
    {
        var (reach, blur) = ((float)(width * Math.Sqrt(side)), side * ColourBlur);
        using var picture = surface.Snapshot();

        // Shadows and glows shine through and get no line.
        using var solid = SKImageFilter.CreateColorFilter(Steep(3, -2));
        using var wider = SKImageFilter.CreateBlur(reach, reach, solid);
        using var shape = SKImageFilter.CreateColorFilter(Steep(14, -1.7f), wider);
        using var blurred = SKImageFilter.CreateBlur(blur, blur, solid);
        using var colours = SKImageFilter.CreateColorFilter(darker, blurred);
        using var line = SKImageFilter.CreateBlendMode(SKBlendMode.SrcIn, shape, colours);
        using var paint = new SKPaint { ImageFilter = line, BlendMode = SKBlendMode.DstOver };
        surface.Canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
    }

    static SKColorFilter Steep(float slope, float start) =>
        SKColorFilter.CreateColorMatrix([1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, slope, start]);
}

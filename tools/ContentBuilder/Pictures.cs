using Kestrane.Painters.Canvas;
using SkiaSharp;
using Svg.Skia;

namespace Kestrane.ContentBuilder;

/// <summary>
/// Makes square pictures, 256 pixels a side unless the line says otherwise, of our own drawings, of the illustrated emoji set,
/// or of another set that is named before a stroke.
/// </summary>
static class Pictures
{
    public const string EmojiSet = "fluent-emoji";

    // Raise it when the same drawing comes out differently.
    const int Edition = 4;

    // The emoji set's gold is browner than ours, its red nearer to crimson, and its white greyer.
    static readonly SKColorFilter ourColours = SKColorFilter.CreateColorMatrix(
    [
        1.08f, 0, 0, 0, -0.03f,
        0.14f, 0.94f, 0, 0, -0.03f,
        0, -0.12f, 1.2f, 0, -0.03f,
        0, 0, 0, 1, 0,
    ]);

    public static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop)
    {
        var size = line.Size > 0 ? line.Size : 256;
        return [new(line.Name + ".png", Make(line, workshop, size))];
    }

    /// <summary>The PNG file of a line's source.</summary>
    public static byte[] Make(RecipeLine line, Workshop workshop, int size, bool hasEdge = true)
    {
        if (workshop.OwnDrawings.TryGetValue(line.Source, out var own))
            return workshop.Remember($"{own} {size} {hasEdge} {Edition}", () => Draw(own, size, hasEdge));
        var source = line.Source.Split('/');
        if (workshop.FindIcons(source.Length > 1 ? source[0] : EmojiSet) is not { } icons)
            return Substitute(line.Source, size);

        // Flags keep their colours, and fill their squares, so that the line would be cut off.
        var isFlag = source.Length > 1;
        hasEdge &= !isFlag;
        return workshop.Remember($"{line.Source} {size} {hasEdge} {icons.Version} {Edition}", () =>
            Draw(icons.Find(source[^1]) ?? throw line.Error($"There is no drawing '{line.Source}'."), size, hasEdge,
                isFlag ? null : ourColours));
    }

    static byte[] Draw(string drawing, int size, bool hasEdge, SKColorFilter? colours = null)
    {
        using var svg = new SKSvg();

        // The set's inner glows multiply opacity until their edges are hard.
        svg.FromSvg(drawing.Replace(" 127 0\"", " 2 0\""));
        return Paint(size * 2, size, hasEdge, canvas =>
        {
            canvas.Scale(size / 16f);
            canvas.DrawPicture(svg.Picture);
        }, colours);
    }

    /// <summary>A plain badge whose colour tells one picture from another.</summary>
    static byte[] Substitute(string source, int size) =>
        Paint(size, size, false, canvas =>
        {
            var hue = source.Aggregate(0u, (sum, letter) => sum * 31 + letter) % 360;
            using var paint = new SKPaint { IsAntialias = true };
            paint.Shader = SKShader.CreateRadialGradient(
                new(size * 0.35f, size * 0.3f),
                size * 0.7f,
                [SKColor.FromHsl(hue, 90, 75), SKColor.FromHsl(hue, 70, 50)],
                SKShaderTileMode.Clamp);
            canvas.DrawRoundRect(size * 0.1f, size * 0.1f, size * 0.8f, size * 0.8f, size * 0.25f, size * 0.25f, paint);
        });

    static byte[] Paint(int fine, int size, bool hasEdge, Action<SKCanvas> draw, SKColorFilter? colours = null)
    {
        using var surface = SKSurface.Create(new SKImageInfo(fine, fine));
        draw(surface.Canvas);
        using var image = surface.Snapshot();
        using var result = SKSurface.Create(new SKImageInfo(size, size));
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        using var paint = new SKPaint { ColorFilter = colours };
        result.Canvas.DrawImage(image, SKRect.Create(size, size), smooth, paint);
        if (hasEdge)
            Edge.Add(result, size, Drawing.FirmEdge);
        using var small = result.Snapshot();
        using var png = small.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}

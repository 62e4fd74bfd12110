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
    const int Edition = 3;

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

        // Flags fill their squares, so that the line would be cut off.
        hasEdge &= source.Length == 1;
        return workshop.Remember($"{line.Source} {size} {hasEdge} {icons.Version} {Edition}", () =>
            Draw(icons.Find(source[^1]) ?? throw line.Error($"There is no drawing '{line.Source}'."), size, hasEdge));
    }

    static byte[] Draw(string drawing, int size, bool hasEdge)
    {
        using var svg = new SKSvg();
        svg.FromSvg(drawing);

        // The set's inner glows have hard edges, which only a much finer drawing makes smooth.
        var fine = size > 256 ? size * 2 : size * 4;
        return Paint(fine, size, hasEdge, canvas =>
        {
            canvas.Scale(fine / 32f);
            canvas.DrawPicture(svg.Picture);
        });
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

    static byte[] Paint(int fine, int size, bool hasEdge, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(fine, fine));
        draw(surface.Canvas);
        using var image = surface.Snapshot();
        using var result = SKSurface.Create(new SKImageInfo(size, size));
        var smooth = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        result.Canvas.DrawImage(image, SKRect.Create(size, size), smooth);
        if (hasEdge)
            Edge.Add(result, size, Drawing.FirmEdge);
        using var small = result.Snapshot();
        using var png = small.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}

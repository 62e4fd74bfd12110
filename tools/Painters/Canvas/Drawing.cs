namespace Kestrane.Painters.Canvas;

/// <summary>A picture: <see cref="Svg"/> shapes on a transparent ground, with y growing downward.</summary>
public sealed record Drawing(string Name, double Width, double Height, string Shapes) : Artwork(Name)
{
    /// <summary>The <see cref="Edge"/> that every emoji has.</summary>
    public const double FirmEdge = 0.3;

    /// <summary>Pixels for each unit of the shapes.</summary>
    public double Scale { get; init; } = 1;

    /// <summary>That of its WebP file; 100 loses nothing.</summary>
    public int Quality { get; init; } = 90;

    /// <summary>
    /// How wide a line lies around all that is painted, in a darker shade of its own colours, for each root of its side in pixels.
    /// Emoji in such a painting have no line of their own.
    /// </summary>
    public double Edge { get; init; }

    public int PixelWidth => (int)Math.Round(Width * Scale);

    public int PixelHeight => (int)Math.Round(Height * Scale);

    /// <summary>The whole SVG text.</summary>
    public string ToDocument() =>
        $"""
        <svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" fill="none"
          width="{PixelWidth}" height="{PixelHeight}" viewBox="0 0 {Width} {Height}" preserveAspectRatio="none">
        <defs>{Definitions.UsedBy(Shapes)}</defs>{Shapes}</svg>
        """;
}

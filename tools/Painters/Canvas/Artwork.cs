namespace Kestrane.Painters.Canvas;

/// <summary>Something that a painter adds to a bundle.</summary>
/// <param name="Name">Its path in the bundle.</param>
public abstract record Artwork(string Name);

/// <summary>A picture: <see cref="Svg"/> shapes on a transparent ground, with y growing downward.</summary>
public sealed record Drawing(string Name, double Width, double Height, string Shapes) : Artwork(Name)
{
    /// <summary>Pixels for each unit of the shapes.</summary>
    public double Scale { get; init; } = 1;

    /// <summary>That of its WebP file; 100 loses nothing.</summary>
    public int Quality { get; init; } = 90;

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

/// <summary>Drawings of one size in one picture, row by row from the top; each is a part under its own name.</summary>
public sealed record PictureSheet(string Name, int Columns, IReadOnlyList<Drawing> Parts) : Artwork(Name);

/// <summary>Data that comes from the same table as the drawings. Its name has an ending, such as ".json".</summary>
public sealed record TextFile(string Name, string Text) : Artwork(Name);

namespace Kestrane.Painters.Canvas;

/// <summary>Drawings of one size in one picture, row by row from the top; each is a part under its own name.</summary>
public sealed record PictureSheet(string Name, int Columns, IReadOnlyList<Drawing> Parts) : Artwork(Name);

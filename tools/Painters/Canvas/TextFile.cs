namespace Kestrane.Painters.Canvas;

/// <summary>Data that comes from the same table as the drawings. Its name has an ending, such as ".json".</summary>
public sealed record TextFile(string Name, string Text) : Artwork(Name);

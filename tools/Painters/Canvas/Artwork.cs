namespace Kestrane.Painters.Canvas;

/// <summary>Something that a painter adds to a bundle.</summary>
/// <param name="Name">Its path in the bundle.</param>
public abstract record Artwork(string Name);

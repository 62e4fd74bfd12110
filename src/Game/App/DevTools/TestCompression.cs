namespace Kestrane.Game.App.DevTools;

/// <summary>A place for trials of compression; at present there is none.</summary>
public sealed class TestCompression : Component;

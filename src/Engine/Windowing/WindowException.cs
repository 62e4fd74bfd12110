namespace Kestrane.Engine.Windowing;

/// <summary>The window cannot open; the message says why in a sentence for the player.</summary>
public sealed class WindowException(string message) : Exception(message);

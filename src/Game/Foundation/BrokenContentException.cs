namespace Kestrane.Game.Foundation;

/// <summary>The game's own files are missing or damaged, so that it cannot start.</summary>
public sealed class BrokenContentException()
    : Exception("The game's own files are missing or damaged. Install it again: your progress is kept.");

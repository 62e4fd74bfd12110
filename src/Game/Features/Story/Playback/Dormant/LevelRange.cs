namespace Kestrane.Game.Features.Story.Playback.Dormant;

/// <summary>The word levels of a pack, both ends included.</summary>
public readonly record struct LevelRange(int start, int end);

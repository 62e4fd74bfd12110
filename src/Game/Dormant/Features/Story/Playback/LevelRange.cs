namespace Kestrane.Game.Dormant.Features.Story.Playback;

/// <summary>The word levels of a pack, both ends included.</summary>
public readonly record struct LevelRange(int start, int end);

namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>The sentence that closes an episode; an empty one is no cliffhanger.</summary>
public sealed record CliffhangerData(string? text, bool isHappy = false);

namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>A colour in shares of 1; what the file leaves out stays 1.</summary>
public sealed record NameColor(float r = 1, float g = 1, float b = 1, float a = 1);

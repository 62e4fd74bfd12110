namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>Carried by scenes; playback does not show it.</summary>
public sealed record MapMarker(string? type, string? position, List<string>? path, bool animate);

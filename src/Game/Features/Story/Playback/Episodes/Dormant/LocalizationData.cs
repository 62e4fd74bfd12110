namespace Kestrane.Game.Features.Story.Playback.Episodes.Dormant;

/// <summary>An episode's translation; no pack has one yet.</summary>
public sealed record LocalizationData(
    string episodeId, string language, Dictionary<string, string> strings, Dictionary<string, string> characterNames);

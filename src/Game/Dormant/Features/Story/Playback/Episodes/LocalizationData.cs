namespace Kestrane.Game.Dormant.Features.Story.Playback.Episodes;

/// <summary>An episode's translation; no pack has one yet.</summary>
public sealed record LocalizationData(
    string episodeId, string language, Dictionary<string, string> strings, Dictionary<string, string> characterNames);

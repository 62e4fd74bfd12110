namespace Kestrane.Game.Features.Story.Playback.Episodes.Dormant;

/// <summary>The cast by id; no pack has this form yet.</summary>
public sealed record CharactersRoot(Dictionary<string, CharacterData> characters);

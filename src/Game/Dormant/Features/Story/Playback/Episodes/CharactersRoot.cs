using Kestrane.Game.Features.Story.Playback.Episodes;

namespace Kestrane.Game.Dormant.Features.Story.Playback.Episodes;

/// <summary>The cast by id; no pack has this form yet.</summary>
public sealed record CharactersRoot(Dictionary<string, CharacterData> characters);

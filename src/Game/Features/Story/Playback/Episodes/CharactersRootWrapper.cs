namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>The characters file.</summary>
public sealed record CharactersRootWrapper(List<CharacterData?>? characters);

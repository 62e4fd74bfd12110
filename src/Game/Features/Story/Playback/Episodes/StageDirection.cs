namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>What a character does on stage.</summary>
/// <param name="action">One of the four constants; anything else does nothing.</param>
/// <param name="characterId">Who does it.</param>
/// <param name="position">Where a spawn or a move leads.</param>
/// <param name="state">An emotion, or the state of a flat character.</param>
public sealed record StageDirection(string? action, string? characterId, string? position = null, string? state = null)
{
    public const string Spawn = "spawn";
    public const string Despawn = "despawn";
    public const string Move = "move";
    public const string State = "state";
}

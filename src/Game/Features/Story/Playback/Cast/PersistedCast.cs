/*
 * Turns the cast into records and stores them as one JSON text under a single preferences key,
 * which Save overwrites whole, Load reads back and ClearPersistedCharacters deletes.
 */
using System.Text.Json;

namespace Kestrane.Game.Features.Story.Playback.Cast;

/// <summary>Keeps who stands in the room from one run of the game to the next.</summary>
public static class PersistedCast
{
    public const string PERSISTED_CHARACTERS_KEY = "room_characters_state";

    public static void Save(List<IsometricCharacter> cast)
    {
        QVPrefs.SetString(PERSISTED_CHARACTERS_KEY, Json.Write(new PersistedCharacterList(cast.ConvertAll(StateOf))));
        Log.Info($"[CharacterSprite] Saved {cast.Count} character states");
    }

    public static void ClearPersistedCharacters() => QVPrefs.DeleteKey(PERSISTED_CHARACTERS_KEY);

    /// <summary>A value that cannot be read restores nobody and is left as it is.</summary>
    public static List<PersistedCharacterState> Load()
    {
        try
        {
            var stored = Json.Read<PersistedCharacterList>(QVPrefs.GetString(PERSISTED_CHARACTERS_KEY));
            // Entries that are null or lack a characterId are dropped, and a missing list becomes
            // an empty one, so callers need no null check.
            return stored?.characters?.FindAll(one => one?.characterId is not null) ?? [];
        }
        catch (JsonException e)
        {
            Log.Error($"[CharacterSprite] Failed to load persisted characters: {e.Message}");
            return [];
        }
    }

    /// <summary>
    /// CurrentPosition changes only on arrival, so somebody saved in mid-walk is stored at the mark
    /// they left.
    /// </summary>
    static PersistedCharacterState StateOf(IsometricCharacter one) =>
        new(one.CharacterId, one.CurrentPosition.PositionId, one.CurrentEmotion, one.CurrentDirection);

    /// <summary>
    /// Load checks only characterId, so positionId and emotion may come back null.
    /// </summary>
    public sealed record PersistedCharacterState(
        string characterId, string? positionId, string? emotion, CharacterDirection direction);

    sealed record PersistedCharacterList(List<PersistedCharacterState>? characters);
}

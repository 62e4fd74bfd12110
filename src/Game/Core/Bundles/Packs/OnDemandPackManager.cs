/*
 * Works out which pack a level or story room belongs to, and requests the bundles that the remote
 * catalogue lists. Completed levels and entered rooms both raise a stored highest pack and may
 * prefetch the pack that follows. EnsureStoryPackForRoom is the path for a caller that must wait:
 * it loads the room's own pack, then runs the same steps as entering the room. The level side
 * depends on the pack size, which is read from the preferences, counted from pack 0 or taken from
 * a default.
 */
using System.Text.Json;

namespace Kestrane.Game.Core.Bundles.Packs;

/// <summary>
/// Fetches the numbered packs of levels and story rooms shortly before the player gets to them. Pack 0 is always there.
/// </summary>
public static class OnDemandPackManager
{
    internal const string KEY_MANDATORY_LEVEL_PACK = "OnDemand_MandatoryLevelPack";
    internal const string KEY_MANDATORY_STORY_PACK = "OnDemand_MandatoryStoryPack";
    internal const string Tag = "[OnDemandPackManager]";

    const string KEY_LEVELS_PER_PACK = "OnDemand_LevelsPerPack";
    const int PREFETCH_THRESHOLD = 15;
    const int DEFAULT_LEVELS_PER_PACK = 100;
    const int MAX_WORD_CARD_PACKS = 10;

    static readonly string[] levelAssetNames = ["levels", "levels.json", "Data/levels.json", "Data/levels"];
    static readonly PerGame<int> levelsPerPack = new(FindLevelsPerPack);
    static readonly PerGame<IStoryRooms?> rooms = new(() => null);

    /// <summary>Set by the story. Without it every room counts as one of pack 0.</summary>
    public static IStoryRooms? Rooms
    {
        get => rooms.Value;
        set => rooms.Value = value;
    }

    public static int GetLevelsPerPack() => levelsPerPack.Value;

    /// <summary>
    /// Levels count from 1: with 100 per pack, level 100 is in pack 0 and level 101 in pack 1. Max
    /// keeps level 0 and below in pack 0.
    /// </summary>
    public static int GetLevelPackIndexForLevel(int levelNumber) => Math.Max(levelNumber - 1, 0) / GetLevelsPerPack();

    /// <summary>
    /// Word-card packs repeat after ten: level pack 12 uses 2. Level pack 10 gives 0, for which
    /// Listed returns null, so no word cards are requested.
    /// </summary>
    public static int GetWordCardPackIndex(int levelPackIndex) => levelPackIndex % MAX_WORD_CARD_PACKS;

    /// <param name="newLevel">The level that is played next.</param>
    public static void OnLevelCompleted(int newLevel)
    {
        var pack = GetLevelPackIndexForLevel(newLevel);
        // Only a pack above the stored one is requested here; replaying earlier levels can still
        // reach the prefetch below.
        if (Advance(KEY_MANDATORY_LEVEL_PACK, "level", pack))
            DownloadLevelPackBundles(pack);
        // Counts the levels left in the pack after this one. With 100 per pack, level 84 leaves 16
        // and stops here, while level 85 leaves 15 and prefetches pack 1.
        var distance = GetLevelsPerPack() - (newLevel - 1) % GetLevelsPerPack() - 1;
        if (distance > PREFETCH_THRESHOLD)
            return;
        Log.Info($"{Tag} {distance} levels from boundary, prefetching level_pack_{pack + 1}");
        DownloadLevelPackBundles(pack + 1);
    }

    public static void DownloadLevelPackBundles(int packIndex)
    {
        foreach (var name in ListedLevelBundles(packIndex))
            Download(name);
    }

    public static void OnStoryRoomEntered(string? roomId)
    {
        if (string.IsNullOrEmpty(roomId))
            return;
        var pack = PackOf(roomId);
        Advance(KEY_MANDATORY_STORY_PACK, "story", pack);
        // If the next room or its pack is unknown, the following number is assumed. A next room in
        // the same pack gives next == pack, so nothing is fetched until the pack's last room is
        // entered.
        var next = Rooms?.GetNextRoom(roomId) is { } room && PackOf(room) is >= 0 and var index ? index : pack + 1;
        if (next > pack && !IsStoryPackLoaded(next) && ListedStoryBundle(next) is { } name)
            Download(name);
    }

    public static bool IsStoryPackLoadedForRoom(string? roomId) =>
        !string.IsNullOrEmpty(roomId) && IsStoryPackLoaded(PackOf(roomId));

    /// <summary>Answers once, whether the room can be entered.</summary>
    public static void EnsureStoryPackForRoom(string? roomId, Action<bool>? onComplete)
    {
        // An empty id is answered with false and a loaded pack with true, both before this method
        // returns.
        if (string.IsNullOrEmpty(roomId) || IsStoryPackLoadedForRoom(roomId))
        {
            Finish(!string.IsNullOrEmpty(roomId));
            return;
        }
        if (ListedStoryBundle(PackOf(roomId)) is not { } name)
        {
            Log.Warning($"{Tag} story_pack_{PackOf(roomId)} for room {roomId} is not in the remote catalog");
            Finish(false);
            return;
        }
        AssetManager.Instance.TryLoadOnDemandBundle(name, success =>
        {
            if (success)
                Log.Info($"{Tag} {name} downloaded for room {roomId}");
            else
                Log.Warning($"{Tag} Failed to download {name} for room {roomId}");
            Finish(success);
        });

        void Finish(bool success)
        {
            // Entering is recorded before the caller hears of it, and only on success, so a failed
            // download does not raise the stored pack.
            if (success)
                OnStoryRoomEntered(roomId);
            onComplete?.Invoke(success);
        }
    }

    /// <summary>The level pack and its word-card pack, as far as the catalogue lists them.</summary>
    internal static IEnumerable<string> ListedLevelBundles(int packIndex) =>
        new[] { Listed("level_pack_", packIndex), Listed("word_card_pack_", GetWordCardPackIndex(packIndex)) }.OfType<string>();

    internal static string? ListedStoryBundle(int packIndex) => Listed("story_pack_", packIndex);

    internal static int PackOf(string roomId) => Rooms?.GetPackIndexForRoom(roomId) ?? 0;

    /// <summary>
    /// A name comes back only if AssetManager is available, so callers may use its Instance once
    /// they hold one.
    /// </summary>
    static string? Listed(string kind, int index) =>
        index >= 1 && AssetManager.Available && AssetManager.Instance.HasRemoteBundle(kind + index) ? kind + index : null;

    static bool IsStoryPackLoaded(int pack) =>
        pack < 1 || (AssetManager.Available && AssetManager.Instance.HasLoadedBundle($"story_pack_{pack}", isOnDemand: true));

    /// <summary>
    /// The stored pack only ever rises; the result tells whether this call raised it.
    /// </summary>
    static bool Advance(string key, string kind, int pack)
    {
        if (QVPrefs.GetInt(key, forcePlayerPrefs: true) >= pack)
            return false;
        Log.Info($"{Tag} Player advanced to {kind} pack {pack}");
        QVPrefs.SetInt(key, pack, forcePlayerPrefs: true);
        return true;
    }

    // An offline start has loaded the embedded packs already, and would refuse the request with an error.
    static void Download(string name)
    {
        if (AssetManager.Instance.HasLoadedBundle(name, isOnDemand: true))
            return;
        AssetManager.Instance.TryLoadOnDemandBundle(name, success =>
        {
            if (success)
                Log.Info($"{Tag} {name} downloaded");
            else
                Log.Warning($"{Tag} {name} not available on-demand");
        });
    }

    /// <summary>
    /// A detected size is stored, which keeps the pack boundaries the same in later runs. The
    /// default is not stored, so a later run can still detect the real size.
    /// </summary>
    static int FindLevelsPerPack()
    {
        if (QVPrefs.GetInt(KEY_LEVELS_PER_PACK, forcePlayerPrefs: true) is > 0 and var stored)
            return stored;
        if (DetectLevelsPerPackFromPackZero() is not (> 0 and var detected))
            return DEFAULT_LEVELS_PER_PACK;
        QVPrefs.SetInt(KEY_LEVELS_PER_PACK, detected, forcePlayerPrefs: true);
        return detected;
    }

    static int DetectLevelsPerPackFromPackZero()
    {
        var bundle = AssetManager.Available ? AssetManager.Instance.GetAssetBundle("level_pack_0_p1") : null;
        // The names are tried in order and the search stops at the first text found.
        var text = levelAssetNames.Select(name => bundle?.Text(name)).FirstOrDefault(found => found is not null);
        try
        {
            // The size is the number of top-level keys: an object with 120 entries means 120
            // levels per pack.
            return Json.Read<Dictionary<string, JsonElement>>(text)?.Count ?? 0;
        }
        catch (JsonException e)
        {
            Log.Warning($"{Tag} Failed to parse level_pack_0 levels.json for pack sizing: {e.Message}");
            return 0;
        }
    }
}

/*
 * Turns the player's progress into requests for on-demand bundles. Level numbers and room ids are
 * mapped to pack indexes, the highest index reached is kept in the preferences, and the packs are
 * requested from AssetManager if its catalogue lists them. OnLevelCompleted and OnStoryRoomEntered
 * also look ahead to the next pack, while EnsureStoryPackForRoom makes the caller wait for the
 * pack that a room needs. Pack 0 is never requested, and nothing is while AssetManager is
 * unavailable.
 */
using System.Text.Json;

namespace Kestrane.Game.Core.Start.Bundles.Packs;

/// <summary>
/// Fetches the numbered packs of levels and story rooms shortly before the player gets to them. Pack 0 is always there.
/// </summary>
public static class OnDemandPackManager
{
    /// <summary>
    /// The highest level pack reached so far. Advance writes it only to raise it.
    /// </summary>
    internal const string KEY_MANDATORY_LEVEL_PACK = "OnDemand_MandatoryLevelPack";
    internal const string KEY_MANDATORY_STORY_PACK = "OnDemand_MandatoryStoryPack";
    internal const string Tag = "[OnDemandPackManager]";

    internal const string StoryPack = "story_pack_";
    const string LevelPack = "level_pack_";
    const string WordCardPack = "word_card_pack_";
    const string KEY_LEVELS_PER_PACK = "OnDemand_LevelsPerPack";
    const int PREFETCH_THRESHOLD = 15;
    const int DEFAULT_LEVELS_PER_PACK = 100;
    const int MAX_WORD_CARD_PACKS = 10;

    /// <summary>
    /// Tried in this order; the first name that yields text wins.
    /// </summary>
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
    /// Levels count from 1. With 100 levels per pack, levels 1 to 100 are in pack 0 and level 101
    /// opens pack 1; zero and negative numbers also give pack 0.
    /// </summary>
    public static int GetLevelPackIndexForLevel(int levelNumber) => Math.Max(levelNumber - 1, 0) / GetLevelsPerPack();

    /// <summary>
    /// The word-card packs repeat: level packs 3 and 13 both use pack 3. Level pack 10 gives 0,
    /// which is never listed, so nothing is fetched for it.
    /// </summary>
    public static int GetWordCardPackIndex(int levelPackIndex) => levelPackIndex % MAX_WORD_CARD_PACKS;

    /// <param name="newLevel">The level that is played next.</param>
    public static void OnLevelCompleted(int newLevel)
    {
        var pack = GetLevelPackIndexForLevel(newLevel);
        // True only when the player gets further than ever before, so replaying an old level does
        // not request its pack. The prefetch check below runs either way.
        if (Advance(KEY_MANDATORY_LEVEL_PACK, "level", pack))
            DownloadLevelPackBundles(pack);
        CheckLevelPrefetchThreshold(newLevel);
    }

    /// <summary>Fetches the next pack when a level is near the end of its own.</summary>
    public static void CheckLevelPrefetchThreshold(int currentLevel)
    {
        // Counts the levels that follow in the same pack. With 100 per pack, level 84 has 16 left
        // and does nothing, level 85 has 15 and fetches pack 1, and level 100 has 0.
        var distance = GetLevelsPerPack() - (currentLevel - 1) % GetLevelsPerPack() - 1;
        if (distance > PREFETCH_THRESHOLD)
            return;
        var next = GetLevelPackIndexForLevel(currentLevel) + 1;
        Log.Info($"{Tag} {distance} levels from boundary, prefetching level_pack_{next}");
        DownloadLevelPackBundles(next);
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
        // The result is not needed, as the room's own pack is not requested here;
        // EnsureStoryPackForRoom does that.
        Advance(KEY_MANDATORY_STORY_PACK, "story", pack);
        PrefetchNextRoomPack(roomId, pack);
    }

    public static void DownloadStoryPackBundle(int packIndex)
    {
        if (HasStoryPackInRemoteCatalog(packIndex))
            Download(StoryPack + packIndex);
    }

    public static bool HasLevelPackInRemoteCatalog(int packIndex) => IsListed(LevelPack, packIndex);

    public static bool HasWordCardPackInRemoteCatalog(int packIndex) => IsListed(WordCardPack, packIndex);

    public static bool HasStoryPackInRemoteCatalog(int packIndex) => IsListed(StoryPack, packIndex);

    /// <summary>
    /// An empty id is never loaded, although a real room of pack 0 always is.
    /// </summary>
    public static bool IsStoryPackLoadedForRoom(string? roomId) =>
        !string.IsNullOrEmpty(roomId) && IsStoryPackLoaded(PackOf(roomId));

    /// <summary>Calls back once with whether the room can be entered.</summary>
    public static void EnsureStoryPackForRoom(string? roomId, Action<bool>? onComplete)
    {
        if (string.IsNullOrEmpty(roomId) || IsStoryPackLoadedForRoom(roomId))
        {
            Finish(!string.IsNullOrEmpty(roomId));
            return;
        }
        var name = StoryPack + PackOf(roomId);
        // A listed pack also proves that AssetManager is available, which the request below
        // depends on.
        if (!HasStoryPackInRemoteCatalog(PackOf(roomId)))
        {
            Log.Warning($"{Tag} {name} for room {roomId} is not in the remote catalog");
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

        // On success the progress is stored and the next pack requested before the caller hears of
        // it. A failure leaves the stored progress as it was.
        void Finish(bool success)
        {
            if (success)
                OnStoryRoomEntered(roomId);
            onComplete?.Invoke(success);
        }
    }

    /// <summary>The level pack and its word-card pack, as far as the catalogue lists them.</summary>
    internal static IEnumerable<string> ListedLevelBundles(int packIndex)
    {
        if (HasLevelPackInRemoteCatalog(packIndex))
            yield return LevelPack + packIndex;
        if (GetWordCardPackIndex(packIndex) is var cards && HasWordCardPackInRemoteCatalog(cards))
            yield return WordCardPack + cards;
    }

    internal static int PackOf(string roomId) => Rooms?.GetPackIndexForRoom(roomId) ?? 0;

    /// <summary>
    /// HasRemoteBundle ignores suffixes but compares the whole base name, so "level_pack_1" matches
    /// "level_pack_1_ondemand" and not "level_pack_10".
    /// </summary>
    static bool IsListed(string kind, int index) =>
        index >= 1 && AssetManager.Available && AssetManager.Instance.HasRemoteBundle(kind + index);

    static void PrefetchNextRoomPack(string currentRoomId, int currentPackIndex)
    {
        // Without a known next room the following index is tried, and DownloadStoryPackBundle
        // drops it if it is not listed. If the next room is in the same pack, nothing happens.
        var next = Rooms?.GetNextRoom(currentRoomId) is { } room && PackOf(room) >= 0 ? PackOf(room) : currentPackIndex + 1;
        if (next > currentPackIndex && !IsStoryPackLoaded(next))
            DownloadStoryPackBundle(next);
    }

    /// <summary>
    /// Looks only for the "_ondemand" bundle, and is false for packs from 1 up until the startup
    /// bundles are ready.
    /// </summary>
    static bool IsStoryPackLoaded(int pack) =>
        pack < 1 || (AssetManager.Available && AssetManager.Instance.HasLoadedBundle(StoryPack + pack, isOnDemand: true));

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
        // Callers pass listed names only, so Instance is known to exist here.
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
    /// A stored size wins over a detected one, which keeps the pack borders in place between runs.
    /// The default is not stored, so a later run can still detect the size. Only positive sizes are
    /// accepted, because the result is used as a divisor.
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

    static string? LoadLevelPackZeroJson()
    {
        // GetAssetBundle wants the full name, hence the suffix. If the bundle is missing, every
        // lookup gives null and so does the method.
        var bundle = AssetManager.Available ? AssetManager.Instance.GetAssetBundle("level_pack_0_p1") : null;
        return levelAssetNames.Select(name => bundle?.Text(name)).FirstOrDefault(found => found is not null);
    }

    /// <summary>
    /// The size is the number of top-level keys in the level file, so 120 keys mean 120 levels per
    /// pack. Malformed JSON gives 0, which leads to the default.
    /// </summary>
    static int DetectLevelsPerPackFromPackZero()
    {
        try
        {
            return Json.Read<Dictionary<string, JsonElement>>(LoadLevelPackZeroJson())?.Count ?? 0;
        }
        catch (JsonException e)
        {
            Log.Warning($"{Tag} Failed to parse level_pack_0 levels.json for pack sizing: {e.Message}");
            return 0;
        }
    }
}

/*
 * Marks level, story and season bundles as mandatory, starting from two pack indexes kept in
 * preferences. If either index is missing, RegisterMandatoryBundles registers what it can and
 * waits for the save data. MigrateAndDownload then derives the missing indexes from the player's
 * progress, stores them, and starts a coroutine that fetches the needed bundles one by one. The
 * per-game State ties these steps together: it prevents a second hook or a second migration and
 * tells callers when to hold back other downloads.
 */
using System.Collections;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;
using static Kestrane.Game.Core.Start.Bundles.Packs.OnDemandPackManager;

namespace Kestrane.Game.Dormant.Core.Start.Bundles.Packs;

/// <summary>
/// Makes the packs that a player already needs load with the first group, and determines them once for players from before packs
/// existed. A game hooks it into the bundle manager's <c>OnBeforeBundleInit</c>; this one does not.
/// </summary>
public static class MandatoryPacks
{
    const double MIGRATION_RETRY_INITIAL_DELAY_SECONDS = 1;
    const double MIGRATION_RETRY_MAX_DELAY_SECONDS = 5;

    /// <summary>
    /// Kept per game instance rather than in plain statics, so one game's flags don't carry over to
    /// another.
    /// </summary>
    static readonly PerGame<State> state = new(() => new());

    /// <summary>
    /// Turns false as soon as both indexes are written, which is before the downloads finish;
    /// IsMigrating covers the time after that.
    /// </summary>
    public static bool IsMigrationNeededFromPrefs() =>
        Stored(KEY_MANDATORY_LEVEL_PACK) < 0 || Stored(KEY_MANDATORY_STORY_PACK) < 0;

    public static bool ShouldBypassWaitForAllBundlesAtStartup() => state.Value.DefersDownloads || IsMigrationNeededFromPrefs();

    /// <summary>True while the migration or startup is running; once false, it stays false.</summary>
    public static bool ShouldDeferNonOnDemandBundleDownloads() =>
        state.Value.DefersDownloads &= state.Value.IsMigrating || Scenes.Active.Name is "" or SceneNames.Preload;

    public static void RegisterMandatoryBundles(AssetManager assetManager)
    {
        var isPending = state.Value.DefersDownloads = IsMigrationNeededFromPrefs();
        // A missing index is stored as -1 and counts as pack 0 here, so the first pack is
        // registered even before migration.
        var (level, story) = (Math.Max(Stored(KEY_MANDATORY_LEVEL_PACK), 0), Math.Max(Stored(KEY_MANDATORY_STORY_PACK), 0));
        // Adds the following pack only when the indexes are known: a stored level pack of 2
        // registers 2 and 3, while a pending migration registers just one pack of each kind.
        for (var ahead = 0; ahead <= (isPending ? 0 : 1); ahead++)
        {
            RegisterLevelPackBundles(assetManager, level + ahead);
            RegisterStoryPackBundle(assetManager, story + ahead);
        }
        Log.Info($"{Tag} Mandatory bundles registered: " + (isPending
            ? $"level_pack {level}, story_pack {story} (migration pending after save data loads; next packs deferred)"
            : $"level_pack {level}-{level + 1}, story_pack {story}-{story + 1}"));
        if (isPending)
        {
            // A repeated call during a pending migration stops here, as the first one has already
            // hooked the handler and registered the season bundles.
            if (state.Value.IsHooked || state.Value.IsMigrating)
                return;
            // Set before subscribing, so that the handler's own reset would stand even if it were
            // called immediately.
            state.Value.IsHooked = true;
            SaveFileManager.OnDataLoaded(MigrateAndDownload);
        }
        SeasonPacks.Register(assetManager);
    }

    public static void RegisterLevelPackBundles(AssetManager assetManager, int packIndex)
    {
        foreach (var name in ListedLevelBundles(packIndex))
            assetManager.SetBundleAsMandatory(name);
    }

    public static void RegisterStoryPackBundle(AssetManager assetManager, int packIndex)
    {
        if (HasStoryPackInRemoteCatalog(packIndex))
            assetManager.SetBundleAsMandatory(StoryPack + packIndex);
    }

    /// <summary>
    /// Takes the story pack and the next one, but stops at the first that the catalog lacks: for
    /// pack 3, a missing 4 leaves only 3, and a missing 3 leaves none.
    /// </summary>
    public static List<string> GetRequiredMigrationBundles(int levelPack, int storyPack) =>
    [
        .. ListedLevelBundles(levelPack),
        .. Enumerable.Range(storyPack, 2).TakeWhile(HasStoryPackInRemoteCatalog).Select(pack => StoryPack + pack),
    ];

    public static int GetHighestProgressLevelForMigration() =>
        Math.Max(1, Math.Max(QVPrefs.GetInt("PQ_HighestLevel", 1), QVPrefs.GetInt("PQ_CurrentLevel", 1)));

    /// <summary>
    /// Pack 0 is a valid index, so only a negative value means that nothing is stored.
    /// </summary>
    static int Stored(string key) => QVPrefs.GetInt(key, -1, forcePlayerPrefs: true);

    static void MigrateAndDownload()
    {
        // Unsubscribes first, so that one registration leads to one migration.
        SaveFileManager.RemoveOnDataLoaded(MigrateAndDownload);
        state.Value.IsHooked = false;
        if (state.Value.IsMigrating)
            return;
        state.Value.IsMigrating = true;
        // Only a missing index is derived; one that is already stored is kept.
        if (Stored(KEY_MANDATORY_LEVEL_PACK) < 0)
            MigrateLevelPack();
        if (Stored(KEY_MANDATORY_STORY_PACK) < 0)
            MigrateStoryPack();
        AssetManager.Instance.Run(MigrateAndDownloadFlow(Stored(KEY_MANDATORY_LEVEL_PACK), Stored(KEY_MANDATORY_STORY_PACK)));
    }

    static void MigrateLevelPack()
    {
        var highest = GetHighestProgressLevelForMigration();
        var pack = GetLevelPackIndexForLevel(highest);
        QVPrefs.SetInt(KEY_MANDATORY_LEVEL_PACK, pack, forcePlayerPrefs: true);
        Log.Info($"{Tag} Migrated level pack to {pack} (highest progress level: {highest})");
    }

    static void MigrateStoryPack()
    {
        // Starts at pack 0, which is also what gets stored if no room qualifies.
        var furthest = (Pack: 0, Room: "none", State: 0);
        foreach (var room in Rooms?.GetAllRoomIds() ?? [])
        {
            var key = "room_state_" + room;
            // A room counts from state 1 upwards. The strict comparison keeps the first room found
            // in the furthest pack: packs 1, 3, 2 and 3 give 3, with the earlier of its two rooms
            // in the log.
            if (QVPrefs.HasKey(key) && QVPrefs.GetInt(key) is >= 1 and var roomState && PackOf(room) > furthest.Pack)
                furthest = (PackOf(room), room, roomState);
        }
        QVPrefs.SetInt(KEY_MANDATORY_STORY_PACK, furthest.Pack, forcePlayerPrefs: true);
        Log.Info(
            $"{Tag} Migrated story pack to {furthest.Pack} "
            + $"(from highest unlocked/completed room: {furthest.Room}, state: {furthest.State})");
    }

    static IEnumerator MigrateAndDownloadFlow(int levelPack, int storyPack)
    {
        var names = GetRequiredMigrationBundles(levelPack, storyPack);
        if (names.Count > 0)
            Log.Info($"{Tag} Migration requires immediate bundles: {string.Join(", ", names)}");
        // Each download must succeed before the next begins, so IsMigrating stays true until the
        // whole list is there.
        foreach (var name in names)
            yield return DownloadBundleUntilSuccess(name);
        state.Value.IsMigrating = false;
    }

    static IEnumerator DownloadBundleUntilSuccess(string name)
    {
        // Waits 1, 2 and 4 seconds after the first three failures, then 5 after each further one.
        // There is no limit on attempts.
        var delay = MIGRATION_RETRY_INITIAL_DELAY_SECONDS;
        while (true)
        {
            // Declared inside the loop so that each attempt waits for its own answer; a value left
            // from the last attempt would end the wait at once.
            bool? success = null;
            AssetManager.Instance.TryLoadOnDemandBundle(name, answer => success = answer);
            yield return Wait.Until(() => success is not null);
            if (success == true)
                break;
            Log.Warning($"{Tag} Migration-required bundle failed: {name}. Retrying in {delay:0.0}s");
            yield return Wait.Seconds(delay);
            delay = Math.Min(2 * delay, MIGRATION_RETRY_MAX_DELAY_SECONDS);
        }
        Log.Info($"{Tag} Migration-required bundle downloaded: {name}");
    }

    sealed class State
    {
        public bool IsHooked { get; set; }

        public bool IsMigrating { get; set; }

        /// <summary>
        /// Set by RegisterMandatoryBundles and cleared by ShouldDeferNonOnDemandBundleDownloads
        /// once neither migration nor startup is under way. Only another registration can set it
        /// again.
        /// </summary>
        public bool DefersDownloads { get; set; }
    }
}

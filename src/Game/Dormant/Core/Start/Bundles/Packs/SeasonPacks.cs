/*
 * Picks season bundles from remote schedules and marks them as mandatory. Register, called by
 * MandatoryPacks, asks for one stamp season and for the battle pass bundles; both come from Read,
 * which turns a missing or malformed schedule into an empty list so that the defaults can step in.
 */
using System.Text.Json;
using Kestrane.Game.Core.Events.LiveEvents.Schedules;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Services.RemoteConfig;
using static Kestrane.Game.Core.Start.Bundles.Packs.OnDemandPackManager;

namespace Kestrane.Game.Dormant.Core.Start.Bundles.Packs;

/// <summary>Reads from remote config which seasons' bundles the card collection and the season pass are going to need.</summary>
public static class SeasonPacks
{
    const string DEFAULT_STAMP_SEASON_ID = "nature";
    const string DEFAULT_BP_BUNDLE = "battle_pass_mar2026";

    /// <summary>
    /// A non-empty override wins. Otherwise the first active season's id is used, or the default if
    /// no season is active or the active one has no id.
    /// </summary>
    public static string GetActiveStampSeasonId() =>
        ConfigurationService.GetValue("StampCollectionSeasonOverride") is { Length: > 0 } chosen
            ? chosen
            : Read("StampCollectionSchedule", "stamp season")
                .Find(season => season.IsActive)?.SeasonId ?? DEFAULT_STAMP_SEASON_ID;

    /// <summary>The running or next season, and the one before it for players who still have rewards to claim there.</summary>
    public static List<string> GetMandatoryBattlePassBundles()
    {
        var seasons = Read("BattlePassSchedule", "BP schedule");
        // An empty schedule gives the default bundle, whereas a schedule with no running or next
        // season gives none.
        if (seasons.Count == 0)
            return [DEFAULT_BP_BUNDLE];
        if ((seasons.Find(season => season.IsActive) ?? YearlyWindow.NextOf(seasons)) is not { } anchor)
            return [];
        // Only seasons that have an end, and ended by the time the anchor starts, qualify. With
        // January, February and March seasons and March running, MaxBy picks February.
        var before = seasons.Where(season => season != anchor && season.EndTicksValue > 0 && season.EndTime <= anchor.StartTime);
        // MaxBy returns null when no earlier season qualifies; OfType drops that, along with
        // seasons that name no bundle.
        return [.. new[] { anchor, before.MaxBy(season => season.EndTime) }.Select(season => season?.assetBundleName)
            .OfType<string>()];
    }

    internal static void Register(AssetManager assetManager)
    {
        var (stamps, passes) = ($"stamp_pack_{GetActiveStampSeasonId()}", GetMandatoryBattlePassBundles());
        assetManager.SetBundleAsMandatory(stamps);
        Log.Info($"{Tag} Mandatory stamp pack: {stamps}");
        passes.ForEach(assetManager.SetBundleAsMandatory);
        if (passes.Count > 0)
            Log.Info($"{Tag} Mandatory battle pass bundles: {string.Join(", ", passes)}");
    }

    static List<Season> Read(string key, string what)
    {
        try
        {
            // Tries both spellings of the list. Only JSON errors are caught, so other exceptions
            // reach the caller.
            var schedule = Json.Read<Schedule>(ConfigurationService.GetValue(key));
            return schedule?.Seasons ?? schedule?.seasons ?? [];
        }
        catch (JsonException e)
        {
            Log.Warning($"{Tag} Failed to get {what} from Remote Config: {e.Message}");
            return [];
        }
    }

    // The two features spell their lists differently.
    sealed class Schedule
    {
        public List<Season>? Seasons { get; init; }

        public List<Season>? seasons { get; init; }
    }

    sealed record Season(string? SeasonId, string? assetBundleName) : YearlyWindow;
}

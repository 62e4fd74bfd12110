using System.Text.Json;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Services;

namespace Kestrane.Game.Features.Events.Cards.Host;

/// <summary>Decides which season it is, for both the bundle that is fetched and the one that is read.</summary>
static class CardSeasons
{
    public const string ScheduleKey = "StampCollectionSchedule";
    public const string OverrideKey = "StampCollectionSeasonOverride";

    const string FallbackId = "newyear2025";

    // The home screen asks every second, and a broken schedule is worth one line in the log.
    static readonly PerGame<(string Text, StampSeasonSchedule Schedule)?> lastRead = new(() => null);

    /// <summary>The season that remote config names, else the schedule's running one, else the fallback.</summary>
    public static StampSeasonEntry Current =>
        ConfigurationService.GetValue(OverrideKey) is { Length: > 0 } chosen
            ? Fixed(chosen)
            : Schedule.GetActiveSeason() ?? Fixed(FallbackId);

    static StampSeasonSchedule Schedule
    {
        get
        {
            var text = ConfigurationService.GetValue(ScheduleKey);
            if (lastRead.Value?.Text != text)
                lastRead.Value = (text, Parse(text) ?? StampSeasonSchedule.CreateDefault());
            return lastRead.Value!.Value.Schedule;
        }
    }

    public static string GetBundleName(string seasonId) => "stamp_pack_" + seasonId;

    static StampSeasonEntry Fixed(string id)
    {
        var name = id.Equals(FallbackId, StringComparison.OrdinalIgnoreCase) ? "New Year Celebration" : id;
        return StampSeasonEntry.Of(1, id, name, new(2026, 3, 1), new(2026, 5, 1));
    }

    static StampSeasonSchedule? Parse(string text)
    {
        try
        {
            return Json.Read<StampSeasonSchedule>(text) is { Seasons.Count: > 0 } schedule ? schedule : null;
        }
        catch (JsonException e)
        {
            Log.Warning($"[KestraneStampCallbacks] Failed to parse schedule from Remote Config: {e.Message}");
            return null;
        }
    }
}

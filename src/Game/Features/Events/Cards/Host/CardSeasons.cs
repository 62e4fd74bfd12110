using System.Text.Json;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Services.RemoteConfig;

namespace Kestrane.Game.Features.Events.Cards.Host;

/// <summary>Decides which season it is, for both the bundle that is fetched and the one that is read.</summary>
static class CardSeasons
{
    public const string ScheduleKey = "StampCollectionSchedule";
    public const string OverrideKey = "StampCollectionSeasonOverride";

    const string Tag = "[KestraneStampCallbacks]";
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
                lastRead.Value = (text, LoadSeasonSchedule(text));
            return lastRead.Value!.Value.Schedule;
        }
    }

    /// <summary>Tells the log which season <see cref="Current"/> is, and why.</summary>
    public static void LogChoice()
    {
        if (ConfigurationService.GetValue(OverrideKey) is { Length: > 0 } chosen)
        {
            Log.Info($"{Tag} Using season override: {chosen}");
        }
        else if (Schedule.GetActiveSeason() is { TimeRemaining: { } left } active)
        {
            Log.Info($"{Tag} Active season from schedule: {active.SeasonId} ({active.SeasonName})");
            Log.Info($"{Tag} Season ends in: {left.Days}d {left.Hours}h");
        }
        else
        {
            if (Schedule.GetNextSeason() is { } next)
                Log.Info($"{Tag} No active season. Next season '{next.SeasonId}' starts {next.TimeUntilStart?.Days}d from now");
            Log.Info($"{Tag} Using default season ID: {FallbackId}");
        }
    }

    static StampSeasonEntry Fixed(string id) =>
        StampSeasonEntry.Of(1, id, GetSeasonDisplayName(id), new(2026, 3, 1), new(2026, 5, 1));

    static string GetSeasonDisplayName(string id) =>
        id.Equals(FallbackId, StringComparison.OrdinalIgnoreCase) ? "New Year Celebration" : id;

    static StampSeasonSchedule LoadSeasonSchedule(string text)
    {
        try
        {
            if (Json.Read<StampSeasonSchedule>(text) is { Seasons.Count: > 0 and var count } schedule)
            {
                Log.Info($"{Tag} Loaded schedule with {count} seasons from Remote Config");
                return schedule;
            }
            Log.Info($"{Tag} Using default season schedule");
        }
        catch (JsonException e)
        {
            Log.Warning($"{Tag} Failed to parse schedule from Remote Config: {e.Message}");
        }
        return StampSeasonSchedule.CreateDefault();
    }
}

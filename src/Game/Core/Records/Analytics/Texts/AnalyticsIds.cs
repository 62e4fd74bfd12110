/*
 * Turns free-form ids from events into the spelling that reports use. Each method starts from the
 * trimmed, lower-case form of NormalizePackId, except for the listed pack sources, which become
 * snake case instead. Null counts as an empty text throughout.
 */
using System.Text.Json;

namespace Kestrane.Game.Core.Records.Analytics.Texts;

/// <summary>Writes ids as the reports expect them. Underscores separate the parts of a field, so most ids use dashes.</summary>
public static class AnalyticsIds
{
    /// <summary>
    /// Matched case-sensitively after trimming: "LevelComplete" becomes "level_complete", while
    /// "levelcomplete" is not found and stays one word.
    /// </summary>
    static readonly HashSet<string> packSources =
    [
        "LevelComplete", "EventReward", "DailyLogin", "DailyTask", "Milestone", "Purchase", "Trade", "DuplicatesStore",
        "Tutorial", "WildCard", "CupMode", "BattlePass", "AreaComplete", "Debug", "EndlessTreasure", "HiddenDoor",
    ];

    public static string NormalizeDashedId(string? value) => NormalizePackId(value).Replace('_', '-');

    /// <summary>
    /// Null and blank texts normalize to an empty id, so both are reported as "unknown".
    /// </summary>
    public static string NormalizeUnknownDashedId(string? value) =>
        NormalizeDashedId(value) is { Length: > 0 } id ? id : "unknown";

    public static string NormalizePackId(string? value) => (value ?? "").Trim().ToLowerInvariant();

    public static string NormalizePackSource(string? value) => value?.Trim() is { } source && packSources.Contains(source)
        ? JsonNamingPolicy.SnakeCaseLower.ConvertName(source)
        : NormalizePackId(value);
}

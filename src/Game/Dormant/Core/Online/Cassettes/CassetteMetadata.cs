/*
 * Holds the stored facts of one recorded match in flat, numbered fields, and offers arrays and win
 * figures computed from them, which are left out of JSON. The Set methods go the other way: Five
 * lays the given values over the current ones, and the result is assigned back to the fields.
 * UserCassetteOutdated weighs age, version and results to tell whether a recording still serves.
 */
using System.Text.Json.Serialization;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Dormant.Core.Online.Cassettes;

/// <summary>What is known about a recorded match, and how players have fared against it.</summary>
public sealed class CassetteMetadata
{
    public string? path;
    public int arena;
    public int cardId0, cardId1, cardId2, cardId3, cardId4;
    public int cardLevel0, cardLevel1, cardLevel2, cardLevel3, cardLevel4;
    public string? cardName0, cardName1, cardName2, cardName3, cardName4;
    public string? boss0, boss1, boss2, boss3, boss4, boss5, boss6;
    public string? game_type;
    public float critical_mul = 1, opp_critical_mul = 1;
    public int attack_level, defense_level, opp_attack_level, opp_defense_level;
    public string? version;
    public int wave_reached;
    public string? result;
    public string? player_name;
    public int trophies;
    public string? uuid;
    public int player_wins, player_loses;
    public bool userRecording, user_cassettes_only_mode;
    public long recording_time, last_played;
    public bool is_dev_mode, pinch;
    public long total_time_played;
    public int cardPerk0 = -1, cardPerk1 = -1, cardPerk2 = -1, cardPerk3 = -1, cardPerk4 = -1;

    /// <summary>
    /// Each read builds a new array, so writing to an element changes no field; SetCardIds does
    /// that. The same holds for the arrays below.
    /// </summary>
    [JsonIgnore]
    public int[] CardIds => [cardId0, cardId1, cardId2, cardId3, cardId4];

    [JsonIgnore]
    public int[] CardLevels => [cardLevel0, cardLevel1, cardLevel2, cardLevel3, cardLevel4];

    [JsonIgnore]
    public string?[] CardNames => [cardName0, cardName1, cardName2, cardName3, cardName4];

    [JsonIgnore]
    public int[] CardPerks => [cardPerk0, cardPerk1, cardPerk2, cardPerk3, cardPerk4];

    [JsonIgnore]
    public string?[] Bosses => [boss0, boss1, boss2, boss3, boss4, boss5, boss6];

    /// <summary>
    /// Wins per 100 losses, rounded down: 3 wins and 2 losses give 150. No wins give 1, even
    /// without losses; wins without a loss give 1,000,000,000.
    /// </summary>
    [JsonIgnore]
    public int PlayerWinRatio100 => player_wins == 0 ? 1 : player_loses == 0 ? 1_000_000_000 : player_wins * 100 / player_loses;

    /// <summary>
    /// An unplayed cassette counts as even, at 50. Otherwise it is rounded down: 2 wins in 3
    /// matches give 66.
    /// </summary>
    [JsonIgnore]
    public int PlayerWinPercentage => Matches == 0 ? 50 : player_wins * 100 / Matches;

    int Matches => player_wins + player_loses;

    /// <summary>
    /// The tolerance narrows as matches add up. With a target of 50, an actual 65 passes after 9
    /// matches (15 &lt; 20) but not after 10 (15 is not below 10). Under 5 matches anything passes,
    /// except 99 or more from at least 3 matches when the target is below 99.
    /// </summary>
    public static bool IsWithinAcceptablePlayerWinPercentage(float targetPercentage, float actualPercentage, int sampleSize) =>
        !(targetPercentage < 99 && actualPercentage >= 99 && sampleSize > 2)
        && (sampleSize < 5 || Math.Abs(targetPercentage - actualPercentage) < (sampleSize < 10 ? 20 : 10));

    public void SetCardIds(params int[] ids) =>
        (cardId0, cardId1, cardId2, cardId3, cardId4) = Five(CardIds, ids);

    public void SetCardLevels(params int[] levels) =>
        (cardLevel0, cardLevel1, cardLevel2, cardLevel3, cardLevel4) = Five(CardLevels, levels);

    public void SetCardNames(params string?[] names) =>
        (cardName0, cardName1, cardName2, cardName3, cardName4) = Five(CardNames, names);

    public void SetCardPerks(params int[] perks) =>
        (cardPerk0, cardPerk1, cardPerk2, cardPerk3, cardPerk4) = Five(CardPerks, perks);

    /// <summary>
    /// A null among the first five names overwrites the old one, while a null or absent sixth or
    /// seventh name keeps it.
    /// </summary>
    public void SetBossNames(params string?[] names)
    {
        (boss0, boss1, boss2, boss3, boss4) = Five(Bosses, names);
        (boss5, boss6) = (names.ElementAtOrDefault(5) ?? boss5, names.ElementAtOrDefault(6) ?? boss6);
    }

    public bool UserCassetteOutdated()
    {
        if (!user_cassettes_only_mode || !QVGameManager.Instance.Configuration.Get<bool>("OnlyFaceUserCassettes"))
            return false;
        var now = GameTime.UtcNow.Ticks;
        // More than seven days after recording, a cassette is outdated whatever its version. One
        // from another version goes sooner, once it has been unplayed for over a day.
        return now - recording_time > 7 * TimeSpan.TicksPerDay
            || (version != CassetteFirebase.Version && now - last_played > TimeSpan.TicksPerDay)
            || !IsWithinAcceptablePlayerWinPercentage(
                UserCassetteConfig.GetTargetPlayerWinPercentage(game_type), PlayerWinPercentage, Matches);
    }

    public override string ToString() =>
        $"path is null? {path is null}, path: {path}, arena: {arena}, game_type: {game_type}, "
        + $"playerWinRatio100: {PlayerWinRatio100}";

    // Surplus values are ignored, and places beyond a short list keep theirs.
    static (T, T, T, T, T) Five<T>(T[] places, T[] values)
    {
        // The callers pass a freshly built array, so the fields change only when the returned
        // tuple is assigned.
        values.AsSpan(0, Math.Min(5, values.Length)).CopyTo(places);
        return (places[0], places[1], places[2], places[3], places[4]);
    }
}

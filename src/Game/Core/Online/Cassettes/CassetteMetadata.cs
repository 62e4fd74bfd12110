/*
 * Holds the data of a recorded match and judges from its age, version and win counts whether it is
 * outdated. The figures are computed from player_wins and player_loses at each read, so they
 * follow every change of the counts. The Set methods copy into the existing arrays, whose lengths
 * therefore stay fixed.
 */
using Kestrane.Game.Core.Manager;

namespace Kestrane.Game.Core.Online.Cassettes;

/// <summary>What is known about a recorded match, and how players have fared against it.</summary>
public sealed class CassetteMetadata
{
    public string? path;
    public int arena;
    public int[] CardIds = new int[5];
    public int[] CardLevels = new int[5];
    public string?[] CardNames = new string?[5];
    public int[] CardPerks = [-1, -1, -1, -1, -1];
    public string?[] Bosses = new string?[7];
    public string? game_type;
    public string? version;
    public int player_wins;
    public int player_loses;
    public bool user_cassettes_only_mode;
    public long recording_time;
    public long last_played;

    // Carried for the games that record matches; no figure here reads them.
    public string? result, player_name, uuid;
    public float critical_mul = 1, opp_critical_mul = 1;
    public int attack_level, defense_level, opp_attack_level, opp_defense_level, wave_reached, trophies;
    public bool userRecording, is_dev_mode, pinch;
    public long total_time_played;

    /// <summary>
    /// Wins per hundred losses, rounded down: 3 wins and 2 losses give 150. Having no wins is
    /// tested first, so an unplayed match gives 1; the test for no losses avoids a division by
    /// zero.
    /// </summary>
    public int PlayerWinRatio100 => player_wins == 0 ? 1 : player_loses == 0 ? 1_000_000_000 : player_wins * 100 / player_loses;

    /// <summary>
    /// 3 wins in 5 matches give 60; an unplayed match counts as even.
    /// </summary>
    public int PlayerWinPercentage => Matches == 0 ? 50 : player_wins * 100 / Matches;

    int Matches => player_wins + player_loses;

    /// <summary>
    /// Tolerance narrows as matches add up: under 5 any gap passes, from 5 to 9 it must be below 20
    /// points, from 10 on below 10. A rate of 99 or more is stricter: against a target of 50, 3
    /// wins in 3 already fail, while 0 in 3 pass.
    /// </summary>
    public static bool IsWithinAcceptablePlayerWinPercentage(float targetPercentage, float actualPercentage, int sampleSize) =>
        !(targetPercentage < 99 && actualPercentage >= 99 && sampleSize > 2)
        && (sampleSize < 5 || Math.Abs(targetPercentage - actualPercentage) < (sampleSize < 10 ? 20 : 10));

    public void SetCardIds(params int[] ids) => Overwrite(CardIds, ids);

    public void SetCardLevels(params int[] levels) => Overwrite(CardLevels, levels);

    public void SetCardNames(params string[] names) => Overwrite(CardNames, names);

    public void SetCardPerks(params int[] perks) => Overwrite(CardPerks, perks);

    public void SetBossNames(params string[] names) => Overwrite(Bosses, names);

    public bool UserCassetteOutdated()
    {
        if (!user_cassettes_only_mode || !QVGameManager.Instance.Configuration.Get<bool>("OnlyFaceUserCassettes"))
            return false;
        var now = QVGameManager.GetUtcNowTicks();
        // One reason is enough. Another version alone does not count until the match has gone
        // unplayed for more than a day.
        return now - recording_time > 7 * TimeSpan.TicksPerDay
            || (version != CassetteFirebase.Version && now - last_played > TimeSpan.TicksPerDay)
            || !IsWithinAcceptablePlayerWinPercentage(
                UserCassetteConfig.GetTargetPlayerWinPercentage(game_type), PlayerWinPercentage, Matches);
    }

    public override string ToString() =>
        $"path is null? {path is null}, path: {path}, arena: {arena}, game_type: {game_type}, "
        + $"playerWinRatio100: {PlayerWinRatio100}";

    // Surplus values are ignored, and places beyond a short list keep theirs.
    static void Overwrite<T>(T[] places, T[] values) => Array.Copy(values, places, Math.Min(values.Length, places.Length));
}

/*
 * Reads the cycle's table from a JSON resource and falls back on seven built-in days if the text
 * is missing, malformed or lacks days or rewards. DailyCheckInManager holds the result per game
 * and looks up entries by day.
 */
using System.Text.Json;

namespace Kestrane.Game.Features.DailyCheckIn;

/// <summary>The table of the check-in's cycle.</summary>
public sealed record DailyCheckInRewards
{
    const int DefaultTotalDays = 7;

    public int cycleDays = DefaultTotalDays;
    public List<DailyCheckInRewardInfo>? rewards;

    /// <summary>The shipped table, or the built-in one when that is of no use.</summary>
    public static DailyCheckInRewards LoadRewardsConfig()
    {
        try
        {
            var text = Resources.Text("DailyCheckInRewards");
            // The pattern also rejects null. It does not compare the entries with cycleDays, so a
            // day may still lack a reward.
            if (Json.Read<DailyCheckInRewards>(text) is { cycleDays: > 0, rewards.Count: > 0 } table)
            {
                Log.Info($"[DailyCheckIn] Loaded {table.rewards.Count} rewards from config");
                return table;
            }

            Log.Error(text is null
                ? "[DailyCheckIn] DailyCheckInRewards.json not found in Resources!"
                : "[DailyCheckIn] Failed to parse rewards config or empty rewards list!");
        }
        catch (JsonException e)
        {
            Log.Error($"[DailyCheckIn] Error loading rewards config: {e.Message}");
        }

        return CreateDefaultRewardsConfig();
    }

    static DailyCheckInRewards CreateDefaultRewardsConfig()
    {
        Log.Info("[DailyCheckIn] Created default rewards config");
        var days = Enumerable.Range(1, DefaultTotalDays);
        // Gives 50 for day 1, rising by 25 to 200 for day 7, before the multiplier.
        return new() { rewards = [.. days.Select(day => new DailyCheckInRewardInfo { day = day, amount = 25 + 25 * day })] };
    }
}

using System.Text.Json;

namespace Kestrane.Game.Features.DailyCheckIn;

/// <summary>The table of the check-in's cycle.</summary>
public sealed record DailyCheckInRewards
{
    const int DefaultTotalDays = 7;

    public int cycleDays = DefaultTotalDays;
    public List<DailyCheckInRewardInfo>? rewards;

    /// <summary>The shipped table, or the built-in one when that is of no use.</summary>
    public static DailyCheckInRewards Load()
    {
        try
        {
            var table = Json.Read<DailyCheckInRewards>(Resources.Text("DailyCheckInRewards"));
            if (table is { cycleDays: > 0, rewards.Count: > 0 })
                return table;
            Log.Error("[DailyCheckIn] Failed to parse rewards config or empty rewards list!");
        }
        catch (JsonException e)
        {
            Log.Error($"[DailyCheckIn] Error loading rewards config: {e.Message}");
        }

        return new()
        {
            rewards = [.. Enumerable.Range(1, DefaultTotalDays)
                .Select(day => new DailyCheckInRewardInfo { day = day, amount = 25 + 25 * day })],
        };
    }
}

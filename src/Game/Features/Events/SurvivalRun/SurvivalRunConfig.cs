using Kestrane.Game.Core.Events.LiveEvents.Schedules;

namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>The rules of the survival run, and when it takes place.</summary>
public sealed record SurvivalRunConfig : ScheduledConfig<SurvivalRunScheduleEntry>
{
    const string DefaultName = "Durova Zoder";

    public string? displayName = DefaultName;
    public int unlockLevel = 16;
    public int levelsRequired = 7;

    /// <summary>The size of the lobby, the player included.</summary>
    public int totalUsersRequired = 100;

    /// <summary>The crowd that the shown eliminations are scaled to.</summary>
    public int displayedUserCount = 10;

    public float lobbyFillDurationSeconds = 5;
    public int reviveCostCoins = 150;
    public int maxRevivesPerRun = 1;
    public int cooldownMinutes = 30;
    public int rewardPoolCoins = 10000;
    public int targetSurvivorsMin;
    public int targetSurvivorsMax;

    public bool HasSurvivorTarget => targetSurvivorsMin >= 1 && targetSurvivorsMax > 0;

    protected override string DefaultPrefix => "sr_auto";

    public static SurvivalRunConfig CreateDefault() => new()
    {
        eventId = "survival_run_default",
        targetSurvivorsMin = 2,
        targetSurvivorsMax = 6,
        autoSchedule = BuildWeeklyAutoSchedule("sr"),
    };

    /// <summary>Monday to Wednesday, and Friday to Sunday.</summary>
    public static List<AutoScheduleRule> BuildWeeklyAutoSchedule(string prefix) =>
        [new("Monday", "Wednesday", $"{prefix}_mon"), new("Friday", "Sunday", $"{prefix}_fri")];

    public string GetDisplayName() => GetActiveEvent()?.displayName ?? displayName ?? DefaultName;

    /// <summary>The player's share of the pool; never less than a coin.</summary>
    public int ComputePlayerReward(int survivorCount) =>
        survivorCount < 1 ? rewardPoolCoins : Math.Max(1, rewardPoolCoins / survivorCount);
}

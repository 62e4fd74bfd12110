namespace Kestrane.Game.Dormant.Features.Events.Adventure;

/// <summary>The tuning of the daily adventure.</summary>
public sealed record AdventureConfig
{
    public List<DayOfWeek> streakDays = [DayOfWeek.Monday, DayOfWeek.Tuesday, DayOfWeek.Wednesday, DayOfWeek.Thursday];
    public List<DayOfWeek> lavaQuestDays = [DayOfWeek.Friday, DayOfWeek.Saturday, DayOfWeek.Sunday];
    public List<int> stageLevelRequirements = [5, 7, 10];
    public List<int> stageBaseRewards = [100, 300, 500];
    public List<float> miniGameMultipliers = [1, 1.5f, 2];

    /// <summary>Whether quitting a level costs only the stage's progress, rather than the whole streak's.</summary>
    public bool allowStageRestart = true;

    public int lavaQuestLevels = 7;
    public int failureCooldownMinutes = 30;

    /// <summary>A completed lava quest earns a tenth of it.</summary>
    public int totalRewardPool = 1000;

    // For a game's screens; the manager reads none of these.
    public int lavaQuestGroupSize = 100;
    public int lavaQuestUnlockLevel = 65;
    public bool allowAdToSkipCooldown = true;
    public bool allowCurrencyToSkipCooldown = true;
    public int skipCooldownCost = 50;

    public int TotalStages => stageLevelRequirements.Count;

    public int TotalLevelsForFullStreak => stageLevelRequirements.Sum();

    public AdventureChallengeType? GetChallengeTypeForDay(DayOfWeek day) =>
        streakDays.Contains(day) ? AdventureChallengeType.Streak
        : lavaQuestDays.Contains(day) ? AdventureChallengeType.LavaQuest
        : null;

    public int GetLevelsForStage(int stage) => stageLevelRequirements.ElementAtOrDefault(stage);

    public int GetBaseRewardForStage(int stage) => stageBaseRewards.ElementAtOrDefault(stage);

    public int CalculateReward(int stage, MiniGameRewardTier tier) =>
        (int)MathF.Round(GetBaseRewardForStage(stage) * miniGameMultipliers.ElementAtOrDefault((int)tier));
}

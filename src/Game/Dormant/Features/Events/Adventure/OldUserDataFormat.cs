/*
 * Holds the old preference's JSON just long enough to move it into the save file:
 * AdventureUserData reads it into this record and calls CopyToSaveFile. The parameter names stand
 * for the names in the stored JSON, so they must stay as they are for old data to be found.
 */
namespace Kestrane.Game.Dormant.Features.Events.Adventure;

/// <summary>The adventure's progress as older versions kept it, in one preference.</summary>
sealed record OldUserDataFormat(
    int currentStage,
    int currentStageProgress,
    int totalStreakChallengesCompleted,
    int dailyWinStreak,
    int bestDailyWinStreak,
    int lavaQuestProgress,
    int totalLavaQuestCompleted,
    int totalLavaQuestFailed,
    int totalRewardsEarned,
    long lastStreakCompletedTicks,
    long lavaQuestCooldownEndTicks,
    long lastChallengeStartedTicks,
    long lastChallengeCompletedTicks,
    bool lavaQuestEliminated,
    bool hasSeenTutorial)
{
    /// <summary>
    /// Overwrites whatever the save file holds for these values. Ticks go over unchanged, so a
    /// cooldown still running keeps its end. HasSeenPackTutorial has no counterpart here and is
    /// left untouched.
    /// </summary>
    public void CopyToSaveFile()
    {
        AdventureUserData.CurrentStage = currentStage;
        AdventureUserData.CurrentStageProgress = currentStageProgress;
        AdventureUserData.TotalStreakChallengesCompleted = totalStreakChallengesCompleted;
        AdventureUserData.DailyWinStreak = dailyWinStreak;
        AdventureUserData.BestDailyWinStreak = bestDailyWinStreak;
        AdventureUserData.LavaQuestProgress = lavaQuestProgress;
        AdventureUserData.TotalLavaQuestCompleted = totalLavaQuestCompleted;
        AdventureUserData.TotalLavaQuestFailed = totalLavaQuestFailed;
        AdventureUserData.TotalRewardsEarned = totalRewardsEarned;
        AdventureUserData.LastStreakCompletedTicks = lastStreakCompletedTicks;
        AdventureUserData.LavaQuestCooldownEndTicks = lavaQuestCooldownEndTicks;
        AdventureUserData.LastChallengeStartedTicks = lastChallengeStartedTicks;
        AdventureUserData.LastChallengeCompletedTicks = lastChallengeCompletedTicks;
        AdventureUserData.LavaQuestEliminated = lavaQuestEliminated;
        AdventureUserData.HasSeenTutorial = hasSeenTutorial;
    }
}

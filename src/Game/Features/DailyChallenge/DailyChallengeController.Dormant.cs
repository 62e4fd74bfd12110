namespace Kestrane.Game.Features.DailyChallenge;

/// <content>What the game does not call.</content>
public sealed partial class DailyChallengeController
{
    /// <summary>When a puzzle was last offered.</summary>
    internal long GetLastShownDailyChallengeTicks() => UserInfo.lastShownDailyChallengeTicks;

    /// <summary>For testers.</summary>
    internal void UpdateLastShownDailyChallengeTicks(long ticks)
    {
        UserInfo.lastShownDailyChallengeTicks = ticks;
        Save();
    }

    /// <summary>For testers.</summary>
    internal void UpdateDailyChallengeWinStreak(int streak)
    {
        UserInfo.lastCompletedDailyChallengeTicks_NoReset = ClockHistory.Mark();
        UserInfo.SetWinStreak(streak, ClockHistory.Mark());
        Save();
    }

    /// <summary>For testers.</summary>
    internal void IncrementDailyChallengeWinStreak() => UpdateDailyChallengeWinStreak(GetDailyChallengeWinStreak() + 1);
}

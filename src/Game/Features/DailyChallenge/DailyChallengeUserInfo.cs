namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>What is kept of the player's daily puzzles. Instants are ticks of universal time, 0 for never.</summary>
public sealed class DailyChallengeUserInfo
{
    public long lastShownDailyChallengeTicks;

    /// <summary>The last win, until the next day begins.</summary>
    public long lastCompletedDailyChallengeTicks;

    /// <summary>The last win, for good.</summary>
    public long lastCompletedDailyChallengeTicks_NoReset;

    public int dailyChallengeWinStreak;
    public long lastIncreasedWinStreakTicks;
    public int gamesCompletedTotal;

    /// <summary>How far the player is in the puzzles that they have begun, by their day.</summary>
    public Dictionary<string, DCSavedProgress> savedDailyChallengesWithMeta = [];
}

/// <summary>How far the player is in one puzzle.</summary>
public sealed class DCSavedProgress
{
    public long lastPlayedUTCTicks;
    public string mappingKeyForCalendarIO = "";
    public string progress = "";
}

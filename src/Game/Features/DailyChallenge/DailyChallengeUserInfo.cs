namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>What is kept of the player's daily puzzles. Instants are UTC ticks, 0 for never.</summary>
public sealed class DailyChallengeUserInfo
{
    const int MostEntries = 10;

    public long lastShownDailyChallengeTicks;

    /// <summary>The last win, until the next day begins.</summary>
    public long lastCompletedDailyChallengeTicks;

    /// <summary>The last win, for good.</summary>
    public long lastCompletedDailyChallengeTicks_NoReset;

    public int dailyChallengeWinStreak;

    /// <summary>For the player's other devices, which may have an earlier version.</summary>
    public long lastIncreasedWinStreakTicks;

    /// <summary>The last wins, the newest at the end. Those before are the first of them, as streaks.</summary>
    public List<WinRun> winStreaks = [];

    public bool isPortedToNewStructure;
    public int gamesCompletedTotal;

    /// <summary>The progress as older versions kept it; null once it is converted.</summary>
    public Dictionary<string, string>? savedDailyChallenges;

    /// <summary>How far the player is in the puzzles that they have begun, by their save key.</summary>
    public OrderedDictionary<string, DCSavedProgress> savedDailyChallengesWithMeta = [];

    public bool ContainsDate(string date) => savedDailyChallengesWithMeta.ContainsKey(date);

    public string GetValue(string date) => savedDailyChallengesWithMeta.GetValueOrDefault(date)?.progress ?? "";

    public void AddOrUpdate(string date, string mappingKey, string value, bool removeOldestProgress)
    {
        if (savedDailyChallengesWithMeta.TryGetValue(date, out var known))
        {
            known.progress = value;
            return;
        }

        if (removeOldestProgress && savedDailyChallengesWithMeta.Count >= MostEntries)
            RemovedOldestSavedDCProgress();
        savedDailyChallengesWithMeta[date] =
            new() { lastPlayedUTCTicks = GameTime.UtcNow.Ticks, mappingKeyForCalendarIO = mappingKey, progress = value };
    }

    public bool Remove(string date)
    {
        if (ContainsDate(date))
            Log.Info($"[DC]removing entry : {date}");
        return savedDailyChallengesWithMeta.Remove(date);
    }

    public void UpdateTime(string date)
    {
        if (!savedDailyChallengesWithMeta.TryGetValue(date, out var entry))
            return;
        entry.lastPlayedUTCTicks = GameTime.UtcNow.Ticks;
        Log.Info($"[DC] Updating time : {date} : {entry.lastPlayedUTCTicks}");
    }

    /// <summary>Converts the older progress map, and mends a record whose map was stored as null.</summary>
    public void PortToNewDCSaveStructure()
    {
        savedDailyChallengesWithMeta ??= [];
        winStreaks ??= [];
        foreach (var (date, progress) in isPortedToNewStructure ? [] : savedDailyChallenges ?? [])
            AddOrUpdate(date, "", progress, removeOldestProgress: false);
        (savedDailyChallenges, isPortedToNewStructure) = (null, true);
        if (winStreaks.Count == 0 && dailyChallengeWinStreak > 0)
            SetWinStreak(dailyChallengeWinStreak, lastCompletedDailyChallengeTicks_NoReset);
    }

    /// <summary>Notes a streak of so many days until a win.</summary>
    public void SetWinStreak(int days, long win) =>
        winStreaks = [new(win - (days - 1) * TimeSpan.TicksPerDay, win, WinStreak.Zone)];

    /// <summary>Keeps only the puzzles that were begun last.</summary>
    public void CleanUpOldSavedFiles()
    {
        foreach (var date in savedDailyChallengesWithMeta.Keys.SkipLast(MostEntries).ToList())
        {
            Log.Info($"[DC] CleanUpOldSavedFiles removing key : {date}");
            savedDailyChallengesWithMeta.Remove(date);
        }
    }

    void RemovedOldestSavedDCProgress() =>
        Remove(savedDailyChallengesWithMeta.MinBy(entry => entry.Value.lastPlayedUTCTicks).Key);

    /// <summary>The first and the last win of a streak, and by how much the player's clock was ahead of UTC.</summary>
    public sealed record WinRun(long Begun, long Last, TimeSpan? Zone = null);
}

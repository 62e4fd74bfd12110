/*
 * Drives the adventure challenge through strings of one-letter steps and compares its state,
 * progress, stage and earnings at the end. The day is chosen before the manager is initialised,
 * because it decides which kind of challenge runs: Monday's has stages, while Friday's reports
 * stage -1. Two further tests cover the daily win streak and the move of an old preference record
 * into the save file.
 */
using Kestrane.Game.Dormant.Features.Events.Adventure;

namespace Kestrane.Game.Tests.Dormant.Features.Events.Adventure;

public class AdventureTests
{
    /// <summary>
    /// These are day offsets for GameTime.AdvancingDays and not DayOfWeek values, which would be 1
    /// and 5.
    /// </summary>
    const int Monday = 0;
    const int Friday = 4;

    // Steps: w a won level, l a lost one, q a quit, s a start, k a skipped cooldown, m a check half an hour later, d the next
    // day.
    [Theory]
    [InlineData(Monday, "swwwww", AdventureChallengeState.InProgress, 0, 1, 150)]
    [InlineData(Monday, "swwwwwwwl", AdventureChallengeState.Available, 2, 1, 150)]
    [InlineData(Monday, "swwwwwwwq", AdventureChallengeState.Available, 0, 1, 150)]
    [InlineData(Monday, "swwwwwwwwwwwwwwwwwwwwwwsw", AdventureChallengeState.Completed, 0, 0, 1350)]
    [InlineData(Friday, "swwq", AdventureChallengeState.InProgress, 2, -1, 0)]
    [InlineData(Friday, "swwlsw", AdventureChallengeState.Cooldown, 0, -1, 0)]
    [InlineData(Friday, "swlm", AdventureChallengeState.Available, 0, -1, 0)]
    [InlineData(Friday, "swlksw", AdventureChallengeState.InProgress, 1, -1, 0)]
    [InlineData(Friday, "swwwwwwwm", AdventureChallengeState.Completed, 0, -1, 100)]
    [InlineData(Friday, "swwwwwwwd", AdventureChallengeState.Available, 0, -1, 100)]
    public void The_day_decides_the_challenge_and_results_move_it(
        int day, string steps, AdventureChallengeState state, int progress, int stageIndex, int earned)
    {
        using var stage = SaveStage.Start();
        GameTime.AdvancingDays = day;
        var manager = AdventureManager.Instance;
        manager.Initialize(new AdventureOptions(), new());
        // On Monday five wins finish stage 0 and pay 150, so seven wins leave progress 2 in stage
        // 1; a loss then keeps the 2 and a quit drops it to 0. On Friday it is the loss that costs
        // the progress and starts a cooldown, during which "sw" changes nothing, while a quit
        // keeps it.
        Dictionary<char, Action> actions = new()
        {
            ['w'] = manager.OnLevelCompleted,
            ['l'] = manager.OnLevelFailed,
            ['q'] = manager.OnLevelQuit,
            ['s'] = () => manager.StartChallenge(),
            ['k'] = manager.SkipCooldown,
            ['m'] = () => Check(TimeSpan.FromMinutes(30)),
            ['d'] = () => Check(TimeSpan.FromDays(1)),
        };
        foreach (var step in steps)
            actions[step]();

        var info = manager.GetProgressInfo();
        Assert.Equal((state, progress, stageIndex, earned),
            (manager.CurrentState, info.Current, info.Stage, AdventureUserData.TotalRewardsEarned));

        // The clock moves before the manager looks, so half an hour ends a cooldown but does not
        // reopen a completed Friday challenge. The next day does.
        void Check(TimeSpan later)
        {
            stage.Clock.Advance(later);
            manager.CheckForAvailableChallenge();
        }
    }

    /// <summary>
    /// Days 0 and 1 give 2, the same day twice stays at 1, and the jump from day 1 to day 4 starts
    /// again at 1.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 1)]
    [InlineData(1, 0, 0)]
    [InlineData(1, 0, 1, 4)]
    public void Streaks_count_as_days_in_a_row_until_a_long_gap(int streak, params int[] days)
    {
        using var stage = SaveStage.Start();
        foreach (var day in days)
        {
            GameTime.AdvancingDays = day;
            AdventureUserData.UpdateDailyWinStreak();
        }
        Assert.Equal(streak, AdventureUserData.DailyWinStreak);
    }

    [Fact]
    public void The_record_of_older_versions_is_brought_over()
    {
        using var stage = SaveStage.Start();
        QVPrefs.SetString("DidudivoRararezad_UserData", """{"totalStreakChallengesCompleted":4,"hasSeenTutorial":true}""");
        AdventureUserData.MigrateFromPlayerPrefs();
        // The count is read straight from the save file by its key, which proves that it was
        // stored there, and the old preference must be gone afterwards.
        Assert.Equal(
            (4, true), (SaveFileManager.Get("adv_totalStreakCompleted", 0, "adventure_data"), AdventureUserData.HasSeenTutorial));
        Assert.False(QVPrefs.HasKey("DidudivoRararezad_UserData"));
    }
}

/*
 * Plays the daily challenge and its calendar: stored records and keys, medals, streaks, the price
 * of past days, and milestones. Open starts a game at level 12 with the calendar showing, GoToDay
 * moves the date, and Win completes days through the controller without a board. Medals are read
 * and written through CalendarIOManager, while the streak and the total come from the controller's
 * UserInfo. Much rests on the order of steps, as when the day changes between starting a puzzle
 * and solving it.
 */
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.Foundation.OldFiles;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;
using static Kestrane.Game.Features.DailyChallenge.CalendarIOManager;
using Daily = Kestrane.Game.Features.DailyChallenge.DailyChallenge;

namespace Kestrane.Game.Tests.Features.DailyChallenge;

/// <summary>The tests' clock begins on 2 March 2026, at noon.</summary>
public class CalendarTests
{
    static DailyChallengeController Controller => DailyChallengeController.Instance;

    static int Streak => Controller.GetDailyChallengeWinStreak();

    [Fact]
    public void The_record_of_an_old_version_is_carried_over_and_its_file_removed()
    {
        using var game = WordStage.Start(atHome: true);
        var path = DailyChallengeSaveInfoHandler.GetModifiedFilePath();
        // The record is written in the old place first, so that the migration has something to
        // find; afterwards the new place must hold the 17 and the old file must be gone.
        FileSave.SaveEncrypted(FileType.Save, """{ "gamesCompletedTotal": 17 }""", path);

        DailyChallengeSaveInfoHandler.MigratePreSept2024Save();

        Assert.Equal((17, false), (DailyChallengeSaveInfoHandler.Load()!.gamesCompletedTotal, File.Exists(path)));
    }

    [Fact]
    public void The_oldest_record_is_carried_over_as_far_as_it_can_be_read()
    {
        // The error has to be announced here, because the test causes it on purpose.
        using var game = WordStage.Start(atHome: true).Expect("for: dailyChallengeWinStreak");
        var path = DailyChallengeSaveInfoHandler.GetOldModifiedFilePath();
        // The streak is a list where a number belongs, so that field fails and is logged, while
        // the 9 beside it must still come through.
        FileSave.SaveEncrypted(FileType.Save, """{ "dailyChallengeWinStreak": [], "gamesCompletedTotal": 9 }""", path);

        DailyChallengeSaveInfoHandler.MigratePreSept2024Save(checkForLegacySave: true);

        Assert.Equal((9, false), (DailyChallengeSaveInfoHandler.Load()!.gamesCompletedTotal, File.Exists(path)));
        Assert.Contains(game.Errors, line => line.Contains("for: dailyChallengeWinStreak"));
    }

    [Fact]
    public void A_start_before_the_saves_are_loaded_waits_for_the_stored_record()
    {
        // The first start leaves the controller alone so that a record can be stored; the restart
        // runs the same preparation with the flag set and calls Init too early.
        var startsEarly = false;
        using var stage = StartStage.Open(prepare: () =>
        {
            if (startsEarly)
                Controller.Init("", Daily.Instance);
        }).Until(() => SaveFileManager.IsLoaded);
        DailyChallengeSaveInfoHandler.Save(new() { gamesCompletedTotal = 17 });

        startsEarly = true;
        stage.Restart().Until(() => Controller.IsDailyChallengeInit);

        Assert.Empty(stage.Errors);
        // The 17 is checked in memory and in the file: an early start must neither begin with an
        // empty record nor write one over the stored record.
        Assert.Equal(17, Controller.UserInfo.gamesCompletedTotal);
        Assert.Equal(17, DailyChallengeSaveInfoHandler.Load()!.gamesCompletedTotal);
    }

    [Fact]
    public void Without_a_calendar_date_the_day_on_offer_is_played()
    {
        // Zeros in all three settings mean that no date has been chosen, so Play has to fall back
        // to today, 2 March.
        using var stage = WordStage.Start(level: 12);
        (GameSettings.Instance.calendarGameDay, GameSettings.Instance.calendarGameMonth) = (0, 0);
        GameSettings.Instance.calendarGameYear = 0;

        Controller.OnPlayClicked();
        stage.Seconds(0.5);

        Assert.Equal(Daily.GetDailyChallengeLevelForDate(new(2026, 3, 2)), MainController.Instance.GameLevel);
        stage.Solve().UntilSeen("Challenge Complete");
        Assert.Equal(1, GetDayMedal(new(2026, 3, 2)));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void The_calendar_opens_on_the_month_of_a_new_medal_until_the_next_day_and_counts_it_when_it_lands()
    {
        using var stage = Open().Tap("Previous month").Tap("Day 10").Tap("Play").Seconds(0.5);
        stage.Solve().UntilSeen("Challenge Complete").Seconds(1).Tap("Next").UntilSeen("Daily").Seconds(1);

        stage.Tap("Daily").Seconds(0.4);
        // The calendar opens on February, the month of the win, and still counts 0; the medal is
        // added to the count when it lands, within the next second.
        Assert.True(stage.Sees("February 2026") && stage.Sees("0/28"));
        Assert.True(stage.Seconds(1).Sees("1/28"));

        stage.Tap("Day 11").Tap("Play").Seconds(0.5);
        stage.Solve().UntilSeen("Challenge Complete").Seconds(1).Tap("Next").UntilSeen("Daily");
        // The day changes before the calendar is opened, so the second February win no longer
        // decides the month.
        GoToDay(stage, 1);
        Assert.True(stage.Seconds(1).Tap("Daily").Seconds(0.4).Sees("March 2026"));
    }

    [Fact]
    public void A_new_medal_lands_in_no_other_month()
    {
        using var stage = WordStage.Start(level: 12);
        // Day 1 exists in both months: February's has an older medal, while the new one belongs to
        // March. A medal matched by day number alone would be animated in February as well.
        PutWinCalendarGame(new(2026, 2, 1));
        Daily.Instance.JustWon = new(2026, 3, 1);
        Daily.Instance.OnButtonClick();
        stage.Seconds(0.4).Tap("Previous month").Seconds(0.2);
        Assert.All(Find.Below<Image>(stage.Element("Day 1")), part => Assert.Equal(1, part.Node.Scale.X));
    }

    /// <summary>
    /// Medal keys count days from zero, so 10 January gives 9 and 29 February gives 28. Padding in
    /// the progress keys is uneven: 5 October ends in 5, but 1 September ends in 01. Saved data is
    /// found by these exact strings, so a tidier format would lose it.
    /// </summary>
    [Theory]
    [InlineData("2025-01-10", "9012025", "20250110")]
    [InlineData("2025-09-01", "0092025", "20250901")]
    [InlineData("2024-10-05", "04102024", "2024105")]
    [InlineData("2028-02-29", "28022028", "20280229")]
    public void Stored_keys_keep_their_old_forms(DateTime day, string medal, string progress) =>
        Assert.Equal((medal, progress), (FormatAsMedalKey(day), DailyChallengeController.FormatAsSaveKey(day)));

    [Fact]
    public void A_streak_grows_once_a_day_and_ends_with_a_missed_one_while_the_game_stays_open()
    {
        using var stage = WordStage.Start(level: 9);
        // Winning today twice counts once, and yesterday adds to the total but not to the streak:
        // hence 1 and 2.
        Win(0, 0, -1);
        Assert.Equal((1, 2), (Streak, Controller.UserInfo.gamesCompletedTotal));

        GoToDay(stage, 1);
        Assert.True(Daily.Instance.IsFirstTimePlayingCurrentChallenge);
        Win(0);
        GoToDay(stage, 2);
        // Today is still open, so the streak of 2 holds without a win; the three completed days
        // are 1, 2 and 3 March.
        Assert.Equal((2, 3), (Streak, GetCompletedDays(3, 2026)));

        // 4 March passed without a win, which ends the streak. Filling that day in afterwards does
        // not join the streak up again, so it stays at 1.
        GoToDay(stage, 3);
        Assert.Equal(0, Streak);
        Win(0, -1);
        Assert.Equal(1, Streak);
    }

    [Fact]
    public void A_puzzle_that_is_solved_after_midnight_counts_for_its_own_day()
    {
        using var stage = Open();
        // A streak of 5 that was last extended yesterday lets the win below show up as 6.
        Controller.UserInfo.SetWinStreak(5, ClockHistory.Mark() - TimeSpan.TicksPerDay);
        stage.Tap("Play").Seconds(0.5);
        Assert.Null(MainController.Instance.Played.LeaveWarning);

        // Midnight turns today's puzzle into one of a past day while it is open, and from then on
        // leaving it carries a warning.
        stage.Clock.Advance(TimeSpan.FromDays(1));
        stage.Frames(2);
        Assert.NotNull(MainController.Instance.Played.LeaveWarning);
        // The game is killed ten frames after the last word, so the medal and the streak must be
        // stored by then and not when the closing screen is done.
        stage.Solve().Frames(10).Kill().UntilSeen("Level 13");
        Assert.Equal((1, 0, 6), (GetDayMedal(new(2026, 3, 2)), GetDayMedal(new(2026, 3, 3)), Streak));
    }

    [Fact]
    public void Leaving_in_the_second_after_the_last_word_wins_no_regular_level()
    {
        using var stage = Open().Tap("Play").Seconds(0.5);
        stage.Solve().Until(() => MainController.Instance.IsGameComplete);
        // The player goes home after the board is complete but before its screen has come; the win
        // must still go to the challenge, and the regular level must stay at 12.
        MainController.Instance.OnBackToHome();
        stage.UntilSeen("Challenge Complete");
        Assert.Equal(12, Prefs.UnlockedLevel);
    }

    [Fact]
    public void A_restored_board_that_is_solved_and_has_no_medal_completes()
    {
        using var stage = Open().Tap("Play").Seconds(0.5);
        // The words are saved without completing the puzzle, which leaves a full board and no
        // medal. No word is left to trace, so opening the puzzle must complete it.
        WordRegion.Instance.SaveFoundLevelWords(WordRegion.Instance.Lines.Select(line => line.Answer));
        stage.Restart().UntilSeen("Level 13");
        Daily.Instance.OnButtonClick();
        stage.Seconds(0.5).Tap("Play").UntilSeen("Challenge Complete");
        Assert.Equal(1, Streak);
    }

    [Fact]
    public void Future_days_are_locked_and_the_arrows_stop_at_the_first_and_the_present_month()
    {
        using var stage = Open();
        stage.Tap("Day 3");
        // Tapping tomorrow leaves the chosen day at 2, and in the present month there is no arrow
        // forward.
        Assert.Equal((2, false), (Controller.CurrentDailyChallengeDate.Day, stage.Sees("Next month")));
        // The loop ends when the arrow disappears, which must happen at January 2025 with its last
        // day chosen.
        while (stage.Sees("Previous month"))
            stage.Tap("Previous month").Seconds(0.3);
        Assert.Equal(new(2025, 1, 31), Controller.CurrentDailyChallengeDate);
    }

    /// <summary>
    /// A past day costs 36, so 35 is one coin short: the puzzle stays closed and the coins stay
    /// untouched.
    /// </summary>
    [Theory]
    [InlineData(35, false)]
    [InlineData(36, true)]
    public void A_past_day_costs_coins_begins_afresh_and_warns_who_leaves(int coins, bool isPlayed)
    {
        using var stage = Open();
        CurrencyController.SetBalance(coins);
        stage.Tap("Day 1");
        Daily.Instance.SaveDailyChallengeFoundLevelWords("", MainController.Instance.GameLevel);
        stage.Tap("Play").Seconds(0.5);
        Assert.Equal(
            (isPlayed, isPlayed ? 0 : coins), (!MainController.Instance.Played.IsProgress, CurrencyController.GetBalance()));
        if (!isPlayed)
            return;

        Assert.Equal(Daily.GetDailyChallengeLevelForDate(new(2026, 3, 1)), MainController.Instance.GameLevel);
        // A past day shows the "Paused" question on the way out, and after Enter the player must
        // still be in the puzzle.
        stage.Tap("Back").UntilSeen("Paused").Seconds(1).Press(Key.Enter).Seconds(1);
        Assert.True(!MainController.Instance.Played.IsProgress);
    }

    [Fact]
    public void A_past_day_that_is_won_is_not_sold_again()
    {
        using var stage = Open();
        PutWinCalendarGame(new(2026, 3, 1));
        // "Check" in place of an offer shows that the medal alone settles whether a day is for
        // sale.
        Assert.True(stage.Tap("Day 1").Sees("Check"));
    }

    [Theory]
    [InlineData(6, true)]
    [InlineData(2, false)]
    public void An_ad_that_is_watched_opens_a_past_day_also_when_it_runs_over_midnight(double seconds, bool isPlayed)
    {
        using var stage = WordStage.StartWithAds(level: 12);
        Daily.Instance.OnButtonClick();
        stage.Seconds(0.5).Tap("Day 1").Tap("Play for Free").Seconds(seconds);
        // The date moves while the ad is on screen. The reward must still open 1 March, the day
        // that was chosen, and not the day before the new date.
        GoToDay(stage, 1);
        stage.Tap("Close ad").Seconds(0.5);
        // Six seconds of the ad earn the puzzle and two do not; no coins are taken in either case.
        Assert.Equal(
            (isPlayed, 480),
            (MainController.Instance.GameLevel == Daily.GetDailyChallengeLevelForDate(new(2026, 3, 1)), CurrencyController.GetBalance()));
    }

    [Fact]
    public void A_past_day_that_an_ad_has_opened_outlives_the_game_until_the_player_leaves_it()
    {
        using var stage = WordStage.StartWithAds(level: 12);
        ChooseYesterday().Tap("Play for Free").UntilSeen("Reward received!").Kill().UntilSeen("Level 13");
        // The offer is gone after the kill, so the opened day was stored and need not be earned
        // again.
        Assert.False(ChooseYesterday().Sees("Play for Free"));

        stage.Tap("Play").Seconds(0.5).Tap("Back").UntilSeen("Paused").Seconds(1).Tap("OK").UntilSeen("Daily").Seconds(0.5);
        // Leaving through "OK" uses the opened day up, and the offer comes back.
        Assert.True(ChooseYesterday().Sees("Play for Free"));
        Assert.False(stage.Tap("Day 2").Seconds(0.5).Sees("Continue"));

        Stage ChooseYesterday()
        {
            Daily.Instance.OnButtonClick();
            return stage.Seconds(0.5).Tap("Day 1");
        }
    }

    /// <summary>
    /// February 2028 has 29 days, so the last row is a full month. It pays 360 + 240 + 180, and 480
    /// grows to 1260.
    /// </summary>
    [Theory]
    [InlineData(9, "")]
    [InlineData(10, "180")]
    [InlineData(20, "240 180")]
    [InlineData(29, "360 240 180")]
    public void Milestones_are_paid_once_each_and_the_highest_first(int days, string paid)
    {
        using var stage = WordStage.Start(level: 9);
        for (var day = 1; day <= days; day++)
            PutWinCalendarGame(new(2028, 2, day));
        // Each call pays one milestone at most and gives null when none is due. Four calls thus go
        // one past the three milestones; the nulls become empty strings, which Trim removes, and
        // Sum skips them.
        var coins = Enumerable.Range(0, 4)
            .Select(_ => DailyChallengeMilestoneRewards2026.CheckAndGrantMilestoneRewards(2, 2028)?.RewardCoins).ToList();
        Assert.Equal((paid, 480 + coins.Sum()), (string.Join(' ', coins).Trim(), (int?)CurrencyController.GetBalance()));
    }

    [Fact]
    public void Each_year_pays_its_own_milestones()
    {
        using var stage = WordStage.Start(level: 9);
        // The same month of two years is won up to ten days. Bronze must come for both, so what
        // has been paid has to be kept by year and not by month alone.
        foreach (var day in Enumerable.Range(1, 10))
        {
            PutWinCalendarGame(new(2026, 2, day));
            PutWinCalendarGame(new(2027, 2, day));
        }

        Assert.Equal(
            ("Bronze", "Bronze"),
            (DailyChallengeMilestoneRewards2026.CheckAndGrantMilestoneRewards(2, 2026)?.Name,
                DailyChallengeMilestoneRewards2026.CheckAndGrantMilestoneRewards(2, 2027)?.Name));
    }

    [Fact]
    public void The_tenth_win_brings_the_bronze_trophy()
    {
        using var stage = WordStage.Start(level: 12);
        GoToDay(stage, 15);
        // Nine days count as won, so the puzzle solved below is the tenth and brings 180.
        DailyChallengeOptions.DaysWon = 9;
        Daily.Instance.OnButtonClick();
        stage.Seconds(0.5).Tap("Play").Seconds(0.5).Solve().UntilSeen("Challenge Complete").Seconds(1);
        // The coins are booked at once, while the screen goes on showing the old 480 until the
        // trophy has been accepted.
        Assert.Equal((480 + 180, true), (CurrencyController.GetBalance(), stage.Sees("480")));
        stage.Tap("Next").UntilSeen("OK").Seconds(0.5).Tap(stage.PointOf("OK"));
        // A tap this soon after "OK" appears must not close the trophy, and the new balance
        // follows later.
        Assert.True(stage.Seconds(0.5).Sees("OK"));
        stage.UntilSeen("660");
    }

    /// <summary>
    /// Level 12 is the stored number; the screen calls it "Level 13", which is the text the tests
    /// wait for after a restart. The half second lets the calendar finish opening.
    /// </summary>
    static Stage Open()
    {
        var stage = WordStage.Start(level: 12);
        Daily.Instance.OnButtonClick();
        return stage.Seconds(0.5);
    }

    /// <summary>
    /// The shift is set, not added: it counts from the clock's own day, so calls with 1, 2 and 3
    /// give three days in a row. The frames let the game notice the change.
    /// </summary>
    static void GoToDay(Stage stage, int shift)
    {
        GameTime.AdvancingDays = shift;
        stage.Frames(2);
    }

    /// <summary>
    /// The offsets count from the controller's Today, which GoToDay moves, and the days are won in
    /// the order given.
    /// </summary>
    static void Win(params int[] daysFromToday)
    {
        foreach (var days in daysFromToday)
        {
            Controller.OnNewDateSelected(DailyChallengeController.Today.AddDays(days));
            Controller.OnDailyChallengeCompleted(deleteSavedFile: false, sendDefaultEvents: true);
        }
    }
}

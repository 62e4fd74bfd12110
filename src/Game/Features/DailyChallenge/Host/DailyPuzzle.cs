/*
 * Describes the chosen day's puzzle to the game screen as a PlayedLevel: its texts, found words,
 * win display and reports. Start resumes the begun level or chooses one. OnSolved then records the
 * win and pays a milestone in one transaction, and OnWon only decides whether the calendar opens
 * afterwards. Medals and found words are kept elsewhere, so most members look them up afresh
 * through DailyChallenge and CalendarIOManager.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.DailyChallenge.Screens;
using Kestrane.Game.Features.DailyChallenge.Screens.Calendar;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Features.DailyChallenge.Host;

/// <summary>The chosen day's puzzle, as the game screen plays it.</summary>
sealed class DailyPuzzle : PlayedLevel
{
    public override string Title => "Daily \n Challenge";

    public override string HintPrefix => day + " ";

    public override string FoundWords
    {
        get => DailyChallenge.Instance.GetDailyChallengeFoundLevelWords();
        set => DailyChallenge.Instance.SaveDailyChallengeFoundLevelWords(value, Level);
    }

    public override bool IsWon => CalendarIOManager.GetDayMedal(Day) > 0;

    /// <summary>
    /// Under Is2026, a day other than today that is not yet won warns as well, even without the
    /// paid mark.
    /// </summary>
    public override string? LeaveWarning =>
        CalendarButtonController2026.IsPaidPastPuzzle || (MainController.Is2026 && !IsWon && !CalendarIOManager.IsToday(Day))
            ? "If you quit the game you will lose your progress and you will have to unlock the Daily Puzzle for that date again!"
            : null;

    public override string WinTitle => "Challenge Complete";

    public override string WinNote => $"{CalendarIOManager.GetCompletedDays(Day.Month, Day.Year)} this month";

    public override string WinPicture => "DailyChallenge/Medal";

    public override string WinInscription =>
        DailyChallengeController.Instance.GetDailyChallengeDateString(withStreak: false, "", useLocalization: false);

    /// <summary>The month's next trophy, or the one that this medal has brought.</summary>
    public override WinGoal? WinGoal
    {
        get
        {
            var won = CalendarIOManager.GetCompletedDays(Day.Month, Day.Year);
            // Takes the lowest trophy not yet passed: 10 wins still show Bronze as reached, while
            // 11 show Silver as next, 11 of 20. Gold equals the month's length, so First finds a
            // match as long as the wins do not exceed it.
            var next = DailyChallengeMilestoneRewards2026.Of(Day.Month, Day.Year).First(trophy => trophy.NumDays >= won);
            return new(won < next.NumDays ? "Next trophy" : next.Headline, won, next.NumDays, next.Trophy);
        }
    }

    static DateTime Day => DailyChallengeController.Instance.CurrentDailyChallengeDate;

    /// <summary>
    /// Fixed when the puzzle is created, so hints and reports keep one date, whereas Day asks the
    /// controller each time.
    /// </summary>
    readonly string day = GameSettings.Instance.GetCurrentDailyChallengeDate();

    /// <param name="begun">The level that the player has begun; null for a fresh one.</param>
    public static void Start(GameLevel? begun) =>
        MainController.Instance.StartDailyChallengeLevel(new DailyPuzzle
        {
            Level = begun ?? ChooseLevel(),
            IsResumed = begun is not null,
        });

    // With the last word, not with the celebration: a player who quits in between keeps the medal.
    public override void OnSolved() => SaveTransaction.Run(() =>
    {
        // Has to come before the completion, because IsWon reads the medal. A day that already had
        // one leaves JustWon null.
        DailyChallenge.Instance.JustWon = IsWon ? null : Day;
        DailyChallengeController.Instance.OnDailyChallengeCompleted(deleteSavedFile: false, sendDefaultEvents: true);
        // Once solved there is no paid attempt left to lose, so the mark no longer causes a
        // warning.
        CalendarButtonController2026.IsPaidPastPuzzle = false;
        // Runs after the completion so that this win counts towards the milestone. Without a new
        // milestone, Prize stays untouched.
        if (DailyChallengeMilestoneRewards2026.CheckAndGrantMilestoneRewards(Day.Month, Day.Year) is { } milestone)
            Prize = (milestone.RewardCoins, () => new MilestoneWindow(milestone).Open());
    });

    /// <summary>
    /// DailyChallengeFeature reads this flag at the next level start; under the 2026 update it is
    /// set to false.
    /// </summary>
    public override void OnWon() => DailyChallenge.Instance.ShouldOpenCalendarScreen = !ExperimentHelper.IsUpdate2026Enabled();

    public override void Describe(LevelReport report)
    {
        // For 20261005, a start reports the date in Detail and a resume reports it in Mode. Help
        // clears Detail, and other moments keep the Mode they came with.
        report.DaysCompleted = DailyChallenge.GetCurrentDailyChallengeCompletedDays();
        (report.Mode, report.Detail) = report.Moment switch
        {
            LevelMoment.Started => ("daily_challenge", "daily_challenge" + day),
            LevelMoment.Resumed => ("daily_challenge" + day, "daily_challenge_loaded"),
            LevelMoment.Helped => ("daily_challenge+" + day, null),
            _ => (report.Mode, "daily_challenge" + day),
        };
    }

    public override void OnLeft() => CalendarButtonController2026.IsPaidPastPuzzle = false;

    static GameLevel ChooseLevel()
    {
        var levels = QVGameManager.Instance.Levels;
        var day = GameSettings.Instance.GameDate;
        // The random level is the fallback both without the update and for a date that yields no
        // level.
        return (ExperimentHelper.IsUpdate2026Enabled() ? DailyChallenge.GetDailyChallengeLevelForDate(day) : null)
            ?? Utils.Load(Rng.Shared.Range(levels.Count / 2, levels.Count));
    }
}

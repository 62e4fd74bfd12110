/*
 * Describes the chosen day's puzzle as a ModePuzzle, while a class of the same name in the Host
 * namespace does so as a PlayedLevel. Start takes the level already begun or chooses one, and
 * hands the puzzle to MainController. Found words, the win and the count of days go through
 * DailyChallenge and its controller, so the puzzle holds no progress itself.
 */
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Levels;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>The chosen day's puzzle, as the game screen plays it.</summary>
sealed class DailyPuzzle : ModePuzzle
{
    public override string FoundWords
    {
        get => DailyChallenge.Instance.CurrentDailyChallengeFoundWords;
        set => DailyChallenge.Instance.SaveDailyChallengeFoundLevelWords(value, Level);
    }

    /// <summary>
    /// Only a past puzzle that was paid for has a warning, since leaving clears the payment mark in
    /// OnLeft.
    /// </summary>
    public override string? LeaveWarning =>
        CalendarButtonController2026.IsPaidPastPuzzle
            ? "If you quit the game you will lose your progress and you will have to unlock the Daily Puzzle for that date again!"
            : null;

    public override string WinNote => $"{DailyChallenge.GetCurrentDailyChallengeCompletedDays()} this month";

    /// <param name="begun">The level that the player has begun; null for a fresh one.</param>
    public static void Start(GameLevel? begun) =>
        MainController.Instance.StartDailyChallengeLevel(new DailyPuzzle
        {
            Level = begun ?? ChooseLevel(),
            Title = "Daily Challenge",
            Key = GameSettings.Instance.GetCurrentDailyChallengeDate(),
            IsResumed = begun is not null,
        });

    public override void OnWon() =>
        DailyChallengeController.Instance.OnDailyChallengeCompleted(deleteSavedFile: false, sendDefaultEvents: true);

    public override void OnLeft() => CalendarButtonController2026.IsPaidPastPuzzle = false;

    static GameLevel ChooseLevel()
    {
        var (day, levels) = (GameSettings.Instance, QVGameManager.Instance.Levels);
        // Without the 2026 update, or when the date yields no level, a random one comes from the
        // upper half: with 1000 levels the draw begins at 500.
        return (ExperimentHelper.IsUpdate2026Enabled()
            ? DailyChallenge.GetDailyChallengeLevelForDate(day.GetGameDay(), day.GetGameMonth(), day.GetGameYear())
            : null)
            ?? Utils.Load(Rng.Shared.Range(levels.Count / 2, levels.Count));
    }
}

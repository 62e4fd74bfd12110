using Kestrane.Game.DailyChallenges;
using Kestrane.Game.Progression;
using Kestrane.Game.Startup;

namespace Kestrane.Game.WordGame;

/// <content>The daily puzzle, which borrows the table. The player's level waits for them as they left it.</content>
public sealed partial class MainController
{
    /// <summary>Whether a daily puzzle is on the table.</summary>
    public bool IsDailyChallenge { get; private set; }

    /// <summary>Whether the calendar of the puzzles lies over the screen.</summary>
    public bool IsCalendarOpen { get; private set; }

    /// <summary>Opens the way to the daily puzzles.</summary>
    public void OnDailyChallengeIconClick()
    {
        DailyChallenge.Instance.OnButtonClick();
        Sound.Play(Sound.Others.MenuOpen, 0.6f);
    }

    /// <summary>Puts a daily puzzle on the table.</summary>
    /// <param name="level">One that was begun, with the words that were found; none for the chosen day's.</param>
    public void StartDailyChallengeLevel(GameLevel? level)
    {
        if (IsOnHomeScreen)
            ShowHome(false);
        IsDailyChallenge = levelLoadedOnce = needsLevelReload = true;
        GameLevel = level ?? ChooseDailyChallenge();
        UpdateLevelNumberText();
        PutOnTable(isPreviouslyLoadedDC: level is not null);
        if (level is null)
            DailyChallenge.Instance.SaveDailyChallengeFoundLevelWords("", GameLevel);
        else if (Canvas.Board.GetIncompleteWords().Count == 0)
            ToastController.Send("You have solved today's puzzle. The next one comes tomorrow!", 3);
    }

    /// <summary>Leaves the puzzle in the old interface, where there is no home screen to go back to.</summary>
    public void CloseDailyChallenge()
    {
        OnDailyChallengeComplete();
        Sound.Play(Sound.Others.MenuExit);
    }

    /// <summary>Goes on after the puzzle, with a fresh screen.</summary>
    public void OnDailyChallengeComplete()
    {
        EndDailyChallenge();
        Reload();
    }

    static GameLevel ChooseDailyChallenge()
    {
        var (day, levels) = (GameSettings.Instance, QVGameManager.Instance.Levels);
        return (ExperimentHelper.IsUpdate2026Enabled()
            ? DailyChallenge.GetDailyChallengeLevelForDate(day.GetGameDay(), day.GetGameMonth(), day.GetGameYear())
            : null)
            ?? Utils.Load(Rng.Shared.Range(levels.Count / 2, levels.Count));
    }

    void EndDailyChallenge() => IsDailyChallenge = CalendarButtonController2026.IsPaidPastPuzzle = false;
}

using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.WordGame;

/// <content>The daily puzzle, which borrows the game screen. The regular level keeps its progress meanwhile.</content>
public sealed partial class MainController
{
    /// <summary>The puzzle on the game screen; null while that is the player's level.</summary>
    public ModePuzzle? Puzzle { get; private set; }

    public bool IsDailyChallenge => Puzzle is not null;

    /// <summary>Whether found words count for anything beside the board. Those of a puzzle that was won before do not.</summary>
    public bool PaysForWords => Puzzle is not { IsWon: true };

    /// <summary>Whether the calendar of the puzzles lies over the screen.</summary>
    public bool IsCalendarOpen { get; set; }

    /// <summary>Opens the calendar of daily puzzles.</summary>
    public void OnDailyChallengeIconClick()
    {
        if (ExperimentHelper.TryOpen(Destination.Calendar))
            Sound.Play(Sound.Others.MenuOpen, 0.6f);
    }

    /// <summary>Puts a puzzle on the game screen.</summary>
    public void StartDailyChallengeLevel(ModePuzzle puzzle)
    {
        if (IsOnHomeScreen)
            OnPlayFromHomeScreen(forDailyChallenge: true);
        levelLoadedOnce = needsLevelReload = true;
        (Puzzle, GameLevel) = (puzzle, puzzle.Level);
        UpdateLevelNumberText();
        // The same puzzle comes round again, and its extra words count anew.
        if (puzzle is { IsResumed: false, IsWon: false })
            Prefs.SetExtraWords(0, 0, StoredLevel, []);
        ShowOnBoard(puzzle.IsResumed);
        if (!puzzle.IsResumed)
            puzzle.FoundWords = "";
        else if (puzzle.IsWon && Canvas.Board.GetIncompleteWords().Count == 0)
            ToastController.Send("You have solved this puzzle.", 3);
    }

    /// <summary>Leaves the puzzle in the classic interface, where there is no home screen to go back to.</summary>
    public void CloseDailyChallenge()
    {
        if (IsGameComplete)
            return;
        OnDailyChallengeComplete();
        Sound.Play(Sound.Others.MenuExit);
    }

    /// <summary>Ends the puzzle and reloads the scene.</summary>
    public void OnDailyChallengeComplete()
    {
        EndDailyChallenge();
        Reload();
    }

    void EndDailyChallenge()
    {
        Puzzle?.OnLeft();
        Puzzle = null;
    }
}

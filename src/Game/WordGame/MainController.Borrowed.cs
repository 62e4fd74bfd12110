using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.WordGame;

/// <content>Levels that borrow the game screen, such as the daily puzzle. The player's own keeps its progress meanwhile.</content>
public sealed partial class MainController
{
    /// <summary>Whether the calendar of the puzzles lies over the screen.</summary>
    public bool IsCalendarOpen { get; set; }

    /// <summary>Opens the calendar of daily puzzles.</summary>
    public void OnDailyChallengeIconClick()
    {
        if (ExperimentHelper.TryOpen(Destination.Calendar))
            Sound.Play(Sound.Others.MenuOpen, 0.6f);
    }

    /// <summary>Lends the game screen to another level; the player's own waits.</summary>
    public void Lend(PlayedLevel level)
    {
        if (IsOnHomeScreen)
            OnPlayFromHomeScreen(forDailyChallenge: true);
        if (!level.IsResumed)
        {
            level.FoundWords = "";
            Prefs.SetExtraWords(0, 0, level.StoredIndex, []);
        }
        Show(level);
        if (level is { IsResumed: true, IsWon: true } && Canvas.Board.GetIncompleteWords().Count == 0)
            ToastController.Send("You have solved this puzzle.", 3);
    }

    /// <summary>Puts a daily puzzle on the game screen.</summary>
    public void StartDailyChallengeLevel(PlayedLevel puzzle) => Lend(puzzle);

    /// <summary>Leaves it in the classic interface, where there is no home screen to go back to.</summary>
    public void CloseDailyChallenge()
    {
        if (IsGameComplete)
            return;
        OnDailyChallengeComplete();
        Sound.Play(Sound.Others.MenuExit);
    }

    /// <summary>Ends it, and reloads the scene.</summary>
    public void OnDailyChallengeComplete()
    {
        Played.OnLeft(); // It stays on the board until the scene is gone: a word that is traced meanwhile is its own.
        Reload();
    }

    void TakeBack()
    {
        if (Played.IsProgress)
            return;
        Played.OnLeft();
        Played = RegularLevel.Waiting(Level);
    }
}

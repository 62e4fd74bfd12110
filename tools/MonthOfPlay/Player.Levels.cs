/*
 * Solves boards and finds the way out of them. Solve traces words until the win screen is on top
 * and leaves that screen in visited, where LeaveWinScreen expects it. WinLevel adds the check that
 * progress has moved by exactly one, which the daily puzzle goes without. "Next" leads from one
 * won level to the following one, so PlayLevels touches "Play" just once.
 */
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.MonthOfPlay;

/// <content>The word game.</content>
sealed partial class Player
{
    static bool IsAtBoard => MainController.Available && MainController.Instance.IsPlaying && Find.First<Fader>() is null;

    static bool IsWinScreen(QVModal? window) => window is Dialog { DialogType: DialogType.Win };

    /// <summary>From the home screen and back to it.</summary>
    int PlayLevels(int count)
    {
        Touch("Play");
        for (var level = 0; level < count; level++)
            WinLevel();
        GoHome();
        return count;
    }

    void PlayDailyPuzzle()
    {
        Touch("Daily");
        Await("the calendar", () => (visited = Top) is not null);
        stage.Seconds(1);
        Glance();
        Touch("Play");
        Solve();
        LeaveWinScreen();
        diary.Note(Deed.Daily);
        LookAround();
    }

    void GoHome()
    {
        Settle();
        Touch("Back");
        LookAround();
    }

    void WinLevel()
    {
        var level = Prefs.UnlockedLevel;
        Solve();
        if (random.Next(4) == 0)
            Settle(seconds: 6);
        LeaveWinScreen();
        stage.QVAssert(Prefs.UnlockedLevel == level + 1, "a won level opens the next one");
        diary.Note(Deed.Win);
        check();
    }

    void Solve()
    {
        Settle();
        Await("the board", () => IsAtBoard);
        // One level in three tries a booster: the wand one time in twelve, the bulb one in four.
        // It is noted only if the button was within reach.
        if (random.Next(3) == 0 && TryTouch(random.Next(4) == 0 ? "Wand" : "Bulb"))
            diary.Note(Deed.Booster);
        Await("the level's end", () =>
        {
            // The condition does the work itself: each round it traces the first word still
            // incomplete, so words completed in the meantime are passed over.
            if (IsAtBoard && WordRegion.Instance.GetIncompleteWords() is [var line, ..])
                Trace(line.Answer);
            return IsWinScreen(Top);
        });
        visited = Top;
        stage.Seconds(0.5);
        Glance();
    }

    void Trace(string word)
    {
        var points = stage.PointsOf(word);
        stage.Press(points[0]);
        foreach (var point in points[1..])
            stage.Move(point);
        stage.Release(points[^1]);
    }

    void LeaveWinScreen()
    {
        var screen = visited!;
        Settle(seconds: 0);
        // If no ad is on offer, the failed touch falls through to "Next".
        if (random.Next(15) == 0 && TryTouch("Watch an ad"))
            diary.Note(Deed.Ad);
        else
            Touch("Next");
        Await("the way on from the won level", () => screen.IsDestroyed);
        visited = null;
    }
}

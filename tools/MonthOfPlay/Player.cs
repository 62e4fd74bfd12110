using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.MonthOfPlay;

/// <summary>Somebody who plays every evening. They know the words and where pieces belong, but act by touch alone.</summary>
/// <param name="stage">The game.</param>
/// <param name="random">Their whims.</param>
/// <param name="diary">Takes what they do.</param>
/// <param name="check">Called whenever something is over and the game has come to rest.</param>
sealed partial class Player(Stage stage, Random random, Diary diary, Action check)
{
    const int StoryLevels = 2;
    const int ShoppingDay = 4;

    static bool IsInRoom => Scenes.Active.Name == SceneNames.Story;

    /// <summary>Begins and ends on the home screen.</summary>
    public void SpendEvening(int day)
    {
        seenToday.Clear();
        LookAround();
        CheckIn();
        if (day == ShoppingDay)
            BuyStarterPack();
        if (day % 3 == 0)
            PlayDailyPuzzle();
        JoinRun();
        JoinCup();

        // While events are still to come, the home screen is looked at after every level.
        var levels = Prefs.UnlockedLevel < Timetable.LastUnlock ? 10 : random.Next(6, 11);
        while (levels > 0)
            levels -= PlayLevels(Prefs.UnlockedLevel < Timetable.LastUnlock ? 1 : Math.Min(levels, 4));
        VisitStory();
        LayPieces();
        ClaimPass();
        OpenPacks();
    }

    void LookAround()
    {
        Settle(seconds: 2.5);
        Glance();
        Timetable.Check(stage, IsInRoom);
        check();
    }
}

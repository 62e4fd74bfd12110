using Kestrane.Game.Core.Play.Progress;
using static System.DayOfWeek;

namespace Kestrane.MonthOfPlay;

/// <summary>When players are promised each event. It is written down here, not read from the game that is checked.</summary>
static class Timetable
{
    /// <summary>With so many levels won, all events are open.</summary>
    public const int LastUnlock = 35;

    static readonly DayOfWeek[] allWeek = Enum.GetValues<DayOfWeek>();

    // Between two runs the run's entry stays, and counts down to the next.
    static readonly (string Entry, int LevelsWon, DayOfWeek[] Days, bool IsOnlyInRoom)[] events =
    [
        ("Run", 16, allWeek, false),
        ("Treasure", 18, [Monday, Tuesday, Wednesday, Thursday], true),
        ("Jigsaw", 19, [Friday, Saturday, Sunday], false),
        ("Cards", 25, allWeek, false),
        ("Rori Zedu", 30, allWeek, false),
        ("Cup", LastUnlock, allWeek, false),
    ];

    static DayOfWeek Today => GameTime.UtcNow.DayOfWeek;

    /// <summary>Fails unless a finger reaches the entries of exactly the events that are on.</summary>
    public static void Check(Stage stage, bool isInRoom)
    {
        var inReach = stage.Pressables.Where(node => node.IsInSight).Select(node => node.Name).ToHashSet();
        foreach (var (entry, levelsWon, days, isOnlyInRoom) in events)
        {
            var isOn = Prefs.UnlockedLevel >= levelsWon && days.Contains(Today) && (isInRoom || !isOnlyInRoom);
            if (inReach.Contains(entry) != isOn)
                throw new InvalidOperationException($"The entry '{entry}' {(isOn ? "is missing" : "should not be there")}.");
        }
    }

    /// <summary>A new run begins on Mondays and Fridays, and none can be joined on Thursdays.</summary>
    public static void CheckRun(bool isOffered)
    {
        if (isOffered ? Today is Thursday : Today is Monday or Friday)
            throw new InvalidOperationException($"A run {(isOffered ? "is" : "is not")} offered on a {Today}.");
    }
}

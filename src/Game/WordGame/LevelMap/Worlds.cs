using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.WordGame.LevelMap;

/// <summary>The list of levels in ten equal stretches. What is played past its end belongs to the last.</summary>
static class Worlds
{
    public const int Count = 10;

    /// <summary>Players who have gone past the end of the list still find their level.</summary>
    public static int LevelCount => Math.Max(QVGameManager.Instance.Levels.Count, Prefs.UnlockedLevel + 1);

    public static int Unlocked => Of(Prefs.UnlockedLevel);

    static int Length => (QVGameManager.Instance.Levels.Count + Count - 1) / Count;

    public static int Of(int level) => Math.Min(level / Length, Count - 1);

    /// <summary>The number of the background that stands for a world.</summary>
    public static int LandscapeOf(int world) => world % Background.Names.Count + 1;

    public static (int First, int Count) LevelsOf(int world) => (world * Length, world < Count - 1 ? Length : LevelCount - world * Length);
}

using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.WordGame.LevelMap;

/// <summary>The list of levels in ten equal stretches.</summary>
static class Worlds
{
    public const int Count = 10;

    /// <summary>Players who have gone past the end of the list still find their level.</summary>
    public static int LevelCount => Math.Max(QVGameManager.Instance.Levels.Count, Prefs.UnlockedLevel + 1);

    public static int Unlocked => Of(Prefs.UnlockedLevel);

    static int Length => (LevelCount + Count - 1) / Count;

    public static int Of(int level) => level / Length;

    /// <summary>The number of the background that stands for a world.</summary>
    public static int LandscapeOf(int world) => world % Background.Names.Count + 1;

    public static (int First, int Count) LevelsOf(int world) => (world * Length, Math.Min(Length, LevelCount - world * Length));
}

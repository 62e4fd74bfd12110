using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.WordGame.LevelMap;

/// <summary>The list of levels in ten equal stretches.</summary>
static class Worlds
{
    public const int Count = 10;

    /// <summary>Players who have gone past the end of the list still find their level.</summary>
    public static int LevelCount => Math.Max(QVGameManager.Instance.Levels.Count, Prefs.UnlockedLevel + 1);

    public static int Unlocked => Prefs.UnlockedLevel / Length;

    static int Length => (LevelCount + Count - 1) / Count;

    public static (int First, int Count) LevelsOf(int world) => (world * Length, Math.Min(Length, LevelCount - world * Length));
}

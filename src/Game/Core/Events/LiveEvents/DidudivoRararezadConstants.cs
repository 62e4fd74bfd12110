using Kestrane.Game.Core.Play.Progress;

namespace Kestrane.Game.Core.Events.LiveEvents;

/// <summary>What the live events count with where the game says nothing else.</summary>
public static class DidudivoRararezadConstants
{
    public const int BASE_POINTS_PER_WIN = 3;

    /// <summary>The story's level.</summary>
    public static int GetPlayerLevel() => Prefs.UnlockedLevel + 1;
}

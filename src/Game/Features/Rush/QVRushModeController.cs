namespace Kestrane.Game.Features.Rush;

/// <summary>Runs the rush. There is none yet, so none ever goes on.</summary>
public static class QVRushModeController
{
    /// <summary>Whether a rush can be played at all.</summary>
    public static bool Ready => false;

    public static bool HasRushModeStarted => Ready && RushModePrefs.HasRushModeStarted;

    /// <summary>Whether the rush that goes on is the first one since the game was started.</summary>
    public static bool IsRushModeRestarted => false;

    /// <summary>Counts found words.</summary>
    public static void OnRushScored(int scoreGranted)
    {
        if (!Ready)
            Log.Info("[RushMode] not ready for rush game");
    }
}

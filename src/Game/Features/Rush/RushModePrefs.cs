namespace Kestrane.Game.Features.Rush;

/// <summary>What is stored of the rush: a game for as many words as possible within a time.</summary>
public static class RushModePrefs
{
    /// <summary>Whether one goes on, as far as it was stored.</summary>
    public static bool HasRushModeStarted
    {
        get => QVPrefs.GetBool("HasStartedRush");
        set => QVPrefs.SetBool("HasStartedRush", value);
    }
}

namespace Kestrane.Game.Core.Classic;

/// <content>Timestamps of rate-limited actions.</content>
public static partial class CUtils
{
    /// <summary>Seconds since 1970.</summary>
    public static double GetCurrentTime() => (GameTime.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Notes that something was done now.</summary>
    public static void SetActionTime(string action) => CPlayerPrefs.SetDouble(ActionKey(action), GetCurrentTime());

    public static double GetActionTime(string action) => CPlayerPrefs.GetDouble(ActionKey(action));

    /// <summary>Seconds since something was done; 0 if it never was.</summary>
    public static double GetActionDeltaTime(string action) =>
        CPlayerPrefs.HasKey(ActionKey(action)) ? GetCurrentTime() - GetActionTime(action) : 0;

    /// <summary>Whether something may be done again. Nobody waits for a time that a wrong clock has noted ahead.</summary>
    /// <param name="action">What.</param>
    /// <param name="period">Seconds that must be between two times.</param>
    /// <param name="availableFirstTime">Whether the first time may be at once; if not, the wait begins here.</param>
    public static bool IsActionAvailable(string action, int period, bool availableFirstTime = true)
    {
        if (CPlayerPrefs.HasKey(ActionKey(action)))
            return (int)GetActionDeltaTime(action) is var seconds && (seconds < 0 || seconds >= period);
        if (!availableFirstTime)
            SetActionTime(action);
        return availableFirstTime;
    }

    static string ActionKey(string action) => $"{action}_time";
}

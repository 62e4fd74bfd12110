namespace Kestrane.Game.Foundation.Diagnostics;

/// <summary>Reports failures to those who mend them. No crash reporter listens yet, so they stand in the log.</summary>
public static class FirebaseLog
{
    public static void Error(string message) => Log.Error(message);
}

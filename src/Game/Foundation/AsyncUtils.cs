namespace Kestrane.Game.Foundation;

/// <summary>Helpers for work that does not end in this frame.</summary>
public static class AsyncUtils
{
    /// <summary>Runs an action elsewhere; a failure is logged, and the task ends as completed all the same.</summary>
    public static Task TryTaskRun(Action action) => Task.Run(() => Log.Guard("[AsyncUtils]", action));
}

/// <summary>Waits until a condition holds or game time has run out.</summary>
public sealed class WaitUntilWithTimeout(Func<bool> condition, int seconds) : IWait
{
    readonly double end = Time.Now + seconds;

    public bool IsOver => condition() || Time.Now >= end;
}

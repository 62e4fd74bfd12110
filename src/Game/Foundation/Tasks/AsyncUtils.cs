namespace Kestrane.Game.Foundation.Tasks;

/// <summary>Helpers for work that does not end in this frame.</summary>
public static class AsyncUtils
{
    /// <summary>Runs an action elsewhere; a failure is logged, and the task ends as completed all the same.</summary>
    public static Task TryTaskRun(Action action) => Task.Run(() => Log.Guard("[AsyncUtils]", action));
}

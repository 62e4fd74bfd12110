namespace Kestrane.Game.Foundation.Tasks;

/// <summary>Running work in the background.</summary>
public static class AsyncUtils
{
    /// <summary>Runs an action on the thread pool; an exception is logged, and the task still completes successfully.</summary>
    public static Task TryTaskRun(Action action) => Task.Run(() => Log.Guard("[AsyncUtils]", action));
}

using System.Diagnostics;

namespace Kestrane.Game.Foundation.Tasks;

/// <summary>Continues tasks on the main thread.</summary>
public static class QVTaskExtensions
{
    /// <summary>Continues on the main thread, in the first frame after the task has ended, however it ended.</summary>
    public static void ThenOnMain<TTask>(this TTask? task, Action<TTask>? then)
        where TTask : Task
    {
        if (task is null)
            Log.Error($"ThenOnMain was called with a null task! Not enqueuing action! Stacktrace: {new StackTrace()}");
        else if (then is null)
            Log.Error($"ThenOnMain was called with a null action! Not enqueuing action! Stacktrace: {new StackTrace()}");
        else
            MainThread.Post(task, then);
    }
}

using System.Diagnostics;

namespace Kestrane.Game.Foundation.Tasks;

/// <summary>Runs callbacks from other threads on the main thread. An exception is logged and does not stop the others.</summary>
public static class MainThreadDispatcher
{
    /// <summary>Runs an action in the next frame.</summary>
    public static void Enqueue(Action? task)
    {
        if (task is null)
            Log.Error($"Enqueue was called with a null task! Not enqueuing action! Stacktrace: {new StackTrace()}");
        else
            MainThread.Post(task.WithContextLogging());
    }

    /// <summary>Runs an action after seconds of game time. Call it on the main thread.</summary>
    public static void Enqueue(Action? task, float delay)
    {
        if (task is null)
            Log.Info($"Enqueue was called with a null task! Not enqueuing action! Stacktrace: {new StackTrace()}");
        else
            Waiter.Instance.Schedule(delay, () => MainThread.Post(task.WithContextLogging()));
    }

    /// <summary>Survives scene changes, so that no delayed action is lost.</summary>
    sealed class Waiter : Singleton<Waiter>;
}

using System.Diagnostics;

namespace Kestrane.Game.Foundation.Tasks;

/// <summary>Brings the answers of outside services to the main thread. Work that fails is logged and stops nothing else.</summary>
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

    /// <summary>Outlives the scenes, so that no delayed action is lost with one.</summary>
    sealed class Waiter : Singleton<Waiter>;
}

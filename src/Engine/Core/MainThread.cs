namespace Kestrane.Engine.Core;

/// <summary>Runs work from other threads on the game's main thread, in order, at the start of the next frame.</summary>
/// <remarks>
/// A frame handles only what was queued when it began, so work that queues more work cannot hold it up. No work runs
/// while the lock is held.
/// </remarks>
public static class MainThread
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>True on the thread that steps the running game.</summary>
    public static bool IsCurrent => state.Value.ThreadId == Environment.CurrentManagedThreadId;

    /// <summary>Queues an action for the next frame.</summary>
    public static void Post(Action action)
    {
        var queues = state.Value;
        lock (queues.Gate)
            queues.Actions.Enqueue(action);
    }

    /// <summary>Queues an action for the first frame after <paramref name="task"/> has ended, however it ended.</summary>
    public static void Post<TTask>(TTask task, Action<TTask> then)
        where TTask : Task
    {
        var queues = state.Value;
        lock (queues.Gate)
            queues.Tasks.Enqueue((task, () => then(task)));
    }

    /// <summary>Blocks, up to a timeout, until the background tasks that the game is waiting for are done.</summary>
    internal static void WaitForBackgroundWork(GameInstance game, TimeSpan patience)
    {
        var queues = state.Of(game);
        Task[] busy;
        lock (queues.Gate)
            busy = [.. queues.Tasks.Select(pair => pair.Task)
                .Where(task => task.Status is TaskStatus.WaitingToRun or TaskStatus.Running)];
        if (busy.Length > 0)
            Task.WhenAll(busy).ContinueWith(static _ => { }).Wait(patience);
    }

    internal static void Step()
    {
        var queues = state.Value;
        queues.ThreadId = Environment.CurrentManagedThreadId;
        for (var left = queues.Count(queues.Actions); left > 0; left--)
        {
            if (!Run(queues.Take(queues.Actions)))
                break;
        }
        for (var left = queues.Count(queues.Tasks); left > 0; left--)
        {
            var pair = queues.Take(queues.Tasks);
            if (!pair.Task.IsCompleted)
            {
                lock (queues.Gate)
                    queues.Tasks.Enqueue(pair);
            }
            else if (!Run(pair.Then))
            {
                break;
            }
        }
    }

    // An invalid operation means that the game is not ready for this work; the rest waits for the next frame.
    static bool Run(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception e)
        {
            Log.Error("[MainThread] Queued work failed", e);
            return e is not InvalidOperationException;
        }
    }

    sealed class State
    {
        public Lock Gate { get; } = new();

        public Queue<Action> Actions { get; } = new();

        public Queue<(Task Task, Action Then)> Tasks { get; } = new();

        public int ThreadId { get; set; } = Environment.CurrentManagedThreadId;

        public int Count<T>(Queue<T> queue)
        {
            lock (Gate)
                return queue.Count;
        }

        public T Take<T>(Queue<T> queue)
        {
            lock (Gate)
                return queue.Dequeue();
        }
    }
}

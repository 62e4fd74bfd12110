using System.Collections;
using Kestrane.Game.Core.Achievements;
using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Configuration;

namespace Kestrane.Game.Core.Manager.Framework;

/// <content>Work that others hand to the manager, because it stays when their screens go.</content>
public abstract partial class QVGameManager<T>
{
    readonly List<Task> pendingJobs = [];
    readonly Queue<HeldEvent> heldEvents = [];
    bool heldEventsFired;

    /// <summary>Raised when all jobs are done that the loading screen stayed up for.</summary>
    public Listeners OnJobsFinished { get; } = new();

    bool HasPendingJobs => pendingJobs.Exists(job => !job.IsCompleted);

    public static bool IsMainThread() => MainThread.IsCurrent;

    /// <summary>Runs a routine that goes on through scene changes.</summary>
    public Routine RunCoroutine(IEnumerator routine) => this.Run(routine);

    /// <summary>Runs an action after seconds of game time, in the next frame for 0.</summary>
    public Routine RunActionIn1Tick(Action action, double sleepTime = 0) => this.Schedule(sleepTime, action);

    /// <summary>Keeps the loading screen up until a job is done.</summary>
    public void WaitFor(Task job)
    {
        pendingJobs.Add(job);
        Log.Warning("Added waiting job");
    }

    /// <summary>Begins to keep the player's achievements.</summary>
    public void InitAchievements() =>
        AchievementManager.InitAchievements(static isSignedIn =>
        {
            if (isSignedIn)
                Log.Info("Successfully signed into achievements backend.");
            else
                Log.Error("Failed to sign into achievements backend.");
        });

    /// <summary>Keeps an event back until the configuration says how events are to be sent.</summary>
    public void HoldEvent(PlayerStat stat, string name) => heldEvents.Enqueue(new(stat, name));

    /// <summary>Sends the events that were kept back, in their order.</summary>
    public void FireHeldEvents()
    {
        heldEventsFired = true;
        while (heldEvents.TryDequeue(out var held))
            held.FireEvent();
    }

    void CheckForHeldEvents()
    {
        if (RemoteConfigInitialized == RemoteConfigStatus.Success && !heldEventsFired)
            FireHeldEvents();
    }

    sealed record HeldEvent(PlayerStat EventObject, string EventName)
    {
        public void FireEvent() => EventObject.SendEvent(EventName);
    }
}

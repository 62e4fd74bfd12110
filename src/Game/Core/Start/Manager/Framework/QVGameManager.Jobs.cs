using System.Collections;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>Routines and jobs that run on the manager because they must outlive their screens.</content>
public abstract partial class QVGameManager<T>
{
    readonly List<Task> pendingJobs = [];
    readonly Queue<HeldEvent> heldEvents = [];
    bool heldEventsFired;

    /// <summary>Raised when all jobs that the loading screen waits for are done.</summary>
    public Listeners OnJobsFinished { get; } = new();

    bool HasPendingJobs => pendingJobs.Exists(job => !job.IsCompleted);

    /// <summary>Runs a routine that survives scene changes.</summary>
    public Routine RunCoroutine(IEnumerator routine) => this.Run(routine);

    /// <summary>Keeps the loading screen up until a job is done.</summary>
    public void WaitFor(Task job)
    {
        pendingJobs.Add(job);
        Log.Warning("Added waiting job");
    }

    /// <summary>Queues an event until remote config says how events are sent.</summary>
    public void HoldEvent(PlayerStat stat, string name) => heldEvents.Enqueue(new(stat, name));

    /// <summary>Sends the queued events in order.</summary>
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

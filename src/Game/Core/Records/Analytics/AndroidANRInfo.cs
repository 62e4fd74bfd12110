/*
 * Collects the latest events, the pause state and the start-up times while the game runs, and
 * writes them as one JSON text when GetReport is called. Events go through Note, which keeps the
 * newest five of each kind. Note and GetReport take the same lock, because a queue that changes
 * while it is read would throw.
 */
using System.Globalization;

namespace Kestrane.Game.Core.Records.Analytics;

/// <summary>Remembers what the game did last, for the report of a freeze.</summary>
public sealed class AndroidANRInfo : AbstractSingleton<AndroidANRInfo>
{
    const int MostEvents = 5;

    /// <summary>
    /// Guarded by the lock on stateEventQueue as well; a lock of its own would not keep a report
    /// from reading it halfway.
    /// </summary>
    readonly Queue<string> playerStatEventQueue = [];
    readonly Queue<string> stateEventQueue = [];
    DateTime appStartUpTime;
    DateTime appEndStartUpTime;
    bool isApplicationPause;
    bool isApplicationPausePS;
    string applicationPauseTime = "";

    /// <summary>
    /// Time of day in UTC without the date, such as 14:05:09.
    /// </summary>
    static string Now => GameTime.UtcNow.ToString("T", CultureInfo.InvariantCulture);

    public void StartAppStartUp() => appStartUpTime = GameTime.UtcNow;

    public void EndAppStartUp() => appEndStartUpTime = GameTime.UtcNow;

    /// <summary>Notes an event that was reported.</summary>
    public void NewPlayerStatEvent(string eventName) => Note(playerStatEventQueue, eventName);

    /// <summary>Notes that something large begins.</summary>
    public void NewStateEvent(string eventName) => Note(stateEventQueue, eventName + Now);

    /// <summary>
    /// The right side is read before anything is assigned, so isApplicationPausePS gets the state
    /// before this call. Pause, then resume, leaves it true, isApplicationPause false and the time
    /// empty.
    /// </summary>
    public void OnApplicationPause(bool isPause) =>
        (isApplicationPausePS, isApplicationPause, applicationPauseTime) = (isApplicationPause, isPause, isPause ? Now : "");

    /// <summary>The report as JSON; empty if it fails. Any thread may ask for it, also while the game goes on.</summary>
    public string GetReport()
    {
        try
        {
            lock (stateEventQueue)
                return Describe();
        }
        catch (Exception e)
        {
            FirebaseLog.Error($"Exception in getReport for AndroidANRInfo : {e.Message}");
            return "";
        }
    }

    static string GetEventQueue(Queue<string> queue) => string.Concat(queue.Select(name => $"{name}-"));

    /// <summary>
    /// Reads both queues, so the caller must hold the lock.
    /// </summary>
    string Describe() => Json.Write(new
    {
        sceneName = Scenes.Active.Name,
        isApplicationPause,
        isApplicationPausePS,
        applicationPauseTime,
        anrTimeTicks = Now,
        playerStatEventQueueString = GetEventQueue(playerStatEventQueue),
        stateEventQueueString = GetEventQueue(stateEventQueue),
        currentFrameRate = FrameRateController.CurrentFrameRate(),
        appTotalStartupTime = $"{(appEndStartUpTime - appStartUpTime).TotalSeconds}",
    });

    void Note(Queue<string> queue, string name)
    {
        lock (stateEventQueue)
        {
            // Makes room before adding: with five names held, a sixth pushes out the oldest.
            if (queue.Count == MostEvents)
                queue.Dequeue();
            queue.Enqueue(name);
        }
    }
}

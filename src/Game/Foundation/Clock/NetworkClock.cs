using System.Collections;
using Kestrane.Services;

namespace Kestrane.Game.Foundation.Clock;

/// <summary>
/// A clock that players cannot change: it is set from the network every three minutes and advances with the device's in between.
/// It reads 1970 until it is first set.
/// </summary>
sealed class NetworkClock
{
    const double RefetchSeconds = 180;
    const double RetrySeconds = 5;

    static readonly TimeSpan maxGap = TimeSpan.FromMinutes(5);

    readonly Lock gate = new();
    DateTime fetched = DateTime.UnixEpoch;
    DateTime anchor;
    TimeSpan lastDiff;
    double secondsSinceFirstTimeFetch;
    bool shouldRefetchTime;

    /// <summary>True while the clock is stopped and waits for a fetch.</summary>
    public bool IsPending { get; private set; } = true;

    public bool HasTime => fetched != DateTime.UnixEpoch;

    public double SecondsSinceFirstFetch => HasTime ? secondsSinceFirstTimeFetch + (Time.UtcNow - anchor).TotalSeconds : 0;

    public DateTime Read()
    {
        lock (gate)
        {
            if (!IsPending && Time.UtcNow - anchor > maxGap)
            {
                NetworkInfo.DebugLog(
                    "Detected unusual variance in system time. Setting TimeUpdateStatus to pending and re-fetching.",
                    isError: true);
                Hold();
            }
            if (!IsPending)
                lastDiff = Time.UtcNow - anchor;
            return fetched + lastDiff;
        }
    }

    /// <summary>Stops the clock and has the time fetched at once.</summary>
    public void Hold()
    {
        if (!IsPending)
            IsPending = shouldRefetchTime = true;
    }

    /// <summary>Fetches the time in an endless loop. While the clock stands still, a failed cycle is soon retried.</summary>
    public IEnumerator UpdateNetworkedTime()
    {
        while (true)
        {
            shouldRefetchTime = false;
            yield return Fetch();
            var due = Time.SinceStart + (IsPending ? RetrySeconds : RefetchSeconds);
            yield return Wait.Until(() => shouldRefetchTime || Time.SinceStart >= due);
        }
    }

    static IEnumerable<(string Name, Task<DateTime> Answer)> Sources()
    {
        yield return ("Firebase", FromFunction());
        if (LocalServices.Current.Offline)
            yield break;
        var settings = Settings.Current;
        yield return ("NTP", Task.Run(() => QVTime.GetTimeFromNtpServer(settings.GoogleTimeServers)));
        yield return ("NIST", Task.Run(() => QVTime.GetTimeFromNistServer(settings.NistTimeServers)));
        yield return ("HTTP", Task.Run(() => QVTime.GetTimeFromHttp(settings.HttpTimeFallback)));

        static async Task<DateTime> FromFunction() => QVTime.GetTimeFromUtcMillis(long.Parse(await FunctionService.NowTime()));
    }

    IEnumerator Fetch()
    {
        foreach (var (name, answer) in Sources())
        {
            yield return answer;
            if (VerifyTimeTaskResult(answer, name))
                yield break;
        }
    }

    /// <summary>Sets the clock from a source's result; false when the source returned no time.</summary>
    bool VerifyTimeTaskResult(Task<DateTime> task, string name)
    {
        if (!task.IsCompletedSuccessfully)
        {
            NetworkInfo.DebugLog(
                task.IsCanceled
                    ? $"{name} task was canceled. Proceeding to next task."
                    : $"{name} task encountered some error. Proceeding to next task. Full stack trace follows:\n{task.Exception}",
                isError: true);
            return false;
        }

        if (task.Result == DateTime.MinValue)
            return false;
        NetworkInfo.DebugLog($"Got new time from {name}: {task.Result}");
        Set(task.Result);
        return true;
    }

    void Set(DateTime time)
    {
        lock (gate)
        {
            if (HasTime)
                secondsSinceFirstTimeFetch += (time - fetched).TotalSeconds;
            (fetched, anchor, lastDiff, IsPending, shouldRefetchTime) = (time, Time.UtcNow, TimeSpan.Zero, false, false);
        }
    }
}

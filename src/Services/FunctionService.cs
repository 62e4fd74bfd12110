using Kestrane.Engine.Net;

namespace Kestrane.Services;

/// <summary>
/// The studio's cloud functions. Here the time is counted from the game's start, so that changing the device's date does not
/// affect it, and posts go to "logs/alerts.log" and "logs/monitoring.log". If a host is configured, it is used instead.
/// </summary>
public static class FunctionService
{
    static readonly PerGame<DateTime> start = new(() => Time.UtcNow.AddSeconds(-Time.SinceStart));
    static readonly PerGame<LogFile> alerts = new(() => new("alerts"));
    static readonly PerGame<LogFile> monitoring = new(() => new("monitoring"));

    static FunctionSwitch Switch => LocalServices.Current.Functions;

    /// <summary>Milliseconds since 1970, as text.</summary>
    public static async Task<string> NowTime()
    {
        await Switch.AnswerOnline();
        if (Switch.Host == "")
            return $"{(long)(start.Value.AddSeconds(Time.SinceStart) - DateTime.UnixEpoch).TotalMilliseconds}";
        using var call = WebCall.Get($"{Switch.Host}/api/nowtime", TimeSpan.FromSeconds(5));
        await call.Completion;
        return call.Result == WebResult.Success ? call.Text : throw new IOException(call.Error);
    }

    public static Task Alert(string json) => Post("alert", json, alerts);

    /// <summary>Counts an event, if the player allows it.</summary>
    public static Task TrackEvent(string json) =>
        TelemetryInbox.IsKept ? Post("trackEvent", json, monitoring) : Task.CompletedTask;

    /// <summary>Posts to any URL; throws only when there is no response.</summary>
    public static async Task Post(string url, string json)
    {
        using var call = WebCall.Post(url, json, timeout: TimeSpan.FromSeconds(30));
        await call.Completion;
        if (call.Result == WebResult.ConnectionError)
            throw new IOException(call.Error);
    }

    static async Task Post(string function, string json, PerGame<LogFile> file)
    {
        await Switch.AnswerOnline();
        if (Switch.Host == "")
            file.Value.Add(json);
        else
            await Post($"{Switch.Host}/api/{function}", json);
    }
}

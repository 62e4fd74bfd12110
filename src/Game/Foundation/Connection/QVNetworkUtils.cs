using Kestrane.Engine.Platform;
using Kestrane.Services;

namespace Kestrane.Game.Foundation.Connection;

/// <summary>Posts short messages to the studio's back end, without retries.</summary>
public static class QVNetworkUtils
{
    /// <summary>Reports a failure that somebody should look at.</summary>
    public static void YeetMessageToAlertsChannel(string msg) =>
        FunctionService.Alert(Body("message", msg))
            .ThenOnMain(sending => Log.Info($"alert succeeded? {sending.IsCompletedSuccessfully}"));

    /// <summary>Counts an analytics event in the monitoring database.</summary>
    public static void YeetEventToMonitoringDb(string eventName) =>
        FunctionService.TrackEvent(Body("event", eventName)).ThenOnMain(sending =>
        {
            if (!sending.IsCompletedSuccessfully)
                Log.Warning($"Could not log event {eventName} to monitoring db.");
        });

    /// <summary>Posts JSON. Any answer counts as sent, an error status too.</summary>
    public static void SendPost(string url, string jsonPayload, Action<bool>? callback = null) =>
        FunctionService.Post(url, jsonPayload).ThenOnMain(sending =>
        {
            callback?.Invoke(sending.IsCompletedSuccessfully);
            if (sending.Exception?.InnerException is not { } failure)
                return;
            var what = failure is UriFormatException ? "Failed to POST to" : "Failed to send POST request to";
            Log.Warning($"{what} {url} with payload {jsonPayload}: {failure.Message}");
        });

    static string Body(string kind, string text)
    {
        var options = GameInstance.Current.Options;
        var data = new OrderedDictionary<string, string>
        {
            ["game"] = options.Product,
            ["os"] = "Android",
            [kind] = text,
            ["version"] = options.Version,
            ["language"] = Device.Language,
        };
        return Json.Write(new { data });
    }
}

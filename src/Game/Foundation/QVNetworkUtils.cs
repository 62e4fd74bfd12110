using Kestrane.Engine.Platform;
using Kestrane.Services;

namespace Kestrane.Game.Foundation;

/// <summary>Sends short messages to the makers. One that does not arrive is lost.</summary>
public static class QVNetworkUtils
{
    /// <summary>Tells the makers of a failure that they should look at.</summary>
    public static void YeetMessageToAlertsChannel(string msg)
    {
        var options = GameInstance.Current.Options;
        var data = new { game = options.Product, os = "Android", message = msg, version = options.Version, language = Device.Language };
        AlertService.Send(Json.Write(new { data })).ThenOnMain(task => Log.Info($"alert succeeded? {task.IsCompletedSuccessfully}"));
    }
}

using Kestrane.Engine.Platform;
using Kestrane.Services;

namespace Kestrane.Game.Foundation.Connection;

/// <summary>Sends short messages to the studio. One that does not arrive is lost.</summary>
public static class QVNetworkUtils
{
    /// <summary>Tells the studio of a failure that they should look at.</summary>
    public static void YeetMessageToAlertsChannel(string msg)
    {
        var (game, version) = (GameInstance.Current.Options.Product, GameInstance.Current.Options.Version);
        var data = new { game, os = "Android", message = msg, version, language = Device.Language };
        AlertService.Send(Json.Write(new { data }))
            .ThenOnMain(sending => Log.Info($"alert succeeded? {sending.IsCompletedSuccessfully}"));
    }
}

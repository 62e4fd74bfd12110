using Kestrane.Services;

namespace Kestrane.Game.Foundation.Connection;

/// <summary>Knows whether anybody can be reached, and what time it is there.</summary>
public static class NetworkInfo
{
    /// <summary>The date and time that the game goes by: those of the device, as long as nobody tells it better ones.</summary>
    public static DateTime GetUtcTime() => Time.UtcNow;

    public static bool InternetReachable() => !LocalServices.Current.Offline;
}

using Kestrane.Services;

namespace Kestrane.Game.Foundation;

/// <summary>Knows whether anybody can be reached.</summary>
public static class NetworkInfo
{
    public static bool InternetReachable() => !LocalServices.Current.Offline;
}

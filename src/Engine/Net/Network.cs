using System.Net.NetworkInformation;

namespace Kestrane.Engine.Net;

/// <summary>What the device is connected to.</summary>
public static class Network
{
    /// <summary>Whether the device has a network connection; the internet may still be unreachable.</summary>
    public static bool IsAvailable => NetworkInterface.GetIsNetworkAvailable();

    static IEnumerable<NetworkInterfaceType> Active() =>
        NetworkInterface.GetAllNetworkInterfaces()
            .Where(link => link.OperationalStatus == OperationalStatus.Up)
            .Select(link => link.NetworkInterfaceType);
}

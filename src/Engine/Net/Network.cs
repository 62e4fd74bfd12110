using System.Net.NetworkInformation;

namespace Kestrane.Engine.Net;

/// <summary>What the device is connected to.</summary>
public static class Network
{
    /// <summary>Whether there is a connection beyond the device itself; it says nothing about the internet behind it.</summary>
    public static bool IsAvailable => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Whether that connection is a phone company's.</summary>
    public static bool IsCarrier =>
        Active().Any(type => type is NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2)
        && !Active().Any(type => type is NetworkInterfaceType.Ethernet or NetworkInterfaceType.Wireless80211);

    static IEnumerable<NetworkInterfaceType> Active() =>
        NetworkInterface.GetAllNetworkInterfaces()
            .Where(link => link.OperationalStatus == OperationalStatus.Up)
            .Select(link => link.NetworkInterfaceType);
}

using Kestrane.Engine.Platform;

namespace Kestrane.Game.Foundation.Devices;

/// <summary>What tells this device from all others.</summary>
public static class QVUniqueID
{
    public static string GetUID() => Device.UniqueId;
}

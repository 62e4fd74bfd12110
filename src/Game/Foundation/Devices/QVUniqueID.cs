using Kestrane.Engine.Platform;

namespace Kestrane.Game.Foundation.Devices;

/// <summary>The unique id of this device.</summary>
public static class QVUniqueID
{
    public static string GetUID() => Device.UniqueId;
}

namespace Kestrane.Game.Foundation.Devices;

/// <summary>Why a device should bear no ads.</summary>
public enum DeviceExclusionReason
{
    DeviceBan,
    MemorySize,
    SDKVersion,
    ANRCount,
}

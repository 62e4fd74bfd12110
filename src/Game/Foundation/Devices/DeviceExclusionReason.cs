namespace Kestrane.Game.Foundation.Devices;

/// <summary>Why a device is excluded from ads.</summary>
public enum DeviceExclusionReason
{
    DeviceBan,
    MemorySize,
    SDKVersion,
    ANRCount,
}

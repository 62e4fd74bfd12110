namespace Kestrane.Game.Foundation.Devices;

/// <summary>Which devices are too weak for ads.</summary>
/// <param name="memoryThreshold">The minimum memory in megabytes; 0 for no minimum.</param>
/// <param name="minimumSdkVersion">The minimum SDK version; 0 for no minimum.</param>
public sealed record DeviceExclusionInfo(int memoryThreshold = 0, int minimumSdkVersion = 0)
{
    /// <summary>Models that are always excluded.</summary>
    public List<string> exclusionList { get; } = [];
}

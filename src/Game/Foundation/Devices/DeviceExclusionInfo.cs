namespace Kestrane.Game.Foundation.Devices;

/// <summary>Which devices are too weak for ads.</summary>
/// <param name="memoryThreshold">The least memory in megabytes; 0 where any will do.</param>
/// <param name="minimumSdkVersion">The oldest system; 0 where any will do.</param>
public sealed record DeviceExclusionInfo(int memoryThreshold = 0, int minimumSdkVersion = 0)
{
    /// <summary>Models that bear none whatever they have.</summary>
    public List<string> exclusionList { get; } = [];
}

using Kestrane.Engine.Platform;

namespace Kestrane.Game.Foundation.Devices;

/// <summary>What kind of device the game's window is like.</summary>
public enum DeviceType
{
    Phone,
    Tablet,
    Other,
}

/// <summary>
/// Sorts devices for layouts that differ between them, knows those that are too weak for ads, and whether the game answers. A
/// window is as large as its player makes it, so that only its shape counts: the screens of tablets are broader than those of
/// phones.
/// </summary>
public static class DeviceInfo
{
    const float LongestTablet = 1.61f;

    /// <summary>Tells why this device should bear no ads.</summary>
    public static readonly Signal<DeviceExclusionReason> OnExcluded = new();

    /// <summary>How often this version of the game has not answered for a while.</summary>
    public static int DetectedANRs
    {
        get => QVPrefs.GetInt($"ANRCount-{GameInstance.Current.Options.Version}");
        set => QVPrefs.SetInt($"ANRCount-{GameInstance.Current.Options.Version}", value);
    }

    public static bool IsDeviceTablet => GetDeviceType() == DeviceType.Tablet;

    public static DeviceType GetDeviceType()
    {
        var (longSide, shortSide) = (Math.Max(Screen.Width, Screen.Height), Math.Min(Screen.Width, Screen.Height));
        return longSide < shortSide * LongestTablet ? DeviceType.Tablet : DeviceType.Phone;
    }

    /// <summary>Begins to watch whether the game answers.</summary>
    public static void StartLightweightANRDetector(ANRDetectorConfig config, Func<string> describe)
    {
        ANRDetector.Instance.Describe = describe;
        UpdateDetectorConfig(config);
    }

    /// <summary>Takes over when the game counts as stuck.</summary>
    public static void UpdateDetectorConfig(ANRDetectorConfig config) =>
        ANRDetector.Instance.Threshold = config.anrThresholdMs / 1000.0;

    /// <summary>Notes why this device should bear no ads. They start all the same: no device is excluded yet.</summary>
    public static bool IsCurrentDeviceExcluded(DeviceExclusionInfo settings)
    {
        IsExcluded(settings, Device.Model, Device.MemoryMegabytes);
        return false;
    }

    /// <summary>Whether a device is listed by a part of its name, or has too little memory.</summary>
    public static bool IsExcluded(DeviceExclusionInfo settings, string deviceName, int deviceMemory)
    {
        var name = NormalizeName(deviceName);
        if (settings.exclusionList.Exists(entry => name.Contains(NormalizeName(entry))))
            OnExcluded.Raise(DeviceExclusionReason.DeviceBan);
        else if (deviceMemory > 0 && deviceMemory < settings.memoryThreshold)
            OnExcluded.Raise(DeviceExclusionReason.MemorySize);
        else
            return false;
        return true;
    }

    static string NormalizeName(string name) => name.ToLowerInvariant().Replace(" ", "").Replace("-", "");
}

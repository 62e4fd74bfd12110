using Kestrane.Engine.Platform;

namespace Kestrane.Game.Foundation.Devices;

/// <summary>Classifies the device for layouts, decides whether it is too weak for ads, and counts freezes.</summary>
public static partial class DeviceInfo
{
    static readonly PerGame<bool> isColdStart = new(ColdStart.Check);

    /// <summary>Raised with the reason when this device is excluded from ads.</summary>
    public static readonly Signal<DeviceExclusionReason> OnExcluded = new();

    /// <summary>How many freezes were detected in this version of the game.</summary>
    public static int DetectedANRs
    {
        get => QVPrefs.GetInt($"ANRCount-{GameInstance.Current.Options.Version}");
        set => QVPrefs.SetInt($"ANRCount-{GameInstance.Current.Options.Version}", value);
    }

    /// <summary>The freezes that have not been reported yet.</summary>
    public static int LastSessionANRs
    {
        get => QVPrefs.GetInt("ANRLastSession");
        set => QVPrefs.SetInt("ANRLastSession", value);
    }

    public static bool IsDeviceTablet => GetDeviceType() == DeviceType.Tablet;

    public static DeviceType GetDeviceType() =>
        IsTablet(Screen.Width, Screen.Height, Screen.Dpi) ? DeviceType.Tablet : DeviceType.Phone;

    /// <summary>Whether a screen's diagonal exceeds 6.5 inches and its aspect ratio is below 2.</summary>
    public static bool IsTablet(int screenWidth, int screenHeight, float screenDpi) =>
        float.Hypot(screenWidth, screenHeight) / screenDpi > 6.5f
        && Math.Max(screenWidth, screenHeight) < 2 * Math.Min(screenWidth, screenHeight);

    public static int GetSDKVersion() => Settings.Current.SdkVersion;

    /// <summary>Whether this run is the first since the device has booted.</summary>
    public static bool IsColdStart() => isColdStart.Value;

    public static void CountANR() => (DetectedANRs, LastSessionANRs) = (DetectedANRs + 1, LastSessionANRs + 1);

    /// <summary>Starts the freeze watchdog.</summary>
    public static void StartLightweightANRDetector(ANRDetectorConfig config, Func<string> describe)
    {
        ANRDetector.Instance.Describe = describe;
        UpdateDetectorConfig(config);
    }

    /// <summary>Applies new watchdog settings.</summary>
    public static void UpdateDetectorConfig(ANRDetectorConfig config) =>
        ANRDetector.Instance.Threshold = config.anrThresholdMs / 1000.0;

    /// <summary>Reports why this device would be excluded. Ads start anyway: exclusion is not enforced yet.</summary>
    public static bool IsCurrentDeviceExcluded(DeviceExclusionInfo settings)
    {
        IsExcluded(settings, Device.Model, Device.MemoryMegabytes, GetSDKVersion());
        return false;
    }

    /// <summary>Whether a device is excluded by part of its name, by its memory or by its SDK version.</summary>
    public static bool IsExcluded(DeviceExclusionInfo settings, string deviceName, int deviceMemory, int sdkVersion)
    {
        var name = NormalizeName(deviceName);
        if (deviceName != "n/a" && settings.exclusionList.Exists(entry => name.Contains(NormalizeName(entry))))
            OnExcluded.Raise(DeviceExclusionReason.DeviceBan);
        else if (deviceMemory > 0 && deviceMemory < settings.memoryThreshold)
            OnExcluded.Raise(DeviceExclusionReason.MemorySize);
        else if (sdkVersion > 0 && sdkVersion < settings.minimumSdkVersion)
            OnExcluded.Raise(DeviceExclusionReason.SDKVersion);
        else
            return false;
        return true;
    }

    static string NormalizeName(string name) => name.ToLowerInvariant().Replace(" ", "").Replace("-", "");
}

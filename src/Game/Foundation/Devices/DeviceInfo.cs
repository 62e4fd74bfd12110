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
/// Sorts devices for layouts that differ between them, knows those that are too weak for ads, and whether the game answers.
/// </summary>
public static class DeviceInfo
{
    static readonly PerGame<bool> isColdStart = new(ColdStart.Check);

    /// <summary>Tells why this device should bear no ads.</summary>
    public static readonly Signal<DeviceExclusionReason> OnExcluded = new();

    /// <summary>How often this version of the game has not answered for a while.</summary>
    public static int DetectedANRs
    {
        get => QVPrefs.GetInt($"ANRCount-{GameInstance.Current.Options.Version}");
        set => QVPrefs.SetInt($"ANRCount-{GameInstance.Current.Options.Version}", value);
    }

    /// <summary>The freezes that no start has reported yet.</summary>
    public static int LastSessionANRs
    {
        get => QVPrefs.GetInt("ANRLastSession");
        set => QVPrefs.SetInt("ANRLastSession", value);
    }

    public static bool IsDeviceTablet => GetDeviceType() == DeviceType.Tablet;

    public static bool IsDevicePhone => !IsDeviceTablet;

    public static DeviceType GetDeviceType() =>
        IsTablet(Screen.Width, Screen.Height, Screen.Dpi) ? DeviceType.Tablet : DeviceType.Phone;

    /// <summary>Whether a screen measures more than 6.5 inches across and is less than twice as long as broad.</summary>
    public static bool IsTablet(int screenWidth, int screenHeight, float screenDpi) =>
        float.Hypot(screenWidth, screenHeight) / screenDpi > 6.5f
        && Math.Max(screenWidth, screenHeight) < 2 * Math.Min(screenWidth, screenHeight);

    public static int GetSDKVersion() => Settings.Current.SdkVersion;

    /// <summary>Whether this run is the first since the device has booted.</summary>
    public static bool IsColdStart() => isColdStart.Value;

    /// <summary>Asks for a picture of four fifths the size.</summary>
    public static void OptimizeResolution() => GameInstance.Current.Host.Resize(new(Screen.Width * 4 / 5, Screen.Height * 4 / 5));

    public static void CountANR() => (DetectedANRs, LastSessionANRs) = (DetectedANRs + 1, LastSessionANRs + 1);

    /// <summary>Freezes the game until the watchdog must have noticed.</summary>
    public static void TriggerANR() => Thread.Sleep(TimeSpan.FromSeconds(ANRDetector.Instance.Threshold + 1.5));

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
        IsExcluded(settings, Device.Model, Device.MemoryMegabytes, GetSDKVersion());
        return false;
    }

    /// <summary>Whether a device is listed by a part of its name, has too little memory or too old a system.</summary>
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

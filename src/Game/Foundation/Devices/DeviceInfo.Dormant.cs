namespace Kestrane.Game.Foundation.Devices;

/// <content>The game does not call these.</content>
public static partial class DeviceInfo
{
    public static bool IsDevicePhone => !IsDeviceTablet;

    /// <summary>Lowers the render resolution to 80 percent.</summary>
    public static void OptimizeResolution() => GameInstance.Current.Host.Resize(new(Screen.Width * 4 / 5, Screen.Height * 4 / 5));

    /// <summary>Freezes the game until the watchdog must have noticed.</summary>
    public static void TriggerANR() => Thread.Sleep(TimeSpan.FromSeconds(ANRDetector.Instance.Threshold + 1.5));
}

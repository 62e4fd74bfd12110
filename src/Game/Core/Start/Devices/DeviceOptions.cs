/*
 * Fills the "Device" group of the debug options. The texts are computed anew at each read, the
 * networked time switch lives in the preferences, and the two actions pass straight to DeviceInfo.
 */
namespace Kestrane.Game.Core.Start.Devices;

/// <summary>What testers see of the device and its connection.</summary>
static class DeviceOptions
{
    const string Group = "Device";

    [DebugOption(Group)]
    static string Kind => $"{DeviceInfo.GetDeviceType()}, {Screen.Dpi:F0} dpi";

    [DebugOption(Group)]
    static string Connection =>
        $"{NetworkInfo.GetNetworkType()}, ping {NetworkInfo.GetPing()} ms, error {NetworkInfo.GetErrorCode()}";

    [DebugOption(Group)]
    static string TimeStatus => $"{NetworkInfo.TimeStatus}, {NetworkInfo.GetUtcTime():u}";

    [DebugOption(Group, "Networked time (next start)")]
    static bool NetworkedTime
    {
        // Until a tester sets the switch, the default from the settings applies. Setting it only
        // stores the value; nothing here touches the running clock.
        get => QVPrefs.GetBool(NetworkInfo.NetworkedTimeKey, Settings.Current.NetworkedTime, forcePlayerPrefs: true);
        set => QVPrefs.SetBool(NetworkInfo.NetworkedTimeKey, value, forcePlayerPrefs: true);
    }

    [DebugOption(Group, "Optimize resolution")]
    static void OptimizeResolution() => DeviceInfo.OptimizeResolution();

    [DebugOption(Group, "Freeze for a test")]
    static void Freeze() => DeviceInfo.TriggerANR();
}

/*
 * Adds debug options that pass straight to the full-screen helper, the battery sampler and the
 * country lookup.
 */
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Dormant.Foundation.Connection;
using Kestrane.Game.Dormant.Foundation.Devices;

namespace Kestrane.Game.Dormant.Core.Start.Devices;

/// <summary>Lets testers try what the game itself does not ask of a device.</summary>
static class DeviceOptions
{
    const string Group = "Device";

    [DebugOption("Screen", "Full screen (F11)")]
    static bool FullScreen { get => GameInstance.Current.Host.IsFullScreen; set => AndroidFullScreenHelper.ShowStatusBar(value); }

    /// <summary>
    /// Takes a sample itself, so it adds to the history, and a second use within ten seconds logs
    /// only zeros.
    /// </summary>
    [DebugOption(Group, "Log battery drain")]
    static void LogBattery() => Log.Info($"[BatteryUsage] {string.Join(", ", BatteryUsage.LogNewUpdate())}");

    /// <summary>
    /// The lookup is a coroutine, so the option returns before the country is known.
    /// </summary>
    [DebugOption(Group, "Look up country")]
    static void LookUpCountry() => QVGameManager.Instance.RunCoroutine(Geoloc.SetCountry());
}

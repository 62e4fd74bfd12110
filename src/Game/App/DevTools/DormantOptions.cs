/*
 * Offers switches and numbers to the debug console and keeps them in the stored preferences. The
 * properties hold nothing themselves: their accessors go through four small helpers, which use the
 * property's own name as the key. Renaming a property therefore makes it lose touch with the value
 * stored under its old name. Setting a switch also refreshes the Elo visuals cache, while setting
 * a number does not.
 */
using System.Runtime.CompilerServices;
using Kestrane.Game.Core.Difficulty;

namespace Kestrane.Game.App.DevTools;

/// <summary>Switches that testers know from other games of the same studio. In this one nothing reads them yet.</summary>
static class DormantOptions
{
    [DebugOption("DDA")]
    static bool OverrideEnablelingDDA { get => IsOn(); set => Switch(value); }

    [DebugOption("DDA")]
    static bool EnableDDA { get => IsOn(); set => Switch(value); }

    [DebugOption("DDA")]
    static bool OverrideK { get => IsOn(); set => Switch(value); }

    [DebugOption("DDA")]
    static int K { get => Number(16); set => SetNumber(value); }

    [DebugOption("DDA - Elo Visuals")]
    static bool OverrideEnableEloVisual { get => IsOn(); set => Switch(value); }

    /// <summary>
    /// Unlike the other switches here, this one falls back to on.
    /// </summary>
    [DebugOption("DDA - Elo Visuals")]
    static bool EnableEloVisual { get => IsOn(true); set => Switch(value); }

    [DebugOption("DDA - Elo Visuals")]
    static bool OverrideEnableEloVisualNoLossPopup { get => IsOn(); set => Switch(value); }

    [DebugOption("DDA - Elo Visuals")]
    static bool EnableEloVisualNoLossPopup { get => IsOn(); set => Switch(value); }

    [DebugOption("Difficulty Relief")]
    static bool EnableDifficultyRelief { get => IsOn(); set => Switch(value); }

    [DebugOption("Difficulty Relief")]
    static int DifficultyReliefThreshold { get => Number(3); set => SetNumber(value); }

    [DebugOption("Organic User Overrides")]
    static bool OverrideOrganicUser { get => IsOn(); set => Switch(value); }

    [DebugOption("Organic User Overrides")]
    static bool IsOrganicUser { get => IsOn(); set => Switch(value); }

    [DebugOption("Incent User Overrides")]
    static bool OverrideIncentUser { get => IsOn(); set => Switch(value); }

    [DebugOption("Incent User Overrides")]
    static bool IsIncentUser { get => IsOn(); set => Switch(value); }

    [DebugOption("UI testing")]
    static bool OverrideUIVariant { get => IsOn(); set => Switch(value); }

    [DebugOption("UI testing")]
    static int UIVariant { get => Number(0); set => SetNumber(value); }

    /// <summary>
    /// The compiler fills in the key with the name of the calling property, so reading EnableDDA
    /// looks up "EnableDDA". A call routed through another method would use that method's name
    /// instead.
    /// </summary>
    static bool IsOn(bool otherwise = false, [CallerMemberName] string key = "") =>
        QVPrefs.GetBool(key, otherwise, forcePlayerPrefs: true);

    static void Switch(bool on, [CallerMemberName] string key = "")
    {
        QVPrefs.SetBool(key, on, forcePlayerPrefs: true);
        // Follows the write, so that a refresh which reads the switch finds the new value.
        BaseDynamicDifficultyController.RefreshEloVisualsCache();
    }

    /// <summary>
    /// The fallback is handed over with each read and not written here, so changing it in a getter
    /// needs no change to stored values.
    /// </summary>
    static int Number(int otherwise, [CallerMemberName] string key = "") =>
        QVPrefs.GetInt(key, otherwise, forcePlayerPrefs: true);

    static void SetNumber(int value, [CallerMemberName] string key = "") =>
        QVPrefs.SetInt(key, value, forcePlayerPrefs: true);
}

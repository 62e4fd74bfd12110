/*
 * Keeps the console's difficulty switches and numbers in QVPrefs, each under the name of its own
 * property, which the compiler passes to the helpers through CallerMemberName. Most overrides come
 * as a pair, one property that turns the override on and one that holds the value. Setting a
 * stored switch also refreshes the controller's cache of Elo visuals, while setting a number does
 * not.
 */
using System.Runtime.CompilerServices;

namespace Kestrane.Game.Core.Difficulty;

/// <summary>The console's overrides of the difficulty experiments. A value counts while its override is on.</summary>
static class DifficultyOptions
{
    const string Rating = "DDA", Visuals = "DDA - Elo Visuals", Relief = "Difficulty Relief";

    /// <summary>
    /// Held in a PerGame value instead of QVPrefs, so OverrideK bypasses Switch and its cache
    /// refresh, although K itself is stored.
    /// </summary>
    static readonly PerGame<bool> overridesK = new(() => false);

    /// <summary>
    /// The property's name is its storage key, so even correcting the spelling would lose a stored
    /// choice.
    /// </summary>
    [DebugOption(Rating)]
    internal static bool OverrideEnablelingDDA { get => IsOn(); set => Switch(value); }

    [DebugOption(Rating)]
    internal static bool EnableDDA { get => IsOn(); set => Switch(value); }

    [DebugOption(Rating)]
    internal static bool OverrideK { get => overridesK.Value; set => overridesK.Value = value; }

    /// <summary>
    /// The minimum agrees with EloConfig.SetKFactor, which ignores anything below 1. With nothing
    /// stored this reads 16, whatever EloConfig holds.
    /// </summary>
    [DebugOption(Rating, Min = 1)]
    internal static int K { get => Number(16); set => SetNumber(value); }

    [DebugOption(Visuals)]
    internal static bool OverrideEnableEloVisual { get => IsOn(); set => Switch(value); }

    /// <summary>
    /// Reads true until something is stored, so turning on only its override leaves the visuals on.
    /// </summary>
    [DebugOption(Visuals)]
    internal static bool EnableEloVisual { get => IsOn(otherwise: true); set => Switch(value); }

    [DebugOption(Visuals)]
    internal static bool OverrideEnableEloVisualNoLossPopup { get => IsOn(); set => Switch(value); }

    [DebugOption(Visuals)]
    internal static bool EnableEloVisualNoLossPopup { get => IsOn(); set => Switch(value); }

    /// <summary>Switches the relief on whatever its experiment says.</summary>
    [DebugOption(Relief)]
    internal static bool EnableDifficultyRelief { get => IsOn(); set => Switch(value); }

    [DebugOption(Relief, Min = 0)]
    internal static int DifficultyReliefThreshold { get => Number(3); set => SetNumber(value); }

    /// <summary>
    /// Asks the controller for its results instead of repeating the switches above.
    /// </summary>
    [DebugOption(Visuals)]
    static string InEffect =>
        $"DDA {BaseDynamicDifficultyController.EnableDDA}, bar {BaseDynamicDifficultyController.ShowEloBar}, "
        + $"no loss popup {BaseDynamicDifficultyController.EnableEloVisualsNoEloLossPopup}";

    /// <summary>
    /// Reads must pass the same forcePlayerPrefs as the writes in Switch, so that both address the
    /// same store.
    /// </summary>
    static bool IsOn(bool otherwise = false, [CallerMemberName] string key = "") =>
        QVPrefs.GetBool(key, otherwise, forcePlayerPrefs: true);

    static void Switch(bool on, [CallerMemberName] string key = "")
    {
        QVPrefs.SetBool(key, on, forcePlayerPrefs: true);
        // Comes after the write, so that the refresh can see the new value.
        BaseDynamicDifficultyController.RefreshEloVisualsCache();
    }

    static int Number(int otherwise, [CallerMemberName] string key = "") =>
        QVPrefs.GetInt(key, otherwise, forcePlayerPrefs: true);

    static void SetNumber(int value, [CallerMemberName] string key = "") => QVPrefs.SetInt(key, value, forcePlayerPrefs: true);
}

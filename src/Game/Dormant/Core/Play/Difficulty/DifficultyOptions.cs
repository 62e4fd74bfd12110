/*
 * Keeps the console's overrides of the rating, its visuals and the difficulty relief in QVPrefs,
 * keyed by the option's own name. Switches are read through IsOn and written through Switch,
 * numbers through Number and SetNumber, while OverrideK lives in a PerGame field instead. Switch
 * also refreshes the cached state in BaseDynamicDifficultyController, so a new switch option
 * should go through it and not write to QVPrefs directly.
 */
namespace Kestrane.Game.Dormant.Core.Play.Difficulty;

/// <summary>The console's overrides of the difficulty experiments. A value counts while its override is on.</summary>
static class DifficultyOptions
{
    const string Rating = "DDA", Visuals = "DDA - Elo Visuals", Relief = "Difficulty Relief";

    static readonly PerGame<bool> overridesK = new(() => false);

    [DebugOption(Rating)]
    internal static bool OverrideEnablelingDDA
    {
        get => IsOn("OverrideEnablelingDDA");
        set => Switch("OverrideEnablelingDDA", value);
    }

    [DebugOption(Rating)]
    internal static bool EnableDDA { get => IsOn("EnableDDA"); set => Switch("EnableDDA", value); }

    [DebugOption(Rating)]
    internal static bool OverrideK { get => overridesK.Value; set => overridesK.Value = value; }

    /// <summary>
    /// EloConfig.KFactor answers this number only while OverrideK is on; otherwise the loaded
    /// settings decide. It reads 16 until one is stored.
    /// </summary>
    [DebugOption(Rating, Min = 1)]
    internal static int K { get => Number("K", 16); set => SetNumber("K", value); }

    [DebugOption(Visuals)]
    internal static bool OverrideEnableEloVisual
    {
        get => IsOn("OverrideEnableEloVisual");
        set => Switch("OverrideEnableEloVisual", value);
    }

    [DebugOption(Visuals)]
    internal static bool EnableEloVisual
    {
        // Reads as on until a value is stored, unlike the other switches, which start off.
        get => IsOn("EnableEloVisual", otherwise: true);
        set => Switch("EnableEloVisual", value);
    }

    [DebugOption(Visuals)]
    internal static bool OverrideEnableEloVisualNoLossPopup
    {
        get => IsOn("OverrideEnableEloVisualNoLossPopup");
        set => Switch("OverrideEnableEloVisualNoLossPopup", value);
    }

    [DebugOption(Visuals)]
    internal static bool EnableEloVisualNoLossPopup
    {
        get => IsOn("EnableEloVisualNoLossPopup");
        set => Switch("EnableEloVisualNoLossPopup", value);
    }

    /// <summary>Switches the relief on whatever its experiment says.</summary>
    [DebugOption(Relief)]
    internal static bool EnableDifficultyRelief
    {
        get => IsOn("EnableDifficultyRelief");
        set => Switch("EnableDifficultyRelief", value);
    }

    [DebugOption(Relief, Min = 0)]
    internal static int DifficultyReliefThreshold
    {
        get => Number("DifficultyReliefThreshold", 3);
        set => SetNumber("DifficultyReliefThreshold", value);
    }

    [DebugOption(Visuals)]
    static string InEffect =>
        $"DDA {BaseDynamicDifficultyController.EnableDDA}, bar {BaseDynamicDifficultyController.ShowEloBar}, "
        + $"no loss popup {BaseDynamicDifficultyController.EnableEloVisualsNoEloLossPopup}";

    /// <summary>
    /// Reads pass the same forcePlayerPrefs as the writes in Switch, so that an option is looked up
    /// where it was put.
    /// </summary>
    static bool IsOn(string key, bool otherwise = false) =>
        QVPrefs.GetBool(key, otherwise, forcePlayerPrefs: true);

    static void Switch(string key, bool on)
    {
        // The value is stored before the refresh, because a refresh that came first would still
        // see the old one.
        QVPrefs.SetBool(key, on, forcePlayerPrefs: true);
        BaseDynamicDifficultyController.RefreshEloVisualsCache();
    }

    static int Number(string key, int otherwise) =>
        QVPrefs.GetInt(key, otherwise, forcePlayerPrefs: true);

    static void SetNumber(string key, int value) => QVPrefs.SetInt(key, value, forcePlayerPrefs: true);
}

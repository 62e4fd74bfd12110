using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Start.Configuration;

/// <summary>
/// Chooses between the game's two interfaces, and opens feature screens for callers that cannot reference them.
/// </summary>
public static partial class ExperimentHelper
{
    public const string EXPERIMENT_2026_UPDATE = "Update2026V1";

    /// <summary>Whether the player sees the new interface.</summary>
    public static bool IsUpdate2026Enabled()
    {
        if (QVGameManager.Available)
            return (PlayerOverrides.AppliedVariant ?? QVGameManager.Instance.GetExperimentValue(EXPERIMENT_2026_UPDATE)) == 1;
        Log.Warning("[ExperimentHelper] QVGameManager not available, defaulting to false");
        return false;
    }

    /// <summary>Shows how to play.</summary>
    public static void OpenHowToPlay() =>
        DialogController.Instance.ShowDialog(
            IsUpdate2026Enabled() ? DialogType.HowtoPlay2026 : DialogType.HowtoPlay, DialogShow.REPLACE_CURRENT);

    /// <summary>Whether a one-time starter pack is on offer.</summary>
    public static bool HasStarterPack() => CanOpen(Destination.StarterPack);

    /// <summary>Opens the starter pack offer.</summary>
    public static void OpenStarterPack(DialogShow show = DialogShow.REPLACE_CURRENT) =>
        DialogController.Instance.ShowDialog(IsUpdate2026Enabled() ? DialogType.StarterPack2026 : DialogType.StarterSale, show);

    public static void OpenDailyCheckIn()
    {
        if (IsUpdate2026Enabled())
            DialogController.Instance.ShowDialog(DialogType.DailyCheckIn, DialogShow.REPLACE_CURRENT);
        else
            Log.Info("[ExperimentHelper] Daily check-in not available - user not in Update2026 experiment");
    }

    /// <summary>Whether a feature currently provides the screen.</summary>
    public static bool CanOpen(Destination destination) => OpenerOf(destination) is not null;

    /// <summary>Opens a feature's screen; false when no feature has it for this player.</summary>
    public static bool TryOpen(Destination destination)
    {
        var opener = OpenerOf(destination);
        opener?.Open();
        return opener is not null;
    }

    /// <summary>The dialog for a player who has too few coins.</summary>
    public static DialogType ShopDialog => IsUpdate2026Enabled() ? DialogType.Shop2026 : DialogType.Shop;

    public static void OpenShop() => DialogController.Instance.ShowDialog(ShopDialog, DialogShow.REPLACE_CURRENT);

    static Opener? OpenerOf(Destination destination) =>
        Feature.All.SelectMany(feature => feature.Openers)
            .FirstOrDefault(opener => opener.Destination == destination && opener.IsAvailable());
}

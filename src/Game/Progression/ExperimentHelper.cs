using Kestrane.Game.Dialogs;
using Kestrane.Game.Shop;
using Kestrane.Game.Startup;

namespace Kestrane.Game.Progression;

/// <summary>Decides between the game's two interfaces.</summary>
public static class ExperimentHelper
{
    static DialogType StarterPack => IsUpdate2026Enabled() ? DialogType.StarterPack2026 : DialogType.StarterSale;

    /// <summary>Whether the player sees the new interface.</summary>
    public static bool IsUpdate2026Enabled()
    {
        if (QVGameManager.Available)
            return QVGameManager.Instance.GetExperimentValue("Update2026V1") == 1;
        Log.Warning("[ExperimentHelper] QVGameManager not available, defaulting to false");
        return false;
    }

    /// <summary>Shows how to play.</summary>
    public static void OpenHowToPlay() =>
        DialogController.Instance.ShowDialog(
            IsUpdate2026Enabled() ? DialogType.HowtoPlay2026 : DialogType.HowtoPlay, DialogShow.REPLACE_CURRENT);

    /// <summary>Whether there is a pack for the player that can be bought once.</summary>
    public static bool HasStarterPack() => DialogController.Instance.HasDialog(StarterPack) && !GamePurchaseListener.IsOneTimeOfferTaken;

    /// <summary>Offers that pack.</summary>
    public static void OpenStarterPack(DialogShow show = DialogShow.REPLACE_CURRENT) =>
        DialogController.Instance.ShowDialog(StarterPack, show);

    /// <summary>Opens what a player needs who has too few coins.</summary>
    public static void OpenShop() => DialogController.Instance.ShowDialog(DialogType.Shop, DialogShow.REPLACE_CURRENT);
}

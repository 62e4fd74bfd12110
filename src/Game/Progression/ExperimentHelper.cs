using Kestrane.Game.Dialogs;
using Kestrane.Game.Startup;

namespace Kestrane.Game.Progression;

/// <summary>Decides between the game's two interfaces.</summary>
public static class ExperimentHelper
{
    /// <summary>Whether the player sees the new interface.</summary>
    public static bool IsUpdate2026Enabled()
    {
        if (QVGameManager.Available)
            return QVGameManager.Instance.GetExperimentValue("Update2026V1") == 1;
        Log.Warning("[ExperimentHelper] QVGameManager not available, defaulting to false");
        return false;
    }

    /// <summary>Opens what a player needs who has too few coins.</summary>
    public static void OpenShop() => DialogController.Instance.ShowDialog(DialogType.Shop, DialogShow.REPLACE_CURRENT);
}

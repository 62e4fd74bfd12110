using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Core.Start.Manager;

/// <content>The choice between the game's old and new look.</content>
public sealed partial class QVGameManager
{
    const string RebrandingKey = "IsRebranding";
    const string HasSwitchedKey = "IsUserSwitchedToTheme2023";
    const string BeginsWithNewKey = "defaultToNewTheme";
    const string NeverAskKey = "DontShowSwitchThemePopup";
    const string IsFreshKey = "keyFreshInstallVersion";

    /// <summary>Whether the player was asked in this run to change to the new look.</summary>
    public bool IsChangeToNewThemePopUpShown { get; set; }

    bool HasSwitched => QVPrefs.GetInt(HasSwitchedKey) != 0;

    bool IsNewLookOn => GetExperimentValue(RebrandingKey) != 0;

    /// <summary>Whether the game shows its new look: always in the 2026 interface, else until the player was asked.</summary>
    public bool IsRebrandingUI() =>
        ExperimentHelper.IsUpdate2026Enabled()
        || HasSwitched
        || (IsNewLookOn && QVPrefs.GetInt(BeginsWithNewKey) != 1)
        || !IsChangeToNewThemePopUpShown;

    public bool CanShowSwitchToNewThemePopUp() =>
        !ExperimentHelper.IsUpdate2026Enabled()
        && QVPrefs.GetInt(IsFreshKey) != 1
        && QVPrefs.GetInt(NeverAskKey) != 1
        && !IsChangeToNewThemePopUpShown
        && !HasSwitched
        && (!IsNewLookOn || QVPrefs.GetInt(BeginsWithNewKey) == 1);

    public void SetOldUserSwitchedToNewTheme() => QVPrefs.SetInt(HasSwitchedKey, 1);

    /// <summary>Stops offering the new look.</summary>
    public void StopAskingForNewTheme() => QVPrefs.SetInt(NeverAskKey, 1);

    protected override void OnExperimentUpdate(string key, int newValue)
    {
        if (key.Equals(RebrandingKey, StringComparison.OrdinalIgnoreCase) && newValue == 1)
            QVPrefs.SetInt(BeginsWithNewKey, 1);
    }

    void BeginTheme()
    {
        CheckAndSetFreshInstall();
        IsChangeToNewThemePopUpShown = QVPrefs.GetInt(NeverAskKey, -1) == 1;
    }

    // Existing players are asked whether they want the new look.
    static void CheckAndSetFreshInstall()
    {
        if (Prefs.UnlockedLevel == 0)
            QVPrefs.SetInt(IsFreshKey, 1);
    }
}

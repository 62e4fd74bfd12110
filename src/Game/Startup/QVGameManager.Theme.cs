using Kestrane.Game.Foundation;

namespace Kestrane.Game.Startup;

/// <content>The choice between the game's old and new look.</content>
public sealed partial class QVGameManager
{
    const string HasSwitchedKey = "IsUserSwitchedToTheme2023";
    const string BeginsWithNewKey = "defaultToNewTheme";
    const string NeverAskKey = "DontShowSwitchThemePopup";
    const string IsFreshKey = "keyFreshInstallVersion";

    /// <summary>Whether the player was asked in this run to change to the new look.</summary>
    public bool IsChangeToNewThemePopUpShown { get; set; }

    bool HasSwitched => QVPrefs.GetInt(HasSwitchedKey) != 0;

    bool IsNewLookOn => GetExperimentValue("IsRebranding") != 0;

    /// <summary>Whether the game shows its new look. Who has the old one sees the new one until they were asked.</summary>
    public bool IsRebrandingUI() =>
        HasSwitched || (IsNewLookOn && QVPrefs.GetInt(BeginsWithNewKey) != 1) || !IsChangeToNewThemePopUpShown;

    public bool CanShowSwitchToNewThemePopUp() =>
        QVPrefs.GetInt(IsFreshKey) != 1
        && QVPrefs.GetInt(NeverAskKey) != 1
        && !IsChangeToNewThemePopUpShown
        && !HasSwitched
        && (!IsNewLookOn || QVPrefs.GetInt(BeginsWithNewKey) == 1);

    public void SetOldUserSwitchedToNewTheme() => QVPrefs.SetInt(HasSwitchedKey, 1);

    void BeginTheme()
    {
        if (IsFirstSession)
            QVPrefs.SetInt(IsFreshKey, 1);
        IsChangeToNewThemePopUpShown = QVPrefs.GetInt(NeverAskKey, -1) == 1;
        experiments.OnChanged.Add((key, value) =>
        {
            if (key == "ISREBRANDING" && value == 1)
                QVPrefs.SetInt(BeginsWithNewKey, 1);
        });
    }
}

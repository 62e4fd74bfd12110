using Kestrane.Game.Core.Manager;

namespace Kestrane.Game.WordGame.Menu;

/// <summary>Asks long-time players whether to keep the new look, which is visible behind it.</summary>
[DialogSlot(DialogType.RevertToOldTheme)]
sealed class SwitchToNewThemeConfirmationPopUp : Dialog
{
    Node question = null!;
    Node confirmPanel = null!;

    // A stray tap must not make the choice.
    protected override bool ClosesWhenTouchedBeside => false;

    protected override float EndBGTransparency => 0.4f;

    protected override void OnCreated()
    {
        var card = Card("A new look", (900, 1040));
        card.Emblem("Icons/Palette", Top(130), 260);
        question = card.Part("Question", Fill());
        question.Text("We have painted everything anew. Do you want to keep it this way?", Top(410), 46, lines: 3);
        question.Button(Skin.Gold, "Yes", Bottom(60, right: 210), SwitchToNewTheme, 380);
        question.Button(Skin.Violet, "No", Bottom(60, right: -210), KeepOldThemeClicked, 380);
        confirmPanel = card.Part("Confirm", Fill());
        confirmPanel.Text("The old look is plain and has no landscapes. Shall it come back?", Top(410), 46, lines: 3);
        confirmPanel.Button(Skin.Gold, "Keep the new one", Bottom(250), SwitchToNewTheme, 760, 160);
        confirmPanel.Button(Skin.Violet, "Bring the old one back", Bottom(60), KeepOldThemeConfirmClicked, 760, 160);
        confirmPanel.Hide();
    }

    void SwitchToNewTheme()
    {
        QVGameManager.Instance.SetOldUserSwitchedToNewTheme();
        Close();
    }

    void KeepOldThemeClicked()
    {
        question.Hide();
        confirmPanel.Show();
    }

    void KeepOldThemeConfirmClicked()
    {
        if (QVGameManager.Instance.GetExperimentValue("oldThemeUserFinalConfirmationPopup") == 1)
            QVGameManager.Instance.StopAskingForNewTheme();
        Close();
        MainController.Instance.LoadNextLevel();
    }
}

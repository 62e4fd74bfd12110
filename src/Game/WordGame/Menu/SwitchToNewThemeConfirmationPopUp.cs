/*
 * Shows a sample of the old look beside one of the new, with a question below. "Yes" settles the
 * matter at once, while "No" only swaps the question for a second panel that asks again. Nothing
 * is stored until SwitchToNewTheme or KeepOldThemeConfirmClicked runs, and both close the dialog.
 */
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame.Wheel;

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
        var card = Card("A New Look", (940, 1000));
        var before = card.Part("Old look", Top(130, right: -220), (400, 340));
        // Rounds the corners of the plain ground, which is painted as a full rectangle.
        before.Add(new Mask { Radius = 40 });
        before.Part("Ground", Fill()).Add(new Image { Painting = GameLook.Classic.Ground });
        ShowSample(before, GameLook.Classic);
        ShowSample(card.LandscapeView(MainController.Background, Top(130, right: 220), (400, 340)), GameLook.New);

        question = AddChoice(card, "The game has a fresh new look. Would you like to keep it?");
        question.Button(Skin.Gold, "Yes", Bottom(60, right: 220), SwitchToNewTheme, 400);
        question.Button(Skin.Violet, "No", Bottom(60, right: -220), KeepOldThemeClicked, 400);
        confirmPanel = AddChoice(card, "The old look is plain and has no landscapes. Switch back to it?", height: 130);
        confirmPanel.Button(Skin.Gold, "Keep the new one", Bottom(200), SwitchToNewTheme, 760, 140);
        confirmPanel.Button(Skin.Violet, "Use the old one", Bottom(44), KeepOldThemeConfirmClicked, 760, 140);
        // Both panels fill the same card and their texts start at the same height, so only one may
        // be visible at a time.
        confirmPanel.Hide();
    }

    static Node AddChoice(Node card, string text, float height = 230)
    {
        var panel = card.Part("Choice", Fill());
        panel.Part("Question", Top(496), (860, height)).Text(text, Fill(), 52, lines: 3).MinSize = 36;
        return panel;
    }

    // A small wheel in the paints of a look.
    static void ShowSample(Node view, GameLook look)
    {
        const string letters = "ABC";
        var wheel = view.Part("Wheel", Middle(), (270, 270));
        wheel.Add(new Image { Painting = look.Disc });
        foreach (var (place, letter) in letters.Index())
        {
            // Spreads the three letters around the wheel's middle, at a distance of 68.
            var point = Pan.PointOf(place, letters.Length, 68);
            var tile = wheel.Plate(look.Letter, Middle(point.X, point.Y), (92, 92)).Node;
            tile.Heading($"{letter}", Middle(up: 3), 64, width: 92).IsVerbatim = true;
        }
    }

    void SwitchToNewTheme()
    {
        // No reload is needed here, as the new look is already on the screen.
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
        QVGameManager.Instance.StopAskingForNewTheme();
        Close();
        // The canvas receives its look when the scene is created, so going back takes a reload.
        // The choice has to be stored before it.
        MainController.Instance.LoadNextLevel();
    }
}

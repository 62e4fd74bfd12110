using Kestrane.Game.Core.Configuration;

namespace Kestrane.Game.WordGame.Menu;

/// <summary>Where the player goes from a level that they leave on the game screen.</summary>
[DialogSlot(DialogType.Pause)]
sealed class PauseDialog : Dialog
{
    protected override void OnCreated()
    {
        var card = Card("Paused", (860, MainController.HasHome ? 1080 : 860));
        card.Button(Skin.Green, "Continue", Top(150), Close, 700);
        card.Button(Skin.Violet, "Settings", Top(370), OpenSettings, 700);
        card.Button(Skin.Violet, "How to play", Top(590), ExperimentHelper.OpenHowToPlay, 700);
        if (MainController.HasHome)
            card.Button(Skin.Violet, "Home", Top(810), GoHome, 700);
    }

    static void OpenSettings() => DialogController.Instance.ShowDialog(DialogType.Settings, DialogShow.REPLACE_CURRENT);

    void GoHome()
    {
        Close();
        MainController.Instance.OnBackToHome();
    }
}

using Kestrane.Game.Core.Configuration;

namespace Kestrane.Game.WordGame.Menu;

/// <summary>Where the player goes from a level that they leave on the game screen.</summary>
[DialogSlot(DialogType.Pause)]
sealed class PauseDialog : Dialog
{
    protected override void OnCreated()
    {
        var card = Card("Paused", (860, MainController.HasHome ? 1080 : 860));
        AddWay(0, Skin.Green, "Icons/Feather", "Continue", Close);
        AddWay(1, Skin.Violet, "Icons/Gear", "Settings", OpenSettings);
        AddWay(2, Skin.Violet, "Icons/Bulb", "How to play", ExperimentHelper.OpenHowToPlay);
        if (MainController.HasHome)
            AddWay(3, Skin.Violet, "Icons/House", "Home", GoHome);

        void AddWay(int row, Skin skin, string picture, string name, Action go)
        {
            var button = card.Button(skin, name, Top(150 + row * 220), go, 720);
            button.Face.Node.Sticker(picture, Left(30), 120);
            button.Label.Node.Fill(left: 160, right: 40);
        }
    }

    static void OpenSettings() => DialogController.Instance.ShowDialog(DialogType.Settings, DialogShow.REPLACE_CURRENT);

    void GoHome()
    {
        Close();
        MainController.Instance.OnBackToHome();
    }
}

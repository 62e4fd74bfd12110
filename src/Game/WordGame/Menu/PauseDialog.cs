/*
 * Builds the pause dialog as a pair of cards: one shows the level's name and word count over the
 * chosen landscape, the other holds the menu rows. OnCreated fills both once, so the count is that
 * of the moment of opening. Each row's action either closes the dialog or leads on to another
 * screen.
 */
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.WordGame.Menu;

/// <summary>Shows the level's progress, and buttons to resume or leave.</summary>
[DialogSlot(DialogType.Pause)]
sealed class PauseDialog : Dialog
{
    const float Width = 760;
    const float RowStep = 180;

    int rows;

    protected override void OnCreated()
    {
        ToastController.Leave(); // It would lie on "Continue".
        // Each row takes 180 with a gap of 20 below it, and the last gap is cut off: four rows
        // give 700, three give 520.
        var height = (MainController.Is2026 ? 4 : 3) * RowStep - 20;
        var (level, menu) = PairCard("Paused", (Width, height), (Width, height));
        ShowLevel(level.LandscapeView(MainController.Background, Fill()));
        AddRow(menu, Skin.Green, "Icons/Feather", "Continue", Close);
        AddRow(menu, Skin.Violet, "Icons/Gear", "Settings", OpenSettings);
        AddRow(menu, Skin.Violet, "Icons/Bulb", "How to Play", ExperimentHelper.OpenHowToPlay);
        if (MainController.Is2026)
            AddRow(menu, Skin.Violet, "Icons/House", "Home", GoHome);
    }

    static void ShowLevel(Node view)
    {
        if (!MainController.Available)
            return;

        var canvas = MainController.Instance.Canvas;
        var (found, all) = (canvas.Board.Lines.Count(line => line.IsShown), canvas.Board.Lines.Count);
        view.Title(canvas.LevelNameText.Text, Top(24), 92).MinSize = 48;
        var bar = view.ProgressBar(Bottom(28), 560, text: $"Words: {found}/{all}", height: 76);
        bar.Track.Painting = Plates.Groove;
        // Math.Max keeps a board without lines from dividing by zero; 3 of 8 words give 0.375.
        bar.MoveTo((float)found / Math.Max(1, all));
    }

    static void OpenSettings() => DialogController.Instance.ShowDialog(DialogType.Settings, DialogShow.REPLACE_CURRENT);

    void AddRow(Node menu, Skin skin, string picture, string name, Action action)
    {
        // The counter places rows in the order of the calls, at 0, 180, 360 and so on.
        var button = menu.Button(skin, name, Top(rows++ * RowStep), action, Width, RowStep - 20);
        button.Face.Node.Sticker(picture, Left(30), 110);
        button.Label.Node.Fill(left: 150, right: 60);
    }

    void GoHome()
    {
        Close();
        MainController.Instance.OnBackToHome();
    }
}

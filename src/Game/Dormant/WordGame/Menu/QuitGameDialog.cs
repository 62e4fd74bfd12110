using Kestrane.Game.Dormant.Ui.Dialogs;

namespace Kestrane.Game.Dormant.WordGame.Menu;

/// <summary>Asks for confirmation before quitting. Players close the window instead.</summary>
[DialogSlot(DialogType.QuitGame)]
sealed class QuitGameDialog : YesNoDialog
{
    public QuitGameDialog() =>
        (Title, Message, OnYes, Picture, Leaves) = ("Exit Game", "Are you sure you want to exit?", Quit, "Icons/Wave", DialogAnswer.Yes);

    static void Quit() => GameInstance.Current.Quit();
}

using Kestrane.Game.Dormant.Ui.Dialogs;

namespace Kestrane.Game.Dormant.WordGame.Menu;

/// <summary>Asks for confirmation before leaving the game. Players close the window instead.</summary>
[DialogSlot(DialogType.AndroidExitGameConfirmation)]
sealed class ExitGameConfirmationPopup : YesNoDialog
{
    public ExitGameConfirmationPopup() =>
        (Title, Message, OnYes, Picture, Leaves) = ("Exit Game", "Are you sure you want to exit?", Yes, "Icons/Wave", DialogAnswer.Yes);

    static void Yes() => GameInstance.Current.Host.Minimize();
}

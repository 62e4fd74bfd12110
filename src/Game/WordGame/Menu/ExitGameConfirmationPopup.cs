namespace Kestrane.Game.WordGame.Menu;

/// <summary>Asks before the game is put away. It goes on where the player left it.</summary>
[DialogSlot(DialogType.AndroidExitGameConfirmation)]
sealed class ExitGameConfirmationPopup : YesNoDialog
{
    public ExitGameConfirmationPopup() =>
        (Title, Message, OnYes, Picture) = ("Exit Game", "Are you sure you want to exit?", Yes, "Icons/Wave");

    static void Yes() => GameInstance.Current.Host.Minimize();
}

using Kestrane.Game.Dormant.Ui.Dialogs;

namespace Kestrane.Game.Dormant.WordGame.Menu;

/// <summary>Tells players who leave what they can look forward to. Players close the window instead.</summary>
[DialogSlot(DialogType.PromoteQuit)]
sealed class PromoteQuitDialog : YesNoDialog
{
    public PromoteQuitDialog() =>
        (Title, Message, OnNo, Picture, Leaves) =
            ("One more level?", "There is a new puzzle for you every day.", () => GameInstance.Current.Quit(), "Icons/Calendar", DialogAnswer.No);

    // Closing the question does not quit.
    public override void OnAndroidBackButtonPressed() => Close();
}

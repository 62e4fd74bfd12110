using Kestrane.Game.Dialogs;

namespace Kestrane.Game.WordGame.Utilities;

/// <summary>Offers a player who leaves the table for a moment where to go.</summary>
public sealed class ButtonPause : MyButton
{
    protected override void OnButtonClick() => DialogController.Instance.ShowDialog(DialogType.Pause, DialogShow.REPLACE_CURRENT);
}

using Kestrane.Game.Dialogs;

namespace Kestrane.Game.WordGame.Utilities;

/// <summary>Offers a player who leaves the table for a moment where to go.</summary>
public sealed class ButtonPause : MyButton
{
    public static void Pause() => DialogController.Instance.ShowDialog(DialogType.Pause, DialogShow.REPLACE_CURRENT);

    protected override void OnButtonClick() => Pause();
}

/*
 * The static Pause lets code open the dialog directly; a click takes the same path.
 */
namespace Kestrane.Game.WordGame.Menu;

/// <summary>Opens the pause dialog.</summary>
public sealed class ButtonPause : MyButton
{
    public static void Pause() => DialogController.Instance.ShowDialog(DialogType.Pause, DialogShow.REPLACE_CURRENT);

    protected override void OnButtonClick() => Pause();
}

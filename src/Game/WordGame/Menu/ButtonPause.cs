namespace Kestrane.Game.WordGame.Menu;

/// <summary>Offers a player who leaves the game screen for a moment where to go.</summary>
public sealed class ButtonPause : MyButton
{
    public static void Pause() => DialogController.Instance.ShowDialog(DialogType.Pause, DialogShow.REPLACE_CURRENT);

    protected override void OnButtonClick() => Pause();
}

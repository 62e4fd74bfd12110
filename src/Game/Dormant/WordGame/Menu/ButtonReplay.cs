using Kestrane.Game.Core.Classic;
using Kestrane.Game.Dormant.Ui.Dialogs;

namespace Kestrane.Game.Dormant.WordGame.Menu;

/// <summary>Reloads the scene after a confirmation. Only the gallery has one.</summary>
public sealed class ButtonReplay : MyButton
{
    protected override void OnButtonClick() =>
        DialogController.Instance.ShowYesNoDialog(
            "Replay", "Do you want to start over?", () => CUtils.ReloadScene(useScreenFader: true), null, DialogShow.STACK);
}

/*
 * Stacks a yes/no question on the open dialog; only "yes" has a handler, which reloads the scene
 * behind the fader.
 */
using Kestrane.Game.Core.Play.Progress;

namespace Kestrane.Game.WordGame.Menu;

/// <summary>Reloads the scene after a confirmation.</summary>
public sealed class ButtonReplay : MyButton
{
    protected override void OnButtonClick() =>
        DialogController.Instance.ShowYesNoDialog(
            "Replay", "Do you want to start over?", () => CUtils.ReloadScene(useScreenFader: true), null, DialogShow.STACK);
}

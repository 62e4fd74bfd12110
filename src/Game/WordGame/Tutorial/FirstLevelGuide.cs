using System.Collections;
using Kestrane.Game.Dialogs;
using Kestrane.Game.Startup;
using Kestrane.Services;

namespace Kestrane.Game.WordGame.Tutorial;

/// <summary>
/// Leads a newcomer through the first level: shows how to play, and lets nothing but the wheel and the row shine until the
/// word is found.
/// </summary>
sealed class FirstLevelGuide(GameCanvas canvas) : Component
{
    const double SecondsToDialog = 0.5;

    static readonly Plate frame = Plate.Flat(Palette.White.Fade(0)) with { Roundness = 0.2f, Rim = Skin.Gold.Top, RimWidth = 8 };

    protected override void OnCreated() => this.Run(Lead());

    IEnumerator Lead()
    {
        var row = canvas.Board.Lines[0];
        var light = row.Node.Plate(frame, Fill(-20));
        light.CatchesTouches = false;
        light.Node.Pulse(1.03f);
        var dark = Node.Add(new FadeGroup { Alpha = 0 });
        dark.FadeTo(1, 0.4);
        yield return Wait.Seconds(SecondsToDialog);
        yield return Wait.Until(() => MainController.Instance.IsPlaying);
        DialogController.Instance.ShowDialog(DialogType.HowtoPlay, DialogShow.ReplaceCurrent);
        AnalyticsService.Send(
            "View", ("counter", "game"), ("type", "tutorial"), ("type_2", QVGameManager.Instance.IsOfflineMode ? "1" : "0"));
        yield return Wait.Until(() => row.IsShown);
        light.Node.Destroy();
        yield return dark.FadeTo(0, 0.4);
        Node.Destroy();
    }
}

using System.Collections;
using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Tutorial;

/// <summary>
/// Leads a newcomer through the first level: shows how to play, and lets nothing but the wheel and the row shine until the
/// word is found.
/// </summary>
sealed class FirstLevelGuide(CanvasObjectsManager canvas) : Component
{
    const double SecondsToDialog = 0.5;

    static readonly Plate frame = Plate.Flat(Palette.White.Fade(0)) with { Corner = 0.2f, Rim = Skin.Gold.Top, RimWidth = 8 };

    FadeGroup dark = null!;
    Node light = null!;
    bool isTold;

    LineWord Row => canvas.Board.Lines[0];

    protected override void OnCreated()
    {
        dark = Node.Add(new FadeGroup { Alpha = 0 });
        dark.FadeTo(1, 0.4);
        var plate = Row.Node.Plate(frame, Fill(-14));
        plate.CatchesTouches = false;
        light = plate.Node;
        light.Pulse(1.03f);
    }

    // Again when the player comes back from elsewhere.
    protected override void OnEnabled() => this.Run(Lead());

    IEnumerator Lead()
    {
        if (!isTold)
        {
            yield return Wait.Seconds(SecondsToDialog);
            yield return Wait.Until(() => MainController.Instance.IsPlaying);
            Tell();
        }
        yield return Wait.Until(() => Row.IsShown);
        light.Destroy();
        yield return dark.FadeTo(0, 0.4);
        Node.Destroy();
    }

    void Tell()
    {
        isTold = true;
        ExperimentHelper.OpenHowToPlay();
        GameAnalyticsEvents.SendView("game", "tutorial", GameAnalyticsEvents.OfflineFlag);
    }
}

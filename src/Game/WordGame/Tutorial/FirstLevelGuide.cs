using System.Collections;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Ui.Mascots;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Tutorial;

/// <summary>
/// Guides a new player through the first level: shows how to play, and then highlights the wheel and the row until the word is
/// found. Nothing is dimmed.
/// </summary>
sealed class FirstLevelGuide(CanvasObjectsManager canvas) : Component
{
    const double SecondsToDialog = 0.5;

    static readonly Plate highlight = Plate.Flat(Palette.White.Fade(0.3f)) with { Corner = 0.2f };

    Image? glow;
    Node light = null!;
    Node prompt = null!;
    bool isTold;

    LineWord Row => canvas.Board.Lines[0];

    // Restarts when the player returns from another screen.
    protected override void OnEnabled() => this.Run(Lead());

    // The prompt stands where the boosters do, and gives way to those that were bought this early.
    protected override void OnUpdate()
    {
        if (glow is not null && !prompt.IsDestroyed)
            prompt.ActiveSelf = canvas.Help.IsEmpty;
    }

    Image Build()
    {
        var plate = Row.Backing.Plate(highlight, Fill(-4));
        plate.CatchesTouches = false;
        light = plate.Node;
        light.Pulse(1.03f);
        prompt = BuildPrompt(canvas.Help.Node.Parent!);
        var glow = canvas.Wheel.Node.Glow(Middle(), 1100, 0xE0FFD78A);
        glow.Node.SendToBack();
        return glow;
    }

    Node BuildPrompt(Node wheelArea)
    {
        var part = wheelArea.Part("Prompt", Bottom(10), (860, 190));
        Mascot.Build(part, Mood.Hello, Left(), 190);
        var bubble = part.Part("Bubble", at => at.Fill(220, 30, 0, 20));
        bubble.Decorate(new SpeechBubble());
        part.PopIn();
        bubble.Text($"Trace the word {Row.Answer}", at => at.Fill(24, 0, 24, 8), 54).MinSize = 36;
        return part;
    }

    IEnumerator Lead()
    {
        if (!isTold)
        {
            yield return Wait.Seconds(SecondsToDialog);
            yield return Wait.Until(() => !Attention.IsTaken);
            Tell();
            yield return Wait.Until(() => !Attention.IsTaken);
        }
        glow ??= Build();
        yield return Wait.Until(() => Row.IsShown);
        light.Destroy();
        prompt.Destroy();
        yield return glow.FadeTo(0, 0.4);
        glow.Node.Destroy();
        Node.Destroy();
    }

    void Tell()
    {
        isTold = true;
        PopupQueue.OpenUnasked(ExperimentHelper.OpenHowToPlay);
        GameAnalyticsEvents.SendView("game", "tutorial", GameAnalyticsEvents.OfflineFlag);
    }
}

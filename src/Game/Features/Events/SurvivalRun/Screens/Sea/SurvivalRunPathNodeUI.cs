/*
 * Draws one island and moves it through its stages: waiting with a number, marked as next,
 * crowded, and sunk. ShowFor sets a stage at once from the crowd's position, while MakeRoom and
 * Sink animate the changes as the crowd moves on.
 */
using System.Numerics;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens.Sea;

/// <summary>One island of the path. It shows its number until the crowd arrives, and sinks when the crowd has left.</summary>
sealed class SurvivalRunPathNodeUI(int number, float restScale) : Component
{
    const float CrowdedScale = 1.45f;
    const double SinkSeconds = 0.4;

    FadeGroup fade = null!;
    Image glow = null!;
    Label numberText = null!;

    /// <summary>Shows it at rest, for a crowd that stands on some island.</summary>
    public void ShowFor(int current)
    {
        // A tween still running would overwrite the values set below. With the crowd on 2, islands
        // 0 and 1 are invisible, 2 is enlarged without a number, and 3 glows.
        Node.StopTweens();
        fade.StopTweens();
        fade.Alpha = number < current ? 0 : 1;
        Node.Scale = new(number == current ? CrowdedScale : restScale);
        numberText.Node.ActiveSelf = number > current;
        MarkAsNext(number == current + 1);
    }

    public void MarkAsNext(bool isNext)
    {
        glow.Enabled = isNext;
        numberText.Color = isNext ? 0xFFFFE680 : Palette.White;
        numberText.Node.StopTweens();
        // A stopped pulse can leave the number at any size.
        numberText.Node.Scale = Vector2.One;
        if (isNext)
            numberText.Node.Pulse(1.2f);
    }

    public void MakeRoom()
    {
        MarkAsNext(false);
        numberText.Node.Hide();
        Node.ScaleTo(CrowdedScale, SinkSeconds).Ease(Ease.OutBack);
    }

    public void Sink()
    {
        fade.FadeTo(0, SinkSeconds).Ease(Ease.InQuad);
        // The splash lies in the parent, so the faded island does not hide it.
        Node.ScaleTo(0.9f, SinkSeconds).Ease(Ease.InQuad).Then(() => Splash.At(Node, size: 420));
    }

    protected override void OnCreated()
    {
        fade = Node.Add<FadeGroup>();
        Node.RunPicture("island_step", Middle(), 380);
        glow = Node.Sunburst(Middle(up: 24), 260, 0xE0FFF3A0);
        numberText = Node.Outlined($"{number}", Middle(up: 18), 96, Skin.Green.Lip, width: 200);
    }
}

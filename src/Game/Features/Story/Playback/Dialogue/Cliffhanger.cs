using System.Collections;
using Kestrane.Game.Core.Player.Providers;

namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>The end of an episode: the scene darkens, a last sentence glows, and all fades to black.</summary>
sealed class Cliffhanger(DialogEffects effects, Image background) : Component
{
    const float Zoom = 1.05f;
    const double SecondsToRead = 1;
    const double PulsesPerSecond = 1.5;

    FadeGroup group = null!;
    Image glow = null!;
    Label words = null!;
    Routine? sequence;
    Action? onEnd;
    double shownAt;

    public bool IsActive => onEnd is not null;

    /// <summary>Whether the player, who may still be tapping the last line away, has had time to read it.</summary>
    public bool CanBeDismissed => Time.Now - shownAt >= SecondsToRead;

    public void Show(string text, Action ended, bool isHappy)
    {
        Cancel();
        shownAt = Time.Now;
        onEnd = ended;
        words.Text = text;
        if (!isHappy)
            GameServices.AudioSettings?.PlaySuspensefulCue();
        sequence = this.Run(Steps());
    }

    /// <summary>Turns the screen black at once and ends the episode.</summary>
    public void DismissCliffhanger()
    {
        var ended = onEnd;
        Cancel();
        effects.BlackOut();
        ended?.Invoke();
    }

    /// <summary>Takes it away without ending the episode, as when another one replaces it.</summary>
    public void Cancel()
    {
        if (IsActive)
            GameServices.AudioSettings?.StopSuspensefulCue();
        sequence?.Stop();
        onEnd = null;
        group.StopTweens();
        group.Alpha = 0;
        background.Node.StopTweens();
    }

    protected override void OnCreated()
    {
        var frame = Node.Part("Words", Middle(up: 60), (940, 460));
        group = frame.Add(new FadeGroup { Alpha = 0 });
        glow = frame.Glow(Middle(), 1000, 0x809966CC);
        words = frame.Heading("", Fill(), 92, Palette.White);
        words.IsVerbatim = true;
        words.Drop = new(0xFF9966CC, new(0.02f, -0.02f), Blur: 0.2f, Spread: 0.06f);
        words.Outline = new(0xFF1A0D26, 0.07f);
    }

    // The glow is painted once and pulses by its opacity.
    protected override void OnUpdate()
    {
        if (IsActive)
            glow.Color = Palette.White.Fade(0.75f + 0.25f * (float)Math.Sin(Time.Ambient * PulsesPerSecond * Math.Tau));
    }

    IEnumerator Steps()
    {
        Log.Info("[DialogUI] Starting cliffhanger sequence");
        effects.Darken(0.7f, 0.5);
        background.Node.ScaleTo(Zoom, 1).Ease(Ease.InOutSine);
        yield return Wait.Seconds(0.5);
        Log.Info($"[DialogUI] Showing cliffhanger text: {words.Text}");
        group.FadeTo(1, 0.8).Ease(Ease.OutQuad);
        yield return Wait.Seconds(1.5);
        Log.Info("[DialogUI] Fading to black");
        effects.Darken(1, 1);
        yield return Wait.Seconds(1);
        group.FadeTo(0, 0.5).Ease(Ease.OutQuad);
        yield return Wait.Seconds(0.7);
        Log.Info("[DialogUI] Cliffhanger sequence complete");
        var ended = onEnd;
        onEnd = null;
        ended?.Invoke();
    }
}

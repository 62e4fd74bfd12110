/*
 * Follows a Toggle through its listeners: the state it shows sets the track's colour and the
 * knob's side, and its changes play a sound.
 */
namespace Kestrane.Game.Ui.Controls;

/// <summary>Shows a toggle as a knob that slides in its track.</summary>
public sealed class Switch : Component
{
    const float Reach = 34;

    public required Toggle Toggle { get; init; }

    public required Image Track { get; init; }

    public required Node Knob { get; init; }

    protected override void OnCreated()
    {
        Toggle.OnShown.Add(Show, this);
        Toggle.OnChanged.Add(static on => Sound.Play(on ? "ToggleOn" : "ToggleOff"), this);
        Show(Toggle.IsOn);
        // Ends the slide that Show has just started, so the first state appears without motion.
        Knob.CompleteTweens();
    }

    void Show(bool on)
    {
        Track.Painting = Plate.Round(on ? Skin.Green : Skin.Off);
        Knob.StopTweens();
        Knob.MoveXTo(on ? Reach : -Reach, 0.18).Ease(Ease.OutBack);
    }
}

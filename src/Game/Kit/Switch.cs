/*
 * Builds toggles and sliders for settings, and slides a toggle's knob. The builder gives the
 * toggle its value before it adds the Switch, which reads it on creation; later changes reach the
 * knob through the toggle's signals.
 */
namespace Kestrane.Game.Kit;

/// <summary>Shows a toggle as a knob that slides in its track.</summary>
public sealed class Switch : Component
{
    /// <summary>
    /// The track is 152 wide and the knob 70, so its edge stops at 34 + 35 = 69 of 76, leaving the
    /// same 7 as above and below.
    /// </summary>
    const float Reach = 34;

    public required Toggle Toggle { get; init; }

    public required Image Track { get; init; }

    public required Node Knob { get; init; }

    protected override void OnCreated()
    {
        Toggle.OnShown.Add(Show, this);
        Toggle.OnChanged.Add(static on => Sounds.Play(on ? "ToggleOn" : "ToggleOff"), this);
        Show(Toggle.IsOn);
        // Ends the slide that Show has just begun, so the knob starts out in place.
        Knob.CompleteTweens();
    }

    void Show(bool on)
    {
        Track.Painting = Plate.Round(on ? Skin.Green : Skin.Off);
        Knob.StopTweens();
        Knob.MoveXTo(on ? Reach : -Reach, 0.18).Ease(Ease.OutBack);
    }
}

/// <summary>Builds what settings are set with.</summary>
public static class Setters
{
    public static Toggle Switch(this Node parent, string name, Place place, bool isOn, Action<bool> changed)
    {
        var node = parent.Part(name, place, (160, 100));
        node.Add<TouchArea>();
        var track = node.Plate(Plate.Round(Skin.Green), Middle(), (152, 84));
        var knob = track.Node.Plate(Plates.Knob, Middle(), (70, 70)).Node;
        var toggle = node.Add<Toggle>();
        // Set before the caller's listener is added, so the starting value is not reported as a
        // change.
        toggle.SetQuietly(isOn);
        toggle.OnChanged.Add(changed);
        node.Add(new Switch { Toggle = toggle, Track = track, Knob = knob });
        return toggle;
    }

    public static Slider Slider(this Node parent, string name, Place place, float width, float value, Action<float> changed)
    {
        const float height = 40;
        var node = parent.Part(name, place, (width, 100));
        node.Add<TouchArea>();
        var track = node.Plate(Plates.Track, Middle(), (width, height)).Node;
        track.Add(new Mask { Radius = height / 2 });
        var bar = track.Part("Bar", Fill());
        bar.Add(new Image { Color = Skin.Green.Foot });
        // Hangs on the node, as the track's mask would cut its 84 down to 40.
        var handle = node.Plate(Plates.Knob, Left(), (84, 84)).Node;
        handle.Pivot = new(0.5f);
        var slider = node.Add(new Slider { Bar = bar, Handle = handle });
        slider.SetQuietly(value);
        slider.OnChanged.Add(changed);
        return slider;
    }
}

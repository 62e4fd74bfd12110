namespace Kestrane.Game.Ui.Orientation;

/// <summary>Gives its part a scale for each orientation and device class, without a transition.</summary>
public sealed class Orientation_LocalScale(PerLayout<float> scales) : Component
{
    public void ApplyScale() => Node.Scale = new(scales.Current);

    protected override void OnCreated()
    {
        ScreenOrientationSwitcher.OnOrientationChange.Add(_ => ApplyScale(), this);
        Screen.OnResized.Add(ApplyScale, this);
    }

    protected override void OnEnabled() => ApplyScale();
}

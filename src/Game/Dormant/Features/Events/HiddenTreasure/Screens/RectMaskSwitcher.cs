namespace Kestrane.Game.Dormant.Features.Events.HiddenTreasure.Screens;

/// <summary>Clips what lies below its object in a wide window, and lets it overflow in a tall one.</summary>
public sealed class RectMaskSwitcher : Component
{
    protected override void OnEnabled()
    {
        Screen.OnResized.Add(Apply, this);
        Apply();
    }

    protected override void OnDisabled() => Screen.OnResized.Remove(Apply);

    void Apply() => Node.GetOrAdd<Mask>().Enabled = Screen.IsLandscape;
}

namespace Kestrane.Game.Dormant.Ui.Widgets;

/// <summary>Makes the border of a stretched picture finer or coarser, by the kind of device.</summary>
public sealed class AdjustPPU(float phone = 1, float tablet = 1) : Component
{
    public float GetTargetPixelsPerUnit() => DeviceInfo.GetDeviceType() == DeviceType.Tablet ? tablet : phone;

    public void Apply() => Node.Get<Image>()?.BorderScale = 1 / GetTargetPixelsPerUnit();

    protected override void OnEnabled() => Apply();

    protected override void OnResized() => Apply();
}

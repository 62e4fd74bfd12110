using Kestrane.Services;

namespace Kestrane.Game.Foundation.Devices;

/// <summary>Reads the device's auto-rotation setting at the start and whenever the game regains focus.</summary>
public sealed class AndroidScreenOrientationHandler : StrictSingleton<AndroidScreenOrientationHandler>
{
    /// <summary>Raised after each reading.</summary>
    public static readonly Signal AndroidScreenOrientationChange = new();

    bool isAutoRotationOn = true;

    /// <summary>False while the screens have to stay in portrait.</summary>
    public static bool IsAutoRotationOn => !Available || Instance.isAutoRotationOn;

    [DebugOption("Screen", "Auto-rotation")]
    static bool DeviceAutoRotationIsOn
    {
        get => LocalServices.Current.AutoRotation;
        set
        {
            LocalServices.Current.AutoRotation = value;
            if (Available)
                Instance.ToggleAutoRotation();
        }
    }

    public void ToggleAutoRotation()
    {
        isAutoRotationOn = DeviceAutoRotationIsOn;
        AndroidScreenOrientationChange.Raise();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ToggleAutoRotation();
    }

    protected override void OnFocus(bool focused)
    {
        if (focused)
            ToggleAutoRotation();
    }
}

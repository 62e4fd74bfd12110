namespace Kestrane.Game.Ui.Orientation;

/// <summary>A value for each device class and orientation.</summary>
public sealed record PerLayout<T>(T PhonePortrait, T PhoneLandscape, T TabletPortrait, T TabletLandscape)
{
    /// <summary>The same for phones and tablets.</summary>
    public PerLayout(T portrait, T landscape) : this(portrait, landscape, portrait, landscape) { }

    public T Current => (ScreenOrientationSwitcher.IsVertical, DeviceInfo.GetDeviceType() == DeviceType.Phone) switch
    {
        (true, true) => PhonePortrait,
        (false, true) => PhoneLandscape,
        (true, false) => TabletPortrait,
        (false, false) => TabletLandscape,
    };
}

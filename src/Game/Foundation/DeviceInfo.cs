namespace Kestrane.Game.Foundation;

/// <summary>What kind of device the game's window is like.</summary>
public enum DeviceType
{
    Phone,
    Tablet,
    Other,
}

/// <summary>
/// Sorts devices for layouts that differ between them. A window is as large as its player makes it, so that only its shape
/// counts: the screens of tablets are broader than those of phones.
/// </summary>
public static class DeviceInfo
{
    const float LongestTablet = 1.61f;

    public static bool IsDeviceTablet => GetDeviceType() == DeviceType.Tablet;

    public static DeviceType GetDeviceType()
    {
        var (longSide, shortSide) = (Math.Max(Screen.Width, Screen.Height), Math.Min(Screen.Width, Screen.Height));
        return longSide < shortSide * LongestTablet ? DeviceType.Tablet : DeviceType.Phone;
    }
}

namespace Kestrane.Game.Foundation.Devices;

/// <summary>The kind of device that the game's window resembles.</summary>
public enum DeviceType
{
    Phone,
    Tablet,
    Other,
}

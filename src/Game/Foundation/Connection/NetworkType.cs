namespace Kestrane.Game.Foundation.Connection;

/// <summary>What the device is connected through.</summary>
public enum NetworkType
{
    None,
    Wifi,
    Data,
    Other,
}

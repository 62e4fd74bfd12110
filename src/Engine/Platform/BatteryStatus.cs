namespace Kestrane.Engine.Platform;

/// <summary>What a battery is doing.</summary>
public enum BatteryStatus
{
    /// <summary>There is none, or the system does not tell.</summary>
    Unknown,

    /// <summary>It takes power.</summary>
    Charging,

    /// <summary>It gives power.</summary>
    Discharging,

    /// <summary>It is full.</summary>
    Full,
}

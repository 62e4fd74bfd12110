namespace Kestrane.Engine.Platform;

/// <summary>A battery's charging state.</summary>
public enum BatteryStatus
{
    /// <summary>There is no battery, or its state is unknown.</summary>
    Unknown,

    /// <summary>Charging.</summary>
    Charging,

    /// <summary>Running on battery.</summary>
    Discharging,

    /// <summary>Fully charged.</summary>
    Full,
}

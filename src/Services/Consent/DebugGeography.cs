namespace Kestrane.Services.Consent;

/// <summary>Overrides the player's region for testing.</summary>
public enum DebugGeography
{
    /// <summary>No override.</summary>
    Disabled,

    /// <summary>A region where consent is required.</summary>
    EEA,

    /// <summary>A region where it is not.</summary>
    NotEEA,
}

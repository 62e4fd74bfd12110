namespace Kestrane.Game.Foundation;

/// <summary>What differs from one publisher of the game to the next: addresses, identifiers, passwords.</summary>
public sealed record Settings
{
    static readonly PerGame<Settings> settings = new(() => new());

    public static Settings Current => settings.Value;

    /// <summary>Enciphers the player's saves; another one makes the saves of older versions unreadable.</summary>
    public string SavePassword { get; init; } = "";

    /// <summary>Enciphers single preferences.</summary>
    public string PreferencesPassword { get; init; } = "";
}

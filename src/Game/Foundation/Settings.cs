namespace Kestrane.Game.Foundation;

/// <summary>
/// What differs from one publisher of the game to the next: addresses, identifiers, passwords. They stand in the content's
/// "Settings".
/// </summary>
public sealed record Settings
{
    static readonly PerGame<Settings> settings = new(() => Json.Read<Settings>(Resources.Text("Settings")) ?? new());

    public static Settings Current => settings.Value;

    /// <summary>Enciphers the player's saves; another one makes the saves of older versions unreadable.</summary>
    public string SavePassword { get; init; } = "";

    /// <summary>Enciphers single preferences.</summary>
    public string PreferencesPassword { get; init; } = "";

    /// <summary>Opens the files that versions before the present saves wrote, by their kind.</summary>
    public Dictionary<string, string> OldFileKeys { get; init; } = [];

    /// <summary>The initialisation vector of all those files, in hexadecimal digits.</summary>
    public string OldFileVector { get; init; } = "";

    /// <summary>Where players write when something is wrong.</summary>
    public string SupportAddress { get; init; } = "";

    /// <summary>The game's page in the store.</summary>
    public string StoreLink { get; init; } = "";

    /// <summary>The package name of the store that this copy is made for; empty for none.</summary>
    public string Installer { get; init; } = "";

    /// <summary>What the address of a game's page begins with, by the store's name.</summary>
    public Dictionary<string, string> StorePrefixes { get; init; } = [];

    /// <summary>The game's number in the store, if it has one.</summary>
    public string AppleId { get; init; } = "0";

    /// <summary>A page of the social platform, "{0}" standing for its number.</summary>
    public string SocialPageLink { get; init; } = "{0}";

    /// <summary>The folder that bundles of further languages are fetched from.</summary>
    public string LanguageBundlePath { get; init; } = "";

    /// <summary>What becomes of the player's data, for them to read.</summary>
    public string PrivacyPage { get; init; } = "";

    /// <summary>What players and the studio may expect of each other.</summary>
    public string TermsPage { get; init; } = "";

    /// <summary>How players get from an old version to a new one.</summary>
    public string UpdateHelpPage { get; init; } = "";

    public string HomePage { get; init; } = "";

    /// <summary>The dictionary on the web that explains words; empty for the glossary that comes with the game.</summary>
    public string DefinitionsHost { get; init; } = "";

    public string DefinitionsKey { get; init; } = "";

    public string ProductionHost { get; init; } = "";

    public string StagingHost { get; init; } = "";

    /// <summary>Whether the game's clock is set from the network. Without a network such a clock stands still.</summary>
    public bool NetworkedTime { get; init; }

    /// <summary>The IPv4 and the IPv6 address that are pinged.</summary>
    public string[] PingAddresses { get; init; } = [];

    /// <summary>NTP servers.</summary>
    public string[] GoogleTimeServers { get; init; } = [];

    /// <summary>At least three.</summary>
    public string[] NistTimeServers { get; init; } = [];

    /// <summary>A page whose Date header is the last source of the time.</summary>
    public string HttpTimeFallback { get; init; } = "";

    /// <summary>Answers with the caller's internet address.</summary>
    public string AddressEcho { get; init; } = "";

    /// <summary>Answers "/ADDRESS/country" with a country code.</summary>
    public string CountryLookup { get; init; } = "";

    /// <summary>The level of the phone system that a desktop reports.</summary>
    public int SdkVersion { get; init; }
    /// <summary>Identifies the game to the attribution service.</summary>
    public string AdjustAppID { get; init; } = "";

    /// <summary>The tracker of copies that come preinstalled on a device; empty for all others.</summary>
    public string AdjustTrackerToken { get; init; } = "";

    /// <summary>Identifies the publisher to the ad mediation service.</summary>
    public string AdSdkKey { get; init; } = "";

    public string BannerAdUnit { get; init; } = "";

    public string InterstitialAdUnit { get; init; } = "";

    public string RewardedAdUnit { get; init; } = "";

    public string[] BotNames { get; init; } = [];
}

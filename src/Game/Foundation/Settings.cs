using System.Text.Json;

namespace Kestrane.Game.Foundation;

/// <summary>The publisher's settings: URLs, identifiers and passwords. They are read from the content's "Settings".</summary>
public sealed record Settings
{
    static readonly PerGame<Settings> settings = new(Read);

    /// <exception cref="BrokenContentException">There are none: what the game stored without them could not be read later.</exception>
    public static Settings Current
    {
        get => settings.Value;
        internal set => settings.Value = value;
    }

    /// <summary>Encrypts the saves; changing it makes existing saves unreadable.</summary>
    public string SavePassword { get; init; } = "";

    /// <summary>Encrypts individual preferences.</summary>
    public string PreferencesPassword { get; init; } = "";

    /// <summary>The keys of the legacy save files, by file type.</summary>
    public Dictionary<string, string> OldFileKeys { get; init; } = [];

    /// <summary>The initialisation vector of the legacy files, in hexadecimal.</summary>
    public string OldFileVector { get; init; } = "";

    /// <summary>The support mail address.</summary>
    public string SupportAddress { get; init; } = "";

    /// <summary>The game's page in the store.</summary>
    public string StoreLink { get; init; } = "";

    /// <summary>The package name of the store that this copy is made for; empty for none.</summary>
    public string Installer { get; init; } = "";

    /// <summary>The URL prefix of a game's page, by store name.</summary>
    public Dictionary<string, string> StorePrefixes { get; init; } = [];

    /// <summary>The game's store id, if it has one.</summary>
    public string AppleId { get; init; } = "0";

    /// <summary>The URL of a page on the social platform, with "{0}" for its id.</summary>
    public string SocialPageLink { get; init; } = "{0}";

    /// <summary>The folder that bundles of further languages are fetched from.</summary>
    public string LanguageBundlePath { get; init; } = "";

    /// <summary>The privacy policy.</summary>
    public string PrivacyPage { get; init; } = "";

    /// <summary>The terms of service.</summary>
    public string TermsPage { get; init; } = "";

    /// <summary>The page that explains how to update.</summary>
    public string UpdateHelpPage { get; init; } = "";

    public string HomePage { get; init; } = "";

    /// <summary>The host of the online dictionary; empty for the built-in glossary.</summary>
    public string DefinitionsHost { get; init; } = "";

    public string DefinitionsKey { get; init; } = "";

    public string ProductionHost { get; init; } = "";

    public string StagingHost { get; init; } = "";

    /// <summary>Whether the game's clock is set from the network. Such a clock stops while the device is offline.</summary>
    public bool NetworkedTime { get; init; }

    /// <summary>The IPv4 and the IPv6 address that are pinged.</summary>
    public string[] PingAddresses { get; init; } = [];

    /// <summary>NTP servers.</summary>
    public string[] GoogleTimeServers { get; init; } = [];

    /// <summary>At least three.</summary>
    public string[] NistTimeServers { get; init; } = [];

    /// <summary>A page whose Date header is the last source of the time.</summary>
    public string HttpTimeFallback { get; init; } = "";

    /// <summary>Returns the caller's IP address.</summary>
    public string AddressEcho { get; init; } = "";

    /// <summary>Answers "/ADDRESS/country" with a country code.</summary>
    public string CountryLookup { get; init; } = "";

    /// <summary>The mobile SDK version that a desktop reports.</summary>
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

    static Settings Read()
    {
        try
        {
            if (Json.Read<Settings>(Resources.Bundle.Text("Settings")) is { } settings)
                return settings;
        }
        catch (JsonException e)
        {
            Log.Error("[Settings] They cannot be read", e);
        }
        throw new BrokenContentException();
    }
}

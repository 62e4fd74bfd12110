/*
 * Answers what the story's settings are, reading them when first asked for. Each property goes
 * through Data, which picks the parsed copy from the bundle or else the shipped one, and then puts
 * a default in place of a missing or unusable value. Both parsed copies are kept in one Loaded per
 * game until Reload.
 */
using Kestrane.Game.Core.Start.Bundles;

namespace Kestrane.Game.Features.Story.Shell;

/// <summary>The story's few settings. The copy in the bundle "data" goes before the one that ships with the game.</summary>
public static class StoryModeConfig
{
    public const int DefaultStartingCoins = 2000;
    public const string DefaultNoAdsProductId = "com.corvanel.games.card.noads";
    const string ResourcePath = "storymode_config";

    static readonly PerGame<Loaded> loaded = new(() => new());

    /// <summary>
    /// A missing startingCoins is read as 0, so 0 and negative numbers give 2000, while 1 is taken
    /// as it stands.
    /// </summary>
    public static int StartingCoins => Data.startingCoins < 1 ? DefaultStartingCoins : Data.startingCoins;

    public static bool QuickStartFirstLevel => Data.quickStartFirstLevel;

    public static string NoAdsProductId => Data.noAdsProductId is { Length: > 0 } id ? id : DefaultNoAdsProductId;

    public static bool NoAdsEnabled => !Data.disableNoAds;

    static ConfigData Data
    {
        get
        {
            var known = loaded.Value;
            // Checked at each read until the bundle's copy is there, so settings read early can
            // come from the shipped file and change once the bundles are ready.
            if (known.FromBundle is null && AssetManager.AssetBundlesReady())
                known.FromBundle = Parse(AssetManager.Instance.GetAssetBundle("data")?.Text(ResourcePath), "bundle");
            // If the shipped file is missing or cannot be parsed, an empty ConfigData is kept as
            // Shipped, so callers always get settings.
            return known.FromBundle ?? (known.Shipped ??= Parse(Resources.Bundle.Text(ResourcePath), "Resources") ?? new());
        }
    }

    /// <summary>
    /// A new holder drops both copies, and an override with them.
    /// </summary>
    public static void Reload() => loaded.Value = new();

    /// <summary>For testers: replaces the settings until the next <see cref="Reload"/>.</summary>
    internal static void Override(string text) => loaded.Value.FromBundle = Parse(text, "override");

    static ConfigData? Parse(string? text, string source)
    {
        try
        {
            if (text is null)
                return null;
            var data = Json.Read<ConfigData>(text) ?? new();
            Log.Info($"[StoryModeConfig] Loaded from {(source == "bundle" ? "data bundle" : $"{source} fallback")} "
                + $"(startingCoins={data.startingCoins}, quickStartFirstLevel={data.quickStartFirstLevel})");
            return data;
        }
        catch (System.Text.Json.JsonException e)
        {
            Log.Error($"[StoryModeConfig] Failed to parse {source} {ResourcePath}: {e.Message}");
            return null;
        }
    }

    sealed record ConfigData(
        int startingCoins = 0, string? noAdsProductId = null, bool disableNoAds = false, bool quickStartFirstLevel = false);

    sealed class Loaded
    {
        public ConfigData? FromBundle { get; set; }

        public ConfigData? Shipped { get; set; }
    }
}

/*
 * Holds the tiers and sales data of the older pass, which Load reads from a JSON resource. A
 * missing resource, malformed JSON or an empty ladder leads to a fresh config with the defaults
 * below, so callers get an object and not null.
 */
using System.Text.Json;
using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass;

/// <summary>The ladder of the older pass.</summary>
public sealed record PremiumPassConfig
{
    const string Path = "PremiumPass/PremiumPassConfig";

    public string productId = KestraneBattlePassConfigMetadata.DefaultProductId;
    public float price = KestraneBattlePassConfigMetadata.DefaultPrice;
    public int unlockLevel;
    public int seasonDurationDays = SeasonCalendar.DefaultSeasonDurationDays;
    public int totalTiers;
    public List<PremiumPassTierData> tiers = [];

    /// <summary>One without tiers when the resource is missing or broken.</summary>
    public static PremiumPassConfig Load()
    {
        if (Resources.Text(Path) is not { } text)
        {
            Log.Error($"[PremiumPass] Missing Resources/{Path}.json");
            return new();
        }

        try
        {
            // A file that parses but has no tiers is dropped whole, so its product, price and
            // duration give way to the defaults too.
            return Json.Read<PremiumPassConfig>(text) is { tiers.Count: > 0 } config ? config : new();
        }
        catch (JsonException e)
        {
            Log.Error($"[PremiumPass] Failed to parse config: {e.Message}");
            return new();
        }
    }
}

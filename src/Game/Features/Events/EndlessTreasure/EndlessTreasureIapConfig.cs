namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>The price tiers, which a host registers once at its start.</summary>
public static class EndlessTreasureIapConfig
{
    static readonly PerGame<EndlessTreasurePriceTier[]> priceTiers = new(() => []);
    static readonly PerGame<bool> warnedMissingTiers = new(() => false);

    /// <param name="tiers">From the cheapest to the most expensive.</param>
    public static void Configure(IEnumerable<EndlessTreasurePriceTier>? tiers) => priceTiers.Value = [.. tiers ?? []];

    /// <summary>Without tiers no paid deal can be bought; the log says so once.</summary>
    public static IReadOnlyList<EndlessTreasurePriceTier> ResolvePriceTiers()
    {
        if (priceTiers.Value is [] && !warnedMissingTiers.Value)
        {
            warnedMissingTiers.Value = true;
            Log.Error("[EndlessTreasureIapConfig] Price tiers are not configured. "
                + "The host must call EndlessTreasureIapConfig.Configure during start-up.");
        }

        return priceTiers.Value;
    }
}

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass;

/// <summary>
/// The store product that the shared offer asks the price of. This game sells through its own host and sets none.
/// </summary>
public static class BattlePassIapConfig
{
    static readonly PerGame<string?> productId = new(() => null);
    static readonly PerGame<bool> hasComplained = new(() => false);

    public static void Configure(string goldenPassProductId) => productId.Value = goldenPassProductId;

    public static string? ResolveGoldenPassProductId()
    {
        if (!string.IsNullOrEmpty(productId.Value))
            return productId.Value;
        if (!hasComplained.Value)
            Log.Error(
                "[BattlePassIapConfig] GoldenPassProductId not configured. Call BattlePassIapConfig.Configure at start-up.");
        hasComplained.Value = true;
        return null;
    }
}

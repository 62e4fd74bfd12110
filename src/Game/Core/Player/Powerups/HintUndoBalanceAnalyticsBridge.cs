using Kestrane.Game.Core.Records.Analytics.Story;

namespace Kestrane.Game.Core.Player.Powerups;

/// <summary>Reports the coins that are spent on the story's powerups.</summary>
public static class HintUndoBalanceAnalyticsBridge
{
    /// <summary>May be called again; the report is sent once.</summary>
    public static void RegisterPurchaseAnalyticsHook()
    {
        HintUndoBalanceManager.Instance.OnPowerupPurchased.Remove(SendCurrencySinkAnalytics);
        HintUndoBalanceManager.Instance.OnPowerupPurchased.Add(SendCurrencySinkAnalytics);
    }

    static void SendCurrencySinkAnalytics(PowerupType type, int cost)
    {
        if (type == PowerupType.Joker)
            GameAnalyticsHelper.SendCurrencySinkBuyJokers(cost, HintUndoBalanceManager.PURCHASE_AMOUNT);
        else
            GameAnalyticsHelper.SendCurrencySinkBuyPowerup(cost, type.ToString().ToLowerInvariant());
    }
}

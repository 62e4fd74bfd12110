using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>What the endless treasure needs from the game that hosts it.</summary>
public interface IEndlessTreasureCallbacks
{
    /// <summary>Calls back once, now or later; with null when there is no configuration. Each new run asks again.</summary>
    void LoadConfig(Action<EndlessTreasureConfig?> onComplete);

    int GetPlayerLevel();

    /// <summary>From the cheapest to the most expensive.</summary>
    IReadOnlyList<EndlessTreasurePriceTier> GetPriceTiers();

    void GrantRewards(IReadOnlyList<RewardItem> rewards, string source);

    /// <summary>Only shows the rewards; they are granted already.</summary>
    void ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action? onDismissed);

    /// <summary>Calls back once: true when the player has paid.</summary>
    void PurchaseDeal(string productId, Action<bool> onComplete);

    void TrackDealClaimed(int dealIndex, bool isFree, string? eventId);

    void TrackDealPurchased(int dealIndex, string productId, string? eventId);

    void TrackEventCompleted(string? eventId, int totalPaidDeals);

    void TrackNewRunStarted(string runId, int everPaid, int lastPaid, int lastFree, string firstPrice);
}

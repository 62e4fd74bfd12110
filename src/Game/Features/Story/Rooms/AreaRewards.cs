using System.Collections;
using Kestrane.Game.Core.Analytics.Story;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Providers;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Core.Rewards.Chests;

namespace Kestrane.Game.Features.Story.Rooms;

/// <summary>Pays for a finished room, exactly once: its chest, or coins, hints and undos where it has none.</summary>
static class AreaRewards
{
    public const int Coins = 250, Hints = 3, Undos = 3;
    const string PaidPrefix = "room_reward_paid_";
    const string Source = "area_completion";

    public static bool IsPaid(RoomData room) => QVPrefs.GetBool(PaidPrefix + room.roomId);

    public static void ForgetPayment(RoomData room) => QVPrefs.DeleteKey(PaidPrefix + room.roomId);

    /// <summary>Pays what is owed for a room, shows it, and ends when the player has closed the popup.</summary>
    public static IEnumerator Show(RoomData room)
    {
        if (IsPaid(room))
            yield break;
        if (!ChestManager.IsInitialized)
        {
            ChestManager.InitializeStandalone();
            var deadline = Time.UnscaledNow + 1.5;
            yield return Wait.Until(() => ChestManager.IsInitialized || Time.UnscaledNow > deadline);
        }

        List<RewardItem>? chest = null;
        List<RewardItem> rewards = [];
        SaveTransaction.Run(() =>
        {
            QVPrefs.SetBool(PaidPrefix + room.roomId, true);
            CurrencyController.WithoutReports(() => rewards = (chest = GrantChest(room)) ?? GrantFallback());
        });
        GameAnalyticsHelper.SendAreaComplete(rewards);

        var isDismissed = false;
        if (chest is null)
            RewardHelper.ShowAreaComplete(room.displayName, Coins, Hints, Undos, () => isDismissed = true);
        else
            RewardHelper.ShowChestRewards($"{room.displayName} Complete!", rewards, () => isDismissed = true);
        yield return Wait.Until(() => isDismissed);

        // A card pack of the chest is opened next; the story goes on after that.
        yield return Wait.Until(() => !BackKey.IsScreenCovered);
    }

    public static List<RewardItem> GrantFallback()
    {
        GameServices.HintUndoBalance.AddHints(Hints);
        GameServices.HintUndoBalance.AddUndos(Undos);
        GameServices.Coins.AddCoins(Coins);
        return [new("coins", Coins), new("hints", Hints), new("undos", Undos)];
    }

    // Null when the room names no chest, or that gives nothing.
    static List<RewardItem>? GrantChest(RoomData room)
    {
        if (string.IsNullOrEmpty(room.rewardChest))
            return null;
        List<RewardItem>? granted = null;
        ChestManager.GrantChest(room.rewardChest, Source, rewards => granted = rewards);
        return granted is { Count: > 0 } ? granted : null;
    }
}

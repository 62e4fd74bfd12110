using System.Collections;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Records.Analytics.Story;

namespace Kestrane.Game.Features.Story.Rooms;

/// <summary>Pays for a finished room, exactly once: its chest, or coins, hints and undos where it has none.</summary>
static class AreaRewards
{
    public const int Coins = 250, Hints = 3, Undos = 3;
    const string PaidPrefix = "room_reward_paid_";
    const string Source = "area_completion";
    const double SecondsToWaitForChests = 1.5;

    public static bool IsPaid(RoomData room) => QVPrefs.GetBool(PaidPrefix + room.roomId);

    public static void ForgetPayment(RoomData room) => QVPrefs.DeleteKey(PaidPrefix + room.roomId);

    /// <summary>Pays what is owed for a room, shows it, and ends when the player has closed the popup.</summary>
    public static IEnumerator ShowAreaRewards(RoomData room)
    {
        if (IsPaid(room))
            yield break;
        Log.Info($"[RoomUI] Showing area rewards for {room.displayName}");
        yield return WaitForChests();
        var rewards = GrantAreaRewards(room);
        GameAnalyticsHelper.SendAreaCompleteTracking(rewards);
        RewardHelper.ShowChestRewards($"{room.displayName} Complete!", rewards);

        // A card pack of the chest opens as the popup closes; the story goes on after both.
        yield return Wait.Until(() => !BackKey.IsScreenCovered);
        Log.Info("[RoomUI] Area rewards popup dismissed");
    }

    public static List<RewardItem> GrantDefaultRewards()
    {
        Log.Info($"[RoomUI] Granting default rewards: {Hints} hints, {Undos} undos, {Coins} coins");
        GameServices.HintUndoBalance.AddHints(Hints);
        GameServices.HintUndoBalance.AddUndos(Undos);
        GameServices.Coins.AddCoins(Coins);
        // The board takes its hints from the light bulbs, so the player gets as many of those.
        var bulbs = new RewardItem("spatula", Hints);
        RewardHelper.GrantReward(bulbs, Source);
        return [new("coins", Coins), new("hints", Hints), new("undos", Undos), bulbs];
    }

    static IEnumerator WaitForChests()
    {
        if (ChestManager.IsInitialized)
            yield break;
        ChestManager.InitializeStandalone();
        var deadline = Time.UnscaledNow + SecondsToWaitForChests;
        yield return Wait.Until(() => ChestManager.IsInitialized || Time.UnscaledNow > deadline);
    }

    static List<RewardItem> GrantAreaRewards(RoomData room)
    {
        List<RewardItem> rewards = [];
        SaveTransaction.Run(() =>
        {
            QVPrefs.SetBool(PaidPrefix + room.roomId, true);
            CurrencyController.WithoutReports(() => rewards = GrantChest(room.rewardChest) ?? GrantDefaultRewards());
        });
        return rewards;
    }

    // Null when there is no such chest, or it gives nothing.
    static List<RewardItem>? GrantChest(string? chestId)
    {
        if (!ChestManager.CanGrant(chestId))
        {
            Log.Warning($"[RoomUI] Chest rewards unavailable. chestId='{chestId}', "
                + $"initialized={ChestManager.IsInitialized}, hasChest=False");
            return null;
        }
        List<RewardItem>? granted = null;
        ChestManager.GrantChest(chestId, Source, rewards => granted = rewards);
        if (granted is not { Count: > 0 })
        {
            Log.Warning($"[RoomUI] Chest '{chestId}' granted no rewards, using fallback defaults");
            return null;
        }
        Log.Info($"[RoomUI] Granted chest '{chestId}' with {granted.Count} rewards");
        return granted;
    }
}

using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Core.Player.Rewards;

/// <content>Paying rewards.</content>
public static partial class RewardHelper
{
    const string DefaultRandomBoosters = "undo,wild,stock";

    static readonly PerGame<Dictionary<string, Action<RewardItem, string>>> grants = new(() => []);

    /// <summary>Says where a type goes; the action gets the reward and its source. A second call replaces the first.</summary>
    public static void RegisterGrantHandler(string rewardTypeKey, Action<RewardItem, string> grant)
    {
        if (rewardTypeKey.Length > 0)
            grants.Value[rewardTypeKey.ToLowerInvariant()] = grant;
    }

    /// <summary>The same for all spellings of a type.</summary>
    public static void RegisterGrantHandler(IEnumerable<string> rewardTypeKeys, Action<RewardItem, string> grant)
    {
        foreach (var key in rewardTypeKeys)
            RegisterGrantHandler(key, grant);
    }

    /// <summary>
    /// Pays a reward. Mark it as claimed in the same frame, and show it afterwards: both are then saved together.
    /// </summary>
    /// <param name="reward">One that cannot be paid leaves a line in the log and does nothing else.</param>
    /// <param name="source">Where it came from; its beginning decides the acquisition source of card packs.</param>
    public static void GrantReward(RewardItem? reward, string source)
    {
        if (reward is null)
            return;
        if (reward.amount < 0)
            Log.Warning($"[RewardHelper] Negative amount {reward.amount} of '{reward.rewardType}' (source: {source})");
        else if (GrantOf(reward) is { } grant)
            grant(reward, source);
        else
            Log.Warning($"[RewardHelper] Unknown reward type: {reward.rewardType}");
        if (SaveFileManager.IsLoaded)
            SaveFileManager.SaveNow();
    }

    public static void GrantRewards(IEnumerable<RewardItem>? rewards, string source)
    {
        foreach (var reward in rewards ?? [])
            GrantReward(reward, source);
    }

    /// <summary>Whether granting it would give the player all that it promises.</summary>
    public static bool CanGrant(RewardItem reward) =>
        reward.amount >= 0
        && GrantOf(reward) is not null
        && (!reward.Is("chest") || ChestManager.CanGrant(reward.itemId))
        && (!reward.Is(RewardVocabulary.RandomBooster) || ParseRandomBoosterOptions(reward).Length > 0);

    static Action<RewardItem, string>? GrantOf(RewardItem reward) =>
        reward.Is("chest") ? static (chest, source) => ChestManager.GrantChest(chest.itemId, source)
        : reward.Is(RewardVocabulary.CardPacks) ? GrantPacks
        : reward.Is(RewardVocabulary.RandomBooster) ? GrantRandomBooster
        : reward.Is(RewardVocabulary.Exclusive) ? GrantExclusiveItem
        : grants.Value.GetValueOrDefault(reward.Key);

    static void GrantPacks(RewardItem reward, string source)
    {
        for (var i = 0; i < reward.amount; i++)
            PackInventory.Award(
                CardPackTypes.Parse(reward.itemId), CardPackTypes.SourceOf(source) ?? PackAcquisitionSource.EventReward);
    }

    static void GrantRandomBooster(RewardItem reward, string source)
    {
        if (ParseRandomBoosterOptions(reward) is { Length: > 0 } options)
            GrantReward(new(Rng.Shared.Pick(options), reward.amount), source);
    }

    // An option that nobody can pay would be a prize that is shown and never arrives.
    static string[] ParseRandomBoosterOptions(RewardItem reward) =>
    [
        .. (string.IsNullOrWhiteSpace(reward.itemId) ? DefaultRandomBoosters : reward.itemId)
            .Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Where(type => CanGrant(new(type, reward.amount))),
    ];

    static void GrantExclusiveItem(RewardItem reward, string source)
    {
        QVPrefs.SetInt("BP_Item_" + reward.itemId, 1);
        Log.Info($"[RewardHelper] Granted exclusive item: {reward.itemId}");
    }
}

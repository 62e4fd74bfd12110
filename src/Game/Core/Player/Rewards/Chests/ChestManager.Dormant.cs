namespace Kestrane.Game.Core.Player.Rewards.Chests;

/// <content>Other ways to open a chest and to look into it, which the game does not use.</content>
public static partial class ChestManager
{
    public static void Reset() => (state.Value.Definitions, state.Value.Callbacks) = (null, null);

    public static bool HasChest(string? chestId) => GetChest(chestId) is not null;

    /// <summary>
    /// Grants a chest between the opening and the popup of the installed callbacks; without any, it only grants.
    /// </summary>
    public static void GrantChestWithAnimation(string? chestId, string source, Action<List<RewardItem>?>? onComplete = null)
    {
        var chest = GetChest(chestId);
        if (chest is null || state.Value.Callbacks is not { } callbacks)
            GrantChest(chest, source, onComplete);
        else
            callbacks.ShowChestOpening(chest, () => GrantChest(chest, source, rewards =>
                (state.Value.Callbacks ?? callbacks).ShowRewardsPopup(chest, rewards, () => onComplete?.Invoke(rewards))));
    }

    /// <summary>Hands each entry of a chest reward to the caller. False when the reward is no known chest.</summary>
    public static bool ExpandAndGrant(RewardItem? reward, string source, Action<RewardItem, string> perItem)
    {
        if (reward is null || !reward.Is("chest") || string.IsNullOrEmpty(reward.itemId))
            return false;
        var contents = GetRewardsAsList(reward.itemId);
        if (contents is null)
            Log.Warning($"[ChestManager] ExpandAndGrant: chest not found '{reward.itemId}' (source: {source})");
        contents?.ForEach(entry => perItem(entry, source));
        return contents is not null;
    }
}

using System.Text.Json.Serialization;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;

namespace Kestrane.Game.Features.Events.SeasonPass.Seasons;

/// <summary>One reward of a tier.</summary>
public sealed record BattlePassRewardItem : RewardItem
{
    public string? spriteName;

    /// <summary>Makes it a chest, whatever its type says.</summary>
    public string? chestId;
    public string? displayName;

    /// <summary>What the chest pays. The list of all chests must say the same: summaries and missed rewards ask there.</summary>
    public List<BattlePassRewardItem>? contents;

    [JsonIgnore]
    public bool IsChestReward => !string.IsNullOrEmpty(chestId);

    /// <summary>Null for a type of the game's own, such as a booster.</summary>
    [JsonIgnore]
    public BattlePassRewardType? Kind => rewardType?.ToLowerInvariant() switch
    {
        "coins" or "gold" => BattlePassRewardType.Coins,
        "gem" or "gems" => BattlePassRewardType.Gems,
        "hint" or "hints" => BattlePassRewardType.Hints,
        "undo" or "undos" => BattlePassRewardType.Undos,
        "life" or "lives" => BattlePassRewardType.Lives,
        "cardpack" or "card_pack" => BattlePassRewardType.CardPack,
        "avatarframe" or "avatar_frame" => BattlePassRewardType.AvatarFrame,
        "cardback" or "card_back" => BattlePassRewardType.CardBack,
        "chest" => BattlePassRewardType.Chest,
        "specialitem" or "special_item" => BattlePassRewardType.SpecialItem,
        _ => null,
    };

    public RewardItem ToRewardItem() => new(rewardType, amount, itemId);

    /// <summary>The reward itself, or what the list of all chests says that its chest holds.</summary>
    public List<RewardItem> GetExpandedRewards() =>
        ChestManager.Expand([IsChestReward && ChestManager.IsInitialized ? new("chest", 1, chestId) : ToRewardItem()]);

    /// <summary>What claiming it pays: the reward itself, or its own <see cref="contents"/>.</summary>
    public IEnumerable<BattlePassRewardItem> Unpack() =>
        IsChestReward
            ? (contents ?? []).Where(entry => !string.IsNullOrEmpty(entry.rewardType)).SelectMany(entry => entry.Unpack())
            : [this];
}

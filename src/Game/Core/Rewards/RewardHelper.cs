using Kestrane.Game.Core.Rewards.Packs;

namespace Kestrane.Game.Core.Rewards;

/// <summary>
/// The one place that knows what a reward type means: how it is shown, and where it goes when it is granted. The game and its
/// features register displays and grants for their own types.
/// </summary>
public static partial class RewardHelper
{
    static readonly string[] iconFolders = ["Story/UI/", "UI/", ""];
    static readonly int[] coinsOfPile = [50, 150, 400, 1000, 2000];
    static readonly PerGame<Dictionary<string, Func<RewardItem, RewardItemVis>>> displays = new(() => []);

    public static Picture? CoinIcon => LoadIcon("coin_icon");

    public static Picture? ChestIcon => LoadIcon("chest_icon");

    /// <summary>The pictures of the five packs, in the order of <see cref="CardPackType"/>.</summary>
    public static IReadOnlyList<Picture> CardPackIcons => Resources.Pictures("cardPacks_bakedSprites");

    /// <summary>Says how a type is shown, unless it is built in. A second call for a type replaces the first.</summary>
    public static void RegisterRewardTypeHandler(string rewardTypeKey, Func<RewardItem, RewardItemVis> factory)
    {
        if (rewardTypeKey.Length > 0)
            displays.Value[rewardTypeKey.ToLowerInvariant()] = factory;
    }

    public static RewardItemVis ConvertReward(RewardItem reward)
    {
        var shown = RewardVocabulary.Display(reward)
            ?? displays.Value.GetValueOrDefault(reward.Key)?.Invoke(reward)
            ?? RewardItemVis.Custom(
                LoadIcon(reward.rewardType), reward.rewardType?.ToUpperInvariant() ?? "REWARD", $"+{reward.amount:N0}");
        return shown with { Reward = reward };
    }

    /// <summary>One item for each reward, in their order; rewards of one type are not merged.</summary>
    public static List<RewardItemVis> ConvertRewards(IEnumerable<RewardItem?>? rewards) =>
        [.. (rewards ?? []).OfType<RewardItem>().Select(ConvertReward)];

    /// <summary>Adds up the rewards that have the same type and item, in the order of their types.</summary>
    public static List<RewardItem> Merge(IEnumerable<RewardItem> rewards) =>
    [
        .. rewards.GroupBy(reward => (reward.rewardType, reward.itemId))
            .Select(same => new RewardItem(same.Key.rewardType, same.Sum(reward => reward.amount), same.Key.itemId))
            .OrderBy(reward => reward.rewardType, StringComparer.Ordinal),
    ];

    public static RewardItemVis Coins(int amount) => ConvertReward(new("coins", amount));

    public static RewardItemVis Hints(int amount) => ConvertReward(new("hints", amount));

    public static RewardItemVis Undos(int amount) => ConvertReward(new("undos", amount));

    public static RewardItemVis Stars(int amount) => ConvertReward(new("stars", amount));

    /// <summary>The icon of this name; null, without a log line, when there is none.</summary>
    public static Picture? LoadIcon(string? iconName) =>
        string.IsNullOrEmpty(iconName)
            ? null
            : iconFolders.Select(folder => Resources.Bundle.Picture(folder + iconName)).FirstOrDefault(icon => icon is not null);

    /// <summary>The icon of a type. Here a registered display goes before the built-in one.</summary>
    public static Picture? LoadRewardIcon(string? rewardTypeKey)
    {
        if (string.IsNullOrEmpty(rewardTypeKey))
            return null;
        var one = new RewardItem(rewardTypeKey, 1);
        return displays.Value.GetValueOrDefault(one.Key)?.Invoke(one).Icon ?? ConvertReward(one).Icon;
    }

    public static Picture? GetPackTypeSprite(string? packId) =>
        LoadIcon(packId) ?? CardPackIcons.ElementAtOrDefault((int)CardPackTypes.Parse(packId) % (int)CardPackType.Debug);

    /// <summary>A coin, or a pile that grows with the amount.</summary>
    public static Picture? CoinPile(int amount) =>
        coinsOfPile.Count(least => amount >= least) is > 0 and var size ? LoadIcon($"coins_{size}") : CoinIcon;
}

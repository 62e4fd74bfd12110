namespace Kestrane.Game.Core.Player.Rewards;

/// <summary>One reward, as configurations name it. <see cref="RewardHelper"/> knows what each type means.</summary>
public record RewardItem
{
    public string? rewardType;

    /// <summary>How many; minutes for the "unlimited_" types.</summary>
    public int amount;

    /// <summary>Which pack, chest or exclusive item; for a random booster, the types to choose from.</summary>
    public string? itemId;

    public RewardItem()
    {
    }

    public RewardItem(string? rewardType, int amount, string? itemId = null) =>
        (this.rewardType, this.amount, this.itemId) = (rewardType, amount, itemId);

    /// <summary>The type as it is looked up: lower case, but not trimmed.</summary>
    internal string Key => rewardType?.ToLowerInvariant() ?? "";

    /// <summary>Whether it is of one of these lower-case types.</summary>
    public bool Is(params ReadOnlySpan<string> types) => types.Contains(Key);
}

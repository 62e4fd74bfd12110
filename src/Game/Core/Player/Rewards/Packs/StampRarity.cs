namespace Kestrane.Game.Core.Player.Rewards.Packs;

/// <summary>How rare a card is; the number is that of its stars.</summary>
public enum StampRarity
{
    Common = 1,
    Uncommon,
    Rare,
    Epic,
    Legendary,
}

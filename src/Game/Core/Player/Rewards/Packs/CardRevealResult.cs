namespace Kestrane.Game.Core.Player.Rewards.Packs;

/// <summary>One card out of a pack.</summary>
public sealed record CardRevealResult
{
    public string cardId = "";
    public StampRarity rarity;
    public bool isDuplicate;
    public int sparksEarned;
    public bool isNew;
}

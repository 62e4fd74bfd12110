namespace Kestrane.Game.Core.Player.Rewards.Chests;

/// <summary>A named list of rewards that are granted together.</summary>
public sealed record ChestDefinition
{
    public string id = "";
    public string name = "";
    public string? icon;
    public string? rarity;
    public List<ChestRewardItem>? rewards = [];

    public ChestRarity GetRarity() =>
        Enum.GetValues<ChestRarity>().FirstOrDefault(known => $"{known}".Equals(rarity, StringComparison.OrdinalIgnoreCase));
}

using System.Text.Json.Serialization;

namespace Kestrane.Game.Core.Player.Rewards.Packs;

/// <summary>How likely each rarity is, as weights that need not add up to anything.</summary>
public sealed record RarityDropRates(float common = 50, float uncommon = 30, float rare = 15, float epic = 4, float legendary = 1)
{
    [JsonIgnore]
    public float TotalWeight => Weights.Sum();

    float[] Weights => [common, uncommon, rare, epic, legendary];

    public float GetProbability(StampRarity rarity) =>
        TotalWeight > 0 ? Weights.ElementAtOrDefault((int)rarity - 1) / TotalWeight : 0;

    /// <summary>
    /// The rarity that a draw between 0 and <see cref="TotalWeight"/> means; one on a boundary takes the rarer side.
    /// </summary>
    public StampRarity RarityAt(float draw)
    {
        var sum = 0f;
        return (StampRarity)(1 + Weights[..^1].TakeWhile(weight => draw >= (sum += weight)).Count());
    }
}

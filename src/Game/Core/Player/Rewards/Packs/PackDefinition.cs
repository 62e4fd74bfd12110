namespace Kestrane.Game.Core.Player.Rewards.Packs;

/// <summary>One kind of pack.</summary>
public sealed record PackDefinition
{
    public string id = "";
    public string? name;
    public string? rarity;
    public string? icon;

    /// <summary>0 leaves the size to the configuration.</summary>
    public int cardCount;
    public RarityDropRates dropRates = new();

    /// <summary>
    /// The chance, in percent, of a card that the player lacks, after 0, 1, 2… premier packs without a new one.
    /// </summary>
    public List<int>? missingCardChance = [0];

    /// <summary>Whether that card is rather a golden one, or the last of its set.</summary>
    public bool specialMissingCardLogic;

    public int GetMissingCardChance(int packsSinceLastNew) =>
        missingCardChance is { Count: > 0 } ladder ? ladder[Math.Clamp(packsSinceLastNew, 0, ladder.Count - 1)] : 0;

    public CardPackType ToPackType() => Enum.GetValues<CardPackType>().FirstOrDefault(type => type.PackTypeToId() == id);
}

namespace Kestrane.Game.Core.Player.Rewards.Packs;

/// <summary>Between the texts that rewards carry and the kinds and sources of packs.</summary>
public static class CardPackTypes
{
    static readonly (string Prefix, PackAcquisitionSource Source)[] sources =
    [
        ("battle_pass", PackAcquisitionSource.BattlePass),
        ("endless_treasure", PackAcquisitionSource.EndlessTreasure),
        ("hidden_puzzle", PackAcquisitionSource.HiddenDoor),
        ("hidden_door", PackAcquisitionSource.HiddenDoor),
    ];

    /// <summary>"premium_pack" and the like.</summary>
    public static string PackTypeToId(this CardPackType type) => $"{type}_pack".ToLowerInvariant();

    /// <summary>Reads "premium_pack", "PremiumPack" and "premium" alike; anything unknown is a basic pack.</summary>
    public static CardPackType Parse(string? packId)
    {
        var name = (packId ?? "").ToLowerInvariant().Replace("_pack", "").Replace("pack", "").Trim();
        return Enum.GetValues<CardPackType>().FirstOrDefault(type => type.PackTypeToId() == name + "_pack");
    }

    /// <summary>What a grant's source text says of a pack's origin; null when it is none of the known ones.</summary>
    public static PackAcquisitionSource? SourceOf(string? grantSource) =>
        (grantSource ?? "").Trim().ToLowerInvariant() switch
        {
            "" => PackAcquisitionSource.EventReward,
            "area_completion" => PackAcquisitionSource.AreaComplete,
            var text => sources.Where(known => text.StartsWith(known.Prefix, StringComparison.Ordinal))
                .Select(known => (PackAcquisitionSource?)known.Source)
                .FirstOrDefault(),
        };
}

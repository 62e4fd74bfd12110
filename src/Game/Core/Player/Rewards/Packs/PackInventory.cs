namespace Kestrane.Game.Core.Player.Rewards.Packs;

/// <summary>The player's card packs. Those won before the card collection runs wait here until it does.</summary>
public static class PackInventory
{
    /// <summary>The card collection's save file.</summary>
    public const string SaveFile = "stamp_collection";

    static readonly PerGame<SaveList<CardPackInstance>> packs = new(() => new("stamp_packInventory", SaveFile));

    /// <summary>All packs, oldest first.</summary>
    public static SaveList<CardPackInstance> Packs => packs.Value;

    public static void Award(CardPackType type, PackAcquisitionSource source)
    {
        Packs.Add(CardPackInstance.Create(type, source));
        Log.Info($"[StampCollection] Awarded pack {type} to player from {source}");
    }
}

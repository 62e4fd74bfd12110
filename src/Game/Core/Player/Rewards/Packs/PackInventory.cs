namespace Kestrane.Game.Core.Player.Rewards.Packs;

/// <summary>The player's card packs. Those won before the card collection runs wait here until it does.</summary>
public static class PackInventory
{
    /// <summary>The card collection's save file.</summary>
    public const string SaveFile = "stamp_collection";

    static readonly PerGame<State> state = new(() => new());

    /// <summary>All packs, oldest first.</summary>
    public static SaveList<CardPackInstance> Packs => state.Value.Packs;

    /// <summary>Set by the card collection, which adds won packs itself and announces them while it runs.</summary>
    public static Action<CardPackType, PackAcquisitionSource>? Awarder
    {
        get => state.Value.Awarder;
        set => state.Value.Awarder = value;
    }

    public static void Award(CardPackType type, PackAcquisitionSource source)
    {
        if (Awarder is { } collection)
            collection(type, source);
        else
            Packs.Add(CardPackInstance.Create(type, source));
    }

    sealed class State
    {
        public SaveList<CardPackInstance> Packs { get; } = new("stamp_packInventory", SaveFile);

        public Action<CardPackType, PackAcquisitionSource>? Awarder { get; set; }
    }
}

/*
 * Answers how many cards a pack holds: the installed definition decides if its count is above 0,
 * otherwise a fixed size does. Definitions are kept per game, and size lookups work before
 * Initialize has run.
 */
namespace Kestrane.Game.Core.Player.Rewards.Packs;

/// <summary>Tells rewards and analytics how many cards a pack holds, also before the collection runs.</summary>
public static partial class PackDefinitionsManager
{
    const string Tag = "[PackDefinitionsManager]";

    /// <summary>
    /// In the order basic, premium, deluxe, premier, golden; these values override the defaults of
    /// the record.
    /// </summary>
    static readonly CardPackSizeConfig usualSizes = new(2, 3, 4, 6, 6);
    static readonly PerGame<PackDefinitionsContainer?> definitions = new(() => null);

    public static PackDefinitionsContainer? Definitions => definitions.Value;

    public static void Initialize(PackDefinitionsContainer? packs)
    {
        // A null argument leaves definitions installed earlier in place.
        if (packs is null)
        {
            Log.Error($"{Tag} Cannot initialize with null definitions");
            return;
        }
        definitions.Value = packs;
        Log.Info($"{Tag} Initialized with {packs.packs?.Count ?? 0} pack types");
    }

    public static PackDefinition? GetPack(string? packId) =>
        string.IsNullOrEmpty(packId) ? null : Definitions?.GetPackById(packId);

    public static int GetPackSize(CardPackType type) => SizeOf(type, Definitions, usualSizes);

    /// <summary>
    /// The exact id is tried first, then the type parsed from it. Without definitions,
    /// "PremiumPack" gives 3, and an unknown id counts as basic and gives 2.
    /// </summary>
    public static int GetPackSize(string? packId) =>
        GetPack(packId) is { cardCount: > 0 } pack ? pack.cardCount : GetPackSize(CardPackTypes.Parse(packId));

    internal static int SizeOf(CardPackType type, PackDefinitionsContainer? packs, CardPackSizeConfig fallback) =>
        packs?.GetPackByType(type) is { cardCount: > 0 } pack ? pack.cardCount : type switch
        {
            CardPackType.Premium => fallback.premium,
            CardPackType.Deluxe => fallback.deluxe,
            CardPackType.Premier => fallback.premier,
            CardPackType.Golden => fallback.golden,
            _ => fallback.basic,
        };
}

/*
 * Finds a pack by exact, case-sensitive id; a type is first turned into an id such as
 * "premium_pack".
 */
namespace Kestrane.Game.Core.Player.Rewards.Packs;

/// <summary>The content of "pack_definitions".</summary>
public sealed record PackDefinitionsContainer
{
    public List<PackDefinition>? packs = [];

    /// <summary>
    /// The first match wins, and a null list gives null.
    /// </summary>
    public PackDefinition? GetPackById(string? packId) => packs?.Find(pack => pack.id == packId);

    public PackDefinition? GetPackByType(CardPackType type) => GetPackById(type.PackTypeToId());
}

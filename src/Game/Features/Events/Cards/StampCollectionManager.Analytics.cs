/*
 * Turns the player's card progress into compact text and reports opened packs to analytics.
 * GetStampProgressTaxonomy walks the album's sets and shortens each id through CodeOf, which looks
 * it up in a table parsed once from Codes. ReportOpening sends a pack's totals, and relies on its
 * cards being revealed and its sparks being in the balance already.
 */
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards;

/// <content>The player's progress as analytics events carry it.</content>
public static partial class StampCollectionManager
{
    const string Codes = """
        wildlife:wl sea_creatures:sc instruments:in monuments:mo gemstones:ge transportation:tr occupation:oc flowers:fl
        dinosaurs:di insects:ic drinks:dr tools:to fruits:fr foods:fo mythical_creatures:mc
        fireworks:fw champagne:ch party_hats:ph clocks:cl confetti:cf resolutions:re winter_treats:wt zodiac:zo
        lucky_charms:lc countdown:cd party_foods:pf winter_clothing:wc music:mu gifts:gi landmarks:lm
        painting:pa photography:pg theater:th crafts:cr pottery:po fabrics:fb origami:or calligraphy:ca
        sculpture:su stained_glass:sg mosaics:ms jewelry:jw puppets:pu music_notes:mn magic:mg
        ancient_egypt:ae medieval:md space:sp inventions:iv pirates:pi archaeology:ar robots:ro crystals:cy
        potions:pt books:bo masks:mk scrolls:sl treasure_maps:tm relics:rl mythology:my
        world_flags:wf natural_wonders:nw festivals:fe traditional_wear:tw currencies:cu spices:si street_food:sf languages:la
        desserts:de board_games:bg dances:da hats:ha sports:sr pets:pe weather:we
        """;

    /// <summary>
    /// Splits each pair from its end, so a code must have exactly two characters: "wildlife:wl"
    /// loses its last three for the key and keeps its last two as the value. A set id listed twice
    /// would make ToDictionary throw.
    /// </summary>
    internal static readonly IReadOnlyDictionary<string, string> SetIdShortCodes =
        Codes.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries)
            .ToDictionary(pair => pair[..^3], pair => pair[^2..]);

    /// <summary>Each set's code and how many of its cards are held: "wl_3_sc_0".</summary>
    public static string GetStampProgressTaxonomy() =>
        IsInitialized
            ? string.Join('_',
                AlbumDefinition.sets.Select(set => $"{CodeOf(set.setId)}_{StampCollectionUserData.GetCollectedCountForSet(set)}"))
            : "0_0";

    static void ReportOpening(CardPackInstance pack)
    {
        // Taken off the balance below to get the amount before the grant: 120 now with 30 from
        // this pack gives 90, and never less than 0.
        var sparks = pack.revealedCards.Sum(result => result.sparksEarned);
        Track("purple_card_star_grant", new()
        {
            ["packId"] = pack.packType.PackTypeToId(),
            ["cardsInPack"] = pack.revealedCards.Count,
            ["packSource"] = $"{pack.source}",
            ["sparksGranted"] = sparks,
            ["currentSparksBeforeGrant"] = Math.Max(0, StampCollectionUserData.SparksBalance - sparks),
        });
    }

    /// <summary>
    /// An id without a code is reported in full; null or empty becomes "unknown".
    /// </summary>
    static string CodeOf(string? setId) =>
        string.IsNullOrEmpty(setId) ? "unknown" : SetIdShortCodes.GetValueOrDefault(setId, setId);
}

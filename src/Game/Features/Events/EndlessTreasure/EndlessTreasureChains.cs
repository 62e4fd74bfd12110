/*
 * Builds the default chains of deals from fixed groups: gifts first, then the cheap deals for low
 * spenders alone, then the expensive ones. Free and Paid make each link without a position, and
 * Numbered sets the positions once the groups are joined. Each call builds new lists, so a changed
 * chain does not alter the next one.
 */
using Kestrane.Game.Core.Player.Rewards;
using static Kestrane.Game.Features.Events.EndlessTreasure.EndlessTreasureDealRarity;

namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>The built-in chains: three gifts, then a paid deal and two free ones in turn.</summary>
static class EndlessTreasureChains
{
    /// <summary>All fifteen deals, for players who have never paid.</summary>
    public static List<EndlessTreasureDealDefinition> LowSpender() =>
        Numbered([.. Gifts(), .. CheapDeals(), .. ExpensiveDeals()]);

    /// <summary>Whoever has paid before skips the cheap deals.</summary>
    public static List<EndlessTreasureDealDefinition> Payer() => Numbered([.. Gifts(), .. ExpensiveDeals()]);

    /// <summary>
    /// The groups shift with the chain: the first expensive deal is number 9 for low spenders (3 +
    /// 6) but 3 for payers. The manager looks deals up by this position.
    /// </summary>
    static List<EndlessTreasureDealDefinition> Numbered(EndlessTreasureDealDefinition[] chain) =>
        [.. chain.Select((deal, index) => deal with { index = index })];

    static EndlessTreasureDealDefinition[] Gifts() =>
    [
        Free(Common, new RewardItem("hints", 1)),
        Free(Common, new RewardItem("coins", 50)),
        Free(Rare, new("magnet", 1), new("coins", 50), new("hints", 1)) with { displayAsChest = true },
    ];

    static EndlessTreasureDealDefinition[] CheapDeals() =>
    [
        Paid(0, Rare, new("magnet", 3), new("coins", 5000), new("unlimited_luckybreak", 30)),
        Free(Epic, new("target", 3), new("coins", 5000), new("unlimited_sneakpeak", 30)),
        Free(Epic, new("unlimited_lives", 30), new("coins", 5000), new("unlimited_headstart", 30)),
        Paid(1, Epic, new("hints", 5), new("coins", 8000), new("undos", 5)),
        Free(Epic, new("magnet", 5), new("coins", 8000), new("target", 5)),
        Free(Epic, new("sneakpeak", 5), new("coins", 8000), new("luckybreak", 5)),
    ];

    /// <summary>
    /// Paid sequences go on from the cheap group, so a payer's chain starts with sequence 2 rather
    /// than 0, and so at a higher price tier where enough tiers exist.
    /// </summary>
    static EndlessTreasureDealDefinition[] ExpensiveDeals() =>
    [
        Paid(2, Epic, new("target", 10), new("coins", 15000), new("headstart", 10)),
        Free(Epic, new("hints", 10), new("coins", 15000), new("luckybreak", 10)),
        Free(Epic, new("magnet", 10), new("coins", 15000), new("sneakpeak", 10)),
        Paid(3, Epic, new("unlimited_lives", 360), new("coins", 35000), new("unlimited_luckybreak", 720)),
        Free(Epic, new("hints", 12), new("coins", 35000), new("unlimited_sneakpeak", 1440)),
        Free(Epic, new("hints", 12), new("coins", 35000), new("magnet", 12)) with { displayAsChest = true },
    ];

    /// <summary>
    /// paidDealSequence stays at its default of -1, so no price tier is found for the deal.
    /// </summary>
    static EndlessTreasureDealDefinition Free(EndlessTreasureDealRarity rarity, params List<RewardItem> rewards) =>
        new() { isFree = true, rarity = $"{rarity}", rewards = rewards };

    static EndlessTreasureDealDefinition Paid(int sequence, EndlessTreasureDealRarity rarity, params List<RewardItem> rewards) =>
        new() { paidDealSequence = sequence, rarity = $"{rarity}", rewards = rewards };
}

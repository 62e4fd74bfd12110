/*
 * Carries the tuning values of a season and picks the right one for a rarity, a pack type, a set
 * or a chest tier. A value that the JSON leaves out keeps its initial value from here. Pack
 * questions look at packDefinitions as well as at the fields here, so their answers can change
 * once definitions are attached.
 */
using System.Text.Json.Serialization;
using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Features.Events.Cards.Definitions;

/// <summary>The rules of one season, as "stamp_config" has them. Sparks are what players know as card stars.</summary>
public sealed partial record StampCollectionConfig
{
    public string seasonId = "";
    public string? albumName;
    public string? themeId;
    public int unlockLevel = 40;
    public bool enablePrestige = true;
    public float prestigeRewardMultiplier = 1.5f;
    public int setsPerAlbum = 15;
    public int cardsPerSet = 9;
    public RaritySparksConfig raritySparks = new();

    // For the kinds of packs that have no definition.
    public RarityDropRates basicPackDropRates = new();
    public RarityDropRates premiumPackDropRates = new();
    public RarityDropRates deluxePackDropRates = new();
    public RarityDropRates goldenPackDropRates = new();
    public CardPackSizeConfig packSizes = new();

    public PackDefinitionsContainer? packDefinitions;
    public List<DuplicatesStoreChestConfig> duplicatesStoreChests = [];
    public int maxDailyGifts = 5;
    public int maxDailyRequests = 1;
    public bool allowGoldCardTrading;
    public bool enableGoldTradingEvents = true;
    public List<SetRewardConfig> setRewards = [];
    public AlbumRewardConfig? grandPrize = new();
    public AlbumRewardConfig? prestigeGrandPrize = new();
    public float levelCompletePackChance = 0.1f;
    public List<int> milestoneLevels = [];

    /// <summary>
    /// Multiplies the two configured sizes, 15 * 9 = 135 by default. It does not count the cards
    /// that the album really lists.
    /// </summary>
    [JsonIgnore]
    public int TotalCards => setsPerAlbum * cardsPerSet;

    /// <summary>
    /// Common has no arm of its own, so a value outside the enum pays the common amount too.
    /// </summary>
    public int GetSparksForRarity(StampRarity rarity) => rarity switch
    {
        StampRarity.Uncommon => raritySparks.uncommon,
        StampRarity.Rare => raritySparks.rare,
        StampRarity.Epic => raritySparks.epic,
        StampRarity.Legendary => raritySparks.legendary,
        _ => raritySparks.common,
    };

    public int GetPackSize(CardPackType packType) => PackDefinitionsManager.SizeOf(packType, packDefinitions, packSizes);

    public PackDefinition? GetPackDefinition(CardPackType packType) => packDefinitions?.GetPackByType(packType);

    /// <summary>
    /// The whole switch is the right side of the ??, so the fields here count only when the pack
    /// type has no definition to give rates. A type without an arm ends at basicPackDropRates.
    /// </summary>
    public RarityDropRates GetDropRatesForPackType(CardPackType type) => GetPackDefinition(type)?.dropRates ?? type switch
    {
        CardPackType.Premium => premiumPackDropRates,
        CardPackType.Deluxe => deluxePackDropRates,
        CardPackType.Golden => goldenPackDropRates,
        _ => basicPackDropRates,
    };

    /// <summary>The one lookup for both what is shown and what is paid.</summary>
    public SetRewardConfig? GetSetReward(SetDefinition set) => setRewards.Find(reward => reward.setIndex == set.order);

    /// <summary>
    /// Null for a tier that the season does not list; of two chests with one tier, the first
    /// counts.
    /// </summary>
    public DuplicatesStoreChestConfig? GetChest(DuplicatesStoreChestTier tier) =>
        duplicatesStoreChests.Find(chest => chest.tier == tier);
}

namespace Kestrane.Game.Features.Events.Cards.Definitions;

/// <content>What the game does not call.</content>
public sealed partial record StampCollectionConfig
{
    /// <summary>Rules for a season that brings none. They have no set rewards and no grand prize.</summary>
    public static StampCollectionConfig CreateDefault() => new()
    {
        seasonId = "default_season_1",
        albumName = "Collector's Album",
        themeId = "default",
        premiumPackDropRates = new(30, 35, 25, 8, 2),
        deluxePackDropRates = new(15, 30, 35, 15, 5),
        goldenPackDropRates = new(0, 10, 40, 35, 15),
        duplicatesStoreChests =
        [
            new() { tier = DuplicatesStoreChestTier.Bronze, sparksCost = 100 },
            new() { tier = DuplicatesStoreChestTier.Silver, sparksCost = 250 },
            new() { tier = DuplicatesStoreChestTier.Gold, sparksCost = 500, wildCardChance = 0.1f },
        ],
        milestoneLevels = [50, 100, 150, 200, 250],
    };
}

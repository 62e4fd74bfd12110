namespace Kestrane.Game.Core.Commerce.Purchases;

/// <summary>
/// A product as its file has it. The publisher's games share the format; this one reads only the first group of fields.
/// </summary>
public sealed record IAPRawItem
{
    public string productName = "";
    public string productID = "";
    public string uniqueID = "";

    /// <summary>The name of a <see cref="PType"/>.</summary>
    public string productType = "";

    /// <summary>The only platform that sells it; empty for all.</summary>
    public string platform = "";

    /// <summary>In US dollars.</summary>
    public float price;

    /// <summary>Coins of the word game.</summary>
    public int premiumCurrency;

    /// <summary>Coins of the story.</summary>
    public int freemiumCurrency;

    /// <summary>When it is sold, in UTC ticks; 0 where no date is set.</summary>
    public long startDateTicks, endDateTicks;

    // Sales and offers, carried unchanged.
    public string chestId = "", originalPrice = "", specialGrant = "", overridePrefab = "", promoString = "";
    public string saleGroup = "", saleCollection = "";
    public float saleValue;
    public int currency, standardUiPosition, salePercentage, saleActiveMinutes, saleGraphic, abtest, priority;
    public int reqTrophies, maxTrophies, popupAfterHours, collectionSaleCount, collectionBunch;
    public int maxSalePurchases = 1, maxPurchasesAtOnce = 1;
    public bool isSaleItem, notPremiumSubscription, notUnlimitedEnergy, popupOffer, popupNextSession, expireWithArena;
    public bool allowRepeat, showChestAsItems, showAllArenas, saleGroupNameAsBanner, skipOfferedCheck, ignoreGracePeriod;
    public int[]? emotes, avatars;
}

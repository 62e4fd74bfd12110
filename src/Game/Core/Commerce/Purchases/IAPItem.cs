using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Commerce.Purchases;

/// <summary>Something that can be bought.</summary>
public sealed class IAPItem
{
    public IAPItem(IAPRawItem raw)
    {
        Raw = raw;
        if (Enum.GetNames<PType>().Contains(raw.productType))
            ProductType = Enum.Parse<PType>(raw.productType);
        else
            Log.Error($"[Store] Wrong product Type found in the iap data = {raw.productType}");
    }

    /// <summary>The entry of the file, with its sale and offer fields.</summary>
    public IAPRawItem Raw { get; }

    public PType ProductType { get; }

    public string ProductID => Raw.productID;

    /// <summary>In US dollars.</summary>
    public float Price => Raw.price;

    public string PriceText => Products.PriceText(Price);

    /// <summary>The coins of the word game that it brings.</summary>
    public int PremiumCurrency => Raw.premiumCurrency;

    /// <summary>The coins of the story that it brings.</summary>
    public int FreemiumCurrency => Raw.freemiumCurrency;

    /// <summary>Its name in the player's language, else that of the file.</summary>
    public string ProductName => TextOf(Raw.uniqueID.Split('_')[0]) ?? TextOf(ProductID) ?? Raw.productName;

    public bool InCollection() => Raw.saleCollection.Length > 0;

    public bool HasUniqueID() => Raw.uniqueID.Length > 0;

    /// <summary>Whether it is sold now, both dates included. With only a start date it never is.</summary>
    public bool WithinTimeframe() =>
        QVGameManager.Available
        && (Raw is { startDateTicks: 0, endDateTicks: 0 }
            || (QVGameManager.GetUtcNowTicks() is var now && Raw.startDateTicks <= now && now <= Raw.endDateTicks));

    /// <summary>False only outside a season that has both dates.</summary>
    public bool IsInSeason() =>
        Raw.startDateTicks == 0
        || Raw.endDateTicks == 0
        || (QVGameManager.GetUtcNowTicks() is var now && Raw.startDateTicks < now && now < Raw.endDateTicks);

    public override string ToString() => $"IAPItem: {Raw.productName} ({ProductID})";

    static string? TextOf(string tag) => LocalizationManager.GetTextWithTag(tag, databases: []);
}

namespace Kestrane.Game.Core.Commerce.Purchases;

/// <summary>Something that can be bought.</summary>
public sealed partial class IAPItem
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

    public override string ToString() => $"IAPItem: {Raw.productName} ({ProductID})";

    static string? TextOf(string tag) => LocalizationManager.GetTextWithTag(tag, databases: []);
}

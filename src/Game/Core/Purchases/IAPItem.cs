using System.Globalization;

namespace Kestrane.Game.Core.Purchases;

/// <summary>Something that can be bought.</summary>
public sealed class IAPItem
{
    public IAPItem(IAPRawItem raw)
    {
        (ProductName, ProductID, Price, PremiumCurrency) = (raw.productName, raw.productID, raw.price, raw.premiumCurrency);
        if (Enum.TryParse<PType>(raw.productType, out var type))
            ProductType = type;
        else
            Log.Error($"[Shop] Wrong product Type found in the iap data = {raw.productType}");
    }

    public string ProductName { get; }

    public string ProductID { get; }

    public PType ProductType { get; }

    /// <summary>In US dollars.</summary>
    public float Price { get; }

    /// <summary>The coins that it brings.</summary>
    public int PremiumCurrency { get; }

    /// <summary>The price as players read it.</summary>
    public string PriceText => Price.ToString("$0.00", CultureInfo.InvariantCulture);

    public override string ToString() => $"IAPItem: {ProductName} ({ProductID})";
}

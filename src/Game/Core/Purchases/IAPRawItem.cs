namespace Kestrane.Game.Core.Purchases;

/// <summary>A product as its file has it.</summary>
public sealed record IAPRawItem
{
    public string productName = "";
    public string productID = "";

    /// <summary>The name of a <see cref="PType"/>.</summary>
    public string productType = "";

    /// <summary>The only platform that sells it; empty for all.</summary>
    public string platform = "";

    /// <summary>In US dollars.</summary>
    public float price;

    /// <summary>The coins that it brings.</summary>
    public int premiumCurrency;
}

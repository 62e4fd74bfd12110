namespace Kestrane.Game.Core.Purchases;

/// <summary>The file with all that can be bought.</summary>
public sealed record IAPCatalog
{
    public IAPRawItem[] iapData = [];

    /// <summary>The products of this platform, in the order of the file: features know them by their places.</summary>
    public static IAPItem[] Load()
    {
        if (Resources.Text("Data/IapData") is { } text)
            return [.. Json.Read<IAPCatalog>(text)!.iapData.Where(item => item.platform == "").Select(item => new IAPItem(item))];
        Log.Error("[Shop] There is nothing to sell: the content has no 'Data/IapData'.");
        return [];
    }
}

using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Online.Pages;

/// <summary>
/// The game's pages in the store that it was installed from. Each store's address stands in the settings; a copy from no store
/// has a page of its own.
/// </summary>
public static class StoreLinks
{
    const string Apple = "Apple App Store";

    static readonly Dictionary<string, string> stores = new()
    {
        ["com.amazon.venezia"] = "Amazon Appstore",
        ["com.sec.android.app.samsungapps"] = "Samsung Galaxy Apps",
        ["com.huawei.appmarket"] = "Huawei",
        ["com.xiaomi.market"] = "Xiaomi",
        ["com.oppo.market"] = "Oppo",
        ["com.lenovo.leos.appstore"] = "Lenovo",
        ["com.asus.appmarket"] = "Asus",
        ["com.nvidia.nvgamestore"] = "Nvidia",
        ["com.microsoft.windowsstore"] = "Windows Store",
        ["com.zing.zalo"] = "Zalo",
        ["com.apple.appstore"] = Apple,
    };

    public static string GetStoreName() => stores.GetValueOrDefault(Settings.Current.Installer, "Google Play");

    public static string GetGameLink() => Settings.Current.StorePrefixes.TryGetValue(GetStoreName(), out var prefix)
        ? prefix + (GetStoreName() == Apple ? Settings.Current.AppleId : QVGameManager.AppIdentifier)
        : Settings.Current.StoreLink;
}

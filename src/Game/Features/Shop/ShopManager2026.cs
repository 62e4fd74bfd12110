/*
 * Turns store receipts into coins, boosters and VIP days. Initialize registers Grant, which finds
 * the product, pays it out and then raises OnPurchaseSuccess for the dialogs. VIP has a second way
 * in: VipWatch calls TryGrantDailyBonus, and both ways meet in GrantDailyBonusIfDue, where VipWeek
 * counts what is owed. Purchases and bonuses share GrantProductRewards, so a change there affects
 * both.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Features.Shop;

/// <summary>Grants the shop's offers, and keeps VIP with its daily bonus.</summary>
public static partial class ShopManager2026
{
    /// <summary>
    /// Names a stored value: under another key, earlier purchases of the starter pack would no
    /// longer be found.
    /// </summary>
    const string KEY_STARTER_PACK_PURCHASED = "shop2026_starter_purchased";

    /// <summary>Raised when an offer's contents were granted.</summary>
    public static readonly Signal<ShopProductData> OnPurchaseSuccess = new();

    public static readonly Signal OnShopOpened = new();

    public static readonly Signal OnShopClosed = new();

    [DebugOption("Shop", "Starter Pack Purchased")]
    public static bool IsStarterPackPurchased
    {
        get => QVPrefs.GetInt(KEY_STARTER_PACK_PURCHASED) == 1;
        set => QVPrefs.SetInt(KEY_STARTER_PACK_PURCHASED, value ? 1 : 0);
    }

    [DebugOption("Shop", "VIP Active")]
    public static bool IsSubscriptionActive => VipWeek.IsRunning;

    public static bool IsFeatureEnabled => ExperimentHelper.IsUpdate2026Enabled();

    /// <summary>Lets the store hand the shop its products.</summary>
    public static void Initialize()
    {
        GamePurchaseListener.Register(GrantOrder.Shop, Grant);
        Log.Info($"[ShopManager2026] Initialized with {ShopConfig.Products.Count} products");
    }

    public static IReadOnlyList<ShopProductData> GetAllProducts() => ShopConfig.Products;

    public static IEnumerable<ShopProductData> GetProductsByType(ShopProductType type) =>
        GetAllProducts().Where(product => product.Type == type);

    /// <summary>
    /// Null for an unknown id, which Grant relies on to tell a foreign product from its own.
    /// </summary>
    public static ShopProductData? GetProductById(string productId) =>
        GetAllProducts().FirstOrDefault(product => product.ProductId == productId);

    public static void OnDialogClosed() => OnShopClosed.Raise();

    /// <summary>Null once the player has it.</summary>
    public static ShopProductData? GetStarterPack() => IsStarterPackPurchased ? null : ShopConfig.Starter;

    /// <summary>Pays a VIP's bonus, at most once for each local day.</summary>
    public static bool TryGrantDailyBonus()
    {
        var isGranted = false;
        // The result comes out through the captured local, as the callback itself returns nothing.
        // The message below belongs to this path alone, so a bonus paid along with a purchase
        // shows no toast.
        PlayMark.Ignore(() => isGranted = GrantDailyBonusIfDue());
        if (isGranted)
            Toast.ShowMessage("Daily VIP bonus received!");
        return isGranted;
    }

    /// <summary>
    /// The shop's grant rule. It does not ask which interface is on: a receipt may come again after the experiment has changed.
    /// </summary>
    internal static GrantResult Grant(IAPItem item, int index)
    {
        // A subscription with an id that the list lacks still counts as VIP, while any other
        // unknown id is left to the other listeners as NotMine.
        var product = GetProductById(item.ProductID) ?? (item.ProductType == PType.Subscription ? ShopConfig.Vip : null);
        if (product is null)
            return GrantResult.NotMine;

        // The season pass is asked first. If it has not taken its product, it is not ready.
        if (product.IsPremiumPass)
            return GrantResult.Later;

        if (product.IsSubscription)
            OnSubscriptionPurchased();
        else
            OnPurchaseComplete(product);
        // Raised after the grant, so listeners already find the new balance and the starter pack's
        // flag.
        OnPurchaseSuccess.Raise(product);
        return GrantResult.Granted;
    }

    static void OnSubscriptionPurchased()
    {
        Log.Info("[ShopManager2026] Subscription purchased");
        GameAdManager.Instance.RemoveAds();
        // Pays the first day at once. It goes through the same count as the daily check, so
        // VipWatch finds that day already paid.
        GrantDailyBonusIfDue();
    }

    static void OnPurchaseComplete(ShopProductData product)
    {
        Log.Info($"[ShopManager2026] Purchase complete: {product.ProductId}");
        // Must be read before the grant, because the analytics event reports the balance without
        // the new coins.
        var balanceBefore = CurrencyController.GetBalance();
        // Whatever holds boosters counts as a bundle, the starter pack included. A coin pack has
        // none and passes "iap_coin_grant" as its reason, while a bundle passes an empty reason
        // and sends its own event below.
        var isBundle = product.Boosters.Any();
        GrantProductRewards(product, isBundle ? "" : "iap_coin_grant");
        if (isBundle && product.Coins > 0)
        {
            // Read after the grant, in the order spatula, hand, wand: stocks of 0, 1 and 2 plus a
            // starter pack give "6_7_8".
            var stocks =
                new[] { BoosterType.Spatula, BoosterType.Hand, BoosterType.Wand }.Select(BoosterPrefs.GetBoosterInventory);
            GameAnalyticsEvents.SendSearchCurrencyGrantIAP(
                product.ProductId, GetCurrentGameMode(), string.Join('_', stocks),
                Prefs.UnlockedLevel, balanceBefore, product.Coins);
        }

        if (product.IsStarterPack)
            IsStarterPackPurchased = true;
    }

    static string GetCurrentGameMode() => GameModes.CurrentName;

    static void GrantProductRewards(ShopProductData product, string reason)
    {
        if (product.Coins > 0)
        {
            CurrencyController.CreditBalance(product.Coins, reason);
            Log.Info($"[ShopManager2026] Granted {product.Coins} coins");
        }

        foreach (var (type, count) in product.Boosters)
        {
            // The stock changes before the notice goes out, so whoever reacts to it reads the new
            // count.
            BoosterPrefs.AddBoosterInventory(type, count);
            BoosterManager.NotifyInventoryChanged(type);
        }
    }

    /// <summary>
    /// More than one bonus can be due: with visits on three days of the week and one bonus paid,
    /// CountDue returns 2 and both are paid now. CountDue also notes today's visit, so calling it
    /// is not a mere query.
    /// </summary>
    static bool GrantDailyBonusIfDue()
    {
        var due = VipWeek.CountDue();
        due.Times(GrantDailyBonus);
        return due > 0;
    }

    static void GrantDailyBonus()
    {
        var (player, bonus) = (UserInfo.Instance, ShopConfig.Vip);
        var balanceBefore = CurrencyController.GetBalance();
        // The rewards and their records belong in one transaction. CountDue subtracts DaysPaid, so
        // coins paid without raising it would be due again at the next check.
        SaveTransaction.Run(() =>
        {
            GrantProductRewards(bonus, "");
            VipWeek.DaysPaid++;
            // When a new receipt begins a week, VipWeek compares this mark with today and starts
            // DaysPaid at 1 if today's bonus was already paid.
            player.VipLastBonusTicks = ClockHistory.Mark();
            player.VipDaysCompleted++;
        });
        GameAnalyticsEvents.SendSearchCurrencyGrantSubscription(
            $"0_{bonus.HandCount}_0", Prefs.UnlockedLevel, balanceBefore, bonus.Coins);
        Log.Info($"[ShopManager2026] Granted daily bonus: {bonus.Coins} coins, {bonus.HandCount} Hand");
    }
}

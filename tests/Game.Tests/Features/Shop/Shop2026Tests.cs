/*
 * Checks what each product of the newer shop grants, that the starter pack sells once, and that a
 * VIP week pays each day once even when the device date is wrong. Purchases go through the Take
 * helper or through taps in the shop, and Goods reads the player's balance and boosters for
 * comparison. The VIP tests shift time in two ways: the stage clock moves real play forward, while
 * GameTime.AdvancingDays imitates a wrong date that can be taken back. Frames must run after each
 * shift so that the game can react to it.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.PiggyBank;
using Kestrane.Game.Features.Shop;

namespace Kestrane.Game.Tests.Features.Shop;

public class Shop2026Tests
{
    /// <summary>
    /// A new stage gives (480, 3, 3, 3), the base of the expected values below.
    /// </summary>
    static (int Coins, int Spatulas, int Hands, int Wands) Goods =>
        (CurrencyController.GetBalance(),
            BoosterPrefs.GetBoosterInventory(BoosterType.Spatula),
            BoosterPrefs.GetBoosterInventory(BoosterType.Hand),
            BoosterPrefs.GetBoosterInventory(BoosterType.Wand));

    /// <summary>
    /// The wands column stands for spatulas and wands alike, and hands have their own. The first
    /// product therefore leads from (480, 3, 3, 3) to (3420, 8, 8, 8).
    /// </summary>
    [Theory]
    [InlineData("word.sale.bundle.01.1349", 2940, 5, 5, true)]
    [InlineData("word.coins.399", 720, 0, 0, true)]
    [InlineData("word.subscription.01.999", 400, 0, 2, false)]
    [InlineData("word.shop.starter.01.199", 1200, 0, 0, true)]
    [InlineData("word.no.ads.01.499", 0, 0, 0, false)]
    [InlineData("word.piggy.bank.01.299", 77, 0, 0, true)]
    public void Each_product_reaches_its_own_grant(string product, int coins, int wands, int hands, bool showsAds)
    {
        using var stage = WordStage.Start(level: 12);
        // The piggy bank product pays whatever the bank holds, so this odd amount identifies its
        // grant.
        PiggyBankPrefs.Balance = 77;
        Take(stage, product);
        Assert.Equal(((480 + coins, 3 + wands, 3 + hands, 3 + wands), showsAds), (Goods, QVGameManager.Instance.ShowAds));
        Assert.Equal(Store.IndexOf(product) == 5, GamePurchaseListener.IsOneTimeOfferTaken);
        stage.UntilSeen("CONTINUE");
    }

    [Fact]
    public void The_coins_of_a_level_lead_to_the_same_shop_as_those_at_home()
    {
        using var stage = WordStage.Start(level: 12).Seconds(1);
        Assert.True(stage.Tap("480").Seconds(1).Sees("VIP Weekly"));
    }

    [Fact]
    public void The_store_charges_what_the_shop_shows()
    {
        using var stage = Stage.Start();
        // A product unknown to the store yields null and fails the comparison instead of throwing.
        Assert.All(ShopConfig.Products, product => Assert.Equal(product.PriceText, Store.Find(product.ProductId)?.PriceText));
    }

    [Fact]
    public void The_starter_pack_is_sold_once()
    {
        using var stage = WordStage.Start(level: 12);
        ExperimentHelper.OpenShop();
        Assert.True(stage.Seconds(0.5).Sees("Level 22") && stage.Sees("Level 36"));
        stage.Tap("$1.99").Seconds(0.5).Tap("Cancel").Seconds(0.5);
        Assert.Equal(((480, 3, 3, 3), true), (Goods, stage.Sees("MoneyBag")));

        // The pack adds 1,200 coins and six of each booster: 480 + 1200 = 1680 and 3 + 6 = 9.
        stage.Tap("$1.99").Seconds(0.5).Tap("Take").UntilSeen("CONTINUE");
        Assert.Equal(((1680, 9, 9, 9), false), (Goods, DialogController.Instance.IsDialogShowing()));
        Assert.False(stage.Sees("MoneyBag"));

        stage.Restart().UntilSeen("Level 13").Seconds(1);
        ExperimentHelper.OpenShop();
        // HasStarterPack is false after the purchase, so it must not be read as ownership.
        Assert.Equal(
            (false, false, (1680, 9, 9, 9)), (stage.Seconds(0.5).Sees("Starter Pack"), ExperimentHelper.HasStarterPack(), Goods));
    }

    [Fact]
    public void Vip_pays_once_for_each_local_day_of_a_week_and_ads_stay_off()
    {
        using var stage = WordStage.Start(level: 12);
        Take(stage, ShopConfig.Vip.ProductId);
        // Stops two seconds short of the next bonus. One second later the player still has just
        // the first day's 400 coins and 2 hands; two more seconds cross the boundary.
        stage.Clock.Advance(ShopManager2026.GetTimeUntilNextBonus() - TimeSpan.FromSeconds(2));
        stage.Seconds(1);
        Assert.Equal((880, 3, 5, 3), Goods);

        stage.Seconds(2).Game.Focus(true);
        stage.Frames();
        Assert.Equal((1280, 3, 7, 3), Goods);

        GameTime.AdvancingDays = -1;
        stage.Frames();
        // Jumping past the end of the week ends the subscription without paying the skipped days,
        // yet ads stay off.
        GameTime.AdvancingDays = 7;
        stage.Frames();
        Assert.Equal((1280, false, false), (Goods.Coins, ShopManager2026.IsSubscriptionActive, QVGameManager.Instance.ShowAds));
    }

    [Fact]
    public void Vip_also_pays_a_day_that_begins_in_the_story()
    {
        using var stage = StoryStage.AtHome().EnterStory().SkipEpisodes();
        Take(stage, ShopConfig.Vip.ProductId);
        stage.Clock.Advance(ShopManager2026.GetTimeUntilNextBonus());
        stage.Seconds(1);
        Assert.Equal(1280, Goods.Coins);
    }

    /// <summary>
    /// The first number is the date error in days during the purchase, the second the error
    /// afterwards. Both are gone before the count begins.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(3, 0)]
    [InlineData(40, 0)]
    [InlineData(0, -3)]
    public void A_wrong_date_at_the_purchase_or_later_costs_no_day_of_vip_and_pays_none_twice(int bought, int later)
    {
        using var stage = WordStage.Start(level: 12);
        GameTime.AdvancingDays = bought;
        Take(stage, ShopConfig.Vip.ProductId);
        GameTime.AdvancingDays = later;
        stage.Frames();
        GameTime.AdvancingDays = 0;

        var active = 0;
        // Fifty days outlast even the week bought with a date 40 days ahead, which would end
        // around day 47.
        for (var day = 0; day < 50; day++)
        {
            active += ShopManager2026.IsSubscriptionActive ? 1 : 0;
            stage.Frames().Clock.Advance(TimeSpan.FromDays(1));
        }

        Assert.InRange(active, 7, 8);
        // Exactly seven payments, 3,280 coins in all, although the subscription may be seen active
        // on 7 or 8 days.
        Assert.Equal(480 + 7 * 400, CurrencyController.GetBalance());
    }

    [Fact]
    public void A_vip_week_that_an_earlier_version_has_begun_pays_no_day_twice()
    {
        using var stage = WordStage.Start(level: 12);
        Take(stage, ShopConfig.Vip.ProductId);
        // Two more days bring the payments to three, counting the one at the purchase.
        for (var day = 1; day < 3; day++)
        {
            stage.Clock.Advance(TimeSpan.FromDays(1));
            stage.Frames(2);
        }
        SaveFileManager.GetSaveFile("vip_week").OverwriteWithJson("{}"); // Earlier versions had none.
        stage.Restart().UntilSeen("Level 13").Seconds(1);

        // Going back three days and returning must not pay those days again, even with the week's
        // record emptied.
        foreach (var days in (int[])[-3, 0])
        {
            GameTime.AdvancingDays = days;
            stage.Frames(2);
        }

        Assert.Equal(480 + 3 * 400, CurrencyController.GetBalance());
    }

    [Fact]
    public void A_vip_week_that_is_bought_while_a_wrong_date_has_ended_the_last_one_follows_it()
    {
        using var stage = WordStage.Start(level: 12);
        // The second week is bought 30 days ahead, when the first seems over. Back at the right
        // date both must count, one after the other, which makes 14 active days.
        foreach (var days in (int[])[0, 30])
        {
            GameTime.AdvancingDays = days;
            Take(stage.Frames(2), ShopConfig.Vip.ProductId);
            stage.UntilSeen("CONTINUE").Tap("CONTINUE").Seconds(1);
        }
        GameTime.AdvancingDays = 0;

        var active = 0;
        for (; ShopManager2026.IsSubscriptionActive; active++)
            stage.Frames(2).Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(14, active);
        Assert.InRange(CurrencyController.GetBalance(), 480 + 14 * 400, 480 + 15 * 400);
    }

    /// <summary>
    /// Buys directly from the store without opening the shop. The half seconds let the payment
    /// sheet appear and the grant arrive, so callers can check the goods right away.
    /// </summary>
    static void Take(Stage stage, string product)
    {
        Store.Buy(product);
        stage.Seconds(0.5).Tap("Take").Seconds(0.5);
    }
}

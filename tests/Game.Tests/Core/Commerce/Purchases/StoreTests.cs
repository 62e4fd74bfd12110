/*
 * Checks that a purchase is paid exactly once and that the catalogue of products survives bad
 * data. Purchases go through the store, a tap on "Take" and a registered grant listener; a receipt
 * stays open until its listener answers Granted. The tests break that path by copying the disk in
 * the middle of a grant, by answering Later, and by damaging or deleting files before a restart.
 * Balances are compared with the 480 coins of a new game plus 240 for each coin purchase.
 */
using Kestrane.Game.App;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Tests.Core.Start.Bundles;

namespace Kestrane.Game.Tests.Core.Commerce.Purchases;

public class StoreTests
{
    const string Coins = "word.shop.coins.01.199";
    const string Pass = "com.word.premium.pass";

    /// <summary>
    /// Each row names the point at which the disk is copied. In all of them the second game must
    /// end with 480 + 240 = 720 coins and one "bought". A copy made at "taken" holds none of the
    /// payment, one made at "coins saved" has had only the preferences flushed, so the open receipt
    /// has to complete the grant without ending at 960.
    /// </summary>
    [Theory]
    [InlineData("taken")]
    [InlineData("coins saved")]
    [InlineData("all saved")]
    [InlineData("granted")]
    public void A_receipt_is_granted_once_wherever_the_program_is_ended(string moment)
    {
        using var stage = WordStage.Start(level: 3);
        var wreck = Directory.CreateTempSubdirectory("wreck-").FullName;
        GamePurchaseListener.Register(GrantOrder.PremiumPass, (_, _) => Grant());
        Store.Buy(Coins);
        stage.Seconds(0.5).Tap("Take").Seconds(0.5);
        EndAt("granted");

        using (var next = Stage.Start(() => GameStart.Open(), dataFolder: wreck))
        {
            // The second game needs its own listener before startup runs on, since an open receipt
            // may be granted during loading.
            GamePurchaseListener.Register(GrantOrder.PremiumPass, (_, _) => Grant());
            // Grant calls EndAt in the second game too; without this the same moment would match
            // again and write the first game's files over the folder now in use.
            moment = "never";
            next.UntilStage(LoadingStage.EndOfStartup).Seconds(1);
            Assert.Equal((480 + 240, 1), (CurrencyController.GetBalance(), QVPrefs.GetInt("bought")));
            Assert.Empty(ReceiptDesk.OpenReceipts);
        }

        Directory.Delete(wreck, recursive: true);

        GrantResult Grant()
        {
            EndAt("taken");
            CurrencyController.CreditBalance(240);
            Preferences.Flush();
            EndAt("coins saved");
            QVPrefs.Increment("bought");
            SaveTransaction.Flush();
            EndAt("all saved");
            return GrantResult.Granted;
        }

        // What is on the disk now is all that a killed program leaves.
        void EndAt(string now)
        {
            if (now != moment)
                return;

            foreach (var file in Directory.GetFiles(stage.DataFolder, "*", SearchOption.AllDirectories))
                SafeFile.Write(Path.Combine(wreck, Path.GetRelativePath(stage.DataFolder, file)), File.ReadAllBytes(file));
        }
    }

    [Fact]
    public void A_product_whose_feature_is_not_ready_waits_for_it()
    {
        using var stage = WordStage.Start(level: 3);
        var (isReady, grants, answers) = (false, 0, new List<bool>());
        // While isReady is false the && stops before the increment, so grants counts only the
        // calls answered with Granted.
        GamePurchaseListener.Register(
            GrantOrder.PremiumPass, (_, _) => isReady && ++grants > 0 ? GrantResult.Granted : GrantResult.Later);
        Store.Buy(Coins, answers.Add);
        stage.Seconds(0.5).Tap("Take").Seconds(3);
        // The buyer is told false once, yet the receipt stays open.
        Assert.Equal((false, 1), (answers.Single(), ReceiptDesk.OpenReceipts.Count()));

        isReady = true;
        // No second purchase and no restart happen here: waiting alone must get the open receipt
        // granted.
        stage.Seconds(20);
        Assert.Equal((1, 0), (grants, ReceiptDesk.OpenReceipts.Count()));
    }

    /// <summary>
    /// The last number is how many errors are logged. Text that cannot be used as JSON, whether
    /// empty, cut off or with a repeated key, gives 2; readable JSON with null entries, missing
    /// fields or wrong types gives none. In every row the first purchase stays paid and a second
    /// one still works: 480 + 2 * 240 = 960.
    /// </summary>
    [Theory]
    [InlineData("receipts.json", "", 2)]
    [InlineData("receipts.json", "[null, { \"Product\": \"word.shop.coins.01.199\" }]", 0)]
    [InlineData("cloud/receipts.json", "{ \"half", 2)]
    [InlineData("cloud/receipts.json", "{ \"id\": null, \"number\": 5, \"incomplete\": { } }", 0)]
    [InlineData("cloud/receipts.json", "{ \"id\": null, \"id\": null }", 2)]
    public void Damaged_receipts_cost_no_purchase_and_end_no_sale(string file, string content, int errors)
    {
        const string account = "\"SaveConfig\": { \"mode\": 1, \"saveEndpoint\": \"trial\" }";
        using var stage = WordStage.Start(level: 3, configuration: account).Expect("'receipts.json'");
        Buy(stage, Coins);
        File.WriteAllText(Path.Combine(stage.DataFolder, file), content);
        stage.Restart().UntilSeen("Level 4").Seconds(1);
        Assert.True(Store.HasPurchased);
        Buy(stage, Coins);
        Assert.Equal((480 + 2 * 240, errors), (CurrencyController.GetBalance(), stage.Errors.Count()));
    }

    [Fact]
    public void Deleting_the_save_files_pays_no_receipt_again_and_brings_no_ads_back()
    {
        using var stage = WordStage.Start(level: 3);
        Buy(stage, Coins);
        stage.UntilSeen("CONTINUE").Tap("CONTINUE").Seconds(1);
        Buy(stage, GamePurchaseListener.NoAdsProduct);
        SaveFileManager.DeleteAllFiles();
        // The extra seconds give a receipt time to be paid a second time, which would show as 960
        // instead of 720.
        stage.Restart().UntilSeen("Level 4").Seconds(3);
        Assert.Equal((480 + 240, false), (CurrencyController.GetBalance(), QVGameManager.Instance.ShowAds));
    }

    [Fact]
    public void No_product_pays_two_kinds_of_coins_and_each_has_a_name()
    {
        using var stage = WordStage.Start();
        Assert.DoesNotContain(Store.Catalogue, item => item.PremiumCurrency > 0 && item.FreemiumCurrency > 0);
        Assert.All(Store.Catalogue, item => Assert.NotEmpty(LocalizationManager.GetTextWithTag(item.ProductID)));
        // OneTimeOffer is a position in the catalogue, so reordering the products breaks this
        // line, while Find looks up by product ID.
        Assert.Equal(("Starter Pack", "$4.99"),
            (Store.Catalogue[GamePurchaseListener.OneTimeOffer].ProductName, Store.Find(Pass)!.PriceText));
    }

    [Fact]
    public void A_downloaded_catalogue_replaces_that_of_the_game()
    {
        using var content = new ServedContent("data_p1");
        content.Publish(
            "data_p1", """{ "iapData": [{ "productID": "new", "productType": "Consumable" }] }""", "IapData.json");
        using var stage = content.Start().Until(AssetManager.AssetBundlesReady);
        // A single product means that the download takes the place of the built-in list and is not
        // merged into it.
        Assert.Equal("new", Assert.Single(Store.Catalogue).ProductID);
    }

    /// <summary>
    /// Unreadable text gives an empty list and one error, null an empty list without one. The type
    /// "subscription" in small letters is not recognised: the item is kept as "Consumable" and an
    /// error is logged. The "IOS" item is left out silently, and a null price does no harm.
    /// </summary>
    [Theory]
    [InlineData("{ broken", "", 1)]
    [InlineData(null, "", 0)]
    [InlineData("""{ "iapData": [{ "productType": "subscription" }] }""", "Consumable", 1)]
    [InlineData("""{ "iapData": [{ "platform": "IOS" }, { "productType": "Subscription", "price": null }] }""",
        "Subscription", 0)]
    public void A_catalogue_is_read_as_far_as_it_makes_sense(string? text, string types, int errors)
    {
        using var stage = Stage.Start().Expect("[Store]");
        Assert.Equal(types, string.Join(' ', IAPCatalog.Parse(text).Select(item => item.ProductType)));
        Assert.Equal(errors, stage.Errors.Count());
    }

    /// <summary>
    /// The pauses matter: "Take" has to be on screen before the tap, and the grant has to be
    /// through before a test reads balances or files.
    /// </summary>
    static void Buy(Stage stage, string product)
    {
        Store.Buy(product);
        stage.Seconds(0.5).Tap("Take").Seconds(1);
    }
}

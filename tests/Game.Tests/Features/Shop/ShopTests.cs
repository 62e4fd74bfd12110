/*
 * Checks the older shop dialogs: purchases, failed payments, the game without ads, and free coins
 * for watching an ad. Open starts a stage with ads at level 30 and hands it to Show, which puts
 * one dialog on the screen and waits for it. The tests then tap through the dialog and the store's
 * payment sheet, and compare CurrencyController, ShowAds and the dialogs still open. The last two
 * tests set up the old interface themselves, because its offers depend on the day or on a finished
 * level.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Tests.Features.Shop;

public class ShopTests
{
    [Fact]
    public void What_is_bought_is_there_at_once_and_the_starter_pack_only_once()
    {
        using var stage = Open(DialogType.Shop);
        stage.ReadsWell().Tap("$9.99").Seconds(0.5).ReadsWell().Tap("Take").UntilSeen("CONTINUE").Seconds(0.5).Tap("CONTINUE")
            .Seconds(0.5);
        Assert.Equal((480 + 2940, false), (CurrencyController.GetBalance(), DialogController.Instance.IsDialogShowing()));

        Show(stage, DialogType.StarterSale).ReadsWell().Tap("$1.99").Seconds(0.5).Tap("Take").UntilSeen("CONTINUE").Seconds(0.5)
            .Tap("CONTINUE").Seconds(0.5);
        Assert.Equal(480 + 2940 + 1200, CurrencyController.GetBalance());
        // Shop is opened again after the purchase because the starter pack must have left its list
        // by then.
        Assert.False(Show(stage, DialogType.Shop).Sees("Starter pack"));
    }

    /// <summary>
    /// The first value is the button tapped on the payment sheet, the second the store's behaviour.
    /// Even an accepted payment can fail or stay without an answer.
    /// </summary>
    [Theory]
    [InlineData("Cancel", "\"Fails\": true")]
    [InlineData("Close", "\"Fails\": true")]
    [InlineData("Take", "\"Fails\": true")]
    [InlineData("Take", "\"Delay\": 1000000")]
    public void What_comes_to_nothing_costs_nothing_and_can_be_tried_again(string answer, string store)
    {
        // Two dollar signs make double braces the placeholder, so the single braces remain as
        // JSON.
        using var stage = Open(DialogType.StarterSale, services: $$""" "Store": { {{store}} } """);
        // A delayed store gets 61 simulated seconds, after which the game must have given up
        // waiting and let the price be tapped again.
        stage.Tap("$1.99").Seconds(0.5).Tap(answer).Seconds(store.Contains("Delay") ? 61 : 0.5);
        Assert.Equal(480, CurrencyController.GetBalance());
        Assert.True(stage.Tap("$1.99").Seconds(0.5).Sees("Take"));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_game_without_ads_stays_so_and_needs_no_second_payment()
    {
        using var stage = Open(DialogType.NoAds);
        stage.ReadsWell().Tap("$4.99").Seconds(0.5).Tap("Take").UntilSeen("CONTINUE").Seconds(0.5).Tap("CONTINUE").Seconds(0.5);
        Assert.False(QVGameManager.Instance.ShowAds);
        Assert.False(Show(stage, DialogType.NoAds).Sees("NO ADS"));
        // The restart shows that the purchase was stored and not merely held in memory.
        stage.Restart().UntilSeen("Level 31").Frames();
        Assert.False(QVGameManager.Instance.ShowAds);

        // Ads are switched back on by hand to imitate a lost setting. Tapping the price restores
        // the purchase, with no Take on a payment sheet.
        QVGameManager.Instance.ShowAds = true;
        Show(stage, DialogType.NoAds).Tap("$4.99").Seconds(0.5);
        Assert.False(QVGameManager.Instance.ShowAds);
    }

    /// <summary>
    /// The limit is inclusive: 240 coins bring the offer, 241 do not.
    /// </summary>
    [Theory]
    [InlineData(240, true)]
    [InlineData(241, false)]
    public void Who_leaves_the_shop_poor_is_offered_free_coins(int coins, bool isOffered)
    {
        using var stage = Open(DialogType.Shop);
        CurrencyController.SetBalance(coins);
        stage.Press(Key.Escape).Seconds(0.5);
        Assert.Equal(isOffered, DialogController.Instance.IsDialogShowing(DialogType.RewardedVideo));
        if (!isOffered)
            return;
        // Six seconds are enough to earn the reward of 30 coins, so 240 becomes 270.
        stage.ReadsWell().Tap("Watch").Seconds(6).Tap("Close ad").Seconds(0.5);
        Assert.Equal((coins + 30, false), (CurrencyController.GetBalance(), DialogController.Instance.IsDialogShowing()));
    }

    [Fact]
    public void A_dialog_that_replaces_the_shop_brings_no_offer()
    {
        using var stage = Open(DialogType.Shop);
        // A balance of 0 would qualify for the offer. It stays away because the shop was replaced,
        // not left by the player.
        CurrencyController.SetBalance(0);
        DialogController.Instance.ShowDialog(DialogType.Settings, DialogShow.REPLACE_CURRENT);
        stage.Seconds(1);
        Assert.False(DialogController.Instance.IsDialogShowing(DialogType.RewardedVideo));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_ad_that_fails_or_is_not_watched_pays_nothing_and_says_so(bool fails)
    {
        using var stage = Open(DialogType.RewardedVideo);
        LocalServices.Current.Ads.DisplaysFail = fails;
        // A failing ad never opens, so there is nothing to wait for. Otherwise Escape leaves it
        // after three seconds, too early for the reward.
        stage.Tap("Watch").Seconds(fails ? 0 : 3);
        if (!fails)
            stage.Press(Key.Escape);
        stage.UntilSeen("Rewarded Ad Failed, please try again later.");
        Assert.Equal((480, false), (CurrencyController.GetBalance(), DialogController.Instance.IsDialogShowing()));
    }

    [Fact]
    public void Players_of_the_old_interface_are_offered_a_game_without_ads_once_a_day()
    {
        using var stage = WordStage.StartWithAds(configuration: "\"Update2026V1\": 0");
        for (var day = 0; day < 2; day++)
        {
            GameAdManager.Instance.CheckForNoAdsDialog();
            Assert.True(DialogController.Instance.IsDialogShowing(DialogType.NoAds));
            // Returning to the game on the same day must not bring the offer back; the check that
            // follows relies on this.
            stage.Seconds(0.5).Press(Key.Escape).Game.Focus(true);
            GameAdManager.Instance.CheckForNoAdsDialog();
            Assert.False(DialogController.Instance.IsDialogShowing());
            // The day has to change before the game regains focus, so that the next round starts
            // with a new day and a new offer.
            QVGameManager.AdvancingDays++;
            stage.Game.Focus(true);
        }
    }

    [Fact]
    public void Who_owns_the_starter_pack_is_still_offered_a_game_without_ads()
    {
        using var stage = WordStage.Start(level: 12, configuration: "\"Update2026V1\": 0", popups: [PopupTurn.Offer]);
        Show(stage, DialogType.StarterSale).Tap("$1.99").Seconds(0.5).Tap("Take").UntilSeen("CONTINUE").Seconds(0.5).Tap("CONTINUE")
            .Seconds(0.5);
        stage.Restart().UntilSeen("Level 13");
        // Set after the restart so that the offer is due when the level ends. The starter pack
        // bought before must not suppress it.
        Prefs.ShowNoAdsDialog = true;
        stage.Solve().UntilSeen("Next").Seconds(3).Tap("Next").UntilSeen("NO ADS");
    }

    /// <summary>
    /// The caller disposes the returned stage. Level 30 appears on the screen as Level 31.
    /// </summary>
    static Stage Open(DialogType type, string services = "") => Show(WordStage.StartWithAds(level: 30, services: services), type);

    /// <summary>
    /// Replaces whatever dialog is open, so the one asked for does not end up on top of another.
    /// Returning the stage lets callers continue the chain.
    /// </summary>
    static Stage Show(Stage stage, DialogType type)
    {
        DialogController.Instance.ShowDialog(type, DialogShow.REPLACE_CURRENT);
        return stage.Seconds(0.5);
    }
}

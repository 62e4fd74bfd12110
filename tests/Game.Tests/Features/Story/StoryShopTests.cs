/*
 * Checks what the story's shop, its popups and its settings do to coins, lives, ads and stored
 * switches. The tests set a balance or a state on the managers, go through the dialogs as a player
 * would, and compare the managers with what is on the screen. Dialogs open and close over time, so
 * the half-second waits matter, except where a test deliberately acts during a closing.
 */
using System.Numerics;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Story.Shell;
using Kestrane.Game.Features.Story.Shell.Screens;
using Kestrane.Game.Features.Story.Shell.Screens.Bar;
using Kestrane.Services.Messaging;

namespace Kestrane.Game.Tests.Features.Story;

public sealed class StoryShopTests
{
    /// <summary>
    /// One decimal is kept and a zero after the point dropped. The unit is chosen before rounding,
    /// so 999,999 becomes 1000K and not 1M.
    /// </summary>
    [Theory]
    [InlineData(999, "999")]
    [InlineData(12_345, "12.3K")]
    [InlineData(999_999, "1000K")]
    [InlineData(2_500_000, "2.5M")]
    [InlineData(-50, "-50")]
    public void Large_numbers_are_shortened(int value, string text) => Assert.Equal(text, BalanceDisplay.FormatNumber(value));

    /// <summary>
    /// The pack adds 5000 to the 100 coins, shown as 5.1K, and its purchase also ends the ads.
    /// </summary>
    [Fact]
    public void A_pack_pays_once_lets_eight_coins_fly_and_ends_the_ads()
    {
        using var game = StoryStage.Start();
        Assert.DoesNotContain(Store.Catalogue, item => item is { PremiumCurrency: > 0, FreemiumCurrency: > 0 });
        CurrencyController.SetBalance(100);
        game.Tap("CoinsContainer").Seconds(0.5).Tap("POPULAR").Seconds(0.5).Tap("Take").UntilSeen("FlyingRewardIcon")
            .Seconds(0.45);
        // Counted 0.45 seconds after the first icon appears, when all eight are in the air at
        // once.
        Assert.Equal(8, Find.Nodes().Count(node => node.Name == "FlyingRewardIcon"));
        game.Seconds(2);
        Assert.Equal((5100, false), (CurrencyController.GetBalance(), QVGameManager.Instance.ShowAds));
        Assert.True(game.Sees("5.1K") && !game.Sees("POPULAR"));
    }

    /// <summary>
    /// Value means coins per unit of price, so changing a price or an amount can move the badge's
    /// rightful place.
    /// </summary>
    [Fact]
    public void The_pack_that_claims_the_best_value_has_it()
    {
        using var game = StoryStage.AtHome();

        var best = ShopUI.GetCoinPackages().MaxBy(pack => pack.CoinAmount / pack.Product.Price)!;

        Assert.Equal("BEST VALUE", best.Badge?.Text);
    }

    [Fact]
    public void The_shop_offers_the_season_pass_for_its_price_and_only_while_a_season_runs()
    {
        using var game = PassStage.Start();
        new ShopUI().Open();
        Assert.True(game.Seconds(0.5).Sees("Activate") && game.Sees(KestraneBattlePassBridge.PriceText));

        game.Press(Key.Escape).Seconds(1).ShiftDays(-60);
        new ShopUI().Open();
        Assert.False(game.Seconds(0.5).Sees("Activate"));
    }

    /// <summary>
    /// No time passes between the tap on Close and the new Open, so the old shop is still closing.
    /// </summary>
    [Fact]
    public void A_shop_that_is_opened_while_it_closes_stays_open()
    {
        using var game = StoryStage.Start().Tap("CoinsContainer").Seconds(0.5).Tap("Close");
        new ShopUI().Open();
        Assert.True(game.Seconds(1).Sees("POPULAR"));

        game.Resize(1280, 720).Seconds(0.5);
        var packs = Find.Nodes().Where(node => node.Name.StartsWith("Pack")).Select(node => game.PointOf(node).X).ToList();
        // The outermost packs are equally far from the two edges when their positions add up to
        // the screen's width.
        Assert.Equal(Screen.Width, packs.Min() + packs.Max(), tolerance: 2);
    }

    /// <summary>
    /// A refill costs 900. With 899 the coins stay, and the shop opens while the popup for lives
    /// remains; with 900 all five lives return. The free life adds one and takes no coins.
    /// </summary>
    [Theory]
    [InlineData("REFILL", 899, 899, 0)]
    [InlineData("REFILL", 900, 0, 5)]
    [InlineData("Free life", 900, 900, 1)]
    public void A_refill_takes_the_games_coins_or_leads_to_the_shop(string offer, int coins, int coinsLeft, int lives)
    {
        using var game = StoryStage.Start();
        CurrencyController.SetBalance(coins);
        5.Times(() => LifeManager.Instance.UseLife());
        game.Tap("Play").Seconds(0.5).Tap(offer).Seconds(0.5);
        Assert.Equal((coinsLeft, lives), (CurrencyController.GetBalance(), LifeManager.Instance.Lives));
        Assert.Equal((lives == 0, lives == 0), (game.Sees("POPULAR"), game.Exists<NoLivesPopup>(_ => true)));
    }

    [Fact]
    public void After_an_interstitial_no_ads_are_offered_once_and_then_by_their_button()
    {
        using var game = StoryStage.AtHome(popups: [PopupTurn.Offer]);
        NonPayerInterstitialManager.MarkInterstitialSeen();
        // The tap near the screen's corner, beside the popup, must not dismiss it; only Close
        // does.
        game.EnterStory().SkipEpisodesUntil(IsOffered).Seconds(0.5).Tap(new Vector2(Screen.Width - 5, 5)).Seconds(0.5);
        Assert.True(IsOffered());
        game.Tap("Close").Seconds(0.5);
        game.Tap("Home").UntilScene(SceneNames.Game).EnterStory().Seconds(3);
        Assert.False(IsOffered());
        game.Tap("No Ads").Until(IsOffered);
        QVGameManager.Instance.DisableAds();
        Assert.False(NoAdsPopup.IsOffered);

        // Tells whether the popup is open now, unlike NoAdsPopup.IsOffered, which is asked after
        // the ads have been disabled.
        static bool IsOffered() => Find.First<NoAdsPopup>() is not null;
    }

    [Theory]
    [InlineData("Sounds")]
    [InlineData("Music")]
    [InlineData("Notifications")]
    public void What_was_switched_off_stays_off_after_a_restart(string name)
    {
        using var game = StoryStage.Start().Tap("Gear").Seconds(0.5).Tap($"{name} switch").Tap("Save progress")
            .UntilSeen("Progress saved!");
        game.Kill().EnterStory();
        (string Name, bool IsOn)[] switches =
        [
            ("Sounds", AudioManager.Instance.IsSoundEnabled || Sound.IsEnabled()),
            ("Music", Music.IsEnabled()),
            ("Notifications", NotificationCenter.IsAllowed),
        ];
        Assert.Equal([name], switches.Where(each => !each.IsOn).Select(each => each.Name));
    }

    /// <summary>
    /// Writing the stored value alone changes nothing; opening the settings applies it.
    /// </summary>
    [Fact]
    public void A_switch_that_another_device_has_stored_takes_effect_when_the_settings_open()
    {
        using var game = StoryStage.Start();
        QVPrefs.SetInt(StorySettings.KEY_SOUND, 0);
        Assert.True(Sound.IsEnabled());
        game.Tap("Gear").Seconds(0.5);
        Assert.False(Sound.IsEnabled());
    }
}

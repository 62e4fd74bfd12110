/*
 * Drives the season pass screen in a running game and checks what the player sees against what the
 * static managers hold. Apart from the label test, the tests begin with PassStage.Start, which
 * sets points and premium, tap by visible text, and let game time pass with Seconds, UntilSeen or
 * Until. State lives in statics such as BattlePassManager and CurrencyController, so a test
 * disposes its game through using before another starts. Assertions on text depend on enough game
 * time having passed for windows to open or close.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

namespace Kestrane.Game.Tests.Features.Events.SeasonPass;

public class PassScreenTests
{
    [Fact]
    public void Two_quick_taps_claim_a_reward_once()
    {
        using var game = PassStage.Start(points: 14);
        Assert.Contains("1", Find.Below<Label>(Find.Named("Rori Zedu")!).Select(label => label.Text));
        game.OpenPass();
        var coins = CurrencyController.GetBalance();
        Assert.True(game.Sees("4/20") && game.Sees("$4.99"));

        // The point is looked up once, before tapping, so that both taps land on the same spot
        // whatever the first one opens there.
        var reward = game.PointOf("Free reward 1");
        game.Tap(reward).Tap(reward).UntilSeen("COLLECT").Seconds(0.5);

        Assert.True(game.Sees("Tier 1 Reward"));
        game.Tap("COLLECT").Seconds(1);
        // A gain of exactly 60 shows a single payment; a second claim would add to it. The null
        // instance shows that the popup is gone.
        Assert.Equal((coins + 60, null), (CurrencyController.GetBalance(), RewardPopup.Instance));
        Assert.False(game.Sees("Claim All"));

        game.Resize(1280, 720).Seconds(1).Tap("Featured").Seconds(1);
        Assert.NotEqual(1, Find.First<TierList>()!.FirstVisibleTier);
    }

    [Fact]
    public void A_claimed_chest_shows_what_it_held()
    {
        using var game = PassStage.Start(points: 120).OpenPass().Tap("Free reward 5").UntilSeen("COLLECT");
        Assert.True(game.Sees("+120"));
    }

    [Fact]
    public void A_cancelled_purchase_leaves_the_offer_open_and_a_bought_pass_opens_the_premium_track()
    {
        using var game = PassStage.Start(points: 14).OpenPass();

        game.Tap("Purchase").Seconds(0.5).Tap("Activate").Seconds(0.5).Tap("Cancel")
            .UntilSeen("Purchase failed. Please try again.");
        game.Seconds(4).Tap("Activate").Seconds(0.5);
        Assert.False(game.Sees("Purchase failed. Please try again."));
        game.Tap("Take").Until(() => BattlePassManager.HasPremiumPass).Seconds(1);

        Assert.False(game.Sees("Purchase") || game.Sees("Activate") || QVGameManager.Instance.ShowAds);
        // Eight is the life maximum of a premium owner (five without), so buying the pass also
        // fills the lives up.
        Assert.Equal(8, LifeManager.Instance.Lives);
        game.Tap("Claim All").UntilSeen("+540");
    }

    [Fact]
    public void The_pass_promises_no_keys_beyond_the_daily_limit_and_no_bank_that_is_off()
    {
        // The 6 points already earned count towards the daily limit of 8, so a win of 5 words can
        // bring 2 only.
        using var game = PassStage.Start(points: 6);
        (BattlePassManager.Config!.dailyKeyLimit, BattlePassManager.Config.enableBonusBank) = (8, false);
        Assert.Equal(2, Win());
        Assert.True(game.OpenPass().Sees("Daily Limit Reached"));
        Assert.False(game.Tap("Purchase").UntilSeen("Activate").Sees("Bonus Bank"));

        BattlePassManager.GrantPremiumPass();
        BattlePassManager.AddPoints(870, PointSource.Debug);
        // The added 870 points fill the ladder and the bank is off, so a win has nothing left to
        // give.
        Assert.Equal(0, Win());

        // Calls the win hook directly with a made-up win. Assert.Single demands exactly one share,
        // so a win worth nothing must still add a share of 0.
        static int Win()
        {
            var win = new LevelWin(Index: 30, Words: 5);
            new SeasonPassFeature().OnLevelWon(win);
            return Assert.Single(win.Shares).Amount;
        }
    }

    [Fact]
    public void An_offer_closes_when_the_pass_arrives_from_elsewhere()
    {
        using var game = PassStage.Start().OpenPass().Tap("Purchase").UntilSeen("Activate");
        BattlePassManager.GrantPremiumPass();
        Assert.False(game.Seconds(1).Sees("Activate"));
    }

    [Fact]
    public void A_second_purchase_request_answers_the_first_and_is_not_failed_by_its_sheet()
    {
        using var game = PassStage.Start();
        List<string> answers = [];
        KestraneBattlePassBridge.PurchasePremiumPass(isBought => answers.Add($"first {isBought}"));
        // Held before the second request is made, while it is the only open window; Single would
        // throw on two.
        var firstSheet = QVModal.OpenModals.OfType<QVWindow>().Single();
        game.Seconds(0.5);
        KestraneBattlePassBridge.PurchasePremiumPass(isBought => answers.Add($"second {isBought}"));
        // Backing out of the outdated sheet must not answer the second request with False; that
        // one stays open until Take.
        firstSheet.OnAndroidBackButtonPressed();

        game.Seconds(0.5).Tap("Take").Until(() => BattlePassManager.HasPremiumPass).Seconds(1);

        Assert.Equal(["first False", "second True"], answers);
    }

    /// <summary>
    /// The type is matched whatever its case, and a card pack is named without its amount.
    /// </summary>
    [Theory]
    [InlineData("Gold", "x250 Coins")]
    [InlineData("life", "x250 Lives")]
    [InlineData("card_pack", "Card Pack")]
    public void The_feature_bar_names_a_reward(string type, string label) =>
        Assert.Equal(label, BattlePassFeatureBar.LabelOf(new() { rewardType = type, amount = 250 }));

    [Theory]
    [InlineData(true, "Banked Coins: 1,000", "Bonus Bank Unlocked!")]
    [InlineData(false, "Opens with the Premium Pass", "Bonus Bank")]
    public void A_finished_ladder_opens_at_the_bank_which_promises_coins_to_owners_only(bool premium, params string[] texts)
    {
        // 870 points finish the ladder. Claiming first leaves no reward open, and the 58 points
        // added after that go to the bank.
        using var game = PassStage.Start(points: 870, premium);
        BattlePassManager.ClaimAllAvailable();
        BattlePassManager.AddPoints(58, PointSource.Debug);

        game.OpenPass();

        Assert.All(texts.Append("MAX"), text => Assert.True(game.Sees(text), text));
        Assert.Equal(premium, game.Sees("Bonus Bank Coins will be rewarded when the Season ends."));
        // Bounds how many tier rows exist at once: the list may build only those around the
        // visible part.
        Assert.InRange(Find.All<PremiumPassTierItem>().Count(), 1, 8);
    }
}

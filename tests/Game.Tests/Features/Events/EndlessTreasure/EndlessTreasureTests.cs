/*
 * Runs the weekly chain of free and paid deals from its start on Friday to its end on Monday, over
 * restarts, purchases and refusals. The static usings bring in the members of
 * EndlessTreasureManager and EndlessTreasureUserData, so unqualified names such as NextDealIndex
 * or ClaimFreeDeal are shared static state and calls on it. Most tests begin with OnFriday, which
 * puts the stage into a running event, and then act through the popup or directly on the manager.
 * Deals count from 0 in code, and the first paid one is index 3.
 */
using Kestrane.Game.Core.Events.LiveEvents.Schedules;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Features.Events.EndlessTreasure;
using Kestrane.Game.Features.Events.EndlessTreasure.Screens;
using Kestrane.Services.Purchases;
using static Kestrane.Game.Features.Events.EndlessTreasure.EndlessTreasureManager;
using static Kestrane.Game.Features.Events.EndlessTreasure.EndlessTreasureUserData;

namespace Kestrane.Game.Tests.Features.Events.EndlessTreasure;

public class EndlessTreasureTests
{
    [Fact]
    public void It_needs_a_host_and_begins_on_Friday_at_midnight()
    {
        using var stage = StoryStage.Start(level: 20, popups: [PopupTurn.Offer]).Seconds(1);
        Assert.False(IsInitialized);
        EndlessTreasureOptions.IsHosted = true;
        // Stops three seconds before midnight. After two seconds nothing may be seen, and after
        // 4.1 in all the run has been going for about one.
        stage.Clock.Advance(new DateTime(2026, 3, 6) - GameTime.UtcNow - TimeSpan.FromSeconds(3));
        Assert.False(stage.Seconds(2).Sees("Deals"));
        Assert.True(stage.Seconds(2.1).Sees("Deals"));
        Assert.Equal(("et_2026_03_06", "1.99"), (CurrentEventId, FirstPaidDealPrice));

        stage.Tap("Home").UntilSeen("Endless Treasure").Seconds(1).Tap("Close");
        // In the story the popup may not open by itself; the call below shows that it still opens
        // there on request.
        Assert.False(stage.Seconds(1).EnterStory().Seconds(4).Sees("Endless Treasure"));

        EndlessTreasurePopup.OpenIfActive();
        Assert.True(stage.Seconds(1).Sees("Endless Treasure"));
        // Three days later the run is over, and a popup left open has to go with it.
        Assert.False(stage.Pass(TimeSpan.FromDays(3)).Sees("Endless Treasure"));
    }

    [Fact]
    public void Each_deal_opens_the_next_and_the_chain_stays_after_a_purchase()
    {
        using var stage = OnFriday();
        var coins = GameServices.Coins.Coins;
        EndlessTreasurePopup.OpenIfActive();
        stage.Seconds(1).ReadsWell();
        // Refused, because deal 0 comes first. The chain on the screen must go on as if the call
        // had not been made.
        ClaimFreeDeal(1);
        // The claimed deal is first marked complete in its place; half a second later it has moved
        // out and "Deal 4" has moved in.
        Assert.Equal((true, false), (stage.Tap("Free").Seconds(0.3).Sees("COMPLETE"), stage.Sees("Deal 4")));
        Assert.Equal((false, true), (stage.Seconds(0.5).Sees("Deal 1"), stage.Sees("Deal 4")));
        Assert.Equal(EndlessTreasureDealState.Claimed, GetVisibleDeals()[0].State);

        // The inner Collect confirms the first reward before the second free deal is tapped, and
        // the outer one confirms that deal's reward.
        Collect(Collect(stage).Tap("Free")).Tap("Chest").Seconds(0.5).ReadsWell().Frames();
        Assert.Equal(3, Find.Below<RewardItemUI>(Find.First<ChestContentTooltip>()!.Node).Count());
        Collect(stage.Tap("Free")).Tap("$1.99").Seconds(0.5).Tap("Cancel").Seconds(0.5);
        // A cancelled purchase leaves the chain at the paid deal.
        Assert.Equal(3, NextDealIndex);
        Collect(stage.Tap("$1.99").Seconds(0.5).Tap("Take"));
        // 5000 of the coins come with the paid deal, the other 100 from the free deals before it.
        Assert.Equal((4, coins + 5100), (NextDealIndex, GameServices.Coins.Coins));

        stage.Restart().UntilSeen("Level 21");
        // The purchase does not shorten the chain under way. Only the next run of a payer has 9
        // deals instead of 15.
        Assert.Equal((4, 15), (NextDealIndex, Config!.deals.Count));
        Assert.Empty(stage.Errors);

        static Stage Collect(Stage stage) => stage.UntilSeen("CONTINUE").Seconds(1.5).Tap("CONTINUE").Seconds(1.5);
    }

    [Fact]
    public void A_run_ends_on_Monday_and_a_payer_gets_the_short_chain_next()
    {
        using var stage = OnFriday();
        ClaimFreeDeal(0);
        // The assignment sets the historic count to 1 and yields that 1, which is then also
        // entered among the purchased deals.
        PurchasedPaidDeals.Add(TotalHistoricPaidDealCount = 1);
        stage.Clock.Advance(TimeSpan.FromDays(3));
        Assert.Equal(EndlessTreasureEventState.Expired, EventState);
        // The run is only Expired until the program starts again, which closes it as Completed and
        // logs the end.
        stage.Restart().UntilSeen("Level 21");
        Assert.Equal(EndlessTreasureEventState.Completed, EventState);
        var reports = stage.LogOf("[EndlessTreasure] Ended").Length;
        Assert.Equal(1, reports);
        // A further start must not report the same end a second time.
        Assert.Equal(reports, stage.Restart().UntilSeen("Level 21").LogOf("[EndlessTreasure] Ended").Length);

        // Three days and four make a full week, so this is the next Friday.
        stage.Clock.Advance(TimeSpan.FromDays(4));
        stage.Restart().UntilSeen("Level 21");
        Assert.Equal(("et_2026_03_13", 0, 9), (CurrentEventId, NextDealIndex, Config!.deals.Count));
        Assert.Equal((1, 1, "$9.99"), (LastRunFreeClaimedCount, StartPriceTierIndex, GetPriceTierForDeal(3)!.displayPrice));

        // In the week just past nothing was bought, and the starting tier falls back to 0.
        stage.Clock.Advance(TimeSpan.FromDays(7));
        stage.Restart().UntilSeen("Level 21");
        Assert.Equal(0, StartPriceTierIndex);
    }

    [Fact]
    public void The_last_deal_ends_the_run_for_good()
    {
        using var stage = OnFriday();
        var told = new List<string>();
        OnDealClaimed.Add(_ => told.Add("claimed"));
        OnOfferUpdated.Add(() => told.Add("updated"));
        OnEventCompleted.Add(() => told.Add("completed"));
        EndlessTreasurePopup.OpenIfActive();
        stage.Seconds(1);
        foreach (var deal in Config!.deals)
        {
            Assert.All(deal.rewards, reward => Assert.True(RewardHelper.CanGrant(reward)));
            // A deal with a price tier is a paid one. SettlePurchase completes it without going
            // through the store's dialogue.
            if (GetPriceTierForDeal(deal.index) is { } tier)
                SettlePurchase(tier.productId);
            else
                ClaimFreeDeal(deal.index);
        }

        // Listeners hear of the last claim before they hear that the event is complete; the final
        // three notices fix this order.
        Assert.Equal(["claimed", "updated", "completed"], told[^3..]);
        Assert.DoesNotContain(Find.All<EndlessTreasurePopup>(), popup => popup.IsShowing);
        stage.Restart().UntilSeen("Level 21");
        Assert.Equal((EndlessTreasureEventState.Completed, 4), (EventState, TotalHistoricPaidDealCount));
    }

    /// <summary>
    /// In the same run the payment also moves the chain on to deal 4. A week later a new run has
    /// begun and stays at 0, but the coins and the count of paid deals are still owed.
    /// </summary>
    [Theory]
    [InlineData(0, 4)]
    [InlineData(7, 0)]
    public void A_payment_that_the_last_run_of_the_program_left_open_is_paid_out(int daysLater, int nextDeal)
    {
        using var stage = OnFriday();
        NextDealIndex = 3;
        var coins = GameServices.Coins.Coins;
        // Takes the payment at the store without telling the manager, which leaves it open for the
        // next start to find.
        var taking = StoreService.Take("endless.treasure.01", GameTime.UtcNow);
        stage.Until(() => taking.IsCompleted);
        stage.Clock.Advance(TimeSpan.FromDays(daysLater));
        stage.Restart().Seconds(10);
        Assert.Equal((nextDeal, coins + 5000, 1), (NextDealIndex, GameServices.Coins.Coins, TotalHistoricPaidDealCount));
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(-1, 1, true)]
    [InlineData(1, 2, false)]
    [InlineData(-2, -1, false)]
    public void Without_weekly_rules_a_configuration_runs_in_its_fixed_window(int startDay, int endDay, bool isActive)
    {
        using var stage = Stage.Start();
        var config = new EndlessTreasureConfig
        {
            startTicks = TickWindow.TicksOf(GameTime.UtcNow.AddDays(startDay)),
            endTicks = TickWindow.TicksOf(GameTime.UtcNow.AddDays(endDay)),
        };
        Assert.Equal((isActive, false), (config.IsEventActiveNow(), config.IsBetweenWindows()));
        // EnsureAutoSchedule changes the configuration itself, so the second element, evaluated
        // after it, already sees the weekly windows.
        Assert.Equal((false, true), (config.EnsureAutoSchedule().IsEventActiveNow(), config.IsBetweenWindows()));
    }

    [Fact]
    public void Each_refusal_says_why_and_missing_price_tiers_are_reported_once()
    {
        // Names the two messages that this test provokes on purpose.
        using var stage = OnFriday().Expect("Price tiers are not configured", "No price tier found");
        ClaimFreeDeal(1);
        PurchasePaidDeal(0);
        NextDealIndex = 3;
        ClaimFreeDeal(3);
        // Without tiers deal 3 has no price, so both attempts fail. Each is refused with its own
        // message, but the missing configuration is reported only once.
        EndlessTreasureIapConfig.Configure(null);
        PurchasePaidDeal(3);
        PurchasePaidDeal(3);

        Assert.Equal(
            [
                "ClaimFreeDeal(1) — invalid state: Locked", "PurchasePaidDeal(0) called on free deal",
                "ClaimFreeDeal(3) called on paid deal", "No price tier found for deal 3", "No price tier found for deal 3",
            ],
            stage.LogOf("[EndlessTreasureManager] ")[^5..]);
        Assert.Single(stage.LogOf("[EndlessTreasureIapConfig]"));
    }

    [Fact]
    public void The_host_pays_only_what_can_be_spent_and_nothing_twice_in_a_deal()
    {
        using var stage = OnFriday();
        Assert.All(Config!.deals, deal => Assert.Distinct(deal.rewards.Select(reward => reward.rewardType)));
        Assert.Equal(
            ["coins", "hand", "spatula", "unlimited_lives", "wand"],
            Config.deals.SelectMany(deal => deal.rewards).Select(reward => reward.rewardType).Distinct().Order());
    }

    /// <summary>
    /// A price known to the store wins over the tier's $0.50. For a product the store lacks, the
    /// tier's text is read as an amount, "$3" becoming "$3.00", and a text that is no amount shows
    /// "N/A".
    /// </summary>
    [Theory]
    [InlineData("endless.treasure.01", "$0.50", "$1.99")]
    [InlineData("withdrawn", "$3", "$3.00")]
    [InlineData("withdrawn", "soon", "N/A")]
    public void A_deal_shows_the_stores_price_or_else_that_of_its_tier(string productId, string tierPrice, string shown)
    {
        using var stage = OnFriday();
        EndlessTreasureIapConfig.Configure([new(0, productId, tierPrice)]);
        // The assignment inside the list yields 2, so deals 0 to 2 count as claimed. The increment
        // below then makes the paid deal 3 the next one.
        ClaimedDeals.AddRange([0, 1, NextDealIndex = 2]);
        NextDealIndex++;
        EndlessTreasurePopup.OpenIfActive();
        Assert.True(stage.Seconds(1).Sees(shown));
    }

    /// <summary>
    /// Four days after the stage's starting time it is Friday. The event is switched on only once
    /// the clock stands there, and the caller's using disposes of the stage.
    /// </summary>
    static Stage OnFriday()
    {
        var stage = WordStage.Start(level: 20);
        stage.Clock.Advance(TimeSpan.FromDays(4));
        EndlessTreasureOptions.IsHosted = true;
        return stage;
    }
}

/*
 * Opens the season pass screens and checks that they follow the shared pass record and the clock.
 * Claims, points and time are changed from outside or by taps, then frames are run so that the
 * open screen can react. The tests cover the reward list with its entry button, the framework's
 * purchase popup and the separate offer.
 */
using System.Text.RegularExpressions;
using Kestrane.Game.Dormant.Features.Events.SeasonPass;
using Kestrane.Game.Dormant.Features.Events.SeasonPass.Screens;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Tests.Dormant.Features.Events.SeasonPass;

public class PassScreenTests
{
    [Fact]
    public void The_shared_screens_work_on_the_same_record()
    {
        using var game = PassStage.Start(points: 90, premium: true);
        BattlePassUserData.ClaimedFreeTiers.Add(2);
        // Premium tier 1 is already claimed, so taking its free reward through the screen
        // completes the tier.
        BattlePassUserData.ClaimedPremiumTiers.Add(1);
        var button = Scenes.Active.Root.Canvas("Test").Part("Entry", Top(), (250, 230)).Add<BattlePassButton>();
        new BattlePassController().Open();

        Assert.Contains(game.Seconds(1).Texts, text => Regex.IsMatch(text, @"^Tier \d+: \w"));
        game.Tap("Free reward 1").UntilSeen("COLLECT");
        Assert.Equal((TierState.FullyClaimed, 5), (BattlePassManager.GetTierState(1), button.Badge.Count));

        BattlePassManager.AddPoints(1000, PointSource.Debug);
        Assert.True(game.Sees("Done!"));
    }

    [Fact]
    public void The_framework_screen_sells_the_pass_only_in_a_season()
    {
        using var game = PassStage.Start();
        new BattlePassPopup().Open();
        Assert.True(game.Seconds(1).Element("Purchase").Get<Button>()!.Interactable);

        // About eight years back lies before the season, and the open popup has to notice this
        // without being opened again.
        game.ShiftDays(-3000).Frames();
        Assert.False(game.Element("Purchase").Get<Button>()!.Interactable);
    }

    [Fact]
    public void The_shared_offer_withdraws_in_the_last_minutes_of_a_season()
    {
        using var game = PassStage.Start();
        BattlePassIapConfig.Configure(KestraneBattlePassBridge.ProductId);
        var offer = new BattlePassPurchasePopup().Open();
        Assert.True(game.Seconds(1).Sees("$4.99"));

        // This leaves four minutes of the season. The offer must then close by itself within the
        // next second.
        game.Clock.Advance(BattlePassManager.GetTimeRemaining() - TimeSpan.FromMinutes(4));

        game.Seconds(1);
        Assert.True(offer.IsDestroyed);
    }
}

using System.Numerics;
using Kestrane.Game.Dormant.Features.Events.SeasonPass;
using Kestrane.Game.Dormant.Features.Events.SeasonPass.Screens;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Testing.Screens.Events;

static class SeasonPassScreens
{
    static readonly GameScreen ladder = new("Pass: ladder", Climbing, stage => stage.Tap("Rori Zedu"));

    static readonly GameScreen scrolling = new("Pass: scrolling", () => Climbing().OpenPass(), _ =>
        Find.First<ScrollView>()!.ScrollTo(Vector2.Zero, 2.5).Ease(Ease.Linear))
    { Seconds = 3 };

    static readonly GameScreen premium = new(
        "Pass: premium", () => PassStage.Start(130, premium: true), stage => stage.Tap("Rori Zedu"));

    static readonly GameScreen bank = new("Pass: bank", () =>
    {
        var stage = PassStage.Start(870, premium: true);
        BattlePassManager.ClaimAllAvailable();
        BattlePassUserData.DebugAddPoints(180, BattlePassManager.Config!);
        return stage;
    }, stage => stage.Tap("Rori Zedu"));

    static readonly GameScreen seasonEnd = new("Pass: end of season", Climbing, stage => stage.ShiftDays(14)) { Seconds = 4 };

    static readonly GameScreen summary = new("Pass: summary", Climbing, _ => new BattlePassSimplePopup().Open());

    static readonly GameScreen chest = new("Pass: chest", () => Climbing().OpenPass(), stage => stage.Tap("Premium reward 5"));

    static readonly GameScreen offer = new("Pass: offer", () => Climbing().OpenPass(), stage => stage.Tap("Purchase"));

    static readonly GameScreen help = new("Pass: help", () => Climbing().OpenPass(), stage => stage.Tap("Info"));

    static readonly GameScreen shared = new("Pass: shared screen", Climbing, _ => new BattlePassController().Open());

    static readonly GameScreen framework = new("Pass: framework screen", Climbing, _ =>
    {
        BattlePassManager.Config!.dailyKeyLimit = 50;
        new BattlePassPopup().Open();
    });

    static readonly GameScreen sharedOffer = new("Pass: shared offer", Climbing, _ =>
    {
        BattlePassIapConfig.Configure(KestraneBattlePassBridge.ProductId);
        new BattlePassPurchasePopup().Open();
    });

    static readonly GameScreen newSeason = new("Pass: new season", Climbing, _ => new BattlePassNewSeasonPopup().Open());

    static Stage Climbing()
    {
        var stage = PassStage.Start(points: 114);
        BattlePassUserData.ClaimedFreeTiers.AddRange([1, 2]);
        return stage;
    }
}

/*
 * Describes the screens of the season pass. Most start from Climbing, a player with 114 points and
 * two free tiers claimed; the premium and bank screens start with the premium pass instead. Those
 * that act inside the pass open it as part of Start.
 */
using System.Numerics;
using Kestrane.Game.Features.Events.SeasonPass;

namespace Kestrane.Game.Testing.Screens.Events;

static class SeasonPassScreens
{
    static readonly GameScreen ladder = new("Pass: ladder", Climbing, stage => stage.Tap("Rori Zedu"));

    /// <summary>
    /// The scroll takes 2.5 of the 3 seconds, at an even speed, so the measured frames cover all of
    /// it.
    /// </summary>
    static readonly GameScreen scrolling = new("Pass: scrolling", () => Climbing().OpenPass(), _ =>
        Find.First<ScrollView>()!.ScrollTo(Vector2.Zero, 2.5).Ease(Ease.Linear))
    { Seconds = 3 };

    static readonly GameScreen premium = new(
        "Pass: premium", () => PassStage.Start(130, premium: true), stage => stage.Tap("Rori Zedu"));

    static readonly GameScreen bank = new("Pass: bank", () =>
    {
        var stage = PassStage.Start(870, premium: true);
        // Claiming comes before the extra 180 points, so that whatever these bring is still
        // unclaimed when the pass opens.
        BattlePassManager.ClaimAllAvailable();
        BattlePassUserData.DebugAddPoints(180, BattlePassManager.Config!);
        return stage;
    }, stage => stage.Tap("Rori Zedu"));

    static readonly GameScreen seasonEnd = new("Pass: end of season", Climbing, stage => stage.ShiftDays(14)) { Seconds = 4 };

    static readonly GameScreen chest = new("Pass: chest", () => Climbing().OpenPass(), stage => stage.Tap("Premium reward 5"));

    static readonly GameScreen offer = new("Pass: offer", () => Climbing().OpenPass(), stage => stage.Tap("Purchase"));

    static readonly GameScreen help = new("Pass: help", () => Climbing().OpenPass(), stage => stage.Tap("Info"));

    internal static Stage Climbing()
    {
        var stage = PassStage.Start(points: 114);
        BattlePassUserData.ClaimedFreeTiers.AddRange([1, 2]);
        return stage;
    }
}

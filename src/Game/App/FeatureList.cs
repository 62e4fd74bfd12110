using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.App;

/// <summary>Every feature of the game, a line each.</summary>
static class FeatureList
{
    /// <summary>
    /// Hooks are called in this order. A won level feeds the piggy bank, the cup, the season pass, the jigsaw, the survival run
    /// and the hidden treasure one after the other; the shop's offer goes before the calendar; rush names a level last.
    /// The story comes after all events, to hand over what they have gained.
    /// </summary>
    public static Feature[] Create() =>
    [
        new EventSystem.EventSystemFeature(),
        new Features.DailyCheckIn.DailyCheckInFeature(),
        new Features.Shop.ShopFeature(),
        new Features.DailyChallenge.DailyChallengeFeature(),
        new Features.Rush.RushFeature(),
        new Features.PiggyBank.PiggyBankFeature(),
        new Features.Events.Cup.CupFeature(),
        new Features.Events.SeasonPass.SeasonPassFeature(),
        new Features.Events.Jigsaw.JigsawFeature(),
        new Features.Events.SurvivalRun.SurvivalRunFeature(),
        new Features.Events.HiddenTreasure.HiddenTreasureFeature(),
        new Features.Events.Cards.CardsFeature(),
        new Features.Events.VialSort.VialSortFeature(),
        new Features.Events.EndlessTreasure.EndlessTreasureFeature(),
        new Features.Rating.RatingFeature(),
        new Features.Story.StoryFeature(),
    ];
}

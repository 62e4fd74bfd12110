using Kestrane.Game.Core.LiveEvents;

namespace Kestrane.Game.App.EventSystem;

/// <summary>One row for each live event: how it is started, and whom to ask about it. The order does not matter.</summary>
static class LiveEventTable
{
    public static IReadOnlyList<LiveEvent> Rows() =>
    [
        Features.Events.Jigsaw.JigsawFeature.LiveEvent,
        Features.Events.VialSort.VialSortFeature.LiveEvent,
        Features.Events.Cup.CupFeature.Event,
        Features.Events.SurvivalRun.SurvivalRunFeature.Event,
        Features.Events.HiddenTreasure.HiddenTreasureFeature.LiveEvent,
        Features.Events.SeasonPass.SeasonPassFeature.LiveEvent,
        Features.Events.Cards.CardsFeature.LiveEvent,
        Features.Events.EndlessTreasure.EndlessTreasureFeature.LiveEvent,
    ];
}

/*
 * Describes the endless treasure at several points of its chain of deals. At puts the player at a
 * deal, and Opened also opens the popup for screens that begin with a tap.
 */
using Kestrane.Game.Features.Events.EndlessTreasure;
using Kestrane.Game.Features.Events.EndlessTreasure.Screens;

namespace Kestrane.Game.Testing.Screens.Events;

static class EndlessTreasureScreens
{
    static readonly GameScreen start = new("Endless treasure: start", () => At(0), _ => EndlessTreasurePopup.OpenIfActive());
    static readonly GameScreen claim =
        new("Endless treasure: claim", () => Opened(0), stage => stage.Tap("Free")) { Seconds = 3 };
    static readonly GameScreen chest = new("Endless treasure: chest", () => Opened(2), stage => stage.Tap("Chest"));

    static readonly GameScreen late =
        new("Endless treasure: last paid deal", () => At(12), _ => EndlessTreasurePopup.OpenIfActive());

    static readonly GameScreen last =
        new("Endless treasure: end of the chain", () => At(14), _ => EndlessTreasurePopup.OpenIfActive());

    static Stage At(int deal)
    {
        var stage = WordStage.Start(level: 20);
        GameTime.AdvancingDays = 4;
        EndlessTreasureOptions.IsHosted = true;
        // The claimed deals and the next index must agree: At(12) claims 0 to 11 and makes 12 the
        // next, while At(0) claims none.
        EndlessTreasureUserData.ClaimedDeals.AddRange(Enumerable.Range(0, deal));
        EndlessTreasureUserData.NextDealIndex = deal;
        return stage;
    }

    static Stage Opened(int deal)
    {
        var stage = At(deal);
        EndlessTreasurePopup.OpenIfActive();
        // The second lets the popup settle before the opening step taps a deal.
        return stage.Seconds(1);
    }
}

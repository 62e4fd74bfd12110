/*
 * Opens a rating prompt when something asks for the RatePopup destination.
 */
using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.Features.Rating;

sealed class RatingFeature : Feature
{
    public override IEnumerable<Opener> Openers => [new(Destination.RatePopup, RatePrompt.ShowRatePopup)];
}

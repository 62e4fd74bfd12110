/*
 * Picks a headline from the reason it was given and hands it, with a countdown caption, to the
 * base class, which builds the card.
 */
namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>Between chances: why the run is over, and when the next one starts.</summary>
sealed class SurvivalRunCooldownPopup(SurvivalRunEventState reason) : SurvivalRunNotice(reason)
{
    /// <summary>
    /// BetweenEvents, which ShowEnd passes for any end but a timeout, gets the default line.
    /// </summary>
    string Lead =>
        Reason switch
        {
            SurvivalRunEventState.Won => "Challenge complete!",
            SurvivalRunEventState.OnCooldown => "You failed the challenge,",
            SurvivalRunEventState.TimedOut => "Time ran out!",
            SurvivalRunEventState.Expired => "The event has ended,",
            _ => "The challenge has ended,",
        };

    protected override void OnCreated() => Build(Lead, $"Next {RunParts.Config.GetDisplayName()} start in:");
}

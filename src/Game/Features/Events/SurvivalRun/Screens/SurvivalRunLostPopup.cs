namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>
/// One of four panels for a run that cannot be played now. The game shows the locked one; the console shows the others.
/// </summary>
sealed class SurvivalRunLostPopup(SurvivalRunEventState reason) : SurvivalRunNotice(reason)
{
    protected override void OnCreated()
    {
        var (headline, countdownCaption) = Reason switch
        {
            SurvivalRunEventState.Locked => ($"Reach level {RunParts.Config.unlockLevel} to unlock Survival Run!", null),
            SurvivalRunEventState.BetweenEvents => ("The islands are resting.", "The next run starts in:"),
            SurvivalRunEventState.OnCooldown => ("You are out!", "You can join again in:"),
            _ => ("This event has ended. Thanks for playing!", null),
        };
        Build(headline, countdownCaption);
    }
}

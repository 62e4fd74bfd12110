namespace Kestrane.Game.Features.Events.SurvivalRun;

/// <summary>Runs the survival run, in which players leave others behind level by level. Nothing begins one yet.</summary>
public static class SurvivalRunManager
{
    /// <summary>Raised when the player closes what the run has opened.</summary>
    public static readonly Signal OnPopupDismissed = new();
}

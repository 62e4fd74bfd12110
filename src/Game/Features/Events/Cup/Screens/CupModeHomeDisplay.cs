using Kestrane.Game.Core.Events.LiveEvents;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>The cup's entry on the home screen: the player's place, and the time left or a status word.</summary>
static class CupModeHomeDisplay
{
    public static string PlaceText() =>
        CupModeUserData.CurrentState == CupModeState.NotStarted ? "" : $"#{CupModeUserData.Ranking.Place}";

    public static string StatusText() =>
        CupModeUserData.CurrentState switch
        {
            CupModeState.InProgress => EventTimerHelper.FormatTimeSpan(CupModeUserData.TimeLeft),
            CupModeState.OnCooldown => "Done",
            _ => "Start",
        };

    /// <summary>The way in that needs no host: the leaderboard of a cup, else the intro screen.</summary>
    public static void OnCupClicked()
    {
        if (!CupModeController.Enabled)
            return;
        if (CupModeUserData.CurrentState == CupModeState.NotStarted)
            new CupModeIntroCanvas(isInfoOnly: false).Open();
        else
            new CupModeCanvasDisplay { UsesIntroCanvas = true }.Open();
    }
}

using Kestrane.Game.Core.LiveEvents;
using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>Between chances: why the run is over, and when the next one starts.</summary>
sealed class SurvivalRunCooldownPopup(SurvivalRunEventState reason) : QVWindow
{
    const double SecondsToReadReady = 0.6;

    bool isReady;

    string Lead =>
        reason switch
        {
            SurvivalRunEventState.Won => "Challenge complete!",
            SurvivalRunEventState.OnCooldown => "You failed the challenge,",
            SurvivalRunEventState.TimedOut => "Time ran out!",
            SurvivalRunEventState.Expired => "The event has ended,",
            _ => "The challenge has ended,",
        };

    protected override void OnCreated()
    {
        var card = this.RunCard((940, 1020));
        card.TreasureBanner(Top(110), 400);
        card.Text(Lead, Top(536), 50, Palette.White).MinSize = 34;
        card.Text($"Next {RunParts.Config.GetDisplayName()} start in:", Top(600), 50, Palette.White).MinSize = 34;
        card.TimerPill(RunParts.Theme, Middle(up: -222), Countdown).Node.Scale = new(1.35f);
        card.Button(Skin.Green, "OK", Bottom(50), CloseWindow, 460, 150);
    }

    string Countdown()
    {
        if (reason != SurvivalRunEventState.OnCooldown)
            return RunParts.Config.GetTimeUntilNextEvent() is { } wait ? EventTimerHelper.FormatTimeSpan(wait) : "--";
        if (SurvivalRunManager.CooldownRemaining is { Ticks: > 0 } left)
            return EventTimerHelper.FormatTimeSpan(left);
        if (!isReady)
            this.Schedule(SecondsToReadReady, GoOn);
        isReady = true;
        return "Ready!";
    }

    void GoOn()
    {
        SurvivalRunManager.ClearCooldown();
        if (IsShowing)
            SurvivalRunCoordinator.Instance.Show();
    }
}

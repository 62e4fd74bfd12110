/*
 * Builds a card with a picture and a headline chosen by the reason, and adds a timer when the
 * subclass passes a countdown caption. Subclasses call Build from OnCreated. The timer's callback
 * brings the schedule up to date, rewrites the caption and asks Countdown for its text. Once a
 * cooldown has run out, Countdown schedules MoveOn, which clears it and lets the coordinator
 * choose the next screen.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Profile.Screens;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>A card that tells why no run can be played now, and counts down to the next chance.</summary>
abstract class SurvivalRunNotice(SurvivalRunEventState reason) : QVWindow
{
    const double SecondsToReadReady = 0.6;

    /// <summary>
    /// Set when "Ready!" first appears, so that further timer updates do not schedule MoveOn again.
    /// </summary>
    bool isReady;

    protected SurvivalRunEventState Reason => reason;

    // One may begin in the moment in which the last has ended, or while the card is open.
    bool IsNextOn => reason != SurvivalRunEventState.OnCooldown && SurvivalRunManager.IsEventActive;

    /// <summary>Builds the card. Without a caption there is no countdown.</summary>
    protected void Build(string headline, string? countdownCaption)
    {
        var (top, foot) = this.RunCard(RunParts.BannerHeight, countdownCaption is null ? 370 : 470);
        ShowPicture(top);
        if (countdownCaption is null)
        {
            foot.Text(headline, Top(10), 54, Palette.White, 800, lines: 2).MinSize = 40;
        }
        else
        {
            foot.Outlined(headline, Top(6), 62, RunParts.Theme.Ink, 820);
            var caption = foot.Text("", Top(94), 46, 0xFFC8F0FF, 820);
            caption.MinSize = 34;
            foot.TimerPill(RunParts.Theme, at => at.At(0.5f, 1, 0, -226).Pivot = new(0.5f), () =>
            {
                // Comes first, because IsNextOn decides both the caption and the time below and
                // must see the current schedule.
                SurvivalRunManager.FollowSchedule();
                caption.Text = IsNextOn ? "The next run is on! Time left:" : countdownCaption;
                return Countdown();
            }).Node.Scale = new(1.4f);
        }

        foot.Button(Skin.Green, "OK", Bottom(), CloseWindow, 460, 156);
    }

    void ShowPicture(Node block)
    {
        switch (reason)
        {
            case SurvivalRunEventState.Locked:
                block.SeaBanner("banner_day").Picture("UI/lock_icon", Bottom(20), 200);
                break;
            case SurvivalRunEventState.OnCooldown:
                var adrift = block.SeaBanner("banner_dusk").Part("Adrift", Middle(-120, -50), (300, 300));
                adrift.RunPicture("buoy", Middle(), 300);
                adrift.PlayerPortrait(Middle(up: 6), 150);
                adrift.Bob(1.2, degrees: 7);
                break;
            default:
                block.SeaBanner("banner_night");
                break;
        }
    }

    string Countdown()
    {
        if (IsNextOn)
            return RunParts.TimeLeft();
        // No known next event gives "--" in place of a time.
        if (reason != SurvivalRunEventState.OnCooldown)
            return RunParts.Config.GetTimeUntilNextEvent() is { } wait ? EventTimerHelper.FormatTimeSpan(wait) : "--";
        // A missing, zero or negative remainder falls through to "Ready!".
        if (SurvivalRunManager.CooldownRemaining is { Ticks: > 0 } left)
            return EventTimerHelper.FormatTimeSpan(left);
        if (!isReady)
            this.Schedule(SecondsToReadReady, MoveOn);
        isReady = true;
        return "Ready!";
    }

    void MoveOn()
    {
        // The cooldown goes before Show, which picks a screen from the event state. If the card is
        // no longer showing, the cooldown is still cleared but no screen opens.
        SurvivalRunManager.ClearCooldown();
        if (IsShowing)
            SurvivalRunCoordinator.Instance.Show();
    }
}

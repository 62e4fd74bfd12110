/*
 * Drives the rush from OnUpdate, about once a second, through states that are stored in
 * RushModePrefs and so outlast a restart. A tick first opens or closes the window, then ends a run
 * whose time is up, and then raises at most one of the three time signals. Time left is worked out
 * from stored start times instead of being counted down. A pause therefore can't stop the clock;
 * it adds to PausedSeconds, which lengthens the run and the cooldown.
 */
using Kestrane.Game.Core.Online.Notifications;
using static Kestrane.Game.Features.Rush.RushModePrefs;

namespace Kestrane.Game.Features.Rush;

/// <content>The tick, once a second: pause, window, end of the run, bots, and last what the screens are told.</content>
public sealed partial class QVRushModeController
{
    internal const string ReminderType = "Rush Mode";

    public static readonly Signal OnRushWindowCountdownStarted = new();

    /// <summary>Raised when a window closes without a run.</summary>
    public static readonly Signal OnRushWindowCountdownEnds = new();

    public static readonly Signal<TimeSpan> OnRushModeRemainingTimeUpdated = new();
    public static readonly Signal<TimeSpan> OnRushModeWindowTimeUpdated = new();
    public static readonly Signal<TimeSpan> OnRushCooldownTimeUpdated = new();

    bool isRushGamePaused;
    /// <summary>
    /// Starts at 1 so that the first update after the config is ready ticks without a second's
    /// wait.
    /// </summary>
    float timePassed = 1;

    /// <summary>Zero unless the window is open.</summary>
    public TimeSpan RushWindowTimeLeft =>
        HasRushModeWindowCountdownStarted
            ? TimeSpan.FromSeconds(config.TimeWindowSeconds) - SinceWindowStart
            : TimeSpan.Zero;

    /// <summary>Until the next window, counted from the opening of the last one and not from the end of its run.</summary>
    public TimeSpan RushModeCooldown =>
        Ready && !HasTimeWindowCountdownStarted
            ? TimeSpan.FromSeconds(config.RushCooldown + PausedSeconds) - SinceWindowStart
            : TimeSpan.Zero;

    /// <summary>
    /// Measures from the mark that CheckToStartTimeWindowCountdown stores when it opens a window.
    /// </summary>
    static TimeSpan SinceWindowStart => ClockHistory.Since(TimeWindowCountdownStartTime.Ticks);

    /// <summary>
    /// While paused, Tick is skipped, so no window opens or closes, no run ends and the bots stand
    /// still. With a duration of 20, 12 seconds gone and 5 of them paused, 20 + 5 - 12 = 13 seconds
    /// remain.
    /// </summary>
    public void PauseRushGame()
    {
        isRushGamePaused = true;
        RushLog.Info("Pause timer!");
    }

    public void ResumeRushGame()
    {
        isRushGamePaused = false;
        RushLog.Info("Start/Resume timer!");
    }

    protected override void OnUpdate()
    {
        if (!Ready || (timePassed += Time.Delta) <= 1)
            return;

        timePassed = 0;
        // The increment inside the text is what counts the pause. It runs even where RushLog.Tick
        // writes nothing, so removing this log line would let paused time use up the run.
        if (RushEnabled && isRushGamePaused)
            RushLog.Tick($"paused for {++PausedSeconds} secs");
        else if (RushEnabled)
            Tick();
    }

    // What has run out while the game was closed.
    void CheckRushModeStatus()
    {
        CheckToStopRushMode();
        CheckToStopTimeWindow();
        if (HasRushModeStarted)
            OnRushModeStarted.Raise();
        else if (HasRushModeWindowCountdownStarted)
            OnRushWindowCountdownStarted.Raise();
    }

    void Tick()
    {
        if (HasTimeWindowCountdownStarted)
            CheckToStopTimeWindow();
        else
            CheckToStartTimeWindowCountdown();

        // Comes before the bots move, so a run that is over is ranked by their scores from the
        // tick before, and UpdateBot gets the time of a live run.
        CheckToStopRushMode();
        if (HasRushModeStarted)
        {
            Bots.UpdateBot(RushModeTimeLeft);
            OnRushModeRemainingTimeUpdated.Raise(TimeSpan.FromSeconds(RushModeTimeLeft));
            RushLog.Tick($"rush game time left: {RushModeTimeLeft} secs");
        }
        else if (HasTimeWindowCountdownStarted)
        {
            OnRushModeWindowTimeUpdated.Raise(RushWindowTimeLeft);
            RushLog.Tick($"rush window time left: {(int)RushWindowTimeLeft.TotalSeconds}");
        }
        else if (RushModeCooldown >= TimeSpan.Zero)
        {
            OnRushCooldownTimeUpdated.Raise(RushModeCooldown);
            RushLog.Tick($"time to next available game: {RushModeCooldown:g}");
        }
    }

    void CheckToStartTimeWindowCountdown()
    {
        // The cooldown turns zero or negative once it is over. At an interval of 80, a window that
        // closed unused after 40 seconds leaves 40 more to wait.
        if (HasRushModeStarted || RushModeCooldown > TimeSpan.Zero)
            return;

        if (PausedSeconds > 1)
            RushLog.Info($"Adding paused sec! {PausedSeconds}");
        var cooldownEnd = Now + RushModeCooldown;
        (TimeWindowCountdownStartTime, HasTimeWindowCountdownStarted) = (new(ClockHistory.Mark()), true);
        NotificationsManager.WhenReady(ScheduleNotification);
        RushLog.Info($"Previous Rush game is {Time.ToLocal(Now)}");
        RushLog.Info($"Next rush game is {Time.ToLocal(cooldownEnd)}");
        RushLog.Info("window Countdown started!");
        OnRushWindowCountdownStarted.Raise();
    }

    void CheckToStopTimeWindow()
    {
        if (!HasRushModeWindowCountdownStarted || (!HasRushModeStarted && RushWindowTimeLeft > TimeSpan.Zero))
            return;

        // During a run only the flag is cleared: the run still needs its stored config and paused
        // seconds.
        HasTimeWindowCountdownStarted = false;
        if (HasRushModeStarted)
            return;

        RushLog.Info("time window stopped");
        (CurrentRushConfig, PausedSeconds) = ("", 0);
        // With no run going on, this takes the remote config afresh, so a changed config applies
        // from here and may even disable the rush.
        InitRushModeState();
        OnRushWindowCountdownEnds.Raise();
    }

    void ScheduleNotification(NotificationsManager notifications)
    {
        // Counted from the window that has just opened, as the cooldown is. The earlier reminder
        // of this type is cancelled first so that they don't pile up.
        var nextWindow = Now.AddSeconds(config.RushCooldown);
        notifications.CancelNotification(ReminderType);
        notifications.ScheduleNotification(nextWindow, Game.Options.Product, "Rush Mode Available!", ReminderType);
        RushLog.Info($"notification, Next notification scheduled at {Time.ToLocal(nextWindow)}");
    }
}

/*
 * Lets the debug console move the game's clock by days and steer one live event. Status, start,
 * end and reset work on Chosen, which is kept per game. Lasting changes of the clock go through
 * AdvanceDays, while StartEvent also moves it day by day in a search and puts it back before it
 * commits the result.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Banner;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.App.EventSystem;

/// <summary>Console options for the clock and the live events.</summary>
static class EventOptions
{
    const string Category = "Live Events";
    const int LongestBreakDays = 366;

    static readonly PerGame<EventType> chosen = new(() => EventType.BattlePass);

    /// <summary>Only ever moves ahead: events take a clock that runs backwards for a glitch.</summary>
    [DebugOption(Category)]
    internal static DayOfWeek Weekday
    {
        get => GameTime.UtcNow.DayOfWeek;
        // Counts the days to the next such weekday: from Friday (5) to Monday (1) it is (1 - 5 +
        // 7) % 7 = 3. Today's own weekday gives 0.
        set => AdvanceDays((value - Weekday + 7) % 7);
    }

    [DebugOption(Category, "Event")]
    internal static EventType Chosen { get => chosen.Value; set => chosen.Value = value; }

    [DebugOption(Category)]
    static string Status =>
        $"initialized {EventSystemManager.IsInitialized(Chosen)}, unlocked {EventSystemManager.IsUnlocked(Chosen)}, "
        + $"active {EventSystemManager.IsEventActive(Chosen)}";

    [DebugOption(Category, "Banner allowed")]
    internal static bool ShowBanner
    {
        get => SAEventUI.BannerController?.ShowBanner == true;
        set => SAEventUI.BannerController?.HideBanner(!value);
    }

    /// <summary>Starts it whatever the minimum level says, and moves the clock to the first day on which it runs.</summary>
    [DebugOption(Category, "Start event")]
    internal static void StartEvent()
    {
        if (EventSystemManager.Find(Chosen) is not { } liveEvent)
            return;
        if (!liveEvent.IsInitialized())
            EventSystemManager.Host.TryInitialize(liveEvent, _ => { });

        var today = GameTime.AdvancingDays;
        // Tries one day after another until the event is on, for at most 366 days, and gives up if
        // the event stops being initialized.
        while (liveEvent.IsInitialized() && !IsOn() && GameTime.AdvancingDays < today + LongestBreakDays)
            GameTime.AdvancingDays++;
        var days = IsOn() ? GameTime.AdvancingDays - today : 0;
        // The search only changed the day in memory. It is undone first, since AdvanceDays adds to
        // the present value and would count the days twice. If no day was found, days is 0.
        GameTime.AdvancingDays = today;
        AdvanceDays(days);
        if (!liveEvent.IsUnlocked())
            ToastController.Send($"{Chosen} is still locked at level {KestraneEventProgress.GetSharedEventLevel()}");

        // Some count as active only once the player has come into them.
        bool IsOn() => liveEvent.IsActive() || liveEvent.TimeRemaining?.Invoke() > TimeSpan.Zero;
    }

    [DebugOption(Category, "End event")]
    internal static void EndEvent()
    {
        // Rounded up to get past the end: with 2.25 days left the clock moves by 3. An event that
        // tells no remaining time is left alone.
        if (EventSystemManager.Find(Chosen)?.TimeRemaining?.Invoke() is { } left)
            AdvanceDays((int)Math.Ceiling(left.TotalDays));
    }

    [DebugOption(Category, "Reset event")]
    static void ResetEvent() => EventSystemManager.Find(Chosen)?.Reset?.Invoke();

    [DebugOption(Category, "Log all events")]
    static void LogAll() => EventSystemManager.LogAllEventStatus();

    [DebugOption(Category, "Load packs from the host")]
    static void LoadPacks() => PackDefinitionsManager.InitializeStandalone();

    /// <summary>
    /// The day is changed and saved before the gated systems are tried, so that they start by the
    /// new date.
    /// </summary>
    static void AdvanceDays(int days)
    {
        GameTime.AdvancingDays += days;
        QVPrefs.SetInt(QVGameManager.AdvancedDaysKey, GameTime.AdvancingDays);
        EventSystemManager.TryInitializeGatedSystems();
    }
}

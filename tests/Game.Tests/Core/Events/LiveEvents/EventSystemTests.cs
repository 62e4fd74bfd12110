/*
 * Checks when the event manager starts an event, when it reports it as initialized, and how remote
 * config changes that. Most tests call the local Start, which runs a game and installs a host with
 * one fake event; the fields of the class steer that event and record what happens to it. The
 * manager is static, while xUnit makes a new instance of the class for each case, so counts and
 * reports begin empty.
 */
using Kestrane.Game.App.EventSystem;
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Play.Progress;

namespace Kestrane.Game.Tests.Core.Events.LiveEvents;

public class EventSystemTests
{
    readonly Signal<bool> onInitialized = new();
    readonly List<(EventType, bool)> reports = [];
    bool isRunning;
    /// <summary>
    /// Grows whenever the manager calls the event's Start. That call does not set isRunning, so a
    /// test decides itself when the event counts as initialized.
    /// </summary>
    int starts;

    [Fact]
    public void An_event_is_handed_over_at_its_level_and_reported_once_however_often_it_was_asked()
    {
        using var game = Start(level: 9, EventType.JigsawPuzzle);

        EventSystemManager.Start();
        Assert.Contains("9 < 10", game.LogOf("[EventSystemManager] JigsawPuzzle skipped — player level "));

        Prefs.UnlockedLevel = 10;
        EventSystemManager.TryInitializeGatedSystems();
        EventSystemManager.TryInitializeGatedSystems();
        // Asking twice starts twice, because the event still says it is not initialized; nothing
        // is reported until it is.
        Assert.Equal((2, 0), (starts, reports.Count));

        isRunning = true;
        onInitialized.Raise(true);
        onInitialized.Raise(true);
        // The signal is raised twice but leads to one report.
        Assert.Equal([(EventType.JigsawPuzzle, true)], reports);

        EventSystemManager.TryInitializeGatedSystems();
        // Now isRunning is true, so asking again reports at once and leaves starts at 2.
        Assert.Equal((2, 2), (starts, reports.Count));
    }

    [Fact]
    public void Remote_config_moves_the_levels_at_which_events_begin()
    {
        const string remote = "\"EventSystemConfig\": { \"jigsawPuzzleMinLevel\": 9 }";
        using var game = Start(level: 9, EventType.JigsawPuzzle, remote);
        EventSystemManager.Start();
        Assert.Equal(1, starts);
    }

    [Fact]
    public void An_event_of_a_new_type_starts_at_the_first_level()
    {
        // No minimum level is known for type 99, so even level 1 is enough.
        using var game = Start(level: 1, (EventType)99);
        EventSystemManager.TryInitializeGatedSystems();
        Assert.Equal(1, starts);
    }

    /// <summary>
    /// Level 30 is far above the 10 that the jigsaw needs by default, so the level cannot be what
    /// holds the event back; the log names the missing host override, although Start has installed
    /// a host.
    /// </summary>
    [Fact]
    public void The_classic_interface_starts_no_event()
    {
        using var game = Start(level: 30, EventType.JigsawPuzzle, "\"Update2026V1\": 0");
        QVPrefs.SetInt("PQ_CurrentLevel", 30);

        EventSystemManager.Start();
        onInitialized.Raise(true);

        Assert.Equal((0, 0), (starts, reports.Count));
        Assert.NotEmpty(game.LogOf("[EventSystemManager] JigsawPuzzle skipped — no host override registered"));
    }

    /// <summary>
    /// Starting from the console moves the game's clock forward to a day on which the event begins:
    /// a hidden puzzle asked for on Friday passes over the weekend to Monday.
    /// </summary>
    [Theory]
    [InlineData(EventType.SurvivalRun, DayOfWeek.Thursday, DayOfWeek.Friday)]
    [InlineData(EventType.HiddenPuzzle, DayOfWeek.Friday, DayOfWeek.Monday)]
    public void The_console_starts_an_event_on_its_next_day(EventType type, DayOfWeek today, DayOfWeek first)
    {
        using var game = EventStage.Start(level: 40).AdvanceTo(today, TimeSpan.FromHours(12));
        EventOptions.Chosen = type;
        EventOptions.StartEvent();
        Assert.Equal(first, GameTime.UtcNow.DayOfWeek);
    }

    [Theory]
    [InlineData(EventType.EndlessTreasure, false)]
    [InlineData(EventType.SurvivalRun, true)]
    public void Only_endless_treasure_heeds_being_disabled_when_it_starts(EventType type, bool reported)
    {
        using var game = Start(level: 30, type);
        isRunning = true;

        EventSystemManager.SetEventDisabled(type, true);
        EventSystemManager.Start();

        Assert.Equal([(type, reported)], reports);
        // Both events are disabled and so do not count as initialized, even though the fake event
        // says it is. Type 99 was never given to the host and must be reported as locked.
        Assert.False(EventSystemManager.IsInitialized(type) || EventSystemManager.IsUnlocked((EventType)99));
    }

    [Theory]
    [InlineData("", 8, 0)]
    [InlineData("""{ "battlePassMinLevel": 3 }""", 3, 0)]
    [InlineData("{ broken", 8, 1)]
    public void What_the_remote_config_leaves_out_keeps_its_default(string json, int passLevel, int warnings)
    {
        using var game = SaveStage.Start();

        EventSystemManager.LoadConfig(json);

        // Comparing with a fresh config covers the other settings too: one given value must not
        // disturb their defaults, and broken text must leave all of them in place.
        Assert.Equal(new EventSystemConfig { battlePassMinLevel = passLevel }, EventSystemManager.Config);
        Assert.Equal(warnings, game.LogOf("[EventSystemManager] Failed to load Remote Config").Length);
    }

    Stage Start(int level, EventType type, string configuration = "")
    {
        var game = WordStage.Start(level, configuration: configuration);
        // IsActive and IsUnlocked are fixed to true, so only the manager's own rules can hold the
        // event back. IsInitialized reads the field at each call, which lets a test change it
        // later.
        EventSystemManager.Host = new KestraneEventSystemHost(
        [
            new(type)
            {
                IsInitialized = () => isRunning,
                IsActive = () => true,
                IsUnlocked = () => true,
                Start = () => starts++,
                OnInitialized = onInitialized,
            },
        ]);
        EventSystemManager.OnEventInitialized.Add((reported, success) => reports.Add((reported, success)));
        return game;
    }
}

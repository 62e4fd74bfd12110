/*
 * Plugs the daily puzzle into the game through the overrides of Feature, from remote settings and
 * the home screen entry to save migration and statistics. It keeps no state of its own and hands
 * the work to DailyChallenge, its save handler and MainController. A win can set
 * ShouldOpenCalendarScreen on DailyChallenge.Instance, and the next level start uses that flag up.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Features.DailyChallenge.Host;
using Kestrane.Game.Features.DailyChallenge.Screens.Calendar;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Features.DailyChallenge;

sealed class DailyChallengeFeature : Feature
{
    public override IEnumerable<ConfigurationKey> RemoteKeys =>
    [
        new(CalendarButtonController2026.PastPuzzleCostKey, 15),
        new(DailyReminder.RemoteKey, ""),
    ];

    /// <summary>
    /// The conditions are lambdas, so they are worked out when they are called, not when the entry
    /// is built.
    /// </summary>
    public override HomeEntry HomeEntry =>
        new("Daily", "Icons/Calendar", Side.Right, OpenCalendar)
        {
            Skin = EventTheme.SeasonPass.Skin,
            IsOnClassicCanvas = true,
            IsShown = () => Prefs.UnlockedLevel != 0,
            Badge = () => DailyChallenge.Instance.IsFirstTimePlayingCurrentChallenge ? "!" : "",
            IsDone = () => CalendarIOManager.GetDayMedal(DailyChallengeController.Today) > 0,
        };

    public override IEnumerable<Opener> Openers => [new(Destination.Calendar, () => DailyChallenge.Instance.OnButtonClick())];

    public override void MigrateOldSaveData() => DailyChallengeSaveInfoHandler.MigratePreSept2024Save();

    public override void OnSavesLoaded()
    {
        if (ExperimentHelper.IsUpdate2026Enabled())
            DailyChallenge.LoadDailyChallengeLevels2026();
    }

    public override void OnGameScreenOpened(Node screen)
    {
        DailyChallenge.Instance.InitCallbacks(isOpen => MainController.Instance.IsCalendarOpen = isOpen);
        screen.Add<DayWatch>();
    }

    public override void OnLevelStarted(LevelStart start)
    {
        // Clearing TakesOffer claims the start's offer for the calendar, which then waits its turn
        // in the popup queue.
        if (start.TakesOffer && DailyChallenge.Instance.ShouldOpenCalendarScreen)
        {
            start.TakesOffer = false;
            PopupQueue.Add(PopupTurn.Calendar, OpenCalendar);
        }
        // Cleared even when no offer was taken, so a request lasts for one level start only.
        DailyChallenge.Instance.ShouldOpenCalendarScreen = false;
    }

    /// <summary>
    /// Asking IsLoaded first keeps Load from logging its error about a read that comes too early.
    /// </summary>
    public override void AddStats(PlayerStatsSummary stats) =>
        stats.roomsCompleted = SaveFileManager.IsLoaded ? DailyChallengeSaveInfoHandler.Load()?.gamesCompletedTotal ?? 0 : 0;

    static void OpenCalendar()
    {
        Log.Info("[HomeScreen2026] Daily Puzzle clicked");
        MainController.Instance.OnDailyChallengeIconClick();
    }
}

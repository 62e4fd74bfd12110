/*
 * Hosts vial sort for test runs: it makes up a three-day schedule from a start time kept in
 * Preferences and answers the event's callbacks. Start drops any earlier run, stores the present
 * time and calls Resume, which creates the host node and hands it to VialSortManager; Resume alone
 * picks up a run stored before. LoadConfig derives the schedule from the stored ticks, so the same
 * run comes back with the same id and end. In the story scene, OnUpdate polls the manager for
 * transitions and for an event that has ended.
 */
using System.Globalization;
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Schedules;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.VialSort.Screens;

namespace Kestrane.Game.Features.Events.VialSort.Host;

/// <summary>
/// Runs vial sort for three days from the moment a tester asks for it, in development builds only and at any level.
/// </summary>
sealed class VialSortTesterHost : Component, IVialSortCallbacks
{
    const string Category = "Vial Sort";
    const string StartKey = "VialSortTesterStart";
    const string PaidKey = "vs_hostPaidStage";
    const int Days = 3;
    const double CheckInterval = 0.5;

    /// <summary>Leaves time to judge a whole shelf before the reward covers it.</summary>
    const double RewardDelay = 2;

    double nextCheck;

    /// <summary>
    /// Text that does not parse as a whole number gives 0, which Resume takes to mean that no run
    /// was started.
    /// </summary>
    static long StartTicks =>
        long.TryParse(Preferences.GetString(StartKey), CultureInfo.InvariantCulture, out var ticks) ? ticks : 0;

    /// <summary>Goes on with the run that a tester has started, also after a restart.</summary>
    public static void Resume()
    {
        // The last check keeps a second call from adding another host and initializing the manager
        // again.
        if (!GameInstance.Current.Options.Development || StartTicks == 0 || Find.First<VialSortTesterHost>() is not null)
            return;
        var node = new Node(nameof(VialSortTesterHost));
        node.Persist();
        VialSortManager.Initialize(node.Add<VialSortTesterHost>());
    }

    [DebugOption(Category, "Start vial sort", ForDevelopment = true)]
    public static void Start()
    {
        // Stop has to come first: it deletes the start key, so after SetString it would wipe the
        // new run, and a host that is still found would make Resume return early.
        Stop();
        Preferences.SetString(StartKey, TickWindow.TicksOf(GameTime.UtcNow));
        Resume();
    }

    public void LoadConfig(Action<VialSortConfig?> onComplete)
    {
        var start = new DateTime(StartTicks);
        var run = new VialSortScheduleEntry
        {
            eventId = $"vial_sort_{StartTicks}",
            startTicks = TickWindow.TicksOf(start),
            endTicks = TickWindow.TicksOf(start.AddDays(Days)),
        };
        var builtIn = VialSortConfig.CreateDefault();
        // Each stage is copied with its rewards converted; a built-in stage without rewards would
        // throw here.
        var levels = builtIn.levels.ConvertAll(
            stage => stage with { rewards = [.. stage.rewards!.Select(BoardBoosterExchange.Convert)] });
        onComplete(builtIn with { unlockLevel = 0, schedule = [run], levels = levels });
    }

    public int GetPlayerLevel() => EventSystemManager.GetPlayerLevel();

    public void GrantRewards(IReadOnlyList<RewardItem> rewards, string source) => RewardHelper.GrantRewards(rewards, source);

    public void ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action onDismissed)
    {
        // Names one stage of one run, for example an event id, its start ticks and 2 for the
        // second stage. A repeated call builds the same text, finds it saved and skips the
        // payment.
        var claim = $"{VialSortUserData.CurrentEventId}/{VialSortUserData.EventStartedTicks}/{VialSortUserData.CurrentLevel}";
        if (SaveFileManager.Get(PaidKey, "", VialSortUserData.FILE_NAME) != claim)
        {
            // Payment and mark belong in one transaction: a mark alone would lose the reward, and
            // a payment alone would be made again on the next call.
            SaveTransaction.Run(() =>
            {
                GrantRewards(rewards, "vial_sort");
                SaveFileManager.Set(PaidKey, claim, VialSortUserData.FILE_NAME);
            });
        }
        // Also runs when nothing was paid, because onDismissed is passed on only through this
        // popup.
        this.Schedule(
            RewardDelay, () => RewardPopup.ShowRewards(title, null, RewardHelper.ConvertRewards(rewards), onDismissed));
    }

    public void TrackEventStarted(string eventId, int totalStages) => Report("vial_sort_start", $"{eventId}_{totalStages}");

    public void TrackGuessMade(int stageNumber, int guessNumber) => Report("vial_sort_guess", $"{stageNumber}_{guessNumber}");

    public void TrackLevelCompleted(int levelNumber, int guesses, IReadOnlyList<RewardItem> rewards) =>
        Report("vial_sort_stage", $"{levelNumber}_{guesses}");

    public void TrackEventCompleted(
        int totalStages, int totalGuesses, long eventStartedTicks, IReadOnlyList<RewardItem> rewards) =>
        Report("vial_sort_completed", $"{totalStages}_{totalGuesses}");

    public void TrackEventEnded(string eventId, bool success, int totalStages, int totalGuesses, long eventStartedTicks) =>
        Report("vial_sort_end", $"{eventId}_{success}_{totalGuesses}");

    // The event is entered from the story's room, so its end is announced there.
    protected override void OnUpdate()
    {
        // Outside the story scene nextCheck is left as it is, so the first update after a return
        // checks at once if the interval has passed.
        if (Time.UnscaledNow < nextCheck || Scenes.Active.Name != SceneNames.Story)
            return;
        nextCheck = Time.UnscaledNow + CheckInterval;
        VialSortManager.RefreshEventTransition();
        if (!VialSortManager.TryHandleEndedSavedEvent(out var ended))
            return;
        Find.First<VialSortPopup>()?.Close();
        if (ended.shouldShowIncompletePopup)
            PopupQueue.Add(PopupTurn.EventResult, static () => new VialSortEventEndedPopup().Open());
    }

    /// <summary>
    /// Values are joined by underscores in type_2: the second guess of stage 3 is sent as 3_2.
    /// </summary>
    static void Report(string type, string detail) =>
        new GamePlayerStat { counter = "event_summary", type = type, type_2 = detail }.SendEvent(IAdjustEvents.EVENT_JOIN_GROUP);

    [DebugOption(Category, "Stop vial sort", ForDevelopment = true)]
    static void Stop()
    {
        Preferences.Delete(StartKey);
        Find.First<VialSortPopup>()?.Close();
        Find.First<VialSortTesterHost>()?.Node.Destroy();
        VialSortManager.Cleanup();
    }

    [DebugOption(Category, "Open vial sort", ForDevelopment = true)]
    static void Open() => VialSortPopup.OpenIfStarted();

    [DebugOption(Category, "Give 10 vial points", ForDevelopment = true)]
    static void GivePoints() => VialSortUserData.AddPoints(10);

    [DebugOption(Category, ForDevelopment = true)]
    static string HiddenOrder => string.Join(", ", VialSortManager.GetCorrectOrder().Select(VialSortVisuals.GetVialColor));
}

/*
 * Ties the hidden treasure to the room, to won levels and to the reward system. The progress
 * itself is kept by HiddenPuzzleManager and HiddenPuzzleUserData; the functions given out here
 * read it when they are called, not when they are set up. Start hands the manager a new host, and
 * the manager's OnInitialized signal tells when the config has arrived or failed.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Features.Events.HiddenTreasure.Host;
using Kestrane.Game.Features.Events.HiddenTreasure.Screens;

namespace Kestrane.Game.Features.Events.HiddenTreasure;

/// <summary>Digging for gems from Monday to Thursday. Its only entry is a button in the story's room.</summary>
sealed class HiddenTreasureFeature : Feature
{
    const string PickPicture = "UI/picks_icon";

    static readonly HomeEntry entry = new("Treasure", "HiddenTreasure/Icon", Side.Left, HiddenPuzzlePopup.OpenIfReady)
    {
        Skin = EventTheme.HiddenTreasure.Skin,
        IsShown = IsPlayable,
        Badge = () => HiddenPuzzleManager.Picks > 0 ? $"{HiddenPuzzleManager.Picks}" : "",
        Timer = () => HiddenPuzzleManager.Config?.FormatCountdown() ?? "",
    };

    public override LiveEvent LiveEvent => new(EventType.HiddenPuzzle)
    {
        IsInitialized = () => HiddenPuzzleManager.IsInitialized,
        IsActive = () => HiddenPuzzleManager.IsEventActive,
        IsUnlocked = () => HiddenPuzzleManager.IsUnlocked,
        Start = () => HiddenPuzzleManager.Initialize(new KestraneHiddenPuzzleCallbacks()),
        OnInitialized = HiddenPuzzleManager.OnInitialized,
        TimeRemaining = () => HiddenPuzzleManager.TimeRemaining,
        Reset = HiddenPuzzleManager.ResetProgress,
    };

    public override RoomEntry RoomEntry { get; } = new(entry, Earning.Picks, PickPicture);

    /// <summary>
    /// Rewards under these three names go through the manager's AddPicks, which turns to a newly
    /// opened run first, so they are not added to the one before it.
    /// </summary>
    public override void OnInstalled() =>
        RewardHelper.RegisterGrantHandler(
            ["picks", "pickaxe", "pickaxes"], (reward, _) => HiddenPuzzleManager.AddPicks(reward.amount));

    /// <summary>
    /// This total belongs to one run: starting another sets it to the starting picks.
    /// </summary>
    public override void OnSavesLoaded() => CollectionFacts.Current.Picks = () => HiddenPuzzleUserData.TotalPicksEarned;

    public override void OnLevelWon(LevelWin win)
    {
        // Zero when the event is not active, and then the win shows no entry for it.
        win.Tally.Hammers = HiddenPuzzleManager.OnLevelCompleted(win.Words);
        if (win.Tally.Hammers > 0)
            win.Show(new(entry, PickPicture, win.Tally.Hammers));
    }

    /// <summary>
    /// Asking may change the save, as FollowSchedule can settle the old run and start the next.
    /// Once the last stage is passed the state is Completed, and the entry stays only while a
    /// stage's reward is unclaimed.
    /// </summary>
    static bool IsPlayable()
    {
        HiddenPuzzleManager.FollowSchedule();

        // The last reward is paid before it is shown.
        return HiddenPuzzleManager.CurrentState == HiddenEventState.Active
            || (HiddenPuzzleManager.IsEventActive && !HiddenPuzzleManager.AreAllRewardsClaimed);
    }
}

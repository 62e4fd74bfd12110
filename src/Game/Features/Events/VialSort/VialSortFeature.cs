/*
 * Connects the event to the home screen, the live events, the reward grants and the won word
 * levels. The entry and the live event ask VialSortManager through lambdas, so they follow its
 * state as it changes. Points come in by two ways: OnLevelWon goes through the manager, while
 * granted rewards are added straight to the saved data.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Features.Events.VialSort.Host;
using Kestrane.Game.Features.Events.VialSort.Screens;

namespace Kestrane.Game.Features.Events.VialSort;

/// <summary>
/// An event in which vials are sorted into a hidden order. Players never get it: only a tester's host starts it.
/// </summary>
sealed class VialSortFeature : Feature
{
    static readonly string[] rewardTypes = ["vial_points", "vial_point", "elixir", "elixirs"];

    /// <summary>
    /// The badge stays empty at zero points and once all stages are done.
    /// </summary>
    readonly HomeEntry entry = new("Vial Sort", VialSortVisuals.Cauldron, Side.Right, VialSortPopup.OpenIfStarted)
    {
        Skin = VialSortVisuals.Theme.Skin,
        IsShown = () => VialSortManager.CurrentState is VialSortEventState.Active or VialSortEventState.Completed,
        IsDone = () => IsCompleted,
        Badge = () => !IsCompleted && VialSortManager.Points is > 0 and var points ? $"{points}" : "",
        Timer = () => IsCompleted ? "Finished" : VialSortPopup.TimerText(),
    };

    public override LiveEvent LiveEvent => new(EventType.VialSort)
    {
        IsInitialized = () => VialSortManager.IsInitialized,
        IsActive = () => VialSortManager.IsEventActive,
        IsUnlocked = () => VialSortManager.IsUnlocked,
        OnInitialized = VialSortManager.OnInitialized,
        TimeRemaining = () => VialSortManager.Config?.GetTimeRemaining(),
        Reset = VialSortManager.ResetProgress,
    };

    public override RoomEntry RoomEntry => new(entry, Earning.VialSortPoints, VialSortVisuals.Points);

    static bool IsCompleted => VialSortManager.CurrentState == VialSortEventState.Completed;

    /// <summary>
    /// A grant raises OnPointsChanged but not the manager's OnPointsEarned, and does not ask
    /// whether the event is active.
    /// </summary>
    public override void OnInstalled() =>
        RewardHelper.RegisterGrantHandler(rewardTypes, (reward, _) => VialSortUserData.AddPoints(reward.amount));

    public override void OnGameScreenOpened(Node screen) => VialSortTesterHost.Resume();

    public override void OnLevelWon(LevelWin win)
    {
        // The call itself adds the points, so it must come before the test of IsCompleted: after
        // the last stage a win still pays, but is not shown.
        if (VialSortManager.OnWordLevelCompleted() is > 0 and var points && !IsCompleted)
            win.Show(new(entry, VialSortVisuals.Points, points));
    }
}

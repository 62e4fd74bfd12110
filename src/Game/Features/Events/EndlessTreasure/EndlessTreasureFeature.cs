/*
 * Hooks the deal chain into the home screen, the live events, the purchase listener and the popup
 * queue. The state lives in EndlessTreasureManager, which the entry and the live event ask anew
 * through their delegates. When the entries are shown during an active run, an automatic opening
 * is queued. The live event gets a start only with the development option, and that start does
 * nothing unless the debug host is on.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Features.Events.EndlessTreasure.Host;
using Kestrane.Game.Features.Events.EndlessTreasure.Screens;

namespace Kestrane.Game.Features.Events.EndlessTreasure;

/// <summary>A chain of deals from Friday to Sunday. Players never see it: only the console gives it a host.</summary>
sealed class EndlessTreasureFeature : Feature
{
    public const string Picture = "UI/chest_gold_open";

    static readonly HomeEntry entry = new("Deals", Picture, Side.Right, EndlessTreasurePopup.OpenIfActive)
    {
        Skin = EndlessTreasurePopup.Lagoon.Skin,
        IsShown = IsActive,
        Badge = () => EndlessTreasureManager.HasUnclaimedFreeDeal() ? "!" : "",
        Timer = TimeLeft,
    };

    public override LiveEvent LiveEvent => new(EventType.EndlessTreasure)
    {
        IsInitialized = () => EndlessTreasureManager.IsInitialized,
        IsActive = () => EndlessTreasureManager.IsEventActive,
        IsUnlocked = () => EndlessTreasureManager.IsUnlocked,
        Start = GameInstance.Current.Options.Development ? StartIfHosted : null,
        OnInitialized = EndlessTreasureManager.OnInitialized,
        TimeRemaining = () => EndlessTreasureManager.Config?.GetActiveWindow()?.TimeRemaining,
        Reset = EndlessTreasureManager.ResetProgress,
    };

    public override RoomEntry RoomEntry { get; } = new(entry);

    /// <summary>
    /// Follows the schedule first, so asking may itself begin a new run. Otherwise a window that
    /// opened during play would read as expired.
    /// </summary>
    public static bool IsActive()
    {
        EndlessTreasureManager.FollowSchedule();
        return EndlessTreasureManager.EventState == EndlessTreasureEventState.Active;
    }

    public static string TimeLeft() =>
        EndlessTreasureManager.TimeRemaining is { Ticks: > 0 } left ? EventTimerHelper.FormatTimeSpan(left) : "";

    public static void StartIfHosted()
    {
        if (EndlessTreasureDebugHost.IsOn && !EndlessTreasureManager.IsInitialized)
            EndlessTreasureDebugHost.Start();
    }

    public override void OnInstalled() => GamePurchaseListener.Register(GrantOrder.Other, EndlessTreasureDebugHost.Grant);

    public override void OnEntriesShown()
    {
        if (IsActive())
            PopupQueue.Add(PopupTurn.Offer, AutoOpen);
    }

    static void AutoOpen()
    {
        // Asks again because the free deal may be gone by the time its turn in the queue comes. A
        // true answer also uses up the run's one automatic opening.
        if (EndlessTreasureManager.TryAutoOpen())
            EndlessTreasurePopup.OpenIfActive();
    }
}

/*
 * Exposes booster counts, a grant of free hand picks and tutorial replays as console options. The
 * count properties read through Count and write through SetCount, which turns the typed total into
 * the difference that BoosterPrefs stores. Both paths that change the inventory end with
 * NotifyInventoryChanged for the affected type. The replay options share ReplayBoosterFtue, which
 * works only on a live CanvasObjectsManager and reports the outcome in the log.
 */
using Kestrane.Game.Core.Player.Boosters;

namespace Kestrane.Game.WordGame.Help;

/// <summary>Console options that grant boosters and replay their tutorials.</summary>
static class HelpOptions
{
    [DebugOption("Boosters", Min = 0)]
    static int Spatulas { get => Count(BoosterType.Spatula); set => SetCount(BoosterType.Spatula, value); }

    [DebugOption("Boosters", Min = 0)]
    static int Hands { get => Count(BoosterType.Hand); set => SetCount(BoosterType.Hand, value); }

    [DebugOption("Boosters", Min = 0)]
    static int Wands { get => Count(BoosterType.Wand); set => SetCount(BoosterType.Wand, value); }

    [DebugOption("Boosters", "Grant Free Hand Picks")]
    static void GrantFreeHandPicks()
    {
        BoosterManager.GrantFreeHandPicksOnUnlock();
        BoosterManager.NotifyInventoryChanged(BoosterType.Hand);
    }

    [DebugOption("Booster FTUE", "Reset Flags")]
    static void ResetBoosterFtueFlags()
    {
        BoosterPrefs.ResetAllBoosterFtueSeen();
        Log.Info("[DebugOptions] Booster FTUE flags reset - natural FTUE will replay when conditions are met.");
    }

    [DebugOption("Booster FTUE", "Replay Spatula FTUE")]
    static void ReplaySpatulaBoosterFtue() => ReplayBoosterFtue(BoosterType.Spatula);

    [DebugOption("Booster FTUE", "Replay Hand FTUE")]
    static void ReplayHandBoosterFtue() => ReplayBoosterFtue(BoosterType.Hand);

    [DebugOption("Booster FTUE", "Replay Wand FTUE")]
    static void ReplayWandBoosterFtue() => ReplayBoosterFtue(BoosterType.Wand);

    // The console can be opened before the saves are loaded.
    static int Count(BoosterType type) =>
        SaveFileManager.IsLoaded ? BoosterPrefs.GetBoosterInventory(type) : 0;

    static void SetCount(BoosterType type, int count)
    {
        // BoosterPrefs takes a change, not a total, so the current count is subtracted: with 3
        // held, typing 5 adds 2 and typing 1 adds -2.
        BoosterPrefs.AddBoosterInventory(type, count - Count(type));
        BoosterManager.NotifyInventoryChanged(type);
    }

    static void ReplayBoosterFtue(BoosterType type)
    {
        // The three outcomes are logged apart: no canvas to replay on, a replay that started, and
        // a canvas that answered false.
        if (Find.First<CanvasObjectsManager>() is not { } canvas)
            Log.Warning("[DebugOptions] Replay Booster FTUE failed - active CanvasObjectsManager not found.");
        else if (canvas.DebugReplayBoosterFtue(type))
            Log.Info($"[DebugOptions] Replaying Booster FTUE for {type}.");
        else
        {
            Log.Warning(
                $"[DebugOptions] Replay Booster FTUE did not start for {type}. "
                + "Check that the booster button is visible and active.");
        }
    }
}

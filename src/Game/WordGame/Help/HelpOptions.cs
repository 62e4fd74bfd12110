using Kestrane.Game.DevTools;
using Kestrane.Game.Foundation.Saves;
using Kestrane.Game.Progression;

namespace Kestrane.Game.WordGame.Help;

/// <summary>Lets developers give away boosters, and see again how they are introduced.</summary>
static class HelpOptions
{
    [DebugOption("Boosters", Min = 0)]
    static int Spatulas { get => Count(BoosterType.Spatula); set => SetCount(BoosterType.Spatula, value); }

    [DebugOption("Boosters", Min = 0)]
    static int Hands { get => Count(BoosterType.Hand); set => SetCount(BoosterType.Hand, value); }

    [DebugOption("Boosters", Min = 0)]
    static int Wands { get => Count(BoosterType.Wand); set => SetCount(BoosterType.Wand, value); }

    [DebugOption("Booster FTUE", "Reset Flags")]
    static void ResetBoosterFtueFlags() => BoosterPrefs.ResetAllBoosterFtueSeen();

    [DebugOption("Booster FTUE", "Replay Spatula FTUE")]
    static void ReplaySpatulaBoosterFtue() => Replay(BoosterType.Spatula);

    [DebugOption("Booster FTUE", "Replay Hand FTUE")]
    static void ReplayHandBoosterFtue() => Replay(BoosterType.Hand);

    [DebugOption("Booster FTUE", "Replay Wand FTUE")]
    static void ReplayWandBoosterFtue() => Replay(BoosterType.Wand);

    // The console also opens where no saves are loaded.
    static int Count(BoosterType type) =>
        SaveFileManager.IsLoaded ? BoosterPrefs.GetBoosterInventory(type) : 0;

    static void SetCount(BoosterType type, int count)
    {
        BoosterPrefs.AddBoosterInventory(type, count - Count(type));
        BoosterManager.NotifyInventoryChanged(type);
    }

    static void Replay(BoosterType type)
    {
        if (!MainController.Available || !MainController.Instance.Canvas.DebugReplayBoosterFtue(type))
            Log.Warning($"[DebugConsole] The {type} has no button on screen.");
    }
}

/*
 * Offers debug options that change the balance, uncover gems, open the window, reset the tutorial
 * and load the config again. They work on the same manager and save as the game does.
 */
using Kestrane.Game.Features.Events.HiddenTreasure.Host;
using Kestrane.Game.Features.Events.HiddenTreasure.Screens;

namespace Kestrane.Game.Features.Events.HiddenTreasure;

/// <summary>Lets developers dig without playing levels.</summary>
static class HiddenTreasureOptions
{
    const string Category = "Hidden Treasure";

    [DebugOption(Category, Min = 0, Step = 10)]
    static int Picks
    {
        // Reads 0 until the save file is loaded.
        get => SaveFileManager.IsLoaded ? HiddenPuzzleManager.Picks : 0;
        // AddPicks takes a difference: going from 20 to 50 adds 30, and from 20 to 5 adds -15. The
        // total of earned picks moves by the same amount.
        set => HiddenPuzzleManager.AddPicks(value - Picks);
    }

    [DebugOption(Category, "Gem Tiles")]
    static string GemTiles =>
        HiddenPuzzleManager.CurrentStage is { } stage ? $"{stage.TotalTreasureTiles} of {stage.TotalTiles}" : "";

    [DebugOption(Category, "Open Window")]
    static void Open() => HiddenPuzzlePopup.OpenIfReady();

    /// <summary>The reward comes when the window is opened.</summary>
    [DebugOption(Category, "Uncover All Gems")]
    internal static void UncoverGems()
    {
        // Writes straight to the save, past TryRevealTile: no pick is spent, no signal is raised
        // and nothing is paid here. Without a layout nothing happens.
        foreach (var tile in HiddenPuzzleManager.CurrentLayout?.TilesWhere(content => content >= 0) ?? [])
            HiddenPuzzleUserData.RevealTile(tile);
    }

    [DebugOption(Category, "Reset Tutorial")]
    static void ResetTutorial() => HiddenPuzzleUserData.FtueSeen = false;

    /// <summary>
    /// Drops the manager's state first, because Initialize refuses to run again while a config is
    /// set.
    /// </summary>
    [DebugOption(Category, "Reload Config")]
    static void Reload() => HiddenPuzzleManager.ForceReinitialize(new KestraneHiddenPuzzleCallbacks());
}

using Kestrane.Game.Features.Events.HiddenTreasure;
using Kestrane.Game.Features.Events.HiddenTreasure.Screens;

namespace Kestrane.Game.Testing;

/// <summary>The game on a Monday, for a player who has reached the hidden treasure.</summary>
public static class TreasureStage
{
    public static HiddenBoardUI Board => Find.First<HiddenBoardUI>()!;

    public static Stage Start(int stageNumber = 1, int picks = 2, bool isNew = false)
    {
        var stage = WordStage.Start(level: 19).Until(() => HiddenPuzzleManager.IsInitialized);
        HiddenPuzzleUserData.FtueSeen = !isNew;
        SkipTo(stageNumber);
        HiddenPuzzleManager.AddPicks(picks - HiddenPuzzleManager.Picks);
        return stage;
    }

    public static void SkipTo(int stageNumber)
    {
        while (HiddenPuzzleManager.CurrentStageNumber < stageNumber)
            HiddenPuzzleUserData.AdvanceToNextStage();
        HiddenPuzzleManager.EnsureBoardLayout();
    }

    /// <summary>The tiles above the gems that fit a condition, or above any.</summary>
    public static int[] GemTiles(Func<int, bool>? fits = null) =>
        [.. HiddenPuzzleManager.CurrentLayout!.TilesWhere(gem => gem >= 0 && fits?.Invoke(gem) != false)];

    public static Stage OpenTreasure(this Stage stage)
    {
        HiddenPuzzlePopup.OpenIfReady();
        return stage.Seconds(0.5);
    }

    /// <summary>Taps tiles, each when all that the one before has set off is over.</summary>
    public static Stage Dig(this Stage stage, params int[] tiles)
    {
        foreach (var tile in tiles)
            stage.Tap($"Tile_{tile}").Seconds(1.3);
        return stage;
    }
}

using Kestrane.Game.Features.Events.HiddenTreasure.Host;
using Kestrane.Game.Features.Events.HiddenTreasure.Screens;
using Kestrane.Game.Dormant.Features.Events.HiddenTreasure.Screens;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.HiddenTreasure;

/// <summary>Lets developers dig without playing levels.</summary>
static class HiddenTreasureOptions
{
    const string Category = "Hidden Treasure";

    [DebugOption(Category, Min = 0, Step = 10)]
    static int Picks
    {
        get => SaveFileManager.IsLoaded ? HiddenPuzzleManager.Picks : 0;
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
        foreach (var tile in HiddenPuzzleManager.CurrentLayout?.TilesWhere(content => content >= 0) ?? [])
            HiddenPuzzleUserData.RevealTile(tile);
    }

    [DebugOption(Category, "Reset Tutorial")]
    static void ResetTutorial() => HiddenPuzzleUserData.FtueSeen = false;

    [DebugOption(Category, "Reload Config")]
    static void Reload() => HiddenPuzzleManager.ForceReinitialize(new KestraneHiddenPuzzleCallbacks());

    [GalleryPage("Gem row")]
    static void GemRow(Node page)
    {
        SKColor[] colors = [0xFFF8385E, 0xFF22CC7A, 0xFF2F9BFF, 0xFFFFB020];
        var frame = page.Panel(Top(200), (800, 300));
        frame.Add<RectMaskSwitcher>();
        var row = frame.Add<HiddenTreasureDisplayUI>();
        row.Setup(colors.Length);
        page.Button(Skin.Gold, "Next", Top(560), () =>
        {
            if (row.FoundCount < colors.Length)
                row.MarkTreasureFound(row.FoundCount, colors[row.FoundCount]);
            else
                row.Setup(colors.Length);
        });
    }
}

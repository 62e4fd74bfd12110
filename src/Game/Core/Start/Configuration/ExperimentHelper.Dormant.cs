using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Start.Configuration;

/// <content>The screens of the live events, which the game opens from their entries at home.</content>
public static partial class ExperimentHelper
{
    public static int GetUpdate2026Variant() =>
        QVGameManager.Available ? QVGameManager.Instance.GetExperimentValue(EXPERIMENT_2026_UPDATE) : 0;

    public static void OpenPremiumPass() => Open(EventType.BattlePass);

    public static bool ShouldShowPremiumPassEntry() => HasEntry(EventType.BattlePass);

    public static bool IsJigsawPuzzleAvailable() =>
        IsUpdate2026Enabled() && EventSystemManager.IsUnlocked(EventType.JigsawPuzzle)
        && EventSystemManager.IsEventActive(EventType.JigsawPuzzle);

    /// <summary>Whether it is available and its pictures are there.</summary>
    public static bool ShouldShowJigsawPuzzleEntry() => HasEntry(EventType.JigsawPuzzle);

    public static void OpenJigsawPuzzle() => Open(EventType.JigsawPuzzle);

    /// <summary>Whether the player may begin a cup, or has one.</summary>
    public static bool IsCupModeAvailable() => IsUpdate2026Enabled() && EventSystemManager.IsUnlocked(EventType.CupMode);

    /// <summary>Whether it is available and its pictures are there.</summary>
    public static bool ShouldShowCupModeEntry() => HasEntry(EventType.CupMode);

    public static void OpenCupMode() => Open(EventType.CupMode);

    /// <summary>Opens the album.</summary>
    public static void OpenStampCollection() => Open(EventType.StampCollection);

    static bool HasEntry(EventType type) => EntryOf(type)?.IsShown() == true;

    // Each event knows whether it may open, and waits for its pictures.
    static void Open(EventType type)
    {
        if (EntryOf(type) is { } entry)
            entry.Open();
        else
            Log.Info($"[ExperimentHelper] {type} not available");
    }

    static HomeEntry? EntryOf(EventType type) =>
        IsUpdate2026Enabled() ? Feature.All.FirstOrDefault(feature => feature.LiveEvent?.Type == type)?.HomeEntry : null;
}

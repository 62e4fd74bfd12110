using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Start.Configuration;

/// <summary>
/// Chooses between the game's two interfaces, and opens feature screens for callers that cannot reference them.
/// </summary>
public static class ExperimentHelper
{
    public const string EXPERIMENT_2026_UPDATE = "Update2026V1";

    /// <summary>Whether the player sees the new interface.</summary>
    public static bool IsUpdate2026Enabled()
    {
        if (QVGameManager.Available)
            return (PlayerOverrides.AppliedVariant ?? QVGameManager.Instance.GetExperimentValue(EXPERIMENT_2026_UPDATE)) == 1;
        Log.Warning("[ExperimentHelper] QVGameManager not available, defaulting to false");
        return false;
    }

    public static int GetUpdate2026Variant() =>
        QVGameManager.Available ? QVGameManager.Instance.GetExperimentValue(EXPERIMENT_2026_UPDATE) : 0;

    /// <summary>Shows how to play.</summary>
    public static void OpenHowToPlay() =>
        DialogController.Instance.ShowDialog(
            IsUpdate2026Enabled() ? DialogType.HowtoPlay2026 : DialogType.HowtoPlay, DialogShow.REPLACE_CURRENT);

    /// <summary>Whether a one-time starter pack is on offer.</summary>
    public static bool HasStarterPack() => CanOpen(Destination.StarterPack);

    /// <summary>Opens the starter pack offer.</summary>
    public static void OpenStarterPack(DialogShow show = DialogShow.REPLACE_CURRENT) =>
        DialogController.Instance.ShowDialog(IsUpdate2026Enabled() ? DialogType.StarterPack2026 : DialogType.StarterSale, show);

    public static void OpenDailyCheckIn()
    {
        if (IsUpdate2026Enabled())
            DialogController.Instance.ShowDialog(DialogType.DailyCheckIn, DialogShow.REPLACE_CURRENT);
        else
            Log.Info("[ExperimentHelper] Daily check-in not available - user not in Update2026 experiment");
    }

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

    /// <summary>Whether a feature currently provides the screen.</summary>
    public static bool CanOpen(Destination destination) => OpenerOf(destination) is not null;

    /// <summary>Opens a feature's screen; false when no feature has it for this player.</summary>
    public static bool TryOpen(Destination destination)
    {
        var opener = OpenerOf(destination);
        opener?.Open();
        return opener is not null;
    }

    /// <summary>The dialog for a player who has too few coins.</summary>
    public static DialogType ShopDialog => IsUpdate2026Enabled() ? DialogType.Shop2026 : DialogType.Shop;

    public static void OpenShop() => DialogController.Instance.ShowDialog(ShopDialog, DialogShow.REPLACE_CURRENT);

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

    static Opener? OpenerOf(Destination destination) =>
        Feature.All.SelectMany(feature => feature.Openers)
            .FirstOrDefault(opener => opener.Destination == destination && opener.IsAvailable());
}

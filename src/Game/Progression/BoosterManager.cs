using Kestrane.Game.Economy;
using Kestrane.Game.Startup;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Progression;

/// <summary>
/// The rules of the helpers: from which level on there is each, what it costs, and how a use is paid. The old interface has
/// only the first one, from the beginning and for coins alone.
/// </summary>
public static class BoosterManager
{
    const int ClassicCost = 240;
    const int ClassicFreeLevel = 18;

    /// <summary>Raised when a use was paid for.</summary>
    public static readonly Signal<BoosterType> OnBoosterUsed = new();

    /// <summary>Tells how many the player has of one from now on.</summary>
    public static readonly Signal<BoosterType, int> OnBoosterInventoryChanged = new();

    /// <summary>How many letters a wand shows.</summary>
    public static int WandLettersCount => Value("booster_wand_letters_count");

    static bool IsNew => ExperimentHelper.IsUpdate2026Enabled();

    /// <summary>In coins. The first hint of the old interface is free.</summary>
    public static int GetBoosterCost(BoosterType type) =>
        IsNew ? Value($"booster_{type}_cost") : WantsIntroduction(type) ? 0 : ClassicCost;

    /// <summary>The level that it comes with, counted from 0.</summary>
    public static int GetUnlockLevel(BoosterType type) => Value($"booster_{type}_unlock_level");

    /// <summary>How many the player can use without paying.</summary>
    public static int GetStock(BoosterType type) => IsNew ? BoosterPrefs.GetBoosterInventory(type) : 0;

    public static bool IsBoosterUnlocked(BoosterType type) =>
        IsNew ? Prefs.UnlockedLevel >= GetUnlockLevel(type) : type == BoosterType.Spatula;

    /// <summary>Whether the player sees it: also before its level, when they were given or bought some.</summary>
    public static bool ShouldShowBooster(BoosterType type) =>
        IsBoosterUnlocked(type) || GetStock(type) > BoosterPrefs.StartingStock;

    /// <summary>Whether it is time to show the player what it does.</summary>
    public static bool WantsIntroduction(BoosterType type) =>
        IsBoosterUnlocked(type)
        && !BoosterPrefs.HasSeenBoosterFtue(type)
        && (IsNew || Prefs.UnlockedLevel == ClassicFreeLevel);

    /// <summary>Notes that the player was shown it. The free hint of the old interface waits until it is used.</summary>
    public static void NoteIntroduction(BoosterType type)
    {
        if (!IsNew)
            return;
        BoosterPrefs.SetBoosterFtueSeen(type);
        BoosterReport.Introduce(type);
    }

    public static bool CanUse(BoosterType type) =>
        GetStock(type) > 0 || CurrencyController.GetBalance() >= GetBoosterCost(type);

    /// <summary>Pays for one use, from the stock or else with coins. False when the player has too few.</summary>
    public static bool TryUseBooster(BoosterType type)
    {
        var isFromStock = GetStock(type) > 0;
        var cost = isFromStock ? 0 : GetBoosterCost(type);
        if (isFromStock)
        {
            BoosterPrefs.AddBoosterInventory(type, -1);
        }
        else if (cost > 0 && !CurrencyController.DebitBalance(cost, skipAnalytics: IsNew))
        {
            BoosterReport.Fail(type);
            return false;
        }
        BoosterPrefs.IncrementLevelBoosterUsage(type);
        BoosterPrefs.SetBoosterFtueSeen(type);
        BoosterReport.Use(type, cost);
        OnBoosterUsed.Raise(type);
        if (isFromStock)
            NotifyInventoryChanged(type);
        return true;
    }

    /// <summary>To be called by whoever gives the player some.</summary>
    public static void NotifyInventoryChanged(BoosterType type) =>
        OnBoosterInventoryChanged.Raise(type, BoosterPrefs.GetBoosterInventory(type));

    static int Value(string key) => QVGameManager.Instance.Configuration.Get<int>(key.ToLowerInvariant());
}

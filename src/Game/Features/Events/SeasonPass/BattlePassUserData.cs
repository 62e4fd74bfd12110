using System.Runtime.CompilerServices;
using Kestrane.Game.Core.LiveEvents.Schedules;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass;

/// <summary>The player's progress in the season pass, as the save file holds it.</summary>
public static partial class BattlePassUserData
{
    public const string FILE_NAME = "battle_pass";

    static readonly PerGame<SaveList<int>> claimedFree = new(() => new("bp_claimedFreeTiers", FILE_NAME));
    static readonly PerGame<SaveList<int>> claimedPremium = new(() => new("bp_claimedPremiumTiers", FILE_NAME));

    // All but the lifetime counters.
    static readonly PerGame<PeriodProgress> seasons = new(() => new(
        FILE_NAME, "bp_", () => new(IdOf(CurrentSeasonId, CurrentCycleYear), SeasonStartedTicks, IsUntouched),
        "currentSeasonId", "currentCycleYear", "seasonStartedTicks", "hasPremiumPass", "premiumPurchasedTicks", "totalPoints",
        "currentTier", "highestTierReached", "claimedFreeTiers", "claimedPremiumTiers", "dailyPointsEarned",
        "lastDailyResetDate", "bonusBankPoints", "bonusBankCoinsClaimed", "seenPassUnlockAnim", "seenTierUnlockAnimTier"));

    /// <summary>The season that all this belongs to; empty before the first.</summary>
    public static string CurrentSeasonId { get => Get<string>() ?? ""; set => Set(value); }

    /// <summary>
    /// The year in which that season began. Progress from before it was stored joins the year that it began in.
    /// </summary>
    public static int CurrentCycleYear
    {
        get
        {
            if (Get<int>() == 0 && CurrentSeasonId != "")
                Set((SeasonStartedTicks > 0 ? new DateTime(SeasonStartedTicks) : GameTime.UtcNow).Year);
            return Get<int>();
        }
        set => Set(value);
    }

    public static long SeasonStartedTicks { get => Get<long>(); set => Set(value); }

    public static bool HasPremiumPass { get => Get<bool>(); set => Set(value); }

    public static long PremiumPurchasedTicks { get => Get<long>(); set => Set(value); }

    public static int TotalPoints { get => Get<int>(); set => Set(value); }

    /// <summary>How many tiers are reached.</summary>
    public static int CurrentTier { get => Get<int>(); set => Set(value); }

    public static int HighestTierReached { get => Get<int>(); set => Set(value); }

    public static SaveList<int> ClaimedFreeTiers => claimedFree.Value;

    public static SaveList<int> ClaimedPremiumTiers => claimedPremium.Value;

    public static int DailyPointsEarned { get => Get<int>(); set => Set(value); }

    public static string LastDailyResetDate { get => Get<string>() ?? ""; set => Set(value); }

    /// <summary>Points that came after the last tier was reached.</summary>
    public static int BonusBankPoints { get => Get<int>(); set => Set(value); }

    public static int BonusBankCoinsClaimed { get => Get<int>(); set => Set(value); }

    public static int TotalPointsEarnedLifetime
    {
        get => Get<int>("TotalPointsLifetime");
        set => Set(value, "TotalPointsLifetime");
    }

    public static int TotalTiersSkipped { get => Get<int>(); set => Set(value); }

    public static int PassCompletedCount { get => Get<int>(); set => Set(value); }

    public static int LastViewedTier { get => Get<int>(); set => Set(value); }

    public static bool SeenPassUnlockAnim { get => Get<bool>(); set => Set(value); }

    public static int SeenTierUnlockAnimTier { get => Get<int>(); set => Set(value); }

    /// <summary>Whether nothing was earned, bought or claimed in this season.</summary>
    public static bool IsUntouched =>
        TotalPoints < 1 && !HasPremiumPass && ClaimedFreeTiers.Count + ClaimedPremiumTiers.Count == 0;

    /// <summary>False while a clock that runs behind names a season before the player's.</summary>
    public static bool MayStartSeason(string seasonId, int cycleYear) => seasons.Value.MayTurnTo(IdOf(seasonId, cycleYear));

    /// <summary>
    /// Clears all but the lifetime counters, unless the record belongs to this season already, or did so before.
    /// </summary>
    public static void StartSeason(string seasonId, int cycleYear, BattlePassConfig? config = null)
    {
        var now = GameTime.UtcNow.Ticks;
        var wasPaidAhead = HasPremiumPass && PremiumPurchasedTicks > now;
        seasons.Value.TurnTo(IdOf(seasonId, cycleYear), () =>
        {
            ClearSeason();
            (CurrentSeasonId, CurrentCycleYear, SeasonStartedTicks) = (seasonId, cycleYear, now);
            HighestTierReached = CurrentTier = config?.GetTierFromPoints(0) ?? 0;
        });
        ReloadFromSave();

        // What was bought while the clock ran ahead was meant for the season that the player comes back to.
        if (wasPaidAhead && !HasPremiumPass)
            (HasPremiumPass, PremiumPurchasedTicks) = (true, now);
    }

    public static void ResetAllData()
    {
        ClearSeason();
        (CurrentSeasonId, CurrentCycleYear, SeasonStartedTicks) = ("", 0, 0);
        TotalPointsEarnedLifetime = TotalTiersSkipped = PassCompletedCount = LastViewedTier = 0;
    }

    public static void ReloadFromSave()
    {
        ClaimedFreeTiers.ForceReload();
        ClaimedPremiumTiers.ForceReload();
    }

    static void ClearSeason()
    {
        HasPremiumPass = SeenPassUnlockAnim = false;
        PremiumPurchasedTicks = TotalPoints = CurrentTier = HighestTierReached = SeenTierUnlockAnimTier = 0;
        DailyPointsEarned = BonusBankPoints = BonusBankCoinsClaimed = 0;
        LastDailyResetDate = "";
        ClaimedFreeTiers.Clear();
        ClaimedPremiumTiers.Clear();
    }

    static string IdOf(string seasonId, int cycleYear) => seasonId == "" ? "" : $"{seasonId}/{cycleYear}";

    static T? Get<T>([CallerMemberName] string name = "") => SaveFileManager.Get<T>(KeyOf(name), default, FILE_NAME);

    static void Set<T>(T value, [CallerMemberName] string name = "") => SaveFileManager.Set(KeyOf(name), value, FILE_NAME);

    // Saves hold TotalPoints as "bp_totalPoints", so a property that is renamed must pass its old name.
    static string KeyOf(string name) => $"bp_{char.ToLowerInvariant(name[0])}{name[1..]}";
}

using Kestrane.Game.Core.Events.LiveEvents.Schedules;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass;

/// <summary>The player's progress in the season pass, as the save file holds it.</summary>
public static partial class BattlePassUserData
{
    public const string FILE_NAME = "battle_pass";

    static readonly PerGame<SaveList<int>> claimedFree = new(() => new("bp_claimedFreeTiers", FILE_NAME));
    static readonly PerGame<SaveList<int>> claimedPremium = new(() => new("bp_claimedPremiumTiers", FILE_NAME));

    static readonly PerGame<PeriodProgress> seasons = new(() => new(
        FILE_NAME, "bp_keptPeriods", () => new(IdOf(CurrentSeasonId, CurrentCycleYear), SeasonStartedTicks, IsUntouched),
        key => key is "bp_totalPointsLifetime" or "bp_totalTiersSkipped" or "bp_passCompletedCount" or "bp_lastViewedTier"));

    /// <summary>The season that all this belongs to; empty before the first.</summary>
    public static string CurrentSeasonId
    {
        get => Get<string>("bp_currentSeasonId") ?? "";
        set => Set("bp_currentSeasonId", value);
    }

    /// <summary>
    /// The year in which that season began. Progress from before it was stored joins the year that it began in.
    /// </summary>
    public static int CurrentCycleYear
    {
        get
        {
            if (Get<int>("bp_currentCycleYear") == 0 && CurrentSeasonId != "")
                Set("bp_currentCycleYear", (SeasonStartedTicks > 0 ? new DateTime(SeasonStartedTicks) : GameTime.UtcNow).Year);
            return Get<int>("bp_currentCycleYear");
        }
        set => Set("bp_currentCycleYear", value);
    }

    public static long SeasonStartedTicks
    {
        get => Get<long>("bp_seasonStartedTicks");
        set => Set("bp_seasonStartedTicks", value);
    }

    public static bool HasPremiumPass { get => Get<bool>("bp_hasPremiumPass"); set => Set("bp_hasPremiumPass", value); }

    public static long PremiumPurchasedTicks
    {
        get => Get<long>("bp_premiumPurchasedTicks");
        set => Set("bp_premiumPurchasedTicks", value);
    }

    public static int TotalPoints { get => Get<int>("bp_totalPoints"); set => Set("bp_totalPoints", value); }

    /// <summary>How many tiers are reached.</summary>
    public static int CurrentTier { get => Get<int>("bp_currentTier"); set => Set("bp_currentTier", value); }

    public static int HighestTierReached { get => Get<int>("bp_highestTierReached"); set => Set("bp_highestTierReached", value); }

    public static SaveList<int> ClaimedFreeTiers => claimedFree.Value;

    public static SaveList<int> ClaimedPremiumTiers => claimedPremium.Value;

    public static int DailyPointsEarned { get => Get<int>("bp_dailyPointsEarned"); set => Set("bp_dailyPointsEarned", value); }

    public static string LastDailyResetDate
    {
        get => Get<string>("bp_lastDailyResetDate") ?? "";
        set => Set("bp_lastDailyResetDate", value);
    }

    /// <summary>Points that came after the last tier was reached.</summary>
    public static int BonusBankPoints { get => Get<int>("bp_bonusBankPoints"); set => Set("bp_bonusBankPoints", value); }

    public static int BonusBankCoinsClaimed
    {
        get => Get<int>("bp_bonusBankCoinsClaimed");
        set => Set("bp_bonusBankCoinsClaimed", value);
    }

    public static int TotalPointsEarnedLifetime
    {
        get => Get<int>("bp_totalPointsLifetime");
        set => Set("bp_totalPointsLifetime", value);
    }

    public static int TotalTiersSkipped { get => Get<int>("bp_totalTiersSkipped"); set => Set("bp_totalTiersSkipped", value); }

    public static int PassCompletedCount { get => Get<int>("bp_passCompletedCount"); set => Set("bp_passCompletedCount", value); }

    public static int LastViewedTier { get => Get<int>("bp_lastViewedTier"); set => Set("bp_lastViewedTier", value); }

    public static bool SeenPassUnlockAnim
    {
        get => Get<bool>("bp_seenPassUnlockAnim");
        set => Set("bp_seenPassUnlockAnim", value);
    }

    public static int SeenTierUnlockAnimTier
    {
        get => Get<int>("bp_seenTierUnlockAnimTier");
        set => Set("bp_seenTierUnlockAnimTier", value);
    }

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
            (CurrentSeasonId, CurrentCycleYear, SeasonStartedTicks) = (seasonId, cycleYear, now);
            HighestTierReached = CurrentTier = config?.GetTierFromPoints(0) ?? 0;
        });

        // What was bought while the clock ran ahead was meant for the season that the player comes back to.
        if (wasPaidAhead && !HasPremiumPass)
            (HasPremiumPass, PremiumPurchasedTicks) = (true, now);
    }

    public static void ResetAllData()
    {
        seasons.Value.Clear();
        TotalPointsEarnedLifetime = TotalTiersSkipped = PassCompletedCount = LastViewedTier = 0;
    }

    static string IdOf(string seasonId, int cycleYear) => seasonId == "" ? "" : $"{seasonId}/{cycleYear}";

    static T? Get<T>(string key) => SaveFileManager.Get<T>(key, default, FILE_NAME);

    static void Set<T>(string key, T value) => SaveFileManager.Set(key, value, FILE_NAME);
}

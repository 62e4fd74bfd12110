/*
 * Keeps the player's place in the check-in, decides when a reward is due and pays it. The wait
 * counts from the last claim or, before any claim, from the time that Initialize stores.
 * ClaimReward checks the feature switch and then calls PayReward, which the classic panel uses
 * directly. The automatic popup passes the same checks twice: before it is queued and when its
 * turn comes. Day, round and times live in QVPrefs, while the table and the session flags are held
 * per game.
 */
using System.Globalization;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Features.DailyCheckIn;

/// <summary>A cycle of days with growing coin rewards, one for every 24 hours. It waits for a player who stays away.</summary>
public static partial class DailyCheckInManager
{
    const string DayKey = "DailyCheckIn_CurrentDay";
    const string RoundKey = "DailyCheckIn_Round";
    const string LastClaimKey = "DailyCheckIn_LastClaimTicks";
    const string FirstSeenKey = "DailyCheckIn_FirstSeenTicks";
    /// <summary>
    /// Applies to main and secondary amounts alike: 50 in the table pays 120 coins.
    /// </summary>
    const float RewardMultiplier = 2.4f;
    const string NoBoosters = "0_0_0_0_0";

    static readonly PerGame<DailyCheckInRewards> table = new(DailyCheckInRewards.LoadRewardsConfig);
    static readonly PerGame<bool> dialogShownThisSession = new(() => false);
    static readonly PerGame<bool> isInitialized = new(() => false);

    public static readonly Signal<int, DailyCheckInRewardInfo> OnRewardClaimed = new();

    public static bool IsFeatureEnabled => QVGameManager.Available && ExperimentHelper.IsUpdate2026Enabled();

    public static int TotalDays => table.Value.cycleDays;

    /// <summary>The day whose reward is next, from 1. It stays within the table, which may have become shorter.</summary>
    public static int CurrentDay
    {
        // A stored 7 reads as 5 under a table of five days; the stored number itself changes only
        // with the next write.
        get => Math.Clamp(QVPrefs.GetInt(DayKey, 1), 1, TotalDays);
        set => QVPrefs.SetInt(DayKey, Math.Clamp(value, 1, TotalDays));
    }

    public static int CurrentRound { get => QVPrefs.GetInt(RoundKey, 1); set => QVPrefs.SetInt(RoundKey, value); }

    public static long LastClaimTicks { get => ReadTicks(LastClaimKey); set => WriteTicks(LastClaimKey, value); }

    public static long FirstSeenTicks { get => ReadTicks(FirstSeenKey); set => WriteTicks(FirstSeenKey, value); }

    public static DailyCheckInProgress Progress
    {
        get => new(CurrentDay, LastClaimTicks, CurrentRound);
        // Goes through the three setters one after another, each with its own key, so a caller
        // that needs them saved together must wrap this in a transaction, as PayReward does.
        private set => (CurrentDay, LastClaimTicks, CurrentRound) = value;
    }

    /// <summary>Starts the wait for the first reward, if it has not begun.</summary>
    public static void Initialize()
    {
        if (FirstSeenTicks == 0)
        {
            FirstSeenTicks = ClockHistory.Mark();
            Log.Info($"[DailyCheckIn] Recorded first seen time: {GameTime.UtcNow}");
        }

        // The flag only limits the log line to one; the first-seen time above is checked on each
        // call.
        if (isInitialized.Value)
            return;
        isInitialized.Value = true;
        Log.Info($"[DailyCheckIn] Initialized. Current day: {CurrentDay}, Round: {CurrentRound}, "
            + $"Feature enabled: {IsFeatureEnabled}");
    }

    /// <summary>Whether a reward waits, in either interface.</summary>
    public static bool IsRewardDue => GetTimeUntilNextReward() == TimeSpan.Zero;

    public static bool IsRewardAvailable() => IsFeatureEnabled && IsRewardDue;

    /// <summary>
    /// A claim 20 hours ago leaves 4 hours, and one of 24 hours or more leaves zero. With neither
    /// time stored the answer is a full day, so nothing is due before Initialize has run.
    /// </summary>
    public static TimeSpan GetTimeUntilNextReward()
    {
        var (since, day) = (LastClaimTicks != 0 ? LastClaimTicks : FirstSeenTicks, TimeSpan.FromDays(1));
        // The "is var" pattern always matches and merely names the time passed, so the last branch
        // is taken only when there is no starting time.
        return since != 0 && ClockHistory.Since(since) is var waited ? waited < day ? day - waited : TimeSpan.Zero : day;
    }

    /// <summary>Null, with a line in the log, where the table has a gap.</summary>
    public static DailyCheckInRewardInfo? GetRewardForDay(int day)
    {
        day = Math.Clamp(day, 1, TotalDays);
        // The list cannot be null here, because LoadRewardsConfig returns only tables with
        // entries. A null entry is skipped, and of two entries for one day the first wins.
        var reward = table.Value.rewards!.Find(entry => entry?.day == day);
        if (reward is null)
            Log.Error($"[DailyCheckIn] No reward found for day {day}");
        return reward;
    }

    public static DailyCheckInRewardInfo? GetCurrentRewardInfo() => GetRewardForDay(CurrentDay);

    /// <summary>The coins that an amount of the table pays.</summary>
    public static int GetMultipliedAmount(int baseAmount) => (int)Math.Round((double)(baseAmount * RewardMultiplier));

    /// <summary>
    /// Wraps after the last day: in a cycle of seven, 6 leads to 7 and 7 to 1.
    /// </summary>
    public static int GetNextDay(int currentDay) => currentDay % TotalDays + 1;

    public static bool ClaimReward()
    {
        if (!IsRewardAvailable())
        {
            Log.Info(IsFeatureEnabled ? "[DailyCheckIn] Reward not available yet" : "[DailyCheckIn] Feature not enabled");
            return false;
        }

        // PayReward returns nothing, so a gap in the table has to be caught here for the caller to
        // learn that no reward was paid.
        if (GetCurrentRewardInfo() is null)
            return false;
        PayReward();
        return true;
    }

    /// <summary>Pays the reward that is due, once.</summary>
    public static void PayReward()
    {
        if (!IsRewardDue || GetCurrentRewardInfo() is not { } reward)
            return;
        // Read before the payment moves them on, since the analytics, the log and the signal
        // report the day that was claimed.
        var (day, _, round) = Progress;
        var next = GetNextDay(day);
        // Coins and progress belong in one transaction: with the coins saved but not the claim
        // time, the same reward could be taken again.
        SaveTransaction.Run(() =>
        {
            GrantReward(reward);
            // A next day lower than this one means that the cycle has wrapped, so day 7 of round 2
            // leads to day 1 of round 3.
            Progress = new(next, ClockHistory.Mark(), next < day ? round + 1 : round);
        });
        TrackRewardClaimed(day, round, reward);
        Log.Info($"[DailyCheckIn] Claimed day {day} (round {round}) reward. Next day: {CurrentDay}");
        OnRewardClaimed.Raise(day, reward);
    }

    public static void OpenDailyCheckInDialog()
    {
        if (IsFeatureEnabled)
            Initialize();
        ExperimentHelper.OpenDailyCheckIn();
    }

    /// <summary>
    /// Opens the dialog by itself when a reward waits, once in a run and not for a player in the first two levels.
    /// </summary>
    public static void TryShowAutoPopup(bool fromLevelComplete)
    {
        Initialize();
        Log.Info($"[DailyCheckIn] TryShowAutoPopup called. IsFeatureEnabled={IsFeatureEnabled}, "
            + $"_dialogShownThisSession={dialogShownThisSession.Value}, IsRewardAvailable={IsRewardAvailable()}, "
            + $"unlockedLevel={Prefs.UnlockedLevel}, fromLevelComplete={fromLevelComplete}");
        // The popup that follows a completed level is exempt from this check.
        var isNewcomer = !fromLevelComplete && Prefs.UnlockedLevel <= 1;
        if ((AutoPopupObstacle() ?? (isNewcomer ? "FTUE not completed" : null)) is { } obstacle)
            Log.Info($"[DailyCheckIn] Auto-popup skipped - {obstacle}");
        else
            PopupQueue.Add(PopupTurn.CheckIn, ShowAutoPopupWhenReady);
    }

    static void GrantReward(DailyCheckInRewardInfo reward)
    {
        var (before, coins) = (CurrencyController.GetBalance(), GetMultipliedAmount(reward.amount));
        CurrencyController.CreditBalance(coins);
        Log.Info($"[DailyCheckIn] Granted {coins} coins (base {reward.amount} x {RewardMultiplier}). "
            + $"Balance: {before} -> {CurrencyController.GetBalance()}");
        if (!reward.HasSecondaryReward)
            return;
        // Multiplied and rounded apart from the main amount, just as CoinsOf does, so that the
        // total shown equals the total paid.
        CurrencyController.CreditBalance(GetMultipliedAmount(reward.secondaryAmount));
        Log.Info($"[DailyCheckIn] Granted secondary {GetMultipliedAmount(reward.secondaryAmount)} coins");
    }

    /// <summary>
    /// Must run after the payment, for the balance it reports is to include the new coins.
    /// </summary>
    static void TrackRewardClaimed(int day, int round, DailyCheckInRewardInfo reward) =>
        GameAnalyticsEvents.SendSearchCurrencyGrantDailyCheckIn(
            $"{day}", $"{round}", NoBoosters, Prefs.UnlockedLevel, CurrencyController.GetBalance(),
            GetMultipliedAmount(reward.amount));

    static string? AutoPopupObstacle() =>
        !IsFeatureEnabled ? "feature not enabled"
        : dialogShownThisSession.Value ? "already shown in this run"
        : !IsRewardAvailable() ? "no reward available"
        : null;

    static void ShowAutoPopupWhenReady()
    {
        // The popup may have waited in the queue while the reward was claimed or the dialog shown,
        // so the obstacles are checked again.
        if (AutoPopupObstacle() is not null)
            return;
        // Set before the dialog opens, so that another queued turn finds it and stops.
        dialogShownThisSession.Value = true;
        OpenDailyCheckInDialog();
    }

    /// <summary>
    /// A missing or unreadable number, or one beyond what a DateTime can hold, reads as 0, which
    /// the callers take to mean never.
    /// </summary>
    static long ReadTicks(string key) =>
        long.TryParse(QVPrefs.GetString(key, "0"), CultureInfo.InvariantCulture, out var ticks)
            && ticks <= DateTime.MaxValue.Ticks ? ticks : 0;

    static void WriteTicks(string key, long ticks) => QVPrefs.SetString(key, ticks.ToString(CultureInfo.InvariantCulture));
}

using System.Globalization;
using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.Features.DailyCheckIn;

/// <summary>A cycle of days with growing coin rewards, one for every 24 hours. It waits for a player who stays away.</summary>
public static class DailyCheckInManager
{
    const string DayKey = "DailyCheckIn_CurrentDay";
    const string RoundKey = "DailyCheckIn_Round";
    const string LastClaimKey = "DailyCheckIn_LastClaimTicks";
    const string FirstSeenKey = "DailyCheckIn_FirstSeenTicks";
    const float RewardMultiplier = 2.4f;
    const string NoBoosters = "0_0_0_0_0";

    static readonly PerGame<DailyCheckInRewards> table = new(DailyCheckInRewards.Load);
    static readonly PerGame<bool> dialogShownThisSession = new(() => false);

    public static readonly Signal<int, DailyCheckInRewardInfo> OnRewardClaimed = new();

    public static bool IsFeatureEnabled => QVGameManager.Available && ExperimentHelper.IsUpdate2026Enabled();

    public static int TotalDays => table.Value.cycleDays;

    /// <summary>The day whose reward is next, from 1. It stays within the table, which may have become shorter.</summary>
    public static int CurrentDay
    {
        get => Math.Clamp(QVPrefs.GetInt(DayKey, 1), 1, TotalDays);
        set => QVPrefs.SetInt(DayKey, Math.Clamp(value, 1, TotalDays));
    }

    public static int CurrentRound { get => QVPrefs.GetInt(RoundKey, 1); set => QVPrefs.SetInt(RoundKey, value); }

    public static long LastClaimTicks { get => ReadTicks(LastClaimKey); set => WriteTicks(LastClaimKey, value); }

    public static long FirstSeenTicks { get => ReadTicks(FirstSeenKey); set => WriteTicks(FirstSeenKey, value); }

    /// <summary>Starts the wait for the first reward, if it has not begun.</summary>
    public static void Initialize()
    {
        if (FirstSeenTicks == 0)
            FirstSeenTicks = GameTime.UtcNow.Ticks;
    }

    public static bool IsRewardAvailable() => IsFeatureEnabled && GetTimeUntilNextReward() == TimeSpan.Zero;

    public static TimeSpan GetTimeUntilNextReward()
    {
        var since = LastClaimTicks != 0 ? LastClaimTicks : FirstSeenTicks;
        return TimeSpan.FromTicks(
            since == 0 ? TimeSpan.TicksPerDay : Math.Max(0, since + TimeSpan.TicksPerDay - GameTime.UtcNow.Ticks));
    }

    /// <summary>Null, with a line in the log, where the table has a gap.</summary>
    public static DailyCheckInRewardInfo? GetRewardForDay(int day)
    {
        day = Math.Clamp(day, 1, TotalDays);
        var reward = table.Value.rewards!.Find(entry => entry?.day == day);
        if (reward is null)
            Log.Error($"[DailyCheckIn] No reward found for day {day}");
        return reward;
    }

    /// <summary>The coins that an amount of the table pays.</summary>
    public static int GetMultipliedAmount(int baseAmount) => (int)Math.Round((double)(baseAmount * RewardMultiplier));

    public static int GetNextDay(int currentDay) => currentDay % TotalDays + 1;

    public static bool ClaimReward()
    {
        var (day, round, balance) = (CurrentDay, CurrentRound, CurrencyController.GetBalance());
        if (!IsRewardAvailable() || GetRewardForDay(day) is not { } reward)
            return false;

        SaveTransaction.Run(() =>
        {
            GrantReward(reward);
            (LastClaimTicks, CurrentDay) = (GameTime.UtcNow.Ticks, GetNextDay(day));
            if (CurrentDay < day)
                CurrentRound++;
        });
        GameAnalyticsEvents.SendSearchCurrencyGrantDailyCheckIn(
            $"{day}", $"{round}", NoBoosters, Prefs.UnlockedLevel, CurrencyController.GetBalance(),
            CurrencyController.GetBalance() - balance);
        Log.Info($"[DailyCheckIn] Claimed day {day} (round {round}) reward. Next day: {CurrentDay}");
        OnRewardClaimed.Raise(day, reward);
        return true;
    }

    public static void OpenDailyCheckInDialog()
    {
        if (!IsFeatureEnabled)
        {
            Log.Info("[ExperimentHelper] Daily check-in not available - user not in Update2026 experiment");
            return;
        }

        Initialize();
        DialogController.Instance.ShowDialog(DialogType.DailyCheckIn, DialogShow.REPLACE_CURRENT);
    }

    /// <summary>
    /// Opens the dialog by itself when a reward waits, once in a run and not for a player in the first two levels.
    /// </summary>
    public static void TryShowAutoPopup(bool fromLevelComplete)
    {
        Initialize();
        if (IsDue() && (fromLevelComplete || Prefs.UnlockedLevel > 1))
            PopupQueue.Add(PopupTurn.CheckIn, Show);

        static bool IsDue() => !dialogShownThisSession.Value && IsRewardAvailable();

        static void Show()
        {
            if (!IsDue())
                return;

            dialogShownThisSession.Value = true;
            OpenDailyCheckInDialog();
        }
    }

    internal static void GrantReward(DailyCheckInRewardInfo reward)
    {
        CurrencyController.CreditBalance(GetMultipliedAmount(reward.amount));
        if (reward.HasSecondaryReward)
            CurrencyController.CreditBalance(GetMultipliedAmount(reward.secondaryAmount));
    }

    internal static void ResetProgress() =>
        (CurrentDay, CurrentRound, LastClaimTicks, FirstSeenTicks, dialogShownThisSession.Value) = (1, 1, 0, 0, false);

    static long ReadTicks(string key) =>
        long.TryParse(QVPrefs.GetString(key, "0"), CultureInfo.InvariantCulture, out var ticks)
            && ticks <= DateTime.MaxValue.Ticks ? ticks : 0;

    static void WriteTicks(string key, long ticks) => QVPrefs.SetString(key, ticks.ToString(CultureInfo.InvariantCulture));
}

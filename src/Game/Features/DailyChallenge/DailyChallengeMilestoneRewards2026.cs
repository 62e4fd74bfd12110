/*
 * Pays coins for the number of daily puzzles won in a month, each milestone once. The check
 * compares the won days with the month's milestones, then credits the coins and marks the claim in
 * one save transaction. The marks live in QVPrefs, under a key made of day count, month and year.
 */
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Features.DailyChallenge;

/// <summary>Pays for ten, twenty and all days of a month.</summary>
public static class DailyChallengeMilestoneRewards2026
{
    /// <summary>The lowest first.</summary>
    public static Milestone[] Of(int month, int year) =>
        [new("Bronze", 10, 180), new("Silver", 20, 240), new("Gold", DateTime.DaysInMonth(year, month), 360)];

    public static bool IsMilestoneClaimed(int numDays, int month, int year) =>
        QVPrefs.GetInt(GetMilestoneKey(numDays, month, year)) == 1;

    /// <summary>Grants the highest milestone that is reached and unpaid, and only that one; null when there is none.</summary>
    public static Milestone? CheckAndGrantMilestoneRewards(int month, int year)
    {
        if (!ExperimentHelper.IsUpdate2026Enabled())
            return null;

        var won = CalendarIOManager.GetCompletedDays(month, year);
        // The list ascends, so the last match is the highest. With 20 wins and nothing paid this
        // finds Silver, and a second call would find Bronze.
        var due = Array.FindLast(Of(month, year), each => won >= each.NumDays && !IsMilestoneClaimed(each.NumDays, month, year));
        if (due is not null)
            SaveTransaction.Run(() => GrantMilestoneReward(due, month, year));
        return due;
    }

    /// <summary>
    /// The format must stay as it is, or milestones already paid would count as unclaimed.
    /// </summary>
    static string GetMilestoneKey(int numDays, int month, int year) => $"dc_milestone_{numDays}_{month}_{year}";

    static void SetMilestoneClaimed(int numDays, int month, int year) => QVPrefs.SetInt(GetMilestoneKey(numDays, month, year), 1);

    static void GrantMilestoneReward(Milestone milestone, int month, int year)
    {
        var (name, days, coins) = milestone;
        // Read before the credit, because the event reports the balance without the reward.
        var balance = CurrencyController.GetBalance();
        CurrencyController.CreditBalance(coins);
        GameAnalyticsEvents.SendSearchDailyChallengeMilestone(name, Prefs.UnlockedLevel, balance, coins);
        SetMilestoneClaimed(days, month, year);
        Log.Info($"[MilestoneRewards] Granted {coins} coins for {name} milestone ({days} days in {month}/{year})");
    }
}

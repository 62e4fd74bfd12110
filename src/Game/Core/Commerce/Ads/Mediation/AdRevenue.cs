/*
 * Keeps two running sums of ad revenue in dollars: one that is cleared when it is reported, and
 * one that only grows. AdReports calls Add for each paid impression, and the listener calls
 * ReportMilestones when the SDK has started, so a milestone passed during play waits for the next
 * start.
 */
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Commerce.Ads.Mediation;

/// <summary>Sums up what ads earn, and tells the attribution partner at the start of the mediation service.</summary>
static class AdRevenue
{
    const string UnreportedKey = "applovinTotalAdRevenue";
    const string LifetimeKey = "applovinTotalLTV";

    static readonly int[] milestoneCents = [25, 50, 100, 150, 200, 300];

    public static void Add(double dollars)
    {
        QVPrefs.Increment(UnreportedKey, (float)dollars);
        QVPrefs.Increment(LifetimeKey, (float)dollars);
    }

    public static void ReportMilestones()
    {
        var game = QVGameManager.Instance;
        if (!game.SendAdRevenueEventToAttributionPartner)
            return;

        if (QVPrefs.GetFloat(UnreportedKey) is var total && total > game.AdRevenueEventThreshold)
        {
            new PlayerStat(useDefaultValues: true) { price = total, currency = "USD" }.SendEvent("Start Trial");
            QVPrefs.SetFloat(UnreportedKey, 0);
        }

        // A lifetime sum of 1.20 dollars passes 25, 50 and 100 cents but not 150. The stored flag
        // of each milestone keeps it from being sent again.
        foreach (var cents in milestoneCents.Where(cents => QVPrefs.GetFloat(LifetimeKey) > cents / 100f))
            CheckAndSendLTVEvent(cents);
    }

    static void CheckAndSendLTVEvent(int cents)
    {
        var sentKey = $"{cents}ltvsent";
        if (QVPrefs.GetInt(sentKey) != 0)
            return;
        new PlayerStat(useDefaultValues: true).SendEvent($"ltv_{cents}");
        QVPrefs.SetInt(sentKey, 1);
    }
}

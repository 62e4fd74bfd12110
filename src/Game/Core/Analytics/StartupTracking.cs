/*
 * Logs how long the steps of a start take, and sends an event when the start drags on. The caller
 * marks the beginning of the start, of Firebase and of attribution; each mark keeps a reading of
 * Time.SinceStart, and the matching completion logs the seconds since then. A mark must therefore
 * be set before its completion is reported. The two static reports use none of these marks, since
 * their callers hand in what they tell.
 */
using System.Globalization;

namespace Kestrane.Game.Core.Analytics;

/// <summary>Measures how long the game takes to start, and which service takes how much of that.</summary>
public sealed class StartupTracking : AbstractSingleton<StartupTracking>
{
    const int StagesInFirstField = 10;

    double start;
    double startOfFirebase;
    double startOfAttribution;

    /// <summary>Reports a start that takes too long, with the seconds of each stage.</summary>
    public static void SendTooLongStartupEvent(IReadOnlyList<float> elapsedPerStage, float totalElapsed)
    {
        Log.Warning($"[Startup] {totalElapsed:F1}s, and no end in sight");
        new PlayerStat
        {
            // With 12 stages, the first ten go into type and the last two into type_2, in their
            // order.
            type = Join(elapsedPerStage.Take(StagesInFirstField)),
            type_2 = Join(elapsedPerStage.Skip(StagesInFirstField)),
        }.SendEvent("delayed_startup");

        // The invariant culture keeps a point as the decimal sign, so 1.5 and 0.25 become
        // "1.50_0.25" on any device.
        static string Join(IEnumerable<float> seconds) =>
            string.Join('_', seconds.Select(each => each.ToString("F2", CultureInfo.InvariantCulture)));
    }

    public static void SetDeviceExclusionReason(DeviceExclusionReason reason) =>
        Log.Info($"Startup tracking - Set DeviceExclusion Reason {reason}");

    public void BeginStartup() => start = Time.SinceStart;

    public void FirebaseStart() => startOfFirebase = Time.SinceStart;

    public void FirebaseComplete(bool success) => Note($"Firebase complete : {success}", startOfFirebase);

    public void AttributionPartnerStart() => startOfAttribution = Time.SinceStart;

    public void AttributionPartnerStartupComplete() => Note("attribution complete", startOfAttribution);

    /// <summary>
    /// Consent has no mark of its own, so its time counts from BeginStartup and includes whatever
    /// ran before it.
    /// </summary>
    public void UMPConsentComplete(bool complete) => Note($"UMPConsent complete : {complete}", start);

    public void EndStartup(bool offlineMode) => Note($"Scene load complete{(offlineMode ? ", offline" : "")}", start);

    static void Note(string what, double since) =>
        Log.Info($"Startup tracking - {what} ({Time.SinceStart - since:F2}s)");
}

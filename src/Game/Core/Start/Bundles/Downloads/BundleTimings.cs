/*
 * Turns readings of Time.SinceStart into a text report. Construction fixes the moment from which
 * the total and the percentages are measured. Callers put BeginPhase and EndPhase around a phase,
 * in that order, and pass Add the reading taken when a bundle's load began. Summary and
 * OfflineSummary then hand their own head lines to Report, which appends the bundles, slowest
 * first.
 */
namespace Kestrane.Game.Core.Start.Bundles.Downloads;

/// <summary>Measures one start-up attempt and writes its summary for the log.</summary>
sealed class BundleTimings
{
    readonly double start = Time.SinceStart;
    readonly Dictionary<string, (double Seconds, bool WasCached)> bundles = [];
    readonly List<(string Name, double Seconds, string Note)> phases = [];
    double phaseStart = Time.SinceStart;

    double Total => Time.SinceStart - start;

    /// <summary>
    /// A repeated name replaces its earlier entry, so a bundle that took several requests shows the
    /// time of the last one.
    /// </summary>
    public void Add(string bundle, double since, bool wasCached) => bundles[bundle] = (Time.SinceStart - since, wasCached);

    public void BeginPhase() => phaseStart = Time.SinceStart;

    /// <summary>Returns how many seconds the phase took.</summary>
    public double EndPhase(string name, int? bundleCount = null)
    {
        phases.Add((name, Time.SinceStart - phaseStart, bundleCount is null ? "" : $" — {bundleCount} bundles"));
        return phases[^1].Seconds;
    }

    public string Summary() =>
        Report(
            "Startup Timing Summary",
            [
                $"  Total Init:      {Total:F2}s",
                .. phases.Select(each => $"  {each.Name + ":",-17}{each.Seconds:F2}s ({Share(each.Seconds):F1}%){each.Note}"),
            ]);

    public string OfflineSummary(int skipped) =>
        Report(
            "Offline Startup Timing Summary",
            [$"  Total Offline Load: {Total:F2}s", $"  Bundles Loaded:     {bundles.Count}", $"  Bundles Skipped:    {skipped}"]);

    string Report(string title, string[] head) =>
        string.Join('\n',
        [
            $"=== [AssetManager] {title} ===",
            .. head,
            "  --- Per-Bundle Breakdown (sorted slowest first) ---",
            .. from bundle in bundles
               let seconds = bundle.Value.Seconds
               let source = bundle.Value.WasCached ? "CACHED" : "DOWNLOADED"
               orderby seconds descending
               select $"  {bundle.Key,-40} {seconds,7:F2}s  {Share(seconds),5:F1}%  [{source}]",
            $"=== End {title} ===",
        ]);

    /// <summary>
    /// Total is read afresh and keeps growing until the report is written. A phase of 3 s in a
    /// total of 12 s gives 25; a total of zero gives 0 instead of a division by zero.
    /// </summary>
    double Share(double seconds) => Total > 0 ? 100 * seconds / Total : 0;
}

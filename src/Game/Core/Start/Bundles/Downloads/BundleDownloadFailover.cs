/*
 * Runs a bundle download under a watchdog and repeats it once from a mirror after a transient
 * failure. SendWithFailover passes the holder's request to RunWithWatchdog, which polls it each
 * frame and aborts it when it stalls or exceeds the overall limit. If the failure is worth a retry
 * and the URL can be rewritten, a new request replaces the first in the holder and runs the same
 * way. The caller reads the result from the holder once the coroutine has ended. A transient
 * failure of the first request is reported to analytics, whether or not a mirror exists.
 */
using System.Collections;
using Kestrane.Engine.Net;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Start.Bundles.Downloads;

/// <summary>Sends a bundle request, gives up on it when it stalls, and tries the mirror once after a transient failure.</summary>
public static class BundleDownloadFailover
{
    const string Tag = "[BundleDownloadFailover]";

    /// <param name="holder">Holds the request; afterwards, the one that produced the result.</param>
    /// <param name="mirrorPrimaryBase">The prefix of the URLs that are mirrored.</param>
    /// <param name="mirrorBase">The prefix that replaces it.</param>
    public static IEnumerator SendWithFailover(Holder holder, string mirrorPrimaryBase, string mirrorBase)
    {
        var (primary, start) = (holder.Request, Time.SinceStart);
        string? tripped = null;
        yield return RunWithWatchdog(primary, "primary", reason => tripped = reason);
        // Success ends here, and so does a lasting failure such as 404, which the mirror is not
        // asked about.
        if (!IsFailedResult(primary.Result, primary.StatusCode))
            yield break;
        // The watchdog's reason takes precedence, as the result of an aborted request would not
        // tell a stall from a timeout. The time is taken before the mirror starts, so it covers
        // the first request only.
        var (reason, seconds) = (tripped ?? ClassifyResult(primary.Result, primary.StatusCode), Time.SinceStart - start);
        if (!TryRewriteForMirror(primary.Url, mirrorPrimaryBase, mirrorBase, out var mirrorUrl))
        {
            Log.Warning(
                $"{Tag} Primary failed but no mirror is configured for URL {primary.Url}. "
                + "Returning primary result so caller can run its standard retry path.");
            ReportFailoverEvent(primary, reason, "no_mirror", seconds);
            yield break;
        }
        Log.Info($"{Tag} Switching to mirror: {mirrorUrl}");
        // Name and hash carry over, so the mirror is asked for the same version of the bundle.
        var mirror = BuildRequest(primary.Name, mirrorUrl, primary.Hash);
        (holder.Request, holder.UsedMirror) = (mirror, true);
        // No callback is passed: a stalled mirror is logged, but the report keeps the reason why
        // the first request failed.
        yield return RunWithWatchdog(mirror, "mirror");
        var outcome = IsFailedResult(mirror.Result, mirror.StatusCode) ? "mirror_failed" : "mirror_ok";
        ReportFailoverEvent(primary, reason, outcome, seconds);
    }

    /// <summary>A request for a bundle of that hash, or for the manifest bundle when the hash is null.</summary>
    public static BundleRequest BuildRequest(string name, string url, ContentHash? hash) =>
        new(name, BundleRequest.Resolve(url), hash);

    /// <summary>
    /// Counts as enabled while there is no game manager, so failures early in the start are
    /// reported too.
    /// </summary>
    public static bool IsAnalyticsEnabled() => !QVGameManager.Available || QVGameManager.Instance.BundleFailoverAnalyticsEnabled;

    public static bool TryRewriteForMirror(string url, string mirrorPrimaryBase, string mirrorBase, out string mirrorUrl)
    {
        // The check for an empty prefix matters, because every URL starts with an empty string.
        var isMirrored = mirrorPrimaryBase != "" && mirrorBase != ""
            && url.StartsWith(mirrorPrimaryBase, StringComparison.OrdinalIgnoreCase);
        // The trimming leaves one slash at the joint: prefix "a/b", mirror "m/" and URL "a/b/x"
        // give "m/x".
        mirrorUrl = isMirrored ? $"{mirrorBase.TrimEnd('/')}/{url[mirrorPrimaryBase.Length..].TrimStart('/')}" : "";
        return isMirrored;
    }

    /// <summary>Whether the failure is worth retrying at the mirror.</summary>
    public static bool IsFailedResult(WebResult result, int status) =>
        result is WebResult.ConnectionError or WebResult.DataProcessingError
        || (result == WebResult.ProtocolError && status is 0 or 408 or 429 or >= 500);

    /// <summary>
    /// The order of the arms counts: 408 and 429 keep their own number only because they are tested
    /// before the general 4xx arm.
    /// </summary>
    public static string? ClassifyResult(WebResult result, int status) =>
        (result, status) switch
        {
            (WebResult.Success, _) => null,
            (WebResult.ConnectionError, _) => "connection_error",
            (WebResult.DataProcessingError, _) => "data_error",
            (WebResult.ProtocolError, 408 or 429) => $"http_{status}",
            (WebResult.ProtocolError, 0) => "http_none",
            (WebResult.ProtocolError, >= 500) => "http_5xx",
            (WebResult.ProtocolError, >= 400) => "http_4xx",
            (WebResult.ProtocolError, _) => "http_other",
            _ => "unknown",
        };

    /// <summary>
    /// "a/b/levels?v=1" gives "levels". A path that ends in a slash is returned whole, since its
    /// last segment would be empty.
    /// </summary>
    public static string ExtractBundleName(string url)
    {
        var path = url.Split('?')[0];
        return url == "" ? "(none)" : path.EndsWith('/') ? path : path.Split('/')[^1];
    }

    static IEnumerator RunWithWatchdog(BundleRequest request, string kind, Action<string>? onWatchdogTrip = null)
    {
        // The request is disposed when the coroutine ends, by completion or abort, and
        // SendWithFailover reads its result, status and URL afterwards. Those must stay readable
        // after disposal.
        using var sent = request;
        request.Send();
        var start = Time.SinceStart;
        var (lastProgress, lastStep, lastBytes) = (start, start, 0L);
        while (!request.IsOver)
        {
            var now = Time.SinceStart;

            // After a long gap between two frames it is the game that was stuck, not the server.
            if (request.Received > lastBytes || now - lastStep > 1)
                (lastBytes, lastProgress) = (request.Received, now);
            lastStep = now;
            // At full progress neither limit applies, so processing after the last byte is not
            // taken for a stall.
            if (request.Progress < 1 && ReasonToAbort(now - start, now - lastProgress) is { } reason)
            {
                Log.Warning(
                    $"{Tag} {kind} {reason} (bytes={lastBytes}, elapsed={now - start:F1}s, "
                    + $"sinceLastProgress={now - lastProgress:F1}s). Aborting {request.Url}");
                onWatchdogTrip?.Invoke(reason);
                request.Abort();
                yield break;
            }
            yield return null;
        }
    }

    /// <summary>
    /// A stall is named first when both limits are exceeded. An overall limit of 0 or less switches
    /// that limit off.
    /// </summary>
    static string? ReasonToAbort(double elapsed, double sinceProgress) =>
        sinceProgress > BundleDownloadFailoverConfig.StallTimeoutSeconds ? "stalled"
        : BundleDownloadFailoverConfig.OverallTimeoutSeconds is > 0 and var limit && elapsed > limit ? "overall_timeout"
        : null;

    static void ReportFailoverEvent(BundleRequest primary, string? reason, string outcome, double seconds)
    {
        if (!IsAnalyticsEnabled())
            return;
        // Time and size describe the first request even when the mirror delivered. A null hash
        // marks the manifest, and 1536 bytes are reported as 1 KB.
        var parameters = new Dictionary<string, object?>
        {
            ["kind"] = primary.Hash is null ? "manifest" : "bundle",
            ["bundle"] = ExtractBundleName(primary.Url),
            ["primary_reason"] = reason ?? "unknown",
            ["outcome"] = outcome,
            ["primary_seconds"] = (int)Math.Round(seconds, MidpointRounding.ToEven),
            ["primary_kb"] = (int)(primary.Received / 1024),
        };
        Log.Guard($"{Tag} Analytics report failed:", () => QvMethods.LogFirebaseEvent("bundle_failover", parameters));
    }

    /// <summary>The request in flight, and in the end the one that produced the result.</summary>
    public sealed class Holder(BundleRequest request)
    {
        /// <summary>
        /// Replaced when the mirror is tried, so callers must read it again afterwards and not keep
        /// the request they passed in.
        /// </summary>
        public BundleRequest Request { get; set; } = request;

        public bool UsedMirror { get; set; }
    }
}

/*
 * Derives the bundle's name from the current season, tells whether that bundle is loaded and
 * requests it when it is not. EnsureActiveSeasonBundleRequested either answers at once, starts a
 * download or joins the one under way. The flag for a running request and the last logged line are
 * kept per game, so all instances of the callbacks share them.
 */
using Kestrane.Game.Core.Start.Bundles;

namespace Kestrane.Game.Features.Events.Cards.Host;

/// <content>The bundle of the running season.</content>
sealed partial class KestraneStampCallbacks
{
    static readonly PerGame<bool> isRequestInFlight = new(() => false);
    static readonly PerGame<string> lastReadiness = new(() => "");

    public static string GetBundleName(string seasonId) => "stamp_pack_" + seasonId;

    public static string GetActiveSeasonBundleName() => GetBundleName(CardSeasons.Current.SeasonId);

    public static bool IsBundleReady(string bundleName) =>
        AssetManager.Available && AssetManager.Instance.HasLoadedBundle(bundleName);

    public static bool IsActiveSeasonBundleReady()
    {
        // Read once, so that the check and the log line speak of the same season.
        var seasonId = CardSeasons.Current.SeasonId;
        var isReady = IsBundleReady(GetBundleName(seasonId));
        LogReadinessState(seasonId, isReady);
        return isReady;
    }

    /// <summary>Fetches the bundle, and reports whether it is there. That does not start the collection.</summary>
    public static void EnsureActiveSeasonBundleRequested(Action<bool>? onComplete = null)
    {
        var bundle = GetActiveSeasonBundleName();
        if (IsActiveSeasonBundleReady())
        {
            onComplete?.Invoke(true);
        }
        else if (!AssetManager.Available)
        {
            Log.Warning($"{Tag} Cannot request stamp bundle because AssetManager is unavailable. bundle='{bundle}'");
            onComplete?.Invoke(false);
        }
        else if (!isRequestInFlight.Value)
        {
            Request(bundle, onComplete);
        }
        else if (onComplete is not null)
        {
            // Only a caller that wants an answer gets here. It asks the asset manager again to
            // hear of the end as well; a caller without a callback has nothing to gain while a
            // request runs.
            Log.Info($"{Tag} Stamp on-demand bundle already loading. bundle='{bundle}'");
            AssetManager.Instance.TryLoadOnDemandBundle(bundle, success => onComplete(success && IsActiveSeasonBundleReady()));
        }
    }

    static void Request(string bundle, Action<bool>? onComplete)
    {
        Log.Info($"{Tag} Requesting stamp on-demand bundle. bundle='{bundle}'");
        // Set before the call, because the answer may come at once. Set afterwards, it would
        // overwrite the callback's false and block later requests.
        isRequestInFlight.Value = true;
        AssetManager.Instance.TryLoadOnDemandBundle(bundle, success =>
        {
            isRequestInFlight.Value = false;
            // Asks about the season that is current now, which may have changed during the
            // download. Success for the old bundle alone is therefore not reported as ready.
            var isReady = IsActiveSeasonBundleReady();
            Log.Info($"{Tag} Stamp bundle request completed. bundle='{bundle}', success={success}, ready={isReady}");
            onComplete?.Invoke(success && isReady);
        });
    }

    // The home screen asks every second, so only changes are logged.
    static void LogReadinessState(string seasonId, bool isReady)
    {
        var line = $"{Tag} Stamp bundle readiness. mode=runtime, season='{seasonId}', bundle='{GetBundleName(seasonId)}', "
            + $"ready={isReady}, assetManagerAvailable={AssetManager.Available}";
        if (line != lastReadiness.Value)
            Log.Info(lastReadiness.Value = line);
    }
}

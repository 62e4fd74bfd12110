/*
 * Runs two startup stages: the check that the online services are available, and the fetch of
 * remote config. CheckDependencies and WaitForRemoteConfig are evaluated again each frame; each
 * starts its work once and then watches the time. The coroutine sets the defaults, fetches,
 * activates and applies the values, and ends in RemoteConfigSuccess or RemoteConfigFail, which set
 * the status and move startup on to the connection check. Giving up does not stop the coroutine,
 * so late values can still be applied without moving the stage.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;
using Kestrane.Game.Core.Online.Pages.UpdateNotes;
using Kestrane.Game.Core.Play.Difficulty;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Devices;
using Kestrane.Services;
using Kestrane.Services.RemoteConfig;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>
/// Remote config. It is fetched at every start and is then fixed for the run; values that cannot be fetched keep their defaults.
/// </content>
public abstract partial class QVGameManager<T>
{
    const string VersionRanKey = "VersionRan";
    /// <summary>
    /// Set after a successful fetch, so that a later start whose fetch fails can activate those
    /// values instead.
    /// </summary>
    const string FetchedKey = "configFetchedAndWaiting";
    const int OfflineConfigurationSeconds = 5;

    Task<bool>? dependencies;
    Routine? fetching;
    bool isRemoteCofigVariablesSet;

    /// <summary>Remote config values by key.</summary>
    public RemoteConfiguration Configuration => field ??= new(SetUpFirebaseRemoteConfigDefaultValues());

    /// <summary>The result of the fetch; once successful, it stays so.</summary>
    public RemoteConfigStatus RemoteConfigInitialized
    {
        get;
        // Failed can still become Success when the fetch outlasts the offline limit, but a late
        // failure cannot undo a success.
        private set => field = field == RemoteConfigStatus.Success ? field : value;
    }

    /// <summary>Whether the online services are initialised.</summary>
    public bool FirebaseDependenciesFinished { get; private set; }

    /// <summary>The probability that an event is sent to analytics; unlisted events are always sent.</summary>
    public IReadOnlyDictionary<string, float> EventSendProbability { get; set; } = new Dictionary<string, float>();

    /// <summary>All keys with their defaults. A game appends its own.</summary>
    protected virtual IEnumerable<ConfigurationKey> SetUpFirebaseRemoteConfigDefaultValues() =>
        ConfigurationKeys.Shared(Settings.Current);

    /// <summary>Applies the fetched values.</summary>
    protected virtual void SetConfigVariables()
    {
        // Must come first, because the lines below take their values from Configuration.
        Configuration.Read();
        // -1 means "same as showAdsLevel": with showAdsLevel at 10 and banners at -1, banners
        // become 10 too.
        if (ShowAdsLevelBanners == -1)
            Configuration.Set("showAdsLevelBanners", ShowAdsLevel);
        Log.Guard(
            "[RemoteConfiguration]", () => RemotePopup = Json.Read<RemoteConfigPopup>(Value<string>("RemotePopup")) ?? new());
        QVPrefs.SetString("UMPDebugModeDeviceIdentifiers", UMPDebugModeDeviceIdentifiers);
        Log.Info($"Got UMPDebugModeDeviceIdentifiers: {UMPDebugModeDeviceIdentifiers} from Firebase");
        EloConfig.SetKFactor(Value<int>("K"));
        Log.Guard("[RemoteConfiguration]", ReadAnrDetectorConfig);
        ExcludeDevices(Value<string>("AdditionalExcludedDevices"));
        if (Configuration.Get<string>("SaveConfig") is { Length: > 0 } saves)
            SaveFileManager.SetConfig(saves);
    }

    /// <summary>Called when the player's variants of all experiments are known.</summary>
    protected virtual void OnExperimentsLoaded()
    {
    }

    void CheckDependencies()
    {
        if (dependencies is null)
        {
            dependencies = DependencyCheck.Run();
            dependencies.ThenOnMain(OnDependenciesChecked);
        }
        if (TimeInStage <= ServiceSeconds)
        {
            RecheckStage();
            return;
        }
        Log.Error($"[Startup] FirebaseDeps timed out after {TimeInStage:F1}s. Continuing startup without Firebase init.");
        // MoveOn inside this call does nothing while the stage is FirebaseDeps, so the next stage
        // is set by hand. RemoteConfig is skipped and no fetch begins.
        RemoteConfigFail();
        LoadingStage = LoadingStage.ConnectionCheck;
    }

    void OnDependenciesChecked(Task<bool> check)
    {
        // After a timeout RemoteConfig was skipped, not completed, so the LoadingStage setter
        // would accept it and send startup backwards. This check prevents that.
        if (LoadingStage != LoadingStage.FirebaseDeps)
        {
            Log.Warning(
                $"[Startup] Firebase dependency callback arrived after startup had already moved on to {LoadingStage}. "
                + "Ignoring late callback.");
            return;
        }
        // A faulted or cancelled check counts as unavailable. Startup enters RemoteConfig all the
        // same, and the fetch decides how that stage ends.
        FirebaseDependenciesFinished = check is { IsCompletedSuccessfully: true, Result: true };
        if (!FirebaseDependenciesFinished)
            Log.Error("Could not resolve all Firebase dependencies: they are not available");
        LoadingStage = LoadingStage.RemoteConfig;
    }

    void WaitForRemoteConfig()
    {
        if (fetching is null)
        {
            StartupTracking.Instance.FirebaseStart();
            fetching = RunCoroutine(FetchFirebaseConfig());
        }
        RecheckStage();
        // Offline, the stage ends after 5 seconds; online, it waits for the coroutine, which keeps
        // running either way.
        if (TimeInStage > OfflineConfigurationSeconds && !NetworkInfo.InternetReachable())
            RemoteConfigFail();
    }

    IEnumerator FetchFirebaseConfig()
    {
        // Read before the fetch, because FetchConfigComplete sets the same key.
        var wasFetched = QVPrefs.GetBool(FetchedKey);
        ReceiveLinks();
        var defaults = ConfigurationService.SetDefaultsAsync(Configuration.Defaults);
        yield return defaults;
        if (!VerifyFirebaseTaskResult(defaults, "SetDefaultsAsync"))
        {
            RemoteConfigFail();
            yield break;
        }

        var fetch = ConfigurationService.FetchAsync();
        yield return fetch;
        var isFetched = VerifyFirebaseTaskResult(fetch, "FetchAsync");
        if (!isFetched && wasFetched)
            Log.Warning("Activating previously fetched config instead, as a fallback.");
        // A completed fetch is activated only if its status is Success. If the fetch task itself
        // failed, values from an earlier start are activated, if there are any. Otherwise, or if
        // activation fails, control falls through to RemoteConfigFail.
        if (isFetched ? FetchConfigComplete() : wasFetched)
        {
            var activation = ConfigurationService.ActivateAsync();
            yield return activation;
            if (VerifyFirebaseTaskResult(activation, "ActivateAsync"))
            {
                ActivateConfigComplete(activation.Result);
                yield break;
            }
        }
        RemoteConfigFail();
    }

    void ActivateConfigComplete(bool isNew)
    {
        Log.Info("Activating config...");
        if (!isNew)
            Log.Info("Remote Config was already activated");
        // Values that were already active are applied too, since this run has not read them yet.
        CheckAndSetConfigVariables(fromActivate: true);
        RemoteConfigSuccess();
    }

    // Being offline is not an error.
    static bool VerifyFirebaseTaskResult(Task task, string taskName)
    {
        // A faulted task carries its cause as the inner exception; a cancelled one has no
        // exception and reaches the last branch.
        if (task.IsCompletedSuccessfully)
            Log.Info($"{taskName} completed successfully!");
        else if (task.Exception?.InnerException is { } error)
            Log.Warning($"{taskName} task encountered some error. Setting status to Failed. Full stack trace follows:\n{error}");
        else
            Log.Warning($"{taskName} task was canceled. Setting status to Failed.");
        return task.IsCompletedSuccessfully;
    }

    /// <summary>Whether new values were fetched. Without any, the built-in values stay.</summary>
    bool FetchConfigComplete()
    {
        // A completed task is not proof of new values, so the recorded status decides.
        var fetch = ConfigurationService.Info;
        switch (fetch.Status)
        {
            case LastFetchStatus.Success:
                Log.Info($"Remote config data fetched and ready to activate (last fetch time {fetch.Time}).");
                QVPrefs.SetBool(FetchedKey, true);
                return true;
            case LastFetchStatus.Pending:
                Log.Info("Latest Fetch call still pending.");
                break;
            case LastFetchStatus.Failure:
                // Applies the values at hand, unless the game is offline; the run still counts as
                // failed.
                CheckAndSetConfigVariables(fromActivate: false);
                LogFetchFailure(fetch);
                break;
            default:
                Log.Error($"Unknown fetch status: {fetch.Status}");
                break;
        }
        Log.Error("Failed fetching remote config.");
        return false;
    }

    static void LogFetchFailure(LastFetch fetch)
    {
        Log.Error(fetch.Reason switch
        {
            FetchFailureReason.Throttled => $"Remote config fetch throttled until {fetch.ThrottledUntil}",
            FetchFailureReason.Error => "Remote Config fetch failed for unknown reason",
            _ => "Remote config fetch failed with unknown error code",
        });
        if (fetch.Reason == FetchFailureReason.Error)
            Log.Error("Trying to clear the cache and restart remote config fetch.");
    }

    void CheckAndSetConfigVariables(bool fromActivate)
    {
        // The values are applied once per run. In offline mode only an activation may do so; a
        // failed fetch leaves the flag unset, so that a later call can still apply them.
        if (isRemoteCofigVariablesSet || (IsOfflineMode && !fromActivate))
            return;
        isRemoteCofigVariablesSet = true;
        Log.Guard("[RemoteConfiguration]", SetConfigVariables);
        ConfigureExperimentVariables();
        OnExperimentsLoaded();
        ReadEventProbabilities();
        UpdateNotesController.CheckAndShowFromRemoteConfig();
    }

    void ReadAnrDetectorConfig() => AnrDetectorConfig = Json.Read<ANRDetectorConfig>(Value<string>("ANRDetectorConfig")) ?? new();

    void ReadEventProbabilities()
    {
        var text = Configuration.Get<string>("EventSendProbabilityJson");
        try
        {
            // A JSON null is treated like malformed text. The exception comes before the
            // assignment, so the previous probabilities stay; at first these are empty, and every
            // event is sent.
            EventSendProbability = Json.Read<Dictionary<string, float>>(text) ?? throw new JsonException("It is empty.");
            var entries = EventSendProbability.Select(entry => $"{entry.Key}={entry.Value}");
            Log.Info($"EventSendProbability Dict: {string.Join(',', entries)}");
        }
        catch (JsonException e)
        {
            QVNetworkUtils.YeetMessageToAlertsChannel($"Error parsing EventSendProbabilityJson {text}: {e.Message}");
        }
    }

    void RemoteConfigSuccess()
    {
        RemoteConfigInitialized = RemoteConfigStatus.Success;
        // The invariant culture reads "1.25" as 1.25 whatever the device's language. A version
        // such as "1.2.3" is not a number and leaves the stored value unchanged.
        if (float.TryParse(AppVersion, CultureInfo.InvariantCulture, out var version))
            QVPrefs.SetFloat(VersionRanKey, version);
        DeviceInfo.UpdateDetectorConfig(AnrDetectorConfig);
        DeviceInfoSaver.TrySendDeviceInfo();
        StartupTracking.Instance.FirebaseComplete(true);
        VerifyRemoteConfig();
        MoveOn(LoadingStage.RemoteConfig, LoadingStage.ConnectionCheck);
    }

    void RemoteConfigFail()
    {
        RemoteConfigInitialized = RemoteConfigStatus.Failed;
        StartupTracking.Instance.FirebaseComplete(false);
        MoveOn(LoadingStage.RemoteConfig, LoadingStage.ConnectionCheck);
    }

    /// <summary>
    /// Only logs: a wrong sanity value does not undo the success or hold up startup.
    /// </summary>
    void VerifyRemoteConfig()
    {
        if (Configuration.Get<int>(ConfigurationKeys.SanityCheck) == ConfigurationKeys.Sane)
            return;
        Log.Error(
            "RemoteConfig initialized but the values are INCORRECT. This is likely caused by the virtual "
            + "SetUpFirebaseRemoteConfigDefaultValues not starting the dictionary from the .base class, or SetConfigVariables "
            + "not calling the base class, or SetConfigVariables throwing an exception.");
    }
}

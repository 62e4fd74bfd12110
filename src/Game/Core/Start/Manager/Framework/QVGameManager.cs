using System.Globalization;
using Kestrane.Engine.Platform;
using Kestrane.Game.Core.Commerce.Ads.House;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Online.CloudSaves;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Foundation.OldFiles;
using Kestrane.Services;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <summary>
/// The game manager that the studio's games share: the startup stages from the first frame to the first screen, and the services
/// that all features use. A game derives from it and overrides the steps that differ.
/// </summary>
public abstract partial class QVGameManager<T> : StrictSingleton<T>
    where T : QVGameManager<T>
{
    const string FirstSessionKey = "firstSession";
    const string VersionKey = "currentVersion";
    const string LastVersionKey = "lastVersion";

    public static string AppIdentifier => GameInstance.Current.Options.ApplicationId;

    public static string AppVersion => GameInstance.Current.Options.Version;

    /// <summary>The name of the system's language.</summary>
    public static string AppLanguage => Device.Language;

    /// <summary>Whether this is the first run after the installation.</summary>
    public bool IsFirstSession { get; private set; }

    /// <summary>How many seconds a frame may take before that is reported.</summary>
    public float AnrWarningThreshold { get; set; }

    /// <summary>The attribution service's id of this installation; empty until it has answered.</summary>
    public string Adid { get; private set; } = "";

    /// <summary>Whether and when players are asked to rate the game.</summary>
    public RatePromptGate RateChecker { get; } = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        Log.OnLineOfAnyThread.Add(QVDebug.LogReceived);
        Log.OnLineOfAnyThread.Add(QVDebug.LogReceivedThreaded);
        DeviceInfo.StartLightweightANRDetector(AnrDetectorConfig, AndroidANRInfo.Instance.GetReport);
        DeviceInfo.OnExcluded.Add(StartupTracking.SetDeviceExclusionReason);
        AdvancingDays = Math.Clamp(QVPrefs.GetInt(AdvancedDaysKey), -36_500, 36_500); // A damaged value would end the calendar.
        AndroidANRInfo.Instance.StartAppStartUp();
        StartupTracking.Instance.BeginStartup();
        CheckPlacement();
        IsFirstSession = QVPrefs.GetBool(FirstSessionKey, true);
        QVPrefs.SetBool(FirstSessionKey, false);
        AnrWarningThreshold = QVPrefs.GetFloat("AnrWarningThreshold", 1);
        RecordVersion();
        Preferences.OnWriteFailed.Add(ShowSaveFailure, this);
        SaveFileManager.OnSaveFailed.Add(ShowSaveFailure, this);
        HybridSaveBackend.OnSignInConflict.Add(() => Attention.WhenFree(this, static () => Popups.PlayedElsewhere()), this);
        FileLoad.OnResourceMismatch.Add(
            path => new PlayerStat(useDefaultValues: true) { counter = path }.SendEvent(StatConsts.EVENT_TUT_COMPLETE), this);
        NetworkInfo.Instance.PingCooldown = () => PingCooldown;
        NetworkInfo.Instance.StartRoutine(allowsNetworkedTime: !NetInfoDisableWebcheck);
    }

    protected override void OnStart()
    {
        base.OnStart();
        RemoteConfigInitialized = RemoteConfigStatus.Pending;
        LoadVolumes();
        RequestConsent();
        ANRDetector.Instance.LastFrame = Time.SinceStart;
        Log.Info($"Current stage: {LoadingStage}");
    }

    protected override void OnUpdate()
    {
        ReportLongFrame();
        MeasureStartup();
        if (LoadingStageUpdated)
            LoadingStageUpdate();
        ReconnectAds();
        if (Pointer.IsDown)
            GameLinking.HandleTouch(Pointer.Point.X, Pointer.Point.Y);
    }

    protected override void OnLateUpdate() => FileSave.FlushSaveQueue();

    protected override void OnPause(bool paused) => ANRDetector.Instance.LastFrame = double.PositiveInfinity;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Log.Info($"Destroying {GetType().Name}");
    }

    /// <summary>Collects the session info for support mails.</summary>
    protected virtual void SetSessionInfo(string deviceID)
    {
        SessionInfo.Set("commit", BuildInfo.Commit);
        SessionInfo.Set("adjustAdID", deviceID);
        SessionInfo.Set("adid", Adid);
        SessionInfo.Set("fcm", FcmToken);
        SessionInfo.Set("model", Device.Model);
        SessionInfo.Set("os", Device.OperatingSystem);
        SessionInfo.Set("lang", AppLanguage);
        SessionInfo.Set("bundles", AssetManager.BundleVersion());
        Log.Info($"Session ID: {SessionInfo.GetEncoded()}");
    }

    void CheckPlacement()
    {
        if (Node.Name.Contains("Singleton"))
            Log.Warning("QVGameManager is being instantiated from singleton behaviour - is this intended?");
        if (Scenes.Active.Name != SceneNames.Preload)
            Log.Warning($"[QVGameManager] Created in '{Scenes.Active.Name}', not in the start-up scene.");
    }

    // Game time caps long frames, so this uses real time.
    void ReportLongFrame()
    {
        var (detector, now) = (ANRDetector.Instance, Time.SinceStart);
        var taken = now - detector.LastFrame;
        detector.LastFrame = now;
        if (taken > AnrWarningThreshold)
            Log.Warning($"ANR Warning: The last frame took more than {AnrWarningThreshold} seconds to play ({taken})");
        if (taken > detector.Threshold)
            DeviceInfo.CountANR();
    }

    // Older versions stored only a number.
    void RecordVersion()
    {
        var last = QVPrefs.GetString(VersionKey);
        if (last.Length == 0)
            last = QVPrefs.GetFloat(VersionRanKey).ToString(CultureInfo.InvariantCulture);
        if (last != AppVersion)
        {
            QVPrefs.SetString(LastVersionKey, last);
            QVPrefs.SetString(VersionKey, AppVersion);
        }
        CrashLog.SetKey(LastVersionKey, QVPrefs.GetString(LastVersionKey));
    }
}

/*
 * Collects progress calls from the steps of the start, and OnUpdate sends one "login" event when
 * analytics, attribution, scene and consent are all done. Until then a pause stores a snapshot of
 * the unfinished start in the preferences, and a resume erases it. A quit is sent directly if
 * analytics is ready and is stored otherwise. Text left by an earlier run is sent as deferred when
 * FirebaseComplete reports success. BeginStartup has to come first, because the total durations
 * count from its startTime.
 */
using System.Globalization;
using Kestrane.Game.Core.Commerce.Ads.Tracking;
using Kestrane.Game.Core.Records.Analytics.Startup;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Records.Analytics;

/// <summary>
/// Measures the start of the game and reports it once: as a launch when all its steps are done, or as a quit when the player
/// leaves before. Time without focus is in none of its durations.
/// </summary>
public sealed class StartupTracking : Singleton<StartupTracking>
{
    const string PREF_DEFERRED_QUIT = "startup:deferredQuitEvent";

    DateTime startTime;
    Step firebase;
    Step attribution;
    bool firebaseSuccess;
    bool sceneLoaded;
    bool umpComplete;
    bool offlineStartup;
    bool eventSent;
    bool quitEventSent;
    /// <summary>
    /// True while the stored text was written by this run. It keeps FirebaseComplete from sending
    /// that text as the quit of an earlier session.
    /// </summary>
    bool isQuitKept;
    int backgroundCount;
    /// <summary>
    /// Null while the window has focus; otherwise the moment at which Now is frozen.
    /// </summary>
    DateTime? lastBackgroundTime;
    TimeSpan totalTimeBackgrounded;
    string attributedNetworkName = "";

    /// <summary>Whether this start is the first of its UTC day.</summary>
    public bool IsFirstDailyStartup { get; private set; }

    // It stands still while the window has no focus.
    DateTime Now => (lastBackgroundTime ?? GameTime.UtcNow) - totalTimeBackgrounded;

    /// <summary>
    /// A launch and a quit exclude each other. The manager must exist because CurrentQuit reads its
    /// stage and timings.
    /// </summary>
    bool MayReportQuit => !eventSent && !quitEventSent && QVGameManager.Available;

    /// <summary>The hour at which the player usually starts the game, in their own time zone.</summary>
    public static int GetAverageStartupHour() => EvaluateStartupHours(StartupHours.Local);

    /// <summary>
    /// Entries of -1 are ignored, and no hours at all give 12. For example, 9, 9, 20 gives 9 as the
    /// most frequent, while 8 and 10 tie and give their mean, 9.
    /// </summary>
    public static int EvaluateStartupHours(IEnumerable<int> recordedHours) => StartupHours.Usual(recordedHours);

    /// <summary>
    /// The total appears in the log only; the event carries the seconds per stage, the first ten in
    /// type and the rest in type_2.
    /// </summary>
    public static void SendTooLongStartupEvent(IReadOnlyList<float> elapsedPerStage, float totalElapsed)
    {
        Log.Warning($"[Startup] {totalElapsed:F1}s, and no end in sight");
        var (early, late) = StartupQuit.JoinStages(elapsedPerStage);
        new PlayerStat { type = early, type_2 = late }.SendEvent(StatConsts.DELAYED_STARTUP);
    }

    /// <summary>The freezes of this version and of the last session; the second count then begins anew.</summary>
    public static string GetANRInfo()
    {
        var info = $"_{DeviceInfo.DetectedANRs}_{DeviceInfo.LastSessionANRs}";
        // Must follow the read above, or the text would lose the count. Because a call uses the
        // count up, build the text once per report.
        DeviceInfo.LastSessionANRs = 0;
        return info;
    }

    public static void SetDeviceExclusionReason(DeviceExclusionReason reason) =>
        Log.Info($"Startup tracking - Set DeviceExclusion Reason {reason}");

    /// <summary>
    /// NoteStart also records the day, so a second call on the same UTC day would turn
    /// IsFirstDailyStartup to false.
    /// </summary>
    public void BeginStartup()
    {
        quitEventSent = false;
        startTime = Now;
        IsFirstDailyStartup = StartupHours.NoteStart(startTime);
    }

    /// <summary>
    /// Goes out as the last part of the login event's boss_info, so it has to be set before that
    /// event is sent; until then the name is empty.
    /// </summary>
    public void SetAttributedNetwork(string networkName) => attributedNetworkName = networkName;

    public void FirebaseStart() => firebase = new(Now);

    /// <summary>
    /// Failure ends the step too, so a service that cannot start does not hold back the login
    /// event. FirebaseStart must have run before, since the step's duration counts from the Start
    /// it stored.
    /// </summary>
    public void FirebaseComplete(bool success)
    {
        Log.Info($"Startup tracking - Firebase complete : {success}");
        (firebase, firebaseSuccess) = (firebase with { End = Now }, success);
        if (success && !isQuitKept)
            SendKeptQuit();
    }

    public void AttributionPartnerStart() => attribution = new(Now);

    public void AttributionPartnerStartupComplete()
    {
        Log.Info("Startup tracking - attribution complete");
        attribution = attribution with { End = Now };
    }

    /// <summary>
    /// The argument is only logged: either value counts as a finished consent step.
    /// </summary>
    public void UMPConsentComplete(bool complete)
    {
        Log.Info($"Startup tracking - UMPConsent complete : {complete}");
        umpComplete = true;
    }

    public void EndStartup(bool offlineMode)
    {
        Log.Info("Startup tracking - Scene load complete");
        (offlineStartup, sceneLoaded) = (offlineMode, true);
    }

    protected override void OnUpdate()
    {
        if (eventSent || !firebase.IsComplete || !attribution.IsComplete || !sceneLoaded || !umpComplete)
            return;
        // Set before sending, so that an exception further down cannot make the next frame send
        // the event again.
        eventSent = true;
        // Left in place, the text would make the next run report a quit for a start that did
        // finish.
        if (isQuitKept) // A window that is put away goes on loading.
            QVPrefs.SetString(PREF_DEFERRED_QUIT, "");
        LaunchStat().SendFirebaseEvent("login");
        AdsTracking.Instance.SendAdInfo();
        Log.Info("Sent launch login event");
    }

    protected override void OnFocus(bool focused)
    {
        if (focused)
        {
            // Focus lost at second 10 and regained at 25 adds 15, so Now continues from 10.
            // Without a recorded loss the difference is null and adds nothing.
            totalTimeBackgrounded += GameTime.UtcNow - lastBackgroundTime ?? TimeSpan.Zero;
            lastBackgroundTime = null;
        }
        else if (lastBackgroundTime is null)
        {
            // A repeated loss keeps the first moment and is counted once; losses after the login
            // event are not counted.
            lastBackgroundTime = GameTime.UtcNow;
            backgroundCount += eventSent ? 0 : 1;
        }
    }

    protected override void OnPause(bool paused)
    {
        if (paused && MayReportQuit)
        {
            // Storing the snapshot already here means that a run which ends without OnQuit still
            // leaves it behind.
            KeepQuit();
            Log.Info("Startup quit data persisted on pause");
        }
        else if (!paused && !eventSent && QVPrefs.GetString(PREF_DEFERRED_QUIT).Length > 0)
        {
            ForgetQuit();
            Log.Info("Startup quit data cleared — user resumed");
        }
    }

    protected override void OnQuit()
    {
        if (!MayReportQuit)
            return;
        quitEventSent = true;
        if (QVFirebaseController.IsInitialized)
        {
            // A pause may have stored this same quit; erasing it keeps the next run from reporting
            // it a second time.
            if (isQuitKept)
                ForgetQuit();
            CurrentQuit().SendStartupQuitStat(isDeferred: false, backgroundCount);
            return;
        }
        KeepQuit();
        Log.Info($"Startup quit event deferred (Firebase not ready), stage: {QVGameManager.Instance.LoadingStage}");
    }

    void KeepQuit()
    {
        isQuitKept = true;
        QVPrefs.SetString(PREF_DEFERRED_QUIT, CurrentQuit().ToString());
    }

    void ForgetQuit()
    {
        isQuitKept = false;
        QVPrefs.SetString(PREF_DEFERRED_QUIT, "");
    }

    void SendKeptQuit()
    {
        if (QVPrefs.GetString(PREF_DEFERRED_QUIT) is not { Length: > 0 } kept)
            return;
        // Emptied before parsing, so a text that Parse rejects is dropped and not tried again at
        // every start.
        ForgetQuit();
        if (StartupQuit.Parse(kept) is not { } quit)
            return;
        quit.SendStartupQuitStat(isDeferred: true, backgroundCount);
        Log.Info("Sent deferred startup quit event from previous session");
    }

    /// <summary>
    /// The steps read like "fb:1_kc:0_scene:0_ump:1". A 1 says that the step ended, which for fb
    /// includes a failure.
    /// </summary>
    StartupQuit CurrentQuit() => StartupQuit.Now(
        (float)(Now - startTime).TotalSeconds,
        $"fb:{Bit(firebase.IsComplete)}_kc:{Bit(attribution.IsComplete)}_scene:{Bit(sceneLoaded)}_ump:{Bit(umpComplete)}");

    /// <summary>
    /// Building this has a side effect: GetANRInfo resets the last session's count. In game_mode,
    /// 1.5 s with success gives "1.5_1" and a failure gives "-1_0".
    /// </summary>
    PlayerStat LaunchStat() => new(useDefaultValues: true)
    {
        boss_info = $"{QVPrefs.GetString("notifEnabled", "false")}_{StartupQuit.TrackingStatus}_1_{StartupQuit.ConsentAnswers}_"
            + $"{QVGameManager.Instance.IsOrganicUser}_{QVGameManager.Instance.IsIncentUser}_{attributedNetworkName}",
        grantBalance = NetworkInfo.GetErrorCode(),
        counter = StartupQuit.DeviceSummary,
        type = (Now - startTime).TotalSeconds.ToString("F2", CultureInfo.InvariantCulture),
        type_2 = $"IPv6:{NetworkInfo.IPv6Success},IPv4:{NetworkInfo.IPv4Success}_{GetANRInfo()}",
        game_mode = string.Create(
            CultureInfo.InvariantCulture, $"{(firebaseSuccess ? firebase.Seconds : -1)}_{Bit(firebaseSuccess)}"),
        game_mode_2 = NetworkInfo.GetUtcTime().ToString(CultureInfo.InvariantCulture),
        price = attribution.Seconds,
        currentLevel = Bit(offlineStartup),
        moves = (int)NetworkInfo.GetNetworkType(),
        score = backgroundCount,
        kingdom = AssetManager.BundleVersion(),
    };

    static int Bit(bool flag) => flag ? 1 : 0;

    /// <summary>
    /// As an immutable value it changes only by replacing the field; a new Step(Now) therefore also
    /// clears an earlier End.
    /// </summary>
    readonly record struct Step(DateTime Start, DateTime? End = null)
    {
        public bool IsComplete => End is not null;

        /// <summary>
        /// An unfinished step lasts 0 seconds, since Start then stands in for End.
        /// </summary>
        public float Seconds => (float)((End ?? Start) - Start).TotalSeconds;
    }
}

/*
 * Leads the game from the loading screen into its main scene in one coroutine, Run, whose order is
 * the order of the stages. Enter marks each stage, notes its time and moves the bar. The waits for
 * services and consent have limits, while those for bundles, sign-in, saves and the scene have
 * none. Configuration.Status decides on offline mode, which in turn skips the version check.
 * Coroutines and callbacks that outlive their stage read Current to tell that they are late.
 */
using System.Collections;
using System.Globalization;
using Kestrane.Engine.Platform;
using Kestrane.Game.Accounts;
using Kestrane.Game.Ads;
using Kestrane.Game.Bundles;
using Kestrane.Game.Foundation;
using Kestrane.Game.Foundation.Saves;
using Kestrane.Game.Localization;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;
using Kestrane.Services;

namespace Kestrane.Game.Startup;

/// <summary>
/// Starts the game stage by stage. Each outside service has its time; the start then goes on without it, and an answer that
/// comes too late changes nothing.
/// </summary>
sealed class StartupStages(QVGameManager manager)
{
    const int ServiceSeconds = 8;
    const int OfflineConfigurationSeconds = 5;
    const int ConnectionSeconds = 10;
    const double SignInRetrySeconds = 0.5;
    /// <summary>
    /// After this time ReportSlowStart looks how far the start has come.
    /// </summary>
    const double SlowSeconds = 30;

    /// <summary>
    /// When each stage was entered, in unscaled time; sent with the report of a slow start.
    /// </summary>
    readonly Dictionary<LoadingStage, double> begins = [];
    /// <summary>
    /// Set once consent proves to be required, so that Run does not report an open window as a
    /// timeout.
    /// </summary>
    bool isPlayerAsked;

    public LoadingStage Current { get; private set; }

    RemoteConfiguration Configuration => manager.Configuration;

    public IEnumerator Run()
    {
        // Begun before the first stage, so that the answer may already be there when Ump is
        // reached.
        var consent = ConsentService.Update(ConsentOptions.IsElsewhere);
        manager.RunActionIn1Tick(ReportSlowStart, SlowSeconds);
        yield return Enter(LoadingStage.GameManagerInit);
        BeginGame();

        yield return Enter(LoadingStage.FirebaseDeps);
        var services = DependencyCheck.Run();
        yield return new WaitUntilWithTimeout(() => services.IsCompleted, ServiceSeconds);
        // The wait ends on completion or on timeout alike, so the task must be asked which it was.
        // A completed check leads to fetching even if its result is false.
        if (services.IsCompleted)
        {
            yield return Enter(LoadingStage.RemoteConfig);
            yield return Configure();
        }
        else
        {
            GoOnWithout(services);
        }

        yield return Enter(LoadingStage.ConnectionCheck);
        var hasServices = services is { IsCompleted: true, Result: true };
        // Passes at once if the services are there or the internet is not; otherwise it takes up
        // to 10 s.
        yield return new WaitUntilWithTimeout(() => hasServices || !NetworkInfo.InternetReachable(), ConnectionSeconds);
        manager.IsOfflineMode = Configuration.Status != RemoteConfigStatus.Success;

        yield return Enter(LoadingStage.Ump);
        // Run as a coroutine of its own, so that the time limit ends only the waiting and not the
        // question.
        var question = manager.RunCoroutine(AskForConsent(consent));
        yield return new WaitUntilWithTimeout(() => question.IsOver, ServiceSeconds);
        if (!question.IsOver && !isPlayerAsked)
        {
            Log.Error(
                $"[Startup] UMP stage timed out after {ServiceSeconds:F1}s. "
                + "Forcing startup to continue from _preload without a consent callback.");
        }
        yield return Enter(LoadingStage.TrackingPrompt);

        yield return Enter(LoadingStage.VersionCheck);
        // Insist never ends, so an outdated game gets no further than this line.
        if (!manager.IsOfflineMode && IsOutdated(QVGameManager.AppVersion, Configuration.Get<double>("forceUpdateVersion")))
            yield return Insist(Popups.UpdateRequired, () => Open(Settings.Current.StoreLink));

        yield return Enter(LoadingStage.AssetBundleInit);
        yield return Wait.Until(AssetManager.AssetBundlesReady);

        yield return Enter(LoadingStage.AuthCheck);
        yield return SignIn();

        yield return Enter(LoadingStage.LoadSaveData);
        yield return LoadSaves();

        yield return Enter(LoadingStage.LoadMainScene);
        manager.InitLevels();
        AdditionalExtraWords.StartProcessingJob();
        var home = Scenes.LoadInBackground(GameScene.Current);

        yield return Enter(LoadingStage.AttributionPartnerInit);
        // Not waited for: a slow attribution cannot hold up the start.
        manager.RunCoroutine(new AttributionStart(manager).Run());
        yield return Enter(LoadingStage.SignInPrompt);

        yield return Enter(LoadingStage.EnterMainScene);
        // The scene is held back until it is nearly loaded and the manager's jobs are done; only
        // then may it take over.
        yield return Wait.Until(() => home.Progress >= 0.9f && !manager.HasPendingJobs);
        home.AllowActivation = true;

        yield return Enter(LoadingStage.AdManagerInit);
        manager.RunCoroutine(WakeAds());
        yield return Enter(LoadingStage.SetIOSSpotlight);
        yield return Enter(LoadingStage.EndOfStartup);
    }

    // To be waited for: every stage has a frame of its own, so the loading screen never stands still.
    object? Enter(LoadingStage stage)
    {
        Current = stage;
        begins[stage] = Time.UnscaledNow;
        Log.Info($"Current stage: {stage}");
        // The stage's number as a share of AdManagerInit's, so the value is 1 when that stage is
        // entered. Without the casts, whole-number division would give 0 for every smaller stage.
        manager.UpdateProgressBar((float)stage / (float)LoadingStage.AdManagerInit);
        return null;
    }

    void ReportSlowStart()
    {
        // Compares stages by their numbers, so the order of the enum matters. Once the start is
        // past AttributionPartnerInit, nothing is sent.
        if (Current <= LoadingStage.AttributionPartnerInit)
            AnalyticsService.Send("delayed_startup", [.. begins.Select(stage => ($"{stage.Key}", (object)stage.Value))]);
    }

    void BeginGame()
    {
        if (!AndroidBackButtonHandler.Available)
            manager.Node.Add<AndroidBackButtonHandler>();
        manager.ShowAds = Configuration.Get<bool>("AlwaysAllowAds")
            || (QVPrefs.GetString("noads") != "true" && Configuration.Get<string>("showNoAds") != "true");
    }

    /// <summary>
    /// Configure is not run on this path, so no fetch begins; the Failed status then makes Run
    /// choose offline mode. The continuation only writes to the log.
    /// </summary>
    void GoOnWithout(Task services)
    {
        Log.Error($"[Startup] FirebaseDeps timed out after {ServiceSeconds:F1}s. Continuing startup without Firebase init.");
        Configuration.Status = RemoteConfigStatus.Failed;
        services.ThenOnMain(_ => Log.Warning(
            $"[Startup] Firebase dependency callback arrived after startup had already moved on to {Current}. "
            + "Ignoring late callback."));
    }

    IEnumerator Configure()
    {
        var fetching = manager.RunCoroutine(Configuration.Fetch());
        // The first 5 s are granted in any case. After that the fetch is waited for only while the
        // internet is in reach: with a connection one of 12 s is waited out, without one it is
        // given up after 5 s.
        yield return new WaitUntilWithTimeout(() => fetching.IsOver, OfflineConfigurationSeconds);
        yield return Wait.Until(() => fetching.IsOver || !NetworkInfo.InternetReachable());
        // The fetch itself keeps running. Its later success can still replace Failed, since the
        // setter of Status guards only Success.
        if (!fetching.IsOver)
            Configuration.Status = RemoteConfigStatus.Failed;
    }

    // The window stays open when the start has gone on, and its answer counts whenever it comes.
    IEnumerator AskForConsent(Task update)
    {
        yield return update;
        // Once the stage has passed, no window is opened any more, whatever the update brought.
        if (Current != LoadingStage.Ump)
            Log.Warning($"UMP consent callback arrived after startup advanced to {Current}. Ignoring stale callback.");
        else if (update.Exception is { } failure)
            Log.Error("[Startup] Nobody knows whether the player must be asked", failure.InnerException);
        else if (isPlayerAsked = ConsentService.IsRequired)
            yield return new ConsentWindow().Open();
    }

    // Only saves that are kept elsewhere need an account.
    static IEnumerator SignIn()
    {
        while (!SaveFileManager.LocalOnly && AuthController.State != AuthState.SignedIn)
        {
            // A try still pending is left alone; any other state short of SignedIn starts a new
            // one. There is no limit to the tries.
            if (AuthController.State != AuthState.PendingSignIn)
                AuthController.SignIn();
            yield return Wait.RealSeconds(SignInRetrySeconds);
        }
    }

    IEnumerator LoadSaves()
    {
        // With too little space this never returns, so no backend is set and no save is touched.
        if (Device.FreeDisk < Configuration.Get<long>("MinimumSpace"))
            yield return Insist(Popups.NotEnoughSpace, () => manager.Node.Game.Quit());
        if (SaveFileManager.LoadedStatus == LoadStatus.NotInitialized)
            SaveFileManager.UseBackend(ChooseBackend());
        // Waits for either outcome without a limit. As Insist never ends after a failure, the line
        // behind it is reached only with loaded saves.
        yield return Wait.Until(() => SaveFileManager.LoadedStatus is LoadStatus.Loaded or LoadStatus.LoadFailed);
        if (SaveFileManager.LoadedStatus == LoadStatus.LoadFailed)
        {
            yield return Insist(
                Popups.DataError,
                () => Open($"mailto:{Settings.Current.SupportAddress}?subject={"Kestrane Save Error".EscapeUrl()}"));
        }
        SaveFileManager.IsMigrationRequired = false; // No older version of the game has left data elsewhere.
    }

    /// <summary>
    /// The folder is the same in both cases; the mode decides only which backend uses it.
    /// </summary>
    static SaveBackend ChooseBackend() =>
        SaveFileManager.Config.mode == SaveMode.ReadOnly
            ? new ReadOnlyBackend(LocalBackend.DefaultFolder)
            : new LocalBackend(LocalBackend.DefaultFolder);

    IEnumerator WakeAds()
    {
        // Counted from AdManagerInit, while Run goes on. Should the configuration have neither
        // succeeded nor failed by then, the ads stay asleep.
        yield return Wait.RealSeconds(Configuration.Get<float>("delayTimeForAdSDKWakeUp"));
        if (Configuration.Status is RemoteConfigStatus.Success or RemoteConfigStatus.Failed)
            GameAdManager.WakeUp();
    }

    static bool IsOutdated(string version, double required)
    {
        // Read as a decimal number in the invariant culture, so a point is the decimal sign on
        // every device. With 2.5 required, "2.4" is outdated and "2.5" is not; unreadable text
        // lets the player in.
        if (double.TryParse(version, CultureInfo.InvariantCulture, out var number))
            return number < required;
        Log.Error($"Could not parse update version \"{version}\"");
        return false;
    }

    static void Open(string address) => GameInstance.Current.Host.OpenAddress(address);

    // The start cannot go on: the dialog comes back for as long as the player does.
    static IEnumerator Insist(Func<SystemDialog> open, Action answer)
    {
        while (true)
        {
            // Each round calls open for a new dialog and waits until it is closed, which is why a
            // function is passed and not a dialog. With no way out of the loop, whoever waits for
            // this never goes on.
            yield return open();
            answer();
        }
    }
}

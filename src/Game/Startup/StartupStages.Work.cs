/*
 * Does the work of whichever stage Current names. Work picks the method, which either sets Current
 * to lead on or calls Recheck while it still waits. Some stages are led on from outside Work: by
 * the answer of the dependency check, the bundles' event, the consent coroutine or the attribution
 * callback. Several of these can come late, so they compare Current with their own stage before
 * they change it. Configuration.Status is shared by the first half of the start and in the end
 * decides whether the game runs offline.
 */
using System.Collections;
using System.Globalization;
using Kestrane.Engine.Platform;
using Kestrane.Game.Accounts;
using Kestrane.Game.Ads;
using Kestrane.Game.Bundles;
using Kestrane.Game.Foundation;
using Kestrane.Game.Foundation.Saves;
using Kestrane.Game.Home;
using Kestrane.Game.Progression;
using Kestrane.Services;

namespace Kestrane.Game.Startup;

/// <content>What the stages do, in the order of a normal start.</content>
public sealed partial class StartupStages
{
    const double ServiceSeconds = 8;
    const double OfflineConfigurationSeconds = 5;
    const double ConnectionSeconds = 10;
    const double SignInRetrySeconds = 0.5;

    /// <summary>
    /// AwaitServices runs again and again in its stage; this keeps it from starting a second
    /// dependency check.
    /// </summary>
    bool isAsked;
    /// <summary>
    /// Stays false when the check fails or its answer comes too late; AwaitConnection reads it.
    /// </summary>
    bool hasServices;
    /// <summary>
    /// The earliest Time.UnscaledNow at which SignIn may try again.
    /// </summary>
    double nextSignIn;
    /// <summary>
    /// Set by LoadMainScene; EnterMainScene relies on that stage having come first.
    /// </summary>
    SceneLoad? load;

    RemoteConfiguration Configuration => manager.Configuration;

    void Work()
    {
        switch (Current)
        {
            case LoadingStage.GameManagerInit:
                BeginGame();
                break;
            case LoadingStage.FirebaseDeps:
                AwaitServices();
                break;
            case LoadingStage.RemoteConfig:
                AwaitConfiguration();
                break;
            case LoadingStage.ConnectionCheck:
                AwaitConnection();
                break;
            case LoadingStage.Ump:
                AwaitConsent();
                break;
            case LoadingStage.TrackingPrompt:
                Current = LoadingStage.VersionCheck;
                break;
            case LoadingStage.VersionCheck:
                CheckVersion();
                break;
            case LoadingStage.AssetBundleInit:
                break; // The bundles' event leads on.
            case LoadingStage.AuthCheck:
                SignIn();
                break;
            case LoadingStage.LoadSaveData:
                LoadSaves();
                break;
            case LoadingStage.LoadMainScene:
                LoadMainScene();
                break;
            case LoadingStage.AttributionPartnerInit:
                StartAttribution();
                break;
            case LoadingStage.SignInPrompt:
                Current = LoadingStage.EnterMainScene;
                break;
            case LoadingStage.EnterMainScene:
                EnterMainScene();
                break;
            case LoadingStage.AdManagerInit:
                manager.RunCoroutine(WakeAds());
                Current = LoadingStage.SetIOSSpotlight;
                break;
            case LoadingStage.SetIOSSpotlight:
                Current = LoadingStage.EndOfStartup;
                break;
        }
    }

    void BeginGame()
    {
        Announce();
        if (!AndroidBackButtonHandler.Available)
            manager.Node.Add<AndroidBackButtonHandler>();
        // AlwaysAllowAds outweighs the other two; without it, either of them being "true" turns
        // ads off. This runs before Fetch is started, so the configuration still answers with its
        // starting values.
        manager.ShowAds = Configuration.Get<bool>("AlwaysAllowAds")
            || (QVPrefs.GetString("noads") != "true" && Configuration.Get<string>("showNoAds") != "true");
        Current = LoadingStage.FirebaseDeps;
    }

    void AwaitServices()
    {
        if (!isAsked)
        {
            isAsked = true;
            DependencyCheck.Run().ThenOnMain(check => NoteServices(check.Result));
        }
        // At exactly 8 s the stage still waits. Beyond that it skips RemoteConfig, so Fetch is not
        // started, and the Failed status makes AwaitConnection choose offline mode.
        if (Waited <= ServiceSeconds)
        {
            Recheck();
            return;
        }
        Log.Error($"[Startup] FirebaseDeps timed out after {Waited:F1}s. Continuing startup without Firebase init.");
        Configuration.Status = RemoteConfigStatus.Failed;
        Current = LoadingStage.ConnectionCheck;
    }

    void NoteServices(bool available)
    {
        // The time limit may have moved the start on already; setting Current now would throw it
        // back to an earlier stage.
        if (Current != LoadingStage.FirebaseDeps)
        {
            Log.Warning(
                $"[Startup] Firebase dependency callback arrived after startup had already moved on to {Current}. Ignoring late callback.");
            return;
        }
        hasServices = available;
        if (!available)
            Log.Error("Could not resolve all Firebase dependencies");
        // Missing services are logged but do not stop the start: the configuration is fetched
        // either way.
        Current = LoadingStage.RemoteConfig;
        manager.RunCoroutine(Configuration.Fetch());
    }

    void AwaitConfiguration()
    {
        // Ends the wait only when more than 5 s have passed and the internet is out of reach; with
        // a connection, a pending fetch is waited for longer. A success that has just come in
        // survives this, because the setter of Status keeps it.
        if (Waited > OfflineConfigurationSeconds && !NetworkInfo.InternetReachable())
            Configuration.Status = RemoteConfigStatus.Failed;
        if (Configuration.Status == RemoteConfigStatus.Pending)
            Recheck();
        else
            Current = LoadingStage.ConnectionCheck;
    }

    // The game can be played without a connection; it then runs with what it has.
    void AwaitConnection()
    {
        // With the internet in reach isConnected is true, so only missing services hold the stage,
        // for 10 s at most. Without it the stage passes at once.
        var isConnected = Configuration.Status == RemoteConfigStatus.Success || NetworkInfo.InternetReachable();
        if (!(isConnected && hasServices) && NetworkInfo.InternetReachable() && Waited <= ConnectionSeconds)
        {
            Recheck();
            return;
        }
        // Offline mode means that no configuration was fetched, even if the network itself can be
        // reached.
        manager.IsOfflineMode = Configuration.Status != RemoteConfigStatus.Success;
        Current = LoadingStage.Ump;
    }

    /// <summary>
    /// Keeps only the time limit; the normal way on is AskForConsent, which sets Current once the
    /// player has answered. That coroutine checks the stage again after its window closes, so an
    /// answer after the limit does not move the start.
    /// </summary>
    void AwaitConsent()
    {
        if (Waited <= ServiceSeconds)
        {
            Recheck();
            return;
        }
        // An open window is no error: the player is merely still reading when the start goes on.
        if (!isPlayerAsked)
            Log.Error($"[Startup] UMP stage timed out after {Waited:F1}s. Forcing startup to continue without a consent callback.");
        Current = LoadingStage.TrackingPrompt;
    }

    void CheckVersion()
    {
        // Offline there is no fetched version to compare with, so the check is skipped. An
        // outdated game returns without changing Current and stays in this stage.
        if (!manager.IsOfflineMode && IsOutdated(manager.CurrentVersion, Configuration.Get<double>("forceUpdateVersion")))
        {
            Insist("Update required", "Please visit the store!", "Update", () => Open(Settings.Current.StoreLink));
            return;
        }
        // The configuration chooses whether all bundles or only the P1 bundles must be there. The
        // listener then leads to AuthCheck, as Work itself does nothing during AssetBundleInit.
        var isLoaded = Configuration.Get<bool>("WaitForAllBundles") ? AssetManager.OnAssetBundlesLoaded : AssetManager.OnP1BundlesLoaded;
        isLoaded.Add(() => Current = LoadingStage.AuthCheck);
        Current = LoadingStage.AssetBundleInit;
    }

    void SignIn()
    {
        // Saves that are only local need no account.
        if (SaveFileManager.LocalOnly || AuthController.State == AuthState.SignedIn)
        {
            Current = LoadingStage.LoadSaveData;
            return;
        }
        Recheck();
        // A try under way is not doubled, and tries begin at least 0.5 s apart: after one at 12.0
        // s the next may begin at 12.5 s.
        if (AuthController.State == AuthState.PendingSignIn || Time.UnscaledNow < nextSignIn)
            return;
        nextSignIn = Time.UnscaledNow + SignInRetrySeconds;
        AuthController.SignIn();
    }

    void LoadSaves()
    {
        if (Device.FreeDisk < Configuration.Get<long>("MinimumSpace"))
        {
            Insist("Not enough space", "There is not enough space for storing your game data.", "OK", () => GameInstance.Current.Quit());
            return;
        }
        // The first look usually finds no backend and sets one; later looks wait in the default
        // case until loading has succeeded or failed. A failure leaves Current alone, so the main
        // scene is never reached without saves.
        switch (SaveFileManager.LoadedStatus)
        {
            case LoadStatus.Loaded:
                SaveFileManager.IsMigrationRequired = false; // No older version of the game has left data elsewhere.
                Current = LoadingStage.LoadMainScene;
                break;
            case LoadStatus.LoadFailed:
                Insist(
                    "Data Error",
                    "An issue occurred loading your data. Please send us an email so we can get this fixed ASAP!",
                    "Email Support",
                    () => Open($"mailto:{Settings.Current.SupportAddress}?subject={"Kestrane Save Error".EscapeUrl()}"));
                break;
            case LoadStatus.NotInitialized:
                SaveFileManager.UseBackend(ChooseBackend());
                Recheck();
                break;
            default:
                Recheck();
                break;
        }
    }

    /// <summary>
    /// Both backends get the same folder and a cipher with the same password; the mode decides only
    /// which type is made.
    /// </summary>
    static SaveBackend ChooseBackend()
    {
        var cipher = new Cipher(Settings.Current.SavePassword);
        return SaveFileManager.Config.mode == SaveMode.ReadOnly
            ? new ReadOnlyBackend(LocalBackend.DefaultFolder, cipher)
            : new LocalBackend(LocalBackend.DefaultFolder, cipher);
    }

    void LoadMainScene()
    {
        // The levels are read before the home scene begins to load.
        manager.LoadLevels();
        load = Scenes.LoadInBackground(ExperimentHelper.IsUpdate2026Enabled() ? HomeScene.New : HomeScene.Classic);
        Current = LoadingStage.AttributionPartnerInit;
    }

    void StartAttribution()
    {
        // Offline the start does not wait for attribution. It still runs, but its callback then
        // finds another stage and changes nothing; online that callback is what leads on.
        if (manager.IsOfflineMode)
            Current = LoadingStage.SignInPrompt;
        manager.RunCoroutine(new AttributionStart(manager).Run(() =>
        {
            if (Current == LoadingStage.AttributionPartnerInit)
                Current = LoadingStage.SignInPrompt;
        }));
    }

    void EnterMainScene()
    {
        // Both must hold: a scene at 0.95 still waits while a job is pending. Activation is
        // allowed only after that.
        if (load!.Progress < 0.9f || manager.HasPendingJobs)
        {
            Recheck();
            return;
        }
        load.AllowActivation = true;
        Current = LoadingStage.AdManagerInit;
    }

    /// <summary>
    /// Runs beside the stages, so its delay does not hold up the start. If the status is still
    /// NotInit or Pending after the delay, the ads are not woken.
    /// </summary>
    IEnumerator WakeAds()
    {
        yield return Wait.RealSeconds(Configuration.Get<float>("delayTimeForAdSDKWakeUp"));
        if (Configuration.Status is RemoteConfigStatus.Success or RemoteConfigStatus.Failed)
            GameAdManager.WakeUp();
    }

    static void Open(string address) => GameInstance.Current.Host.OpenAddress(address);

    static bool IsOutdated(string version, double required)
    {
        // Versions are compared as decimal numbers: "1.25" is outdated when 1.3 is required, while
        // "1.3" is not. Text such as "1.2.3" is no number; it is logged and counts as up to date,
        // so the player is let in.
        if (double.TryParse(version, CultureInfo.InvariantCulture, out var number))
            return number < required;
        Log.Error($"Could not parse update version \"{version}\"");
        return false;
    }

    // The start cannot go on: the dialog comes back for as long as the player does.
    static void Insist(string title, string text, string button, Action answer) =>
        SystemDialog.Show(title, text, button).OnClosed.Add(_ =>
        {
            // The answer runs first, then a new dialog opens with a listener of its own. Nothing
            // here sets Current, so the stage cannot pass.
            answer();
            Insist(title, text, button, answer);
        });
}

using Kestrane.Game.Core.Commerce.Ads.Tracking;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Online.Social;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Bundles;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>Loading the first scene, and the loading screen before it.</content>
public abstract partial class QVGameManager<T>
{
    SceneLoad? firstScene;
    bool isInitCalled;
    bool isReadyToLoadNextLevel;

    /// <summary>The scene that follows startup.</summary>
    protected abstract string NextLevelName { get; }

    /// <summary>Preloads the scene that follows startup; it is activated when startup is done.</summary>
    public SceneLoad LoadLevel(string levelName) => firstScene = Scenes.LoadInBackground(levelName);

    /// <summary>Shows the startup progress, from 0 to 1, and an optional status text.</summary>
    public void UpdateProgressBar(float progress, string? textOverride = null) =>
        Find.First<LoadingDisplay>()?.Show(firstScene is { Progress: < 0.99f and var loaded } ? loaded : progress, textOverride);

    /// <summary>Initialises the platform features that the game needs.</summary>
    protected virtual void InitFlowAll()
    {
        SocialPlatform.OnGameShown.Add(ShowGame);
        SocialPlatform.Init(InitCallback);
    }

    protected virtual void InitCallback(SocialAnswer answer)
    {
        if (!answer.IsGood)
            Log.Warning("Failed to Initialize the Facebook SDK");
    }

    /// <summary>Pauses the game while the social platform's window covers it. Merely losing focus does not pause it.</summary>
    protected virtual void ShowGame(bool isShown) => Time.Scale = isShown ? 1 : 0;

    /// <summary>Begins work that the first screen need not wait for.</summary>
    protected virtual void JobSetup()
    {
    }

    /// <summary>Builds the level list.</summary>
    protected virtual void InitLevels()
    {
        isInitCalled = true;
        UpdateScreenSleepTime(ScreenSleepTime);
    }

    /// <summary>Starts loading the first scene, once, unless something blocks it.</summary>
    protected virtual void CheckToLoadNextLevel()
    {
        if (!isReadyToLoadNextLevel || NeedToUpdateGame || !isInitCalled || !AssetManager.AssetBundlesReady())
            return;
        isReadyToLoadNextLevel = false;
        LoadLevel(NextLevelName);
    }

    /// <summary>Sets the screen's sleep timeout: -2 for the system's setting, -1 for never.</summary>
    public static void UpdateScreenSleepTime(int sleepTimeout)
    {
        if (sleepTimeout is -1 or -2)
            Screen.MaySleep = sleepTimeout == -2;
        else
            Log.Warning($"[QVGameManager] The sleep timeout must be -1 or -2, not {sleepTimeout}.");
    }

    void BeginGame()
    {
        InitFlowAll();
        LoadingStage = LoadingStage.FirebaseDeps;
    }

    void LoadMainScene()
    {
        InitGame();
        JobSetup();
        CheckForHeldEvents();
        if (IsOfflineMode)
        {
            InitOffline();
            StopConnectionPings();
        }
        if (!isInitCalled)
            InitLevels();
        Feature.TellAll(feature => feature.OnSavesLoaded());
        isReadyToLoadNextLevel = true;
        CheckToLoadNextLevel();
        AdsTracking.Instance.StartTimer();
        LoadingStage = LoadingStage.AttributionPartnerInit;
    }

    void EnterMainScene()
    {
        if (firstScene is null)
        {
            Log.Error(
                "Somehow, we have attempted to enter the main scene while async - the variable representing the scene load "
                + "progress - is null. Problem most likely lies in CheckToLoadNextLevel.");
            return;
        }
        if (firstScene.Progress < 0.9f || HasPendingJobs)
        {
            RecheckStage();
            return;
        }
        AndroidANRInfo.Instance.EndAppStartUp();
        OnJobsFinished.Raise();
        Find.First<LoadingDisplay>()?.Leave();
        firstScene.AllowActivation = true;
        LoadingStage = LoadingStage.AdManagerInit;
        StartupTracking.Instance.EndStartup(IsOfflineMode);
    }
}

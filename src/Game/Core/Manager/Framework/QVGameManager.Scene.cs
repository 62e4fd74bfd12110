using Kestrane.Game.Core.Ads.Tracking;
using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Bundles;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Social;

namespace Kestrane.Game.Core.Manager.Framework;

/// <content>The first screen of the game, and what players see until it stands.</content>
public abstract partial class QVGameManager<T>
{
    SceneLoad? firstScene;
    bool isInitCalled;
    bool isReadyToLoadNextLevel;

    /// <summary>The scene that follows the start.</summary>
    protected abstract string NextLevelName { get; }

    /// <summary>Prepares the scene that follows the start; it takes over when the start is done.</summary>
    public SceneLoad LoadLevel(string levelName) => firstScene = Scenes.LoadInBackground(levelName);

    /// <summary>The load of the first scene; null before it has begun.</summary>
    public SceneLoad? GetAsync() => firstScene;

    /// <summary>Loads a scene that takes over as soon as it can.</summary>
    public SceneLoad LoadALevel(string levelName) => firstScene = Scenes.LoadInBackground(levelName, allowActivation: true);

    /// <summary>Puts the levels together for who needs them before their stage.</summary>
    public void CheckForInitLevel()
    {
        if (RemoteConfigInitialized == RemoteConfigStatus.Success && !isInitCalled)
            InitLevels();
    }

    /// <summary>Asks the start to wait before the first scene. A game whose scenes can wait says how.</summary>
    public virtual void PauseMainSceneProgression(string reason)
    {
    }

    /// <summary>Takes back <see cref="PauseMainSceneProgression"/>.</summary>
    public virtual void ResumeMainSceneProgression(string reason)
    {
    }

    /// <summary>Shows on the loading screen how far the start is, from 0 to 1, and what is being done.</summary>
    public void UpdateProgressBar(float progress, string? textOverride = null) =>
        Find.First<LoadingDisplay>()?.Show(firstScene is { Progress: < 0.99f and var loaded } ? loaded : progress, textOverride);

    /// <summary>Makes ready what the game needs of the machine around it.</summary>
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

    /// <summary>
    /// Holds the game while the social platform covers it. A game that only loses the player's attention goes on.
    /// </summary>
    protected virtual void ShowGame(bool isShown) => Time.Scale = isShown ? 1 : 0;

    /// <summary>Begins work that the first screen need not wait for.</summary>
    protected virtual void JobSetup()
    {
    }

    /// <summary>Puts the levels together that the player goes through.</summary>
    protected virtual void InitLevels()
    {
        isInitCalled = true;
        UpdateScreenSleepTime(ScreenSleepTime);
    }

    /// <summary>Begins to load the scene that follows the start, once, if nothing stands against it.</summary>
    protected virtual void CheckToLoadNextLevel()
    {
        if (!isReadyToLoadNextLevel || NeedToUpdateGame || !isInitCalled || !AssetManager.AssetBundlesReady())
            return;
        isReadyToLoadNextLevel = false;
        LoadLevel(NextLevelName);
    }

    /// <summary>Lets the screen go dark as the player has set it up (-2), or never (-1).</summary>
    public static void UpdateScreenSleepTime(int sleepTimeout)
    {
        if (sleepTimeout is -1 or -2)
            Screen.MaySleep = sleepTimeout == -2;
        else
            Log.Warning($"[QVGameManager] The screen cannot go dark after {sleepTimeout}: there is only -1 and -2.");
    }

    void BeginGame()
    {
        InitFlowAll();
        InitGame();
        LoadingStage = LoadingStage.FirebaseDeps;
    }

    void LoadMainScene()
    {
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

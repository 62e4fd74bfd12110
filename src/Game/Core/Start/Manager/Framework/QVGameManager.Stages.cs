using Kestrane.Game.Core.Online.Pages.UpdateNotes;
using Kestrane.Game.Core.Records.Analytics;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>
/// The startup state machine. A stage is evaluated once, and again in the frame after a recheck is requested; each stage ends by
/// setting the next. One stage per frame keeps the loading screen animated.
/// </content>
public abstract partial class QVGameManager<T>
{
    /// <summary>How long an online service may take before startup continues without it.</summary>
    const int ServiceSeconds = 8;

    const int SlowSeconds = 30;

    readonly HashSet<LoadingStage> stageComplete = [];
    readonly float[] timeElapsed = new float[(int)LoadingStage.EndOfStartup + 1];
    float timeTakenTotal;
    bool isSlowReported;

    /// <summary>The current startup stage. A stage that was left cannot be entered again.</summary>
    public LoadingStage LoadingStage
    {
        get;
        set
        {
            if (value == field)
                return;
            if (stageComplete.Contains(value))
            {
                Log.Error($"Tried to reset LoadingStage to an already-complete value: {value}!");
                return;
            }
            stageComplete.Add(field);
            field = value;
            Log.Info($"Current stage: {value}");
            RecheckStage();
            UpdateProgressBar((float)value / (float)LoadingStage.AdManagerInit);
        }
    }

    /// <summary>The seconds spent in each stage, indexed by the stage's number.</summary>
    public IReadOnlyList<float> TimeElapsed => timeElapsed;

    /// <summary>Whether the stage is evaluated in the next frame.</summary>
    bool LoadingStageUpdated { get; set; } = true;

    float TimeInStage => timeElapsed[(int)LoadingStage];

    /// <summary>Evaluates the stage again in the next frame.</summary>
    public void RecheckStage() => LoadingStageUpdated = true;

    /// <summary>Asks the player to sign in, in games that do so; <see cref="LoadingStage.EnterMainScene"/> follows.</summary>
    protected virtual void SignInStage() => LoadingStage = LoadingStage.EnterMainScene;

    void LoadingStageUpdate()
    {
        if (LoadingStage == LoadingStage.GameManagerInit && Scenes.Active.Name != SceneNames.Preload)
            return;
        LoadingStageUpdated = false;
        Action step = LoadingStage switch
        {
            LoadingStage.GameManagerInit => BeginGame,
            LoadingStage.FirebaseDeps => CheckDependencies,
            LoadingStage.RemoteConfig => WaitForRemoteConfig,
            LoadingStage.ConnectionCheck => CheckConnection,
            LoadingStage.Ump => WaitForConsent,
            LoadingStage.TrackingPrompt => () => LoadingStage = LoadingStage.VersionCheck,
            LoadingStage.VersionCheck => CheckVersion,
            LoadingStage.AssetBundleInit => CheckBundles,
            LoadingStage.AuthCheck => CheckSignIn,
            LoadingStage.LoadSaveData => LoadSaveData,
            LoadingStage.LoadMainScene => LoadMainScene,
            LoadingStage.AttributionPartnerInit => StartAttribution,
            LoadingStage.SignInPrompt => SignInStage,
            LoadingStage.EnterMainScene => EnterMainScene,
            LoadingStage.AdManagerInit => StartAds,
            LoadingStage.SetIOSSpotlight => () => LoadingStage = LoadingStage.EndOfStartup,
            _ => UpdateNotesController.ShowPendingStartupUpdateNotes,
        };
        step();
    }

    /// <summary>Ends a stage when an answer arrives; one that comes too late changes nothing.</summary>
    void MoveOn(LoadingStage from, LoadingStage to)
    {
        if (LoadingStage == from)
            LoadingStage = to;
    }

    void MeasureStartup()
    {
        if (LoadingStage == LoadingStage.EndOfStartup)
            return;
        timeElapsed[(int)LoadingStage] += Time.Delta;
        timeTakenTotal += Time.Delta;
        if (isSlowReported || timeTakenTotal <= SlowSeconds || LoadingStage > LoadingStage.AttributionPartnerInit)
            return;
        isSlowReported = true;
        StartupTracking.SendTooLongStartupEvent(timeElapsed, timeTakenTotal);
    }
}

using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Pages.UpdateNotes;

namespace Kestrane.Game.Core.Manager.Framework;

/// <content>
/// The way from stage to stage. The manager looks at its stage once, and again in the next frame after somebody calls for it;
/// each stage ends by naming the one that follows. So the loading screen never stands still.
/// </content>
public abstract partial class QVGameManager<T>
{
    /// <summary>How long an outside service may take before the start goes on without it.</summary>
    const int ServiceSeconds = 8;

    const int SlowSeconds = 30;

    readonly HashSet<LoadingStage> stageComplete = [];
    readonly float[] timeElapsed = new float[(int)LoadingStage.EndOfStartup + 1];
    float timeTakenTotal;
    bool isSlowReported;

    /// <summary>How far the start has come. A stage that was left cannot be entered again.</summary>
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

    /// <summary>Seconds that the start has spent in each stage, by the stage's number.</summary>
    public IReadOnlyList<float> TimeElapsed => timeElapsed;

    /// <summary>Whether the stage is evaluated in the next frame.</summary>
    bool LoadingStageUpdated { get; set; } = true;

    float TimeInStage => timeElapsed[(int)LoadingStage];

    /// <summary>Looks at the stage again in the next frame.</summary>
    public void RecheckStage() => LoadingStageUpdated = true;

    /// <summary>Asks the player to sign in, where a game wants that; <see cref="LoadingStage.EnterMainScene"/> follows.</summary>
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

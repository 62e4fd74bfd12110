using System.Collections;
using System.Globalization;
using Kestrane.Engine.Platform;
using Kestrane.Game.Analytics;
using Kestrane.Game.Foundation;
using Kestrane.Services;

namespace Kestrane.Game.Startup;

/// <summary>
/// The game manager: there is one for the whole run. It starts the game and answers what everybody asks: the time, the
/// configuration, the experiments, the levels.
/// </summary>
public sealed partial class QVGameManager : StrictSingleton<QVGameManager>
{
    const string FirstSessionKey = "firstSession";
    const string VersionKey = "currentVersion";
    const string LastVersionKey = "lastVersion";

    static readonly PerGame<State> state = new(() => new());

    readonly StartupStages stages;
    readonly Experiments experiments;
    readonly List<Task> pendingJobs = [];
    float longestFrame;
    double lastFrame;

    public QVGameManager() => (stages, experiments) = (new(this), new(this));

    /// <summary>Whole days that testers put the clock ahead.</summary>
    public static int AdvancingDays
    {
        get => state.Value.AdvancingDays;
        set => state.Value.AdvancingDays = value;
    }

    public static string AppIdentifier => GameInstance.Current.Options.ApplicationId;

    public static string AppVersion => GameInstance.Current.Options.Version;

    /// <summary>The name of the system's language.</summary>
    public static string AppLanguage => Device.Language;

    /// <summary>A summary of the experiments, which every report carries.</summary>
    public static string Rconfig =>
        Available && Instance.experiments.Summary is { } summary ? summary
        : Available && !Instance.IsOfflineMode ? ""
        : "Offline";

    /// <summary>The values that can be changed from outside.</summary>
    public RemoteConfiguration Configuration { get; } = new();

    /// <summary>How far the start has come.</summary>
    public LoadingStage LoadingStage => stages.Current;

    /// <summary>Whether this is the first run after the installation.</summary>
    public bool IsFirstSession { get; private set; }

    /// <summary>Whether the game started without the outside services.</summary>
    public bool IsOfflineMode { get; internal set; }

    internal bool HasPendingJobs => pendingJobs.Exists(job => !job.IsCompleted);

    /// <summary>The time that all features live by.</summary>
    public static DateTime GetUtcNow(bool applyAdvanceDays = true) =>
        applyAdvanceDays ? Time.UtcNow.AddDays(AdvancingDays) : Time.UtcNow;

    /// <summary><see cref="GetUtcNow"/> in units of 100 ns.</summary>
    public static long GetUtcNowTicks(bool applyAdvanceDays = true) => GetUtcNow(applyAdvanceDays).Ticks;

    /// <summary><see cref="GetUtcNow"/> in whole seconds since 1970.</summary>
    public static long GetUtcNowUnixTimestamp(bool applyAdvanceDays = true) =>
        (long)(GetUtcNow(applyAdvanceDays) - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Runs a routine that goes on through scene changes.</summary>
    public Routine RunCoroutine(IEnumerator routine) => this.Run(routine);

    /// <summary>Runs an action after seconds of game time, in the next frame for 0.</summary>
    public Routine RunActionIn1Tick(Action action, double sleepTime = 0) => this.Schedule(sleepTime, action);

    /// <summary>Keeps the loading screen up until a job is done.</summary>
    public void WaitFor(Task job) => pendingJobs.Add(job);

    /// <summary>Shows on the loading screen how far the start is, from 0 to 1, and what is being done.</summary>
    public void UpdateProgressBar(float progress, string? textOverride = null) =>
        Find.First<LoadingDisplay>()?.Show(progress, textOverride);

    /// <summary>The player's form of an experiment, by its key in the configuration; 0 for one that is not on.</summary>
    public int GetExperimentValue(string experimentName) => experiments.GetValue(experimentName);

    protected override void OnCreated()
    {
        base.OnCreated();
        CrashLog.Start();
        if (Scenes.Active.Name != PreloadScene.Name)
            Log.Warning($"[QVGameManager] It was created in '{Scenes.Active.Name}', not in the scene that starts the game.");
        AdvancingDays = QVPrefs.GetInt(AdvancedDaysKey);
        IsFirstSession = QVPrefs.GetBool(FirstSessionKey, true);
        QVPrefs.SetBool(FirstSessionKey, false);
        longestFrame = QVPrefs.GetFloat(LongestFrameKey, 1);
        NoteVersion();
        BeginTheme();
        Configuration.OnRead.Add(UseConfiguration);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Configuration.Status = RemoteConfigStatus.Pending;
        BeginSound();
        RunCoroutine(stages.Run());
        lastFrame = Time.SinceStart;
    }

    protected override void OnUpdate()
    {
        var now = Time.SinceStart;
        if (now - lastFrame > longestFrame)
            Log.Warning($"ANR Warning: The last frame took more than {longestFrame} seconds to play ({now - lastFrame})");
        lastFrame = now;
    }

    protected override void OnPause(bool paused) => lastFrame = double.PositiveInfinity;

    /// <summary>Gathers the facts that the makers need to help a player.</summary>
    internal void SetSessionInfo(string deviceId)
    {
        SessionInfo.Set("commit", BuildInfo.Commit);
        SessionInfo.Set("adjustAdID", deviceId);
        SessionInfo.Set("model", Device.Model);
        SessionInfo.Set("os", Device.OperatingSystem);
        SessionInfo.Set("lang", AppLanguage);
        Log.Info($"Session ID: {SessionInfo.GetEncoded()}");
    }

    void UseConfiguration()
    {
        if (Configuration.Get<int>(ConfigurationKeys.SanityCheck) != ConfigurationKeys.Sane)
            Log.Error("RemoteConfig initialized but the values are INCORRECT.");
        experiments.SetUp();
        ReadEventProbabilities();
    }

    // Some versions back only a number was kept.
    void NoteVersion()
    {
        var last = QVPrefs.GetString(VersionKey);
        if (last.Length == 0)
            last = QVPrefs.GetFloat("VersionRan").ToString(CultureInfo.InvariantCulture);
        if (last != AppVersion)
        {
            QVPrefs.SetString(LastVersionKey, last);
            QVPrefs.SetString(VersionKey, AppVersion);
        }
        CrashLog.SetKey(LastVersionKey, QVPrefs.GetString(LastVersionKey));
    }

    sealed class State
    {
        public int AdvancingDays { get; set; }
    }
}

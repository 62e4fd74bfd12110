namespace Kestrane.Game.Foundation.Devices;

/// <summary>
/// Chooses how many frames a second the game runs: all while the player plays, fewer when the game has been slow for
/// long, and another number when asked. It also tells when the player rests, which is the time for work.
/// </summary>
public sealed class FrameRateController : StrictSingleton<FrameRateController>
{
    const int FullRate = 60;
    const int LeastSleepRate = 30;

    /// <summary>Raised each time the player has come to rest.</summary>
    public static readonly Signal OnSleepModeEntered = new();

    /// <summary>Raised when the game has been slow for so long that it now runs with fewer frames.</summary>
    public static readonly Signal OnPowersaveThresholdReached = new();

    readonly FrameTimes frames = new(60);
    readonly FrameTimes blocks = new(60);
    double lastTrackedAction;
    double untilThresholdReset;
    int timesBelowTargetFramerate;
    int? tempPowersaveFps;
    bool powerSaveEnabled;
    bool isSleeping;

    public static bool IsSleeping => Available && Instance.isSleeping;

    public static bool PowerSavingEnabled => Available && Instance.powerSaveEnabled;

    public int PowersaveFpsCap { get; init; } = 30;

    public bool ForcePowerSave { get; init; }

    /// <summary>Whether any touch counts as activity.</summary>
    public bool InputCatchAll { get; init; } = true;

    /// <summary>Whether slow running may switch power save on.</summary>
    public bool AllowAutoSave { get; init; }

    public int AutoSaveThreshold { get; init; } = 50;

    public int CountBeforeActivation { get; init; } = 15;

    public float CountResetCooldown { get; init; } = 25;

    public bool AllowSleepMode { get; init; } = true;

    public int SecondsUntilSleep { get; init; } = 2;

    public int SleepFpsCap { get; set; } = 60;

    bool IsIdle => tempPowersaveFps is null && AllowSleepMode && Time.UnscaledNow - lastTrackedAction >= SecondsUntilSleep;

    /// <summary>Frames a second over the last minute or so; not a number before there are enough.</summary>
    public static float CurrentFrameRate() => Available ? 1 / Instance.blocks.Mean : float.NaN;

    /// <summary>Holds a frame rate until it is switched off again.</summary>
    public static void SetTempPowersave(bool enabled, int frameRate)
    {
        var change = $"TempPowerSave set to {enabled} with frame rate {frameRate}";
        Log.Info(Available ? change : $"{change}, but no instance found");
        if (Available)
            Instance.tempPowersaveFps = enabled ? frameRate : null;
    }

    /// <summary>Notes that the player is busy, and stays so for some seconds.</summary>
    public static void TrackedAction(int bonusDelay = 0)
    {
        if (Available)
            Instance.lastTrackedAction = Math.Max(Instance.lastTrackedAction, Time.UnscaledNow + bonusDelay);
    }

    public int GetCurrentFpsTarget() =>
        tempPowersaveFps ?? (IsIdle ? SleepFpsCap : powerSaveEnabled ? PowersaveFpsCap : FullRate);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (SleepFpsCap < LeastSleepRate)
        {
            Log.Warning(
                "Sleep FPS Cap was set below 30! Google punishes us for going below 30 on Android, so I'm setting it to 30.");
            SleepFpsCap = LeastSleepRate;
        }
        untilThresholdReset = CountResetCooldown;
        powerSaveEnabled = ForcePowerSave;
    }

    protected override void OnUpdate()
    {
        if (InputCatchAll && Pointer.IsDown)
            TrackedAction();

        var target = GetCurrentFpsTarget();
        if (target != Time.TargetFrameRate)
        {
            Log.Info($"[FrameRateController] Setting framerate to {target}.");
            Time.TargetFrameRate = target;
        }
        if (isSleeping != IsIdle)
        {
            isSleeping = IsIdle;
            if (isSleeping)
                OnSleepModeEntered.Raise();
        }
        if (frames.Add(Time.UnscaledDelta))
            JudgeBlock();
    }

    void JudgeBlock()
    {
        blocks.Add(frames.Mean);
        if (Time.TargetFrameRate < (powerSaveEnabled ? PowersaveFpsCap : FullRate))
            return;
        untilThresholdReset -= frames.Mean * frames.Count;
        if (AllowAutoSave && 1 / frames.Mean < AutoSaveThreshold)
        {
            untilThresholdReset = CountResetCooldown;
            if (++timesBelowTargetFramerate == CountBeforeActivation)
            {
                powerSaveEnabled = true;
                OnPowersaveThresholdReached.Raise();
            }
        }
        if (untilThresholdReset <= 0)
            timesBelowTargetFramerate = 0;
    }

    /// <summary>The newest of many durations.</summary>
    sealed class FrameTimes(int size)
    {
        readonly float[] seconds = new float[size];
        int next;

        public int Count { get; private set; }

        public float Mean => Count == 0 ? float.NaN : seconds.Sum() / Count;

        /// <summary>Adds one; true each time that all places hold new ones.</summary>
        public bool Add(float duration)
        {
            seconds[next] = duration;
            next = (next + 1) % size;
            Count = Math.Max(Count, next == 0 ? size : next);
            return next == 0;
        }
    }
}

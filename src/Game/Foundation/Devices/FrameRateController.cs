namespace Kestrane.Game.Foundation.Devices;

/// <summary>
/// Controls the target frame rate: full while the player is active, lower after sustained slowness, or a requested value. It also
/// signals when the player is idle, which is a good time for background work.
/// </summary>
public sealed class FrameRateController : StrictSingleton<FrameRateController>
{
    const int FullRate = 60;
    const int MinSleepRate = 30;

    /// <summary>Raised each time the player becomes idle.</summary>
    public static readonly Signal OnSleepModeEntered = new();

    /// <summary>Raised when sustained slowness has lowered the frame rate.</summary>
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

    /// <summary>The average frame rate of about the last minute; NaN until there are enough samples.</summary>
    public static float CurrentFrameRate() => Available ? 1 / Instance.blocks.Mean : float.NaN;

    /// <summary>Overrides the frame rate until it is switched off again.</summary>
    public static void SetTempPowersave(bool enabled, int frameRate)
    {
        var change = $"TempPowerSave set to {enabled} with frame rate {frameRate}";
        Log.Info(Available ? change : $"{change}, but no instance found");
        if (Available)
            Instance.tempPowersaveFps = enabled ? frameRate : null;
    }

    /// <summary>Marks the player as active for the next few seconds.</summary>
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
        if (SleepFpsCap < MinSleepRate)
        {
            Log.Warning(
                "Sleep FPS Cap was set below 30! Google punishes us for going below 30 on Android, so I'm setting it to 30.");
            SleepFpsCap = MinSleepRate;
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
            EvaluateSamples();
    }

    void EvaluateSamples()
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

    /// <summary>A ring buffer of frame durations.</summary>
    sealed class FrameTimes(int size)
    {
        readonly float[] seconds = new float[size];
        int next;

        public int Count { get; private set; }

        public float Mean => Count == 0 ? float.NaN : seconds.Sum() / Count;

        /// <summary>Adds a duration; true each time the buffer has been completely refilled.</summary>
        public bool Add(float duration)
        {
            seconds[next] = duration;
            next = (next + 1) % size;
            Count = Math.Max(Count, next == 0 ? size : next);
            return next == 0;
        }
    }
}

using Kestrane.Game.Core.Online.Notifications;

namespace Kestrane.Game.Core.Player.Lives;

/// <summary>The lives that story levels cost. One comes back every half hour, also while the game is closed.</summary>
public sealed class LifeManager : Singleton<LifeManager>
{
    public const int REGENERATION_SECONDS = 1800;
    public const string LIVES_KEY = "player_lives";
    public const string LAST_LIFE_LOSS_KEY = "last_life_loss_time";
    public const string UNLIMITED_LIVES_EXPIRY_KEY = "unlimited_lives_expiry";
    const string NOTIFICATION_KEY = "LIVES_FULL_NOTIFICATION";
    const int UNLIMITED_LIVES_MINUTES = 30;
    const float TICK_INTERVAL = 1;

    static readonly TimeSpan period = TimeSpan.FromSeconds(REGENERATION_SECONDS);
    static readonly FreeTime unlimitedLives = new(UNLIMITED_LIVES_EXPIRY_KEY);
    static readonly PerGame<Func<bool>> hasPremiumPass = new(() => static () => false);

    float tickTimer;

    /// <summary>Set by the season pass, whose owners have more lives.</summary>
    public static Func<bool> HasPremiumPass { get => hasPremiumPass.Value; set => hasPremiumPass.Value = value; }

    public static int MAX_LIVES => HasPremiumPass() ? 8 : 5;

    /// <summary>Raised whenever the count is stored, also when it is the same.</summary>
    public Listeners<int> OnLivesChanged { get; } = new();

    /// <summary>Reports how many are left.</summary>
    public Listeners<int> OnLifeLost { get; } = new();

    public Listeners OnLivesFullyRestored { get; } = new();

    /// <summary>Raised with the time until the next life, once a second while some are missing.</summary>
    public Listeners<TimeSpan> OnRegenerationTick { get; } = new();

    public int MaxLives => MAX_LIVES;

    public int Lives
    {
        get => Math.Min(QVPrefs.GetInt(LIVES_KEY, MAX_LIVES), MAX_LIVES); // The premium pass may have ended meanwhile.
        private set
        {
            QVPrefs.SetInt(LIVES_KEY, Math.Clamp(value, 0, MAX_LIVES));
            OnLivesChanged.Raise(Lives);
        }
    }

    public bool HasLives => UnlimitedLives || Lives > 0;

    public bool IsFullLives => Lives >= MAX_LIVES;

    public bool UnlimitedLives => TimeUntilUnlimitedLivesExpiry > TimeSpan.Zero;

    public TimeSpan TimeUntilUnlimitedLivesExpiry => unlimitedLives.Left;

    public TimeSpan TimeUntilNextLife =>
        IsFullLives || Anchor == 0 ? TimeSpan.Zero : period - new TimeSpan(ClockHistory.Since(Anchor).Ticks % period.Ticks);

    public TimeSpan TimeUntilFullLives => IsFullLives ? TimeSpan.Zero : TimeUntilNextLife + (MAX_LIVES - Lives - 1) * period;

    // Where the half hour of the next life began; 0 while none is on its way.
    static long Anchor
    {
        get => long.TryParse(QVPrefs.GetString(LAST_LIFE_LOSS_KEY), out var ticks) && ticks > 0 && ticks <= DateTime.MaxValue.Ticks
            ? ticks
            : 0;
        set => QVPrefs.SetString(LAST_LIFE_LOSS_KEY, $"{value}");
    }

    /// <summary>"29:05", "1:05:09", or "Full" for no time at all.</summary>
    public static string FormatTimeRemaining(TimeSpan time) =>
        time <= TimeSpan.Zero ? "Full"
        : time.TotalHours < 1 ? $"{time.Minutes}:{time.Seconds:D2}"
        : $"{(int)time.TotalHours}:{time.Minutes:D2}:{time.Seconds:D2}";

    public bool CanPlay() => HasLives;

    /// <summary>Takes a life, unless they are unlimited. False when there is none.</summary>
    public bool UseLife()
    {
        if (UnlimitedLives)
            return true;
        if (!HasLives)
        {
            Log.Info("[LifeManager] No lives available!");
            return false;
        }
        if (IsFullLives)
            Anchor = ClockHistory.Mark();
        Lives--;
        Log.Info($"[LifeManager] Life used. Remaining: {Lives}/{MAX_LIVES}");
        OnLifeLost.Raise(Lives);
        PlanReminder();
        return true;
    }

    public void AddLives(int amount)
    {
        if (amount < 1)
            return;
        Lives += Math.Min(amount, MAX_LIVES);
        Log.Info($"[LifeManager] Added {amount} lives. Total: {Lives}/{MAX_LIVES}");
        if (IsFullLives)
            QVPrefs.DeleteKey(LAST_LIFE_LOSS_KEY);
        PlanReminder();
    }

    public void RefillLives()
    {
        Lives = MAX_LIVES;
        StopRegeneration();
        OnLivesFullyRestored.Raise();
        Log.Info("[LifeManager] Lives fully refilled!");
    }

    /// <summary>Makes levels free for a time. A window that lasts longer already stays as it is.</summary>
    public void GrantUnlimitedLives(int minutes = UNLIMITED_LIVES_MINUTES)
    {
        unlimitedLives.Add(TimeSpan.FromMinutes(minutes));
        Log.Info($"[LifeManager] Granted {minutes} minutes of unlimited lives");
    }

    /// <summary>For testers: as if the wait had begun earlier.</summary>
    public void DebugSimulateTimePassing(int minutes)
    {
        if (Anchor < 1)
            return;
        Anchor -= TimeSpan.FromMinutes(minutes).Ticks;
        CheckAndRestoreLives();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CheckAndRestoreLives();
    }

    protected override void OnUpdate()
    {
        tickTimer += Time.Delta;
        if (tickTimer < TICK_INTERVAL)
            return;
        tickTimer = 0;
        CheckAndRestoreLives();
        if (!IsFullLives)
            OnRegenerationTick.Raise(TimeUntilNextLife);
    }

    protected override void OnPause(bool paused) => OnFocus(!paused);

    protected override void OnFocus(bool focused)
    {
        if (focused)
            CheckAndRestoreLives();
        PlanReminder();
    }

    void StopRegeneration()
    {
        QVPrefs.DeleteKey(LAST_LIFE_LOSS_KEY);
        PlanReminder();
    }

    // Replaces the one that is planned; with all lives there is none.
    void PlanReminder()
    {
        if (NotificationsManager.Available)
            NotificationsManager.WhenReady(PlanReminder);
    }

    void PlanReminder(NotificationsManager notifications)
    {
        notifications.CancelNotification(NOTIFICATION_KEY);
        if (TimeUntilFullLives.TotalSeconds is not (> 0 and var seconds))
            return;
        notifications.ScheduleNotification(
            seconds, "Lives Restored!", "Your lives are full. Come back and play!", NOTIFICATION_KEY, "Game_Events");
        Log.Info($"[LifeManager] Scheduled notification in {seconds / 60:F1} minutes");
    }

    void CheckAndRestoreLives()
    {
        if (IsFullLives)
            return;
        if (Anchor == 0)
        {
            Lives = MAX_LIVES;
            return;
        }
        if (Anchor > ClockHistory.Now)
            Anchor = ClockHistory.Mark(); // The clock was ahead by some hours when the life was lost.
        var elapsed = ClockHistory.Since(Anchor);
        var gained = (int)Math.Min(elapsed.Ticks / period.Ticks, MAX_LIVES);
        if (gained < 1)
            return;

        // What has run of the next half hour carries over.
        Anchor += gained * period.Ticks;
        Log.Info($"[LifeManager] Restoring {Math.Min(gained, MAX_LIVES - Lives)} lives "
            + $"(elapsed: {elapsed.TotalMinutes:F1} minutes)");
        Lives += gained;
        if (!IsFullLives)
            return;
        StopRegeneration();
        OnLivesFullyRestored.Raise();
    }
}

using Kestrane.Game.Core.Online.Notifications;
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>What the studio's other games set and call; this game does not.</content>
public abstract partial class QVGameManager<T>
{
    public int MaxMatchmakingPing { get; init; } = 90;

    public float GeneralTrophyRangeSearchModifier { get; init; } = 1.5f;

    public bool EnableReplayAsAI { get; init; } = true;

    public bool StreakModifiesCassetteSelection { get; init; } = true;

    public int BoostLimit { get; init; } = 2;

    public int EasyMatchupsOnReturn { get; init; } = 2;

    public int HoursAwayForEasyMatchups { get; init; } = 38;

    public int LeaderboardsEnabled { get; init; } = 1;

    /// <summary><see cref="GetUtcNow"/> in whole seconds since 1970.</summary>
    public static long GetUtcNowUnixTimestamp(bool applyAdvanceDays = true) =>
        (long)(GetUtcNow(applyAdvanceDays) - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>The player's variant of the house ads; 0 for none.</summary>
    public int GetQVAdsABC => Value<bool>("UseQVAds") ? GetExperimentValue("useQVAdsAB") : 0;

    /// <summary>Whether this device can afford the more demanding effects.</summary>
    public virtual bool IsHighEndDevice() => true;

    public static bool IsMainThread() => MainThread.IsCurrent;

    /// <summary>Runs an action after seconds of game time, in the next frame for 0.</summary>
    public Routine RunActionIn1Tick(Action action, double sleepTime = 0) => this.Schedule(sleepTime, action);

    /// <summary>The store that the game was installed from.</summary>
    public string GetStoreName() => StoreLinks.GetStoreName();

    /// <summary>Whether permission for cross-app tracking is needed. The prompt counts as answered.</summary>
    public bool IsAttEnabled() => true;

    /// <summary>Starts attribution ahead of its stage if remote config asks for that.</summary>
    public void CheckForKochavaEarlyStart()
    {
        if (RemoteConfigInitialized is RemoteConfigStatus.Failed or RemoteConfigStatus.Success
            && Configuration.Get<int>("DelayAdSdkInit") == 1)
        {
            InitAttribtionPartner();
        }
    }

    /// <summary>Called when the online services are reachable again.</summary>
    public virtual void OnConnectionEstablished()
    {
    }

    public void StartConnectionPings()
    {
        Log.Info("Starting connection pings.");
        if (CloudSaveSourceOfTruth)
            NetworkInfo.Instance.StartRoutine(!NetInfoDisableWebcheck);
    }

    /// <summary>Whether the internet can be reached; runs <see cref="ConnectionFailed"/> if not.</summary>
    public bool ConnectionCheck()
    {
        if (ForceConnCheckSuccess || NetworkInfo.InternetReachable())
            return true;
        ConnectionFailed();
        return false;
    }

    protected virtual void ConnectionFailed() => Log.Error("[Pings] Connection Failed! - Do nothing");

    /// <summary>Continues when consent was obtained by other means.</summary>
    public void OnUMPCompleted()
    {
        ApplyConsent();
        MoveOn(LoadingStage.Ump, LoadingStage.VersionCheck);
    }

    public bool HasExperimentOverride(string stringName) => QVPrefs.HasKey(OverrideKey(stringName));

    /// <summary>Whether the notification permission may be requested now.</summary>
    public bool CanAskForNotificationPermissioin()
    {
        if (!NotificationsManager.Available)
        {
            Log.Warning(
                "[QVGameManager] Skipping notification permission check because notificationsManager is not initialized yet.");
            return false;
        }

        var level = Prefs.UnlockedLevel;
        return !NotificationsManager.AreNotificationsEnabled() && (level == 5 || (level > 0 && level % 10 == 0));
    }

    /// <summary>The load of the first scene; null before it has begun.</summary>
    public SceneLoad? GetAsync() => firstScene;

    /// <summary>Loads a scene and activates it as soon as possible.</summary>
    public SceneLoad LoadALevel(string levelName) => firstScene = Scenes.LoadInBackground(levelName, allowActivation: true);

    /// <summary>Builds the level list early, for callers that need it before its stage.</summary>
    public void CheckForInitLevel()
    {
        if (RemoteConfigInitialized == RemoteConfigStatus.Success && !isInitCalled)
            InitLevels();
    }

    /// <summary>Asks startup to wait before the first scene. Games that support this override it.</summary>
    public virtual void PauseMainSceneProgression(string reason)
    {
    }

    /// <summary>Undoes <see cref="PauseMainSceneProgression"/>.</summary>
    public virtual void ResumeMainSceneProgression(string reason)
    {
    }

    /// <summary>Opens a page after a confirmation dialog.</summary>
    public void OpenInWebViewDefault(string url, string title, string message, string yesButton, string noButton) =>
        NativeDialog.OpenDialog(title, message, yesButton, noButton, () => QVWeb.NavigateTo(url), cancelable: true);

    public void OpenInWebView(string url, string title, string message, string yesButton, string noButton)
    {
        if (new[] { url, title, message, yesButton, noButton }.Any(string.IsNullOrEmpty))
            Log.Error("Any value cannot be null");
        else
            OpenPrivacyOptions(otherwise: () => OpenInWebViewDefault(url, title, message, yesButton, noButton));
    }
}

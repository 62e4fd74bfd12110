using System.Collections;
using System.Globalization;
using Kestrane.Game.Core.Bundles;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Pages;

namespace Kestrane.Game.Core.Manager.Framework;

/// <content>Whether the game can reach anybody, is new enough, and has its content.</content>
public abstract partial class QVGameManager<T>
{
    const int ConnectionSeconds = 10;

    /// <summary>Whether the game may be played without the outside services.</summary>
    public bool AllowOfflineMode { get; set; } = true;

    /// <summary>Whether the game started without the outside services. It then goes on without them to its end.</summary>
    public bool IsOfflineMode { get; private set; }

    /// <summary>Whether this version is too old to be played.</summary>
    public bool NeedToUpdateGame { get; private set; }

    /// <summary>Whether a version is older than the oldest that may be played; 0 where any may.</summary>
    public static bool CheckIfNewVersionAvailable(string currentVersion, double minVersionRequested)
    {
        if (minVersionRequested == 0)
            return false;
        if (double.TryParse(currentVersion, CultureInfo.InvariantCulture, out var version))
            return version < minVersionRequested;
        Log.Error($"Could not parse update version \"{currentVersion}\"");
        return false;
    }

    /// <summary>Whether the first screen waits for all bundles of content, or only for those that come first.</summary>
    public virtual bool ShouldWaitForAllBundlesAtStartup() => WaitForAllBundles;

    /// <summary>Whether bundles that the start does not need are fetched only when somebody asks for them.</summary>
    public virtual bool ShouldDeferNonOnDemandBundleDownloads() => false;

    /// <summary>
    /// Runs when content cannot be had that the game may not be played without. The start ends here; later the game goes on
    /// with what it has.
    /// </summary>
    public virtual void AssetFetchFailed()
    {
        if (LoadingStage == LoadingStage.AssetBundleInit)
            Popups.ContentNeeded(AssetManager.Instance.Init);
    }

    /// <summary>Runs when the outside services can be reached again.</summary>
    public virtual void OnConnectionEstablished()
    {
    }

    public void StartConnectionPings()
    {
        Log.Info("Starting connection pings.");
        if (CloudSaveSourceOfTruth)
            NetworkInfo.Instance.StartRoutine(!NetInfoDisableWebcheck);
    }

    public void StopConnectionPings()
    {
        Log.Info("Stopping connection pings.");
        NetworkInfo.Instance.StopRoutine();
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

    protected virtual bool HasStartupInternetConnection() =>
        RemoteConfigInitialized == RemoteConfigStatus.Success || NetworkInfo.InternetReachable();

    /// <summary>Whether the game has to do without the outside services. Where it may not, the player is told.</summary>
    protected virtual bool CheckForConnectionIssues()
    {
        if (!IsOfflineMode && RemoteConfigInitialized == RemoteConfigStatus.Success && HasStartupInternetConnection())
            return false;
        if (!AllowOfflineMode)
            DisplayWifiErrorMessage(ConnectionErrorCode());
        return true;
    }

    protected virtual void DisplayWifiErrorMessage(int errorCode) =>
        RunCoroutine(ShowBlockingDialog(() => Popups.ConnectionError(errorCode), QuitGame));

    protected virtual void QuitGame() => Game.Quit();

    /// <summary>Runs before the first screen of a game without the outside services.</summary>
    protected virtual void InitOffline()
    {
    }

    void CheckConnection()
    {
        // Where the services cannot be used, a connection is not worth waiting for.
        var mayConnect = FirebaseDependenciesFinished && NetworkInfo.GetNetworkType() != NetworkType.None
            && TimeInStage <= ConnectionSeconds;
        if (mayConnect && !HasStartupInternetConnection())
        {
            RecheckStage();
            return;
        }
        if (!HasStartupInternetConnection() || (!CloudSaveSourceOfTruth && AllowOfflineMode))
            StopConnectionPings();
        if (CheckForConnectionIssues())
        {
            IsOfflineMode = AllowOfflineMode;
            if (!AllowOfflineMode)
                return;
        }
        LoadingStage = LoadingStage.Ump;
    }

    // Each digit tells players' helpers one thing that went wrong.
    int ConnectionErrorCode() =>
        (FirebaseDependenciesFinished ? 0 : 10_000_000)
        + (NetworkInfo.InternetReachable() ? 0 : NetworkInfo.GetErrorCode())
        + (RemoteConfigInitialized == RemoteConfigStatus.Failed ? 100 : 0)
        + (RemoteConfigInitialized == RemoteConfigStatus.Pending ? 10 : 0)
        + (TimeInStage > ConnectionSeconds ? 1 : 0);

    void CheckVersion()
    {
        NeedToUpdateGame = !IsOfflineMode && CheckIfNewVersionAvailable(AppVersion, ForceUpdateVersion);
        if (NeedToUpdateGame)
        {
            CheckForForceUpdateLatestGameVersion();
            return;
        }
        var bundles = AssetManager.Instance;
        (ShouldWaitForAllBundlesAtStartup() ? bundles.OnAssetBundlesLoaded : bundles.OnP1BundlesLoaded).Add(RecheckStage);
        LoadingStage = LoadingStage.AssetBundleInit;
    }

    void CheckForForceUpdateLatestGameVersion()
    {
        Time.Scale = 0; // The player's time is not the start's.
        RunCoroutine(ShowBlockingDialog(() => Popups.UpdateRequired(
            () => WebPages.Open(GetUpdateGameLink()), static () => WebPages.Open(Settings.Current.UpdateHelpPage))));
    }

    void CheckBundles()
    {
        if (AssetManager.AssetBundlesReady())
            LoadingStage = LoadingStage.AuthCheck;
    }

    // The start cannot go on: the dialog comes back for as long as the player does.
    static IEnumerator ShowBlockingDialog(Func<SystemDialog> open, Action? answer = null)
    {
        while (true)
        {
            yield return open();
            answer?.Invoke();
        }
    }
}

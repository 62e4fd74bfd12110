using System.Collections;
using System.Globalization;
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>The startup checks for connection, version and content.</content>
public abstract partial class QVGameManager<T>
{
    const int ConnectionSeconds = 10;

    /// <summary>Whether the game may be played without online services.</summary>
    public bool AllowOfflineMode { get; set; } = true;

    /// <summary>Whether the game started without online services. It then stays offline for the whole run.</summary>
    public bool IsOfflineMode { get; private set; }

    /// <summary>Whether this version is too old to be played.</summary>
    public bool NeedToUpdateGame { get; private set; }

    /// <summary>Whether a version is below the required minimum; a minimum of 0 allows any.</summary>
    public static bool CheckIfNewVersionAvailable(string currentVersion, double minVersionRequested)
    {
        if (minVersionRequested == 0)
            return false;
        if (double.TryParse(currentVersion, CultureInfo.InvariantCulture, out var version))
            return version < minVersionRequested;
        Log.Error($"Could not parse update version \"{currentVersion}\"");
        return false;
    }

    /// <summary>Whether the first screen waits for all bundles, or only for the first group.</summary>
    public virtual bool ShouldWaitForAllBundlesAtStartup() => WaitForAllBundles;

    /// <summary>Whether bundles that startup does not need are downloaded only on request.</summary>
    public virtual bool ShouldDeferNonOnDemandBundleDownloads() => false;

    /// <summary>
    /// Called when required content cannot be downloaded. Startup stops here; after startup the game continues with what it has.
    /// </summary>
    public virtual void AssetFetchFailed()
    {
        if (LoadingStage == LoadingStage.AssetBundleInit)
            Popups.ContentNeeded(AssetManager.Instance.Init);
    }

    public void StopConnectionPings()
    {
        Log.Info("Stopping connection pings.");
        NetworkInfo.Instance.StopRoutine();
    }

    protected virtual bool HasStartupInternetConnection() =>
        RemoteConfigInitialized == RemoteConfigStatus.Success || NetworkInfo.InternetReachable();

    /// <summary>Whether the online services are unavailable. Shows an error if offline mode is not allowed.</summary>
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

    /// <summary>Called before the first screen in offline mode.</summary>
    protected virtual void InitOffline()
    {
    }

    void CheckConnection()
    {
        // Without the services' dependencies, a connection is not worth waiting for.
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

    // Each decimal digit is one failure flag, for players to read out to support.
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
        Time.Scale = 0; // Time spent in the dialog does not count as startup time.
        RunCoroutine(ShowBlockingDialog(() => Popups.UpdateRequired(
            () => WebPages.Open(GetUpdateGameLink()), static () => WebPages.Open(Settings.Current.UpdateHelpPage))));
    }

    void CheckBundles()
    {
        if (AssetManager.AssetBundlesReady())
            LoadingStage = LoadingStage.AuthCheck;
    }

    // Startup cannot continue, so the dialog reopens after every answer.
    static IEnumerator ShowBlockingDialog(Func<SystemDialog> open, Action? answer = null)
    {
        while (true)
        {
            yield return open();
            if (answer is not null)
                Log.Guard("[Start]", answer);
            yield return Wait.Until(static () => !QVWeb.IsShowing);
        }
    }
}

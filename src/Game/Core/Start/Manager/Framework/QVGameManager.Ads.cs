using System.Collections;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>Whether ads are shown, and when they start loading: some time after startup, which they would slow down.</content>
public abstract partial class QVGameManager<T>
{
    const string NoAdsKey = "noads";
    const string NoAdsIsTemporaryKey = "noads_temporary";

    bool adManagerAwake;
    bool adsReinitialized;

    /// <summary>Whether ads are shown at all; paying players see none.</summary>
    public bool ShowAds { get; set; } = true;

    /// <summary>Whether the player has a subscription.</summary>
    public bool IsVip { get; set; }

    /// <summary>The rules that exclude weak devices from ads.</summary>
    public DeviceExclusionInfo DeviceExclusionSettings { get; } = new();

    /// <summary>Disables ads permanently.</summary>
    public void DisableAds()
    {
        QVPrefs.SetString(NoAdsKey, "true");
        QVPrefs.DeleteKey(NoAdsIsTemporaryKey);
        ShowAds = false;
    }

    /// <summary>Disables ads until <see cref="ResumeAds"/>, across restarts.</summary>
    public void SuspendAds()
    {
        var isTemporary = QVPrefs.GetString(NoAdsKey) != "true" || QVPrefs.GetBool(NoAdsIsTemporaryKey);
        DisableAds();
        QVPrefs.SetBool(NoAdsIsTemporaryKey, isTemporary);
    }

    /// <summary>Undoes <see cref="SuspendAds"/>, unless ads were disabled permanently before or since.</summary>
    public void ResumeAds()
    {
        if (!QVPrefs.GetBool(NoAdsIsTemporaryKey))
            return;
        QVPrefs.SetString(NoAdsKey, "false");
        QVPrefs.DeleteKey(NoAdsIsTemporaryKey);
        ShowAds = !ShowNoAds || AlwaysAllowAds;
        if (GameAdManager.Available)
            GameAdManager.Instance.CheckAndRequestAds();
    }

    /// <summary>Decides whether this player sees ads.</summary>
    protected virtual void InitGame()
    {
        if (QVPrefs.GetString(NoAdsKey) == "true")
            HideAds("QVGameManager: Setting showAds to false.");
        if (ShowNoAds)
            HideAds("Setting showAds to false because showNoAds is set to true.");
        ShowAds |= AlwaysAllowAds;

        void HideAds(string reason)
        {
            Log.Info(reason);
            ShowAds = false;
        }
    }

    // A comma-separated list of model names.
    void ExcludeDevices(string models)
    {
        var named = models.ToLowerInvariant().Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        DeviceExclusionSettings.exclusionList.AddRange(named.Except(DeviceExclusionSettings.exclusionList));
    }

    void StartAds()
    {
        _ = GameAdManager.Instance; // From now on it counts the levels won.
        Store.Restore();
        RunCoroutine(StartAdSDKAfterDelay());
        LoadingStage = LoadingStage.SetIOSSpotlight;
    }

    IEnumerator StartAdSDKAfterDelay()
    {
        yield return Wait.RealSeconds(DelayTimeForAdSDKWakeUp);
        yield return Wait.Until(() => ConsentService.CanRequestAds); // The consent window may still be open.
        CheckForAdManagerWakeUp();
    }

    void CheckForAdManagerWakeUp()
    {
        if (adManagerAwake || RemoteConfigInitialized is not (RemoteConfigStatus.Failed or RemoteConfigStatus.Success))
            return;
        adManagerAwake = true;
        GameAdManager.Instance.WakeUp();
    }

    // A device that had no network at the start may get one.
    void ReconnectAds()
    {
        if (adsReinitialized || !IsOfflineMode || !adManagerAwake || !NetworkInfo.InternetReachable())
            return;
        adsReinitialized = true;
        GameAdManager.Instance.StartAdSdk();
    }
}

using System.Collections;
using Kestrane.Game.Core.Ads;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Purchases;
using Kestrane.Services;

namespace Kestrane.Game.Core.Manager.Framework;

/// <content>Whether there are ads, and when they begin to load: a while after the start, which they would slow down.</content>
public abstract partial class QVGameManager<T>
{
    const string NoAdsKey = "noads";
    const string NoAdsIsTemporaryKey = "noads_temporary";

    bool adManagerAwake;
    bool adsReinitialized;

    /// <summary>Whether there are ads at all; players who paid see none.</summary>
    public bool ShowAds { get; set; } = true;

    /// <summary>Whether the player has a subscription.</summary>
    public bool IsVip { get; set; }

    /// <summary>The devices that bear no ads.</summary>
    public DeviceExclusionInfo DeviceExclusionSettings { get; } = new();

    /// <summary>Frees the player of ads, for good.</summary>
    public void DisableAds()
    {
        QVPrefs.SetString(NoAdsKey, "true");
        QVPrefs.DeleteKey(NoAdsIsTemporaryKey);
        ShowAds = false;
    }

    /// <summary>Frees the player of ads until <see cref="ResumeAds"/>, also in later runs.</summary>
    public void SuspendAds()
    {
        var isTemporary = QVPrefs.GetString(NoAdsKey) != "true" || QVPrefs.GetBool(NoAdsIsTemporaryKey);
        DisableAds();
        QVPrefs.SetBool(NoAdsIsTemporaryKey, isTemporary);
    }

    /// <summary>Ends <see cref="SuspendAds"/>, unless the player was freed of ads for good before or since.</summary>
    public void ResumeAds()
    {
        if (!QVPrefs.GetBool(NoAdsIsTemporaryKey))
            return;
        QVPrefs.SetString(NoAdsKey, "false");
        QVPrefs.DeleteKey(NoAdsIsTemporaryKey);
        ShowAds = ShowNoAds != "true" || AlwaysAllowAds;
    }

    /// <summary>Decides whether this player sees ads.</summary>
    protected virtual void InitGame()
    {
        if (QVPrefs.GetString(NoAdsKey) == "true")
            HideAds("QVGameManager: Setting showAds to false.");
        if (ShowNoAds == "true")
            HideAds("Setting showAds to false because showNoAds is set to true.");
        ShowAds |= AlwaysAllowAds;

        void HideAds(string reason)
        {
            Log.Info(reason);
            ShowAds = false;
        }
    }

    // Names of models, with commas between.
    void ExcludeDevices(string models)
    {
        var named = models.ToLowerInvariant().Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        DeviceExclusionSettings.exclusionList.AddRange(named.Except(DeviceExclusionSettings.exclusionList));
    }

    void StartAds()
    {
        _ = GameAdManager.Instance; // From here on it counts the levels that are won.
        Store.Restore();
        RunCoroutine(StartAdSDKAfterDelay());
        LoadingStage = LoadingStage.SetIOSSpotlight;
    }

    IEnumerator StartAdSDKAfterDelay()
    {
        yield return Wait.RealSeconds(DelayTimeForAdSDKWakeUp);
        yield return Wait.Until(() => ConsentService.CanRequestAds); // The question may still be open.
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

using Kestrane.Game.Core.Commerce.Ads.Mediation;
using Kestrane.Game.Core.Commerce.Ads.Tracking;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Core.Commerce.Ads;

/// <summary>
/// The one place that loads and shows ads, and decides whether there may be any. Screens ask for them here and learn from the
/// events how it went.
/// </summary>
public abstract partial class QVGameAdManager<T> : Singleton<T>
    where T : QVGameAdManager<T>, new()
{
    public const string WinCountKey = "winCount-StandardModulesAdManager";
    public const string FirstDayKey = "firstDay-StandardModulesAdManager";

    const string NewLogicKey = "2024AdLogic-StandardModulesAdManager";

    Action? onAdSDKInitialized;

    public enum AdSDKStatus
    {
        InitNotCalled,
        InitCalled,
        Initialized,
        FailedToInitialize,
    }

    public AdSDKStatus Status { get; private set; }

    public bool IsAdSDKInitialized => Status == AdSDKStatus.Initialized;

    /// <summary>The ad units of each network that the game has a contract with.</summary>
    protected Dictionary<AdNetworkType, AdUnits> Units { get; } = [];

    /// <summary>How many levels the player has won; newcomers play without ads.</summary>
    protected static int WinCount => QVPrefs.GetInt(WinCountKey);

    static AdsTracking Tracking => AdsTracking.Instance;

    /// <summary>The adapter of the configured network; null for the networks that have none.</summary>
    static ApplovinMaxController? Network =>
        QVGameManager.Available
            && QVGameManager.Instance.AdNetwork == AdNetworkType.ApplovinMax ? ApplovinMaxController.Instance : null;

    /// <summary>The level that ad events report.</summary>
    public abstract int GetGameProgress();

    /// <summary>Begins to load ads; called a while after the start, which they would slow down.</summary>
    public void WakeUp(Action? onAdSDKInitialized = null)
    {
        this.onAdSDKInitialized = onAdSDKInitialized;
        StartAdSdk();
        if (PostInterstitialController.Available)
            PostInterstitialController.Instance.OnAdSdkInit();
    }

    /// <summary>Starts the mediation service; called again when a device without a network gets one.</summary>
    public virtual void StartAdSdk()
    {
        if (IsAdSDKInitialized)
        {
            CheckAndRequestAds();
            return;
        }

        if (DeviceInfo.IsCurrentDeviceExcluded(QVGameManager.Instance.DeviceExclusionSettings))
            return;

        Status = AdSDKStatus.InitCalled;
        Log.Info("Calling StartAdSdk..");
        if (!ConsentService.CanRequestAds)
            Log.Warning("UMP hasn't been consented yet. This must be enabled before starting ads by January 2024.");
        Log.Info("UMP has been consented, continuing with StartAdSdk..");
        Log.Info($"Calling StartAdSdk.. Ads may now begin! Time since startup: {Time.SinceStart:0.0} seconds - "
            + $"IsFirstSession: {IsFirstSession()}");
        AndroidANRInfo.Instance.NewStateEvent("startAdSDK");
        Log.Info("starting GameAdManager");
        if (Units.Values.All(units => units.IsEmpty))
            Log.Warning("Not initing ad network because one of the ad units is empty: 0, 0, 0");
        else if (!Enum.IsDefined(QVGameManager.Instance.AdNetwork))
            Log.Error("No ad network type defined!!!");
        else if (Network is { } network)
            InitApplovinMax(network, Units.GetValueOrDefault(AdNetworkType.ApplovinMax) ?? new());
    }

    public bool IsFirstSession()
    {
        if (!QVGameManager.Available)
            return true;
        if (QVGameManager.Instance.IsFirstSession)
            QVPrefs.SetBool(NewLogicKey, true);
        return QVGameManager.Instance.IsFirstSession;
    }

    /// <summary>Loads each format that has not passed the gate yet.</summary>
    public void CheckAndRequestAds()
    {
        if (Enum.GetValues<AdType>().All(requested.Contains))
            Log.Info("TryRequestAdUnits : all types of ads already requested");
        if (!requested.Contains(AdType.Banner))
            LoadBanner();
        if (!requested.Contains(AdType.Interstitial))
            LoadAvailableInterstitials();
        if (!requested.Contains(AdType.Rewarded))
            LoadAvailableRewardedVideos();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        PlayerStat.OnSendPlayerStat.Add(CheckForGameWin, this);
    }

    protected override void OnFocus(bool focused)
    {
        if (IsAdSDKInitialized)
            Tracking.OnAppFocusChanged(focused);
    }

    void InitApplovinMax(ApplovinMaxController network, AdUnits units)
    {
        Log.Info($"InitAppLovinMax allBannerAdUnit: {units.Banner} allInterstitialAdUnit: {units.Interstitial} "
            + $"allRewardedAdUnit: {units.Rewarded}");
        network.Init(units, BannerAdPosition, OnAdSDKInitialized);
    }

    void OnAdSDKInitialized()
    {
        if (IsAdSDKInitialized)
            return;

        Status = AdSDKStatus.Initialized;
        Log.Info("[Ads] Ad sdk initialized");
        onAdSDKInitialized?.Invoke();
        CheckAndRequestAds();
    }

    void CheckForGameWin(string eventName, PlayerStat stat)
    {
        // The day's puzzle sends a second event of its own.
        if (eventName != "Level Complete" || stat.additionalParameters.ContainsKey("daily_challenge"))
            return;
        if (new[] { stat.end_state, stat.counter, stat.type, stat.type_2 }.Any(TellsFailure))
            return;

        Log.Info("Incrementing win count after all level complete event checks in Ad Manager");
        QVPrefs.Increment(WinCountKey);
        CheckAndRequestAds();

        static bool TellsFailure(string? text) => text?.Contains("fail", StringComparison.OrdinalIgnoreCase) == true;
    }
}

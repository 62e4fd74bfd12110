using System.Globalization;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>Remote config values that several features read.</content>
public abstract partial class QVGameManager<T>
{
    const long LeastSpace = 5 << 20;

    /// <summary>The minimum playable version; 0 for no minimum.</summary>
    public double ForceUpdateVersion => Value<double>("forceUpdateVersion");

    /// <summary>How many levels must be won before interstitials appear.</summary>
    public int ShowAdsLevel
    {
        get => Value<int>("showAdsLevel");
        set => Configuration.Set("showAdsLevel", value);
    }

    public int ShowAdsLevelBanners => Value<int>("showAdsLevelBanners");

    /// <summary>The same for players from incentivised networks.</summary>
    public int ShowAdsLevelIncent => Value<int>("showAdsLevelIncent");

    public int ShowAdsTimeMultiplierForIncentUsers => Value<int>("showAdsTimeMultiplierForIncentUsers");

    /// <summary>Whether ads are disabled for everyone.</summary>
    public bool ShowNoAds => Value<bool>("showNoAds");

    /// <summary>Whether even players who paid see ads.</summary>
    public bool AlwaysAllowAds => Value<bool>("AlwaysAllowAds");

    public int HideRewarded => Value<int>("hideRewarded");

    /// <summary>The minimum level reward that a rewarded ad can double.</summary>
    public int MinRewardedVidCoins
    {
        get => Value<int>("minRewardedVidCoins");
        protected set => Configuration.Set("minRewardedVidCoins", value);
    }

    /// <summary>The minimum number of seconds between two interstitials.</summary>
    public int TimeBetweenInterstitials => Value<int>("timeBetweenInterstitials");

    public int MaxAdRefetchDelay => Value<int>("MaxAdRefetchDelay");

    public float AdRevenueEventThreshold => Value<float>("AdRevenueEventThreshold");

    /// <summary>Whether ad revenue is reported to the attribution service.</summary>
    public bool SendAdRevenueEventToAttributionPartner { get; set; } = true;

    public AdNetworkType AdNetwork => (AdNetworkType)Value<int>("adNetwork");

    public int XDaysAdStart => Value<int>("XDaysAdStart");

    public int XGamesAdStart => Value<int>("XGamesAdStart");

    public bool LogSuspiciousBanner => Value<bool>("LogSuspiciousBanner");

    public bool DelayAdsForNonOrganics => Value<bool>("DelayAdsForNonOrganics");

    public bool SendADIssueTrackingEvent => Value<bool>("sendADIssueTrackingEvent");

    /// <summary>The seconds between the first screen and the first ad load.</summary>
    public float DelayTimeForAdSDKWakeUp => Value<float>("delayTimeForAdSDKWakeUp");

    /// <summary>The installations that are free of ads for this run.</summary>
    public string GrantVIPJson => Value<string>("GrantVIPJson");

    /// <summary>Additional incentivised networks, comma-separated.</summary>
    public string ListOfNetworkPartners => Value<string>("listOfNetworkPartners");

    public bool ShowLunchNotifs => Value<bool>("showLunchNotifs");

    public bool ShowEveningNotifs => Value<bool>("showEveningNotifs");

    public bool ShowNightNotifs => Value<bool>("showNightNotifs");

    public int ShowRateDialog => Value<int>("showRateDialog");

    /// <summary>The minimum number of stars that leads to the store's review.</summary>
    public int MinAcceptableRatingForFakePopup => Value<int>("minAcceptableRatingForFakePopup");

    public int AskLaterDaysForReviewPopup => Value<int>("askLaterDaysForReviewPopup");

    public bool LogEventsToMonitoring => Value<bool>("LogEventsToMonitoring");

    public bool SendExcludedEventsToAdjust => Value<bool>("sendExcludedEventsToAdjust");

    public string ExcludedAdjustEventsJson => Value<string>("excludedAdjustEventsJson");

    /// <summary>A message for all players; no screen of this game shows it.</summary>
    public RemoteConfigPopup RemotePopup { get; private set; } = new();

    public int ScreenSleepTime => Value<int>("screenSleepTime");

    public ANRDetectorConfig AnrDetectorConfig { get; private set; } = new();

    public bool DeviceInfoEnabled => Value<bool>("DeviceInfoEnabled");

    public bool CloudSaveSourceOfTruth => Value<bool>("CloudSaveSourceOfTruth");

    public bool ForceConnCheckSuccess => Value<bool>("ForceConnCheckSuccess");

    public bool NetInfoDisableWebcheck => Value<bool>("NetInfoDisableWebcheck");

    /// <summary>The dynamic difficulty settings; empty by default.</summary>
    public string DDAGameConfig { get; set; } = "";

    /// <summary>The seconds after which a ping counts as lost.</summary>
    public int PingCooldown => Value<int>("PingCooldown");

    /// <summary>The bytes that must be free for the player's saves.</summary>
    public long MinimumSpace =>
        long.TryParse(Value<string>("MinimumSpace"), CultureInfo.InvariantCulture, out var bytes) ? bytes : LeastSpace;

    /// <summary>The bundle catalogue, as JSON.</summary>
    public string RemoteAssetBundles => Value<string>("RemoteAssetBundles");

    public bool WaitForAllBundles => Value<bool>("WaitForAllBundles");

    public bool BundleFailoverAnalyticsEnabled => Value<bool>("BundleFailoverAnalyticsEnabled");

    /// <summary>The devices on which the consent form can be tested.</summary>
    public string UMPDebugModeDeviceIdentifiers => Value<string>("UMPDebugModeDeviceIdentifiers");

    protected TValue Value<TValue>(string key) => Configuration.Get<TValue>(key);
}

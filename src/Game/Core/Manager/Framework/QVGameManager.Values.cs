using System.Globalization;
using System.Runtime.CompilerServices;
using Kestrane.Game.Core.Ads;
using Kestrane.Game.Core.Configuration;

namespace Kestrane.Game.Core.Manager.Framework;

/// <content>Remote config values that several features read. Most are named after their keys.</content>
public abstract partial class QVGameManager<T>
{
    const long LeastSpace = 5 << 20;

    /// <summary>The minimum playable version; 0 for no minimum.</summary>
    public double ForceUpdateVersion => Value<double>();

    /// <summary>How many levels must be won before interstitials appear.</summary>
    public int ShowAdsLevel
    {
        get => Value<int>();
        set => Configuration.Set(nameof(ShowAdsLevel), value);
    }

    public int ShowAdsLevelBanners => Value<int>();

    /// <summary>The same for players from incentivised networks.</summary>
    public int ShowAdsLevelIncent => Value<int>();

    public int ShowAdsTimeMultiplierForIncentUsers => Value<int>();

    /// <summary>"true" disables ads for everyone.</summary>
    public string ShowNoAds => Value<string>();

    /// <summary>Whether even players who paid see ads.</summary>
    public bool AlwaysAllowAds => Value<bool>();

    public int HideRewarded => Value<int>();

    /// <summary>The minimum level reward that a rewarded ad can double.</summary>
    public int MinRewardedVidCoins
    {
        get => Value<int>();
        protected set => Configuration.Set(nameof(MinRewardedVidCoins), value);
    }

    /// <summary>The minimum number of seconds between two interstitials.</summary>
    public int TimeBetweenInterstitials => Value<int>();

    public int MaxAdRefetchDelay => Value<int>();

    public float AdRevenueEventThreshold => Value<float>();

    /// <summary>Whether ad revenue is reported to the attribution service.</summary>
    public bool SendAdRevenueEventToAttributionPartner { get; set; } = true;

    public AdNetworkType AdNetwork => (AdNetworkType)Value<int>();

    public int XDaysAdStart => Value<int>();

    public int XGamesAdStart => Value<int>();

    public bool LogSuspiciousBanner => Value<bool>();

    public bool DelayAdsForNonOrganics => Value<bool>();

    public bool SendADIssueTrackingEvent => Value<bool>();

    /// <summary>The seconds between the first screen and the first ad load.</summary>
    public float DelayTimeForAdSDKWakeUp => Value<float>();

    /// <summary>The player's variant of the house ads; 0 for none.</summary>
    public int GetQVAdsABC => Value<bool>("UseQVAds") ? GetExperimentValue("useQVAdsAB") : 0;

    /// <summary>The installations that are free of ads for this run.</summary>
    public string GrantVIPJson => Value<string>();

    /// <summary>Additional incentivised networks, comma-separated.</summary>
    public string ListOfNetworkPartners => Value<string>();

    public bool ShowLunchNotifs => Value<bool>();

    public bool ShowEveningNotifs => Value<bool>();

    public bool ShowNightNotifs => Value<bool>();

    public int ShowRateDialog => Value<int>();

    /// <summary>The minimum number of stars that leads to the store's review.</summary>
    public int MinAcceptableRatingForFakePopup => Value<int>();

    public int AskLaterDaysForReviewPopup => Value<int>();

    public bool LogEventsToMonitoring => Value<bool>();

    public bool SendExcludedEventsToAdjust => Value<bool>();

    public string ExcludedAdjustEventsJson => Value<string>();

    /// <summary>A message for all players; no screen of this game shows it.</summary>
    public RemoteConfigPopup RemotePopup { get; private set; } = new();

    public int ScreenSleepTime => Value<int>();

    public ANRDetectorConfig AnrDetectorConfig { get; private set; } = new();

    public bool DeviceInfoEnabled => Value<bool>();

    public bool CloudSaveSourceOfTruth => Value<bool>();

    public bool ForceConnCheckSuccess => Value<bool>();

    public bool NetInfoDisableWebcheck => Value<bool>();

    /// <summary>The dynamic difficulty settings; empty by default.</summary>
    public string DDAGameConfig { get; set; } = "";

    /// <summary>The seconds after which a ping counts as lost.</summary>
    public int PingCooldown => Value<int>();

    /// <summary>The bytes that must be free for the player's saves.</summary>
    public long MinimumSpace => long.TryParse(Value<string>(), CultureInfo.InvariantCulture, out var bytes) ? bytes : LeastSpace;

    /// <summary>The bundle catalogue, as JSON.</summary>
    public string RemoteAssetBundles => Value<string>();

    public bool WaitForAllBundles => Value<bool>();

    public bool BundleFailoverAnalyticsEnabled => Value<bool>();

    /// <summary>The devices on which the consent form can be tested.</summary>
    public string UMPDebugModeDeviceIdentifiers => Value<string>();

    /// <summary>The value whose key is the calling property's name.</summary>
    protected TValue Value<TValue>([CallerMemberName] string key = "") => Configuration.Get<TValue>(key);
}

using System.Globalization;
using System.Runtime.CompilerServices;
using Kestrane.Game.Core.Ads;
using Kestrane.Game.Core.Configuration;

namespace Kestrane.Game.Core.Manager.Framework;

/// <content>
/// The values of the configuration that several features read. Most are called as their keys are, the first letter aside.
/// </content>
public abstract partial class QVGameManager<T>
{
    const long LeastSpace = 5 << 20;

    /// <summary>The oldest version that may be played; 0 where any may.</summary>
    public double ForceUpdateVersion => Value<double>();

    /// <summary>How many levels must be won before ads appear between them.</summary>
    public int ShowAdsLevel
    {
        get => Value<int>();
        set => Configuration.Set(nameof(ShowAdsLevel), value);
    }

    public int ShowAdsLevelBanners => Value<int>();

    /// <summary>The same for players who are paid elsewhere for playing.</summary>
    public int ShowAdsLevelIncent => Value<int>();

    public int ShowAdsTimeMultiplierForIncentUsers => Value<int>();

    /// <summary>"true" where nobody sees ads.</summary>
    public string ShowNoAds => Value<string>();

    /// <summary>Whether even players who paid see ads.</summary>
    public bool AlwaysAllowAds => Value<bool>();

    public int HideRewarded => Value<int>();

    /// <summary>The least coins for a level that are doubled by an ad.</summary>
    public int MinRewardedVidCoins
    {
        get => Value<int>();
        protected set => Configuration.Set(nameof(MinRewardedVidCoins), value);
    }

    /// <summary>The least seconds between two ads that come by themselves.</summary>
    public int TimeBetweenInterstitials => Value<int>();

    public int MaxAdRefetchDelay => Value<int>();

    public float AdRevenueEventThreshold => Value<float>();

    /// <summary>Whether what ads earn is told to the service that brought the player.</summary>
    public bool SendAdRevenueEventToAttributionPartner { get; set; } = true;

    public AdNetworkType AdNetwork => (AdNetworkType)Value<int>();

    public int XDaysAdStart => Value<int>();

    public int XGamesAdStart => Value<int>();

    public bool LogSuspiciousBanner => Value<bool>();

    public bool DelayAdsForNonOrganics => Value<bool>();

    public bool SendADIssueTrackingEvent => Value<bool>();

    /// <summary>Seconds from the first screen to the first ad that is loaded.</summary>
    public float DelayTimeForAdSDKWakeUp => Value<float>();

    /// <summary>Which of the studio's own ads this player sees; 0 for none.</summary>
    public int GetQVAdsABC => Value<bool>("UseQVAds") ? GetExperimentValue("useQVAdsAB") : 0;

    /// <summary>The installations that are free of ads for this run.</summary>
    public string GrantVIPJson => Value<string>();

    /// <summary>Further networks that pay for playing, with commas between.</summary>
    public string ListOfNetworkPartners => Value<string>();

    public bool ShowLunchNotifs => Value<bool>();

    public bool ShowEveningNotifs => Value<bool>();

    public bool ShowNightNotifs => Value<bool>();

    public int ShowRateDialog => Value<int>();

    /// <summary>The least stars that lead on to the store.</summary>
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

    /// <summary>How the game adapts to the player's skill; empty as long as nothing else is said.</summary>
    public string DDAGameConfig { get; set; } = "";

    /// <summary>Seconds after which a question to the network counts as unanswered.</summary>
    public int PingCooldown => Value<int>();

    /// <summary>The bytes that must be free for the player's saves.</summary>
    public long MinimumSpace => long.TryParse(Value<string>(), CultureInfo.InvariantCulture, out var bytes) ? bytes : LeastSpace;

    /// <summary>Which bundles of content there are.</summary>
    public string RemoteAssetBundles => Value<string>();

    public bool WaitForAllBundles => Value<bool>();

    public bool BundleFailoverAnalyticsEnabled => Value<bool>();

    /// <summary>The devices on which the question about the player's data can be tried out.</summary>
    public string UMPDebugModeDeviceIdentifiers => Value<string>();

    /// <summary>A value by the name of the property that asks.</summary>
    protected TValue Value<TValue>([CallerMemberName] string key = "") => Configuration.Get<TValue>(key);
}

/*
 * Lists remote config keys with their defaults and limits, split into those that all games share
 * and those of this game. Each call builds a new array, because some defaults come from the
 * settings, the store link or a bundled resource. The default also fixes the type, so the form of
 * a literal matters: 10f, 0.0 and 7200L would become int keys if they were written as plain
 * numbers. Least is given where a number may go below both 0 and its default, as for
 * "showAdsLevelBanners", which starts at 5 but may be set to -1.
 */
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Game.Core.Player.Boosters;

namespace Kestrane.Game.Core.Start.Configuration;

/// <summary>
/// The remote config keys that belong to no feature, in the order in which they are read. The game manager has a property for
/// most of them.
/// </summary>
static class ConfigurationKeys
{
    /// <summary>A late key with one valid value, which shows whether reading got that far.</summary>
    public const string SanityCheck = "RemoteConfigSanityCheck";
    /// <summary>
    /// The default of the sanity key, whose value is 0 until remote config has loaded. Seeing 99
    /// therefore tells a reader that loading got as far as this entry, while 0 tells that it did
    /// not. The entry has to stay near the end of Shared, where only "SaveConfig" follows it: moved
    /// further up, it would vouch for fewer keys. The default and any check should both use this
    /// constant, so that they cannot drift apart.
    /// </summary>
    public const int Sane = 99;

    /// <summary>
    /// The default of "excludedAdjustEventsJson": event names as one JSON array. It is kept as text
    /// because the key's type follows from its default, so a remote value is a string too and
    /// replaces the whole list; it has to repeat the names that should stay. The raw literal needs
    /// no escaped quotes, and its line breaks fall between elements, where JSON allows white space.
    /// A line break inside a name would make the array invalid.
    /// </summary>
    const string NotToAttribution =
        """
        ["Ad View", "Search", "Achievement", "View", "Level Complete", "Registration Complete", "Add to Wishlist",
         "Push Opened", "Add Shipping Info", "Ad Click", "Add to Cart", "Checkout Start", "View Promotion", "Join Group",
         "Start Trial", "Rating"]
        """;

    /// <summary>The keys that all of the studio's games share.</summary>
    public static ConfigurationKey[] Shared(Settings settings) =>
    [
        // Versions and links
        new("forceUpdateVersion", 0.0),
        new("gameLink", StoreLinks.GetGameLink()),
        new("updateNotes", "{}"),
        new("prod_url", settings.ProductionHost),
        new("stage_url", settings.StagingHost),
        new("stagingVersion", ""),

        // Ads
        new("showAdsLevel", 20, Until: 10),
        new("showAdsLevelBanners", 5, Least: -1),
        new("showAdsLevelIncent", 0),
        new("showNoAds", false),
        new("AlwaysAllowAds", false),
        new("hideRewarded", 0),
        new("minRewardedVidCoins", 10),
        new("timeBetweenInterstitials", 14),
        new("timeBetweenRewarded", 0),
        new("showAdsTimeMultiplierForIncentUsers", 3),
        new("bannerRefreshRate", 30),
        new("adNetwork", 0),
        new("UseQVAds", false),
        new("MaxAdRefetchDelay", 4),
        new("AdRevenueEventThreshold", 0.02f),
        new("LogSuspiciousBanner", false),
        new("sendADIssueTrackingEvent", false),
        new("DelayAdsForNonOrganics", false),
        new("DelayAdSdkInit", 1),
        new("delayTimeForAdSDKWakeUp", 10f),
        new("XDaysAdStart", 1),
        new("XGamesAdStart", 1),
        new("GrantVIPJson", ""),
        new("listOfNetworkPartners", ""),

        // Notifications and rating
        new("showLunchNotifs", false),
        new("showNightNotifs", false),
        new("showEveningNotifs", false),
        new("showRateDialog", 8, Until: 2),
        new("minAcceptableRatingForFakePopup", 4),
        new("askLaterDaysForReviewPopup", 2),
        new("CheckRatingVersion", true),
        new("RatingTestEnabled", 0),

        // Analytics
        new("LogEventsToMonitoring", true),
        new("EventSendProbabilityJson", """{"example_event":0.1,"default_is_1":1}"""),
        new("sendExcludedEventsToAdjust", false),
        new("excludedAdjustEventsJson", NotToAttribution),
        new("SaveErrorLogKillswitch", false),

        // Devices, network, bundles
        new("screenSleepTime", -1, Least: -2),
        new("ANRDetectorConfig", """{"anrCountUntilAdBlock":2,"anrThresholdMs":3500,"closeAppBeforeGoogleANR":true}"""),
        new("AdditionalExcludedDevices", ""),
        new("DeviceInfoEnabled", false),
        new("QualitySettings", 3),
        new("CloudSaveSourceOfTruth", false),
        new("ForceConnCheckSuccess", false),
        new("NetInfoDisableWebcheck", false),
        new("PingCooldown", 2),
        new("MinimumSpace", ""),
        new("RemoteAssetBundles", Resources.Bundle.Text("AssetBundles") ?? ""),
        new("WaitForAllBundles", true),
        new("BundleFailoverAnalyticsEnabled", true),
        new("UMPDebugModeDeviceIdentifiers", """["C3A9F1E7B5D20864A1C7E3F9B5D28640"]"""),

        // Other games of the same studio
        new("K", 16),
        new("defaultRight", 1),
        new("saleTitleText", "TIER SALE"),
        new("showAtt", 1),
        new("cameraTest", 1),
        new("DifficultyTest", -1),
        new("OnlineDisabled", 0),
        new("OnlineRoomSize", 16),
        new("OnlineLobbyZoneLocked", -1),
        new("OnlinePropsEnabled", 1),
        new("OnlyFaceUserCassettes", false),
        new("DisabledPlayerStaticInfoIDs", "[]"),
        new("shopRareDiscoveryChance", 0.2f),
        new("chestRareDiscoveryChance", 0.2f),
        new("AdditionalTrophiesForWinStreak", true),
        new("leaderboardBotNames", $"['{string.Join("','", settings.BotNames)}']"),
        new("leaderboardBotMaxTrophyToMimic", 4000),
        new("leaderboardBotTrophyMultiplier", 0.92f),
        new("leaderboardBotMaxTrophyLoadoutToUse", 4000),
        new("UseStorageForSaves", false),
        new("ShowRecommendedDecks", false),
        new("UsePinchTapes", true),
        new("LowCurrencyAmount", 27500),
        new("FireChurn", 0),
        new("FirePayer", 0),
        new("FireChurnPayer", 0),
        new("churnTest", 0),
        new("RemotePopup", ""),
        new("UseUpgradeRoad", false),
        new("AllowDailySpin", false),

        new("experimentMapping", ""),
        new(SanityCheck, Sane, Until: 0),
        new("SaveConfig", ""),
    ];

    /// <summary>The keys of this game.</summary>
    public static ConfigurationKey[] OfGame(Settings settings) =>
    [
        // Levels and their rewards
        new("alpha_sort_answers", 1),
        new("economySettings", 1),
        new("levelRewardMean", 4),
        new("showRewardedAdLevel", 10),
        new("coinsToRewardAfterWatchingAd", 30),
        new("interstitialCounterToShowNoAds", 1),
        new("set_completion_reward", 24),
        new("numberOfTriesForSendingClueNotifications", 15),
        new("clueNotificationScheduleTimeInSeconds", 7200L),
        new("admobInterstitialAdUnit", settings.InterstitialAdUnit),
        new("admobRewardedAdUnit", settings.RewardedAdUnit),

        // Boosters
        new(BoosterManager.RC_SPATULA_COST, BoosterManager.DEFAULT_SPATULA_COST),
        new(BoosterManager.RC_SPATULA_UNLOCK_LEVEL, BoosterManager.DEFAULT_SPATULA_UNLOCK_LEVEL),
        new(BoosterManager.RC_HAND_COST, BoosterManager.DEFAULT_HAND_COST),
        new(BoosterManager.RC_HAND_UNLOCK_LEVEL, BoosterManager.DEFAULT_HAND_UNLOCK_LEVEL),
        new(BoosterManager.RC_HAND_FREE_PICKS, BoosterManager.DEFAULT_HAND_FREE_PICKS),
        new(BoosterManager.RC_WAND_COST, BoosterManager.DEFAULT_WAND_COST),
        new(BoosterManager.RC_WAND_UNLOCK_LEVEL, BoosterManager.DEFAULT_WAND_UNLOCK_LEVEL),
        new(BoosterManager.RC_WAND_LETTERS_COUNT, BoosterManager.DEFAULT_WAND_LETTERS_COUNT),
        new("admanager_reward_daily_limit", 5),

        // Offers and events
        new("Update2026V1", 0),
        new("stamp_collection_unlock_level", 25),
    ];
}

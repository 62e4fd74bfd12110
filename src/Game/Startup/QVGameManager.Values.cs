using System.Text.Json;
using Kestrane.Game.DevTools;
using Kestrane.Game.Foundation;

namespace Kestrane.Game.Startup;

/// <content>The values of the configuration that several features read.</content>
public sealed partial class QVGameManager
{
    /// <summary>Whether there are ads at all; players who paid see none.</summary>
    public bool ShowAds { get; set; } = true;

    /// <summary>How many levels must be won before ads appear between them.</summary>
    public int ShowAdsLevel
    {
        get => Value<int>("showAdsLevel");
        set => Configuration.Set("showAdsLevel", value);
    }

    public int ShowAdsLevelBanners => Value<int>("showAdsLevelBanners") is not -1 and var level ? level : ShowAdsLevel;

    public int ShowAdsLevelIncent => Value<int>("showAdsLevelIncent");

    public int TimeBetweenInterstitials => Value<int>("timeBetweenInterstitials");

    public int InterstitialCounterToShowNoAds => Value<int>("interstitialCounterToShowNoAds");

    public int ShowRewardedAdLevel => Value<int>("showRewardedAdLevel");

    public int CoinsToRewardAfterWatchingAd => Value<int>("coinsToRewardAfterWatchingAd");

    /// <summary>The least coins for a level that are doubled by an ad.</summary>
    public int MinRewardedVidCoins
    {
        get => Value<int>("minRewardedVidCoins");
        private set => Configuration.Set("minRewardedVidCoins", value);
    }

    /// <summary>Whether the player was offered the starter pack in this run.</summary>
    public bool ShownStarterPack { get; set; }

    /// <summary>The coins that came with the last message, until the player has them.</summary>
    public int PushNotifGrant { get; set; }

    /// <summary>The least coins for a level.</summary>
    public int MinCoinRewardOnCompletion { get; private set; } = 2;

    public int LevelRewardMean => Value<int>("levelRewardMean");

    /// <summary>Which economy the player lives in; the first one pays more.</summary>
    public int EconomyVariant => Value<int>("economySettings");

    /// <summary>1 for levels whose answers stand in alphabetical order.</summary>
    public int AlphabeticSortedLevels => Value<int>("alpha_sort_answers");

    public int ShowRateDialog => Value<int>("showRateDialog");

    public string RushModeConfig => Value<string>("rushMode");

    public bool ShowRushBtnDuringCooldown => Value<bool>("ShowRushBtnDuringCooldown");

    public string DailyChallengeStr => Value<string>("dailyChallengeStr");

    public string CupModeConfigStr => Value<string>("CupModeConfig");

    public string JigsawPuzzleConfigStr => Value<string>("JigsawPuzzleConfig");

    /// <summary>How likely an event is reported to the makers' own statistics; one that is not listed always is.</summary>
    public IReadOnlyDictionary<string, float> EventSendProbability { get; private set; } = new Dictionary<string, float>();

    /// <summary>Whether the player was found by an offer that pays for playing.</summary>
    public bool IsIncentUser
    {
        get => QVPrefs.GetBool("INCENT_USER");
        internal set => QVPrefs.SetBool("INCENT_USER", value);
    }

    public bool IsOrganicUser => QVPrefs.GetBool("ORGANIC_USER", true);

    [DebugOption("Economy", Step = 10, Min = 0)]
    static int CoinsInMessage { get => Instance.PushNotifGrant; set => Instance.PushNotifGrant = value; }

    internal void UseEconomy()
    {
        if (EconomyVariant == 1)
            (MinRewardedVidCoins, MinCoinRewardOnCompletion) = (15, 8);
    }

    T Value<T>(string key) => Configuration.Get<T>(key);

    void ReadEventProbabilities()
    {
        var text = Value<string>("EventSendProbabilityJson");
        try
        {
            EventSendProbability = Json.Read<Dictionary<string, float>>(text) ?? throw new JsonException("There is nothing.");
        }
        catch (JsonException e)
        {
            QVNetworkUtils.YeetMessageToAlertsChannel($"Error parsing EventSendProbabilityJson {text}: {e.Message}");
        }
    }
}

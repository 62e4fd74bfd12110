using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Core.Start.Manager;

/// <content>Remote config values that only this game has.</content>
public sealed partial class QVGameManager
{
    /// <summary>This game's ad unit ids, for analytics.</summary>
    public string RConfigInfo4 { get; private set; } = "";

    /// <summary>Whether the player was offered the starter pack in this run.</summary>
    public bool ShownStarterPack { get; set; }

    /// <summary>The minimum coin reward of a level.</summary>
    public int MinCoinRewardOnCompletion { get; private set; } = 2;

    public int LevelRewardMean => Value<int>("levelRewardMean");

    /// <summary>The player's economy variant; the first one pays more.</summary>
    public int EconomyVariant => Value<int>("economySettings");

    /// <summary>1 to sort each level's answers alphabetically.</summary>
    public int AlphabeticSortedLevels => Value<int>("alpha_sort_answers");

    public int ShowRewardedAdLevel => Value<int>("showRewardedAdLevel");

    public int CoinsToRewardAfterWatchingAd => Value<int>("coinsToRewardAfterWatchingAd");

    public string AdmobInterstitialAdUnit => Value<string>("admobInterstitialAdUnit");

    public string AdmobRewardedAdUnit => Value<string>("admobRewardedAdUnit");

    /// <summary>The number of wrong guesses after which a clue notification is scheduled.</summary>
    public int NumberOfTriesForSendingClueNotifications => Value<int>("numberOfTriesForSendingClueNotifications");

    public long ClueNotificationScheduleTimeInSeconds => Value<long>("clueNotificationScheduleTimeInSeconds");

    [DebugOption("Economy", Step = 10, Min = 0)]
    static int CoinsInMessage { get => Instance.PushNotifGrant; set => Instance.PushNotifGrant = value; }

    protected override IEnumerable<ConfigurationKey> SetUpFirebaseRemoteConfigDefaultValues() =>
    [
        .. base.SetUpFirebaseRemoteConfigDefaultValues(),
        .. ConfigurationKeys.OfGame(Foundation.Settings.Current),
        .. Feature.All.SelectMany(feature => feature.RemoteKeys),
    ];

    protected override void SetConfigVariables()
    {
        base.SetConfigVariables();
        if (EconomyVariant == 1)
            (MinRewardedVidCoins, MinCoinRewardOnCompletion) = (15, 8);
        RConfigInfo4 = Uri.EscapeDataString($"_A_{AdmobInterstitialAdUnit}_B_{AdmobRewardedAdUnit}");
        if (Game.Options.Development)
        {
            Configuration.Set("numberOfTriesForSendingClueNotifications", 2);
            Configuration.Set("clueNotificationScheduleTimeInSeconds", 30L);
        }
        Feature.TellAll(feature => feature.OnRemoteValuesApplied());
    }
}

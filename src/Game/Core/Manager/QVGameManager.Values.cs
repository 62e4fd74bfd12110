using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.Core.Manager;

/// <content>The values of the configuration that only this game has.</content>
public sealed partial class QVGameManager
{
    /// <summary>Which units show this game's ads, for reports.</summary>
    public string RConfigInfo4 { get; private set; } = "";

    /// <summary>Whether the player was offered the starter pack in this run.</summary>
    public bool ShownStarterPack { get; set; }

    /// <summary>The least coins for a level.</summary>
    public int MinCoinRewardOnCompletion { get; private set; } = 2;

    public int LevelRewardMean => Value<int>();

    /// <summary>Which economy the player lives in; the first one pays more.</summary>
    public int EconomyVariant => Value<int>("economySettings");

    /// <summary>1 for levels whose answers stand in alphabetical order.</summary>
    public int AlphabeticSortedLevels => Value<int>("alpha_sort_answers");

    public int ShowRewardedAdLevel => Value<int>();

    public int CoinsToRewardAfterWatchingAd => Value<int>();

    public int InterstitialCounterToShowNoAds => Value<int>();

    public string AdmobInterstitialAdUnit => Value<string>();

    public string AdmobRewardedAdUnit => Value<string>();

    /// <summary>How often a player may guess in vain before a clue is sent as a reminder.</summary>
    public int NumberOfTriesForSendingClueNotifications => Value<int>();

    public long ClueNotificationScheduleTimeInSeconds => Value<long>();

    public string RushModeConfig => Value<string>("rushMode");

    public bool ShowRushBtnDuringCooldown => Value<bool>();

    public string DailyChallengeStr => Value<string>();

    public string CupModeConfigStr => Value<string>("CupModeConfig");

    public string JigsawPuzzleConfigStr => Value<string>("JigsawPuzzleConfig");

    public bool IsSupportingSecondAdUnit() => GetExperimentValue("secondAdUnitLevelPlay") == 1;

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
            Configuration.Set(nameof(NumberOfTriesForSendingClueNotifications), 2);
            Configuration.Set(nameof(ClueNotificationScheduleTimeInSeconds), 30L);
        }
        // The experiments are not set up yet: only who has settled on the new interface for good gets the events this early.
        if (ExperimentHelper.IsUpdate2026Enabled())
            KestraneEventProgress.SyncLegacyLevelPrefs();
        Feature.TellAll(feature => feature.OnRemoteValuesApplied());
    }
}

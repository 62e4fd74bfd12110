/*
 * Supplies the survival run with a playable configuration, coin payments, a reward popup and
 * analytics. LoadConfig passes what was loaded through NormalizeConfig. The payment and the report
 * of a win both use GetFinalCoinReward, which works the reward out from the current survivors and
 * also writes it to the run's data. The analytics summaries read that same data, so they have to
 * be sent while it still describes the run they report.
 */
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Features.Events.SurvivalRun.Screens;
using Run = Kestrane.Game.Features.Events.SurvivalRun.SurvivalRunUserData;

namespace Kestrane.Game.Features.Events.SurvivalRun.Host;

/// <summary>This game's side of the survival run: its configuration, its coins and its analytics.</summary>
public sealed class KestraneSurvivalRunCallbacks : SurvivalRunCallbacksBase
{
    public const string BundleName = "survival_run_event";
    public const string ConfigAssetName = "survival_run_config";

    readonly BundleConfigLoader<SurvivalRunConfig> configLoader = new();

    static int Level => KestraneEventProgress.GetSharedEventLevel();

    static string Progress => $"{Run.CurrentLevel}_{SurvivalRunManager.LevelsRequired}";

    public static SurvivalRunConfig CreateDefaultConfig() => SurvivalRunConfig.CreateDefault() with
    {
        eventId = "kestrane_survival_run_1",
        autoSchedule = SurvivalRunConfig.BuildWeeklyAutoSchedule("kestrane_sr"),
    };

    /// <summary>Puts the game's defaults in place of values that no run can be played with.</summary>
    public static SurvivalRunConfig NormalizeConfig(SurvivalRunConfig? config)
    {
        var defaults = CreateDefaultConfig();
        // Zero and below count as missing, except in cooldownMinutes, where 0 is kept and only a
        // negative value is replaced. The schedule is kept or replaced as a whole.
        return config is null ? defaults : config with
        {
            eventId = string.IsNullOrEmpty(config.eventId) ? defaults.eventId : config.eventId,
            displayName = string.IsNullOrEmpty(config.displayName) ? defaults.displayName : config.displayName,
            unlockLevel = Positive(config.unlockLevel, defaults.unlockLevel),
            levelsRequired = Positive(config.levelsRequired, defaults.levelsRequired),
            totalUsersRequired = Positive(config.totalUsersRequired, defaults.totalUsersRequired),
            displayedUserCount = Positive(config.displayedUserCount, defaults.displayedUserCount),
            lobbyFillDurationSeconds = Positive(config.lobbyFillDurationSeconds, defaults.lobbyFillDurationSeconds),
            cooldownMinutes = config.cooldownMinutes < 0 ? defaults.cooldownMinutes : config.cooldownMinutes,
            rewardPoolCoins = Positive(config.rewardPoolCoins, defaults.rewardPoolCoins),
            autoSchedule = config.HasSchedule() ? config.autoSchedule : defaults.autoSchedule,
        };

        static T Positive<T>(T value, T fallback)
            where T : System.Numerics.INumber<T> => value > T.Zero ? value : fallback;
    }

    /// <summary>A run that is reported after its window is measured to the window's end.</summary>
    public static long GetRunDurationSeconds()
    {
        var now = GameTime.UtcNow.Ticks;
        // An end of 0 or less means that none is set, and the present is used. A run started at
        // second 100 with its end at 160, reported at 200, lasts 60 seconds.
        var end = Run.EventEndTicks > 0 ? Math.Min(Run.EventEndTicks, now) : now;
        // A run without a start, or with a start later than its end, gives 0 and not a negative
        // time.
        return Run.RunStartedTicks < 1 ? 0 : Math.Max(0, (end - Run.RunStartedTicks) / TimeSpan.TicksPerSecond);
    }

    /// <summary>
    /// NormalizeConfig turns a null result into the defaults, so onComplete is handed a
    /// configuration even then.
    /// </summary>
    public override void LoadConfig(Action<SurvivalRunConfig?> onComplete) =>
        configLoader.LoadConfig(BundleName, ConfigAssetName, config => onComplete(NormalizeConfig(config)), CreateDefaultConfig);

    public override int GetPlayerLevel() => Level;

    public override int GetCoinBalance() => CurrencyController.GetBalance();

    /// <summary>
    /// An amount below 1 counts as paid, and the balance is not touched.
    /// </summary>
    public override bool SpendCoins(int amount) => amount < 1 || CurrencyController.DebitBalance(amount, skipAnalytics: true);

    public override void GrantCoinReward(int coins, string source)
    {
        // The coins passed in are only a fallback: with a configuration and survivors, the reward
        // is computed anew and stored as CoinsEarnedLastRun. A result of 0 or less is not
        // credited.
        if (GetFinalCoinReward(coins) is > 0 and var final)
            CurrencyController.CreditBalance(final, source);
    }

    public override void ShowRewardPopup(int coins, string title, Action? onDismissed) =>
        RewardPopup.ShowWithCenterImage(
            title,
            RunParts.PlainName,
            RewardHelper.LoadIcon("chest_red"),
            [RewardHelper.Coins(Math.Max(0, coins))],
            onDismissed,
            "COLLECT");

    public override void TrackRunStarted(string eventId) =>
        GameAnalyticsEvents.SendJoinGroupDurovaZoderStart(BuildRunStartSummary(), GetPlayerLevel(), GetCoinBalance());

    public override void TrackRunWon(string eventId, int coinsEarned, int survivors)
    {
        // Worked out by the same rule as the payment, so the two agree as long as the number of
        // survivors has not changed in between.
        var coins = GetFinalCoinReward(coinsEarned);
        // Reports the balance from before the reward by taking the reward out again, so the coins
        // must already have been credited: 1500 with a reward of 200 gives 1300.
        GameAnalyticsEvents.SendSearchDurovaZoderCompleted(
            BuildRunSummary(), Level, Math.Max(0, GetCoinBalance() - coins), coins);
        SendDurovaZoderEnd(success: true);
    }

    public override void TrackRunLost(string eventId, int levelReached) => SendDurovaZoderEnd(success: false);

    // The share follows the survivors at the time of paying, not those that were left when the last level was won.
    static int GetFinalCoinReward(int fallbackCoins) =>
        SurvivalRunManager.Config is { } config && Run.RemainingUsers > 0
            ? Run.CoinsEarnedLastRun = config.ComputePlayerReward(Run.RemainingUsers)
            : fallbackCoins;

    static string BuildRunStartSummary() => $"{Progress}_{Run.TotalUsersAtStart}";

    /// <summary>
    /// The order is level, levels required, survivors, players at the start and seconds, such as
    /// 5_7_12_100_340.
    /// </summary>
    static string BuildRunSummary() => $"{Progress}_{Run.RemainingUsers}_{Run.TotalUsersAtStart}_{GetRunDurationSeconds()}";

    void SendDurovaZoderEnd(bool success) =>
        GameAnalyticsEvents.SendJoinGroupDurovaZoderEnd(BuildRunSummary(), success, Level, GetCoinBalance());
}

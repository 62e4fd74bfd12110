using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Records.Analytics.Story;
using Kestrane.Game.Features.Events.Cup.Screens;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Features.Events.Cup;

/// <summary>Moves the cup through its hour in every scene, and takes the player's points.</summary>
public sealed class CupModeController : StrictSingleton<CupModeController>
{
    static readonly PerGame<CupModeConfig> config = new(() => new());
    static readonly PerGame<bool> isEnabled = new(() => false);

    long lastUpdate;

    /// <summary>Whether the cup is offered to the player. A cup that has begun runs to its end either way.</summary>
    public static new bool Enabled { get => isEnabled.Value; set => isEnabled.Value = value; }

    public static CupModeConfig Config => config.Value;

    public static bool EventActive => SaveFileManager.IsLoaded && CupModeUserData.CurrentState == CupModeState.InProgress;

    // The words of a solved level count when its celebration opens.
    static bool IsScoreDue => MainController.Available && MainController.Instance.IsGameComplete && !QVModal.ModalOpen;

    public static void SetConfig(CupModeConfig? value) => (config.Value = value ?? new()).Normalize();

    /// <summary>One card pack for each place that wins, from the first on.</summary>
    public static List<RewardItem> GetRewardItems() => [.. Config.prizes.Select(pack => new RewardItem("cardpack", 1, pack))];

    /// <summary>The definitions of those packs; empty while the card collection has none.</summary>
    public static List<PackDefinition> GetRewards() =>
        [.. Config.prizes.Select(id => PackDefinitionsManager.Definitions?.GetPackById(id)).OfType<PackDefinition>()];

    /// <summary>Raises the player's score.</summary>
    public static void CategoriesCompleted(int count)
    {
        if (!EventActive)
            return;
        CupModeUserData.UserCollected += count;
        CupModeUserData.OnRankUpdated.Raise();
    }

    /// <summary>Raises the counter that only analytics reads.</summary>
    public static void LevelCompletedWithCategories(int count)
    {
        if (EventActive)
            CupModeUserData.UserValidSets += count;
    }

    public void Step()
    {
        if (!SaveFileManager.IsLoaded)
            return;
        var (now, interval) = (GameTime.UtcNow.Ticks, Config.leaderboardUpdateIntervalInSeconds);
        var isDue = EventActive && Math.Abs(now - lastUpdate) > interval * TimeSpan.TicksPerSecond;
        if ((!IsScoreDue && CupModeUserData.FollowClock()) || isDue)
        {
            CupModeUserData.UpdateLeaderboard(interval);
            lastUpdate = now;
        }
    }

    /// <summary>Has a finished cup paid as soon as nothing else is shown.</summary>
    public static void SettleCup(Action pay)
    {
        if (SaveFileManager.IsLoaded && CupModeUserData.CurrentState == CupModeState.OnCooldown && !CupModeUserData.RewardClaimed)
            PopupQueue.Add(PopupTurn.EventResult, pay);
    }

    public static void ClaimReward()
    {
        if (CupModeUserData.GrantPrize() is not { } prize)
            return;
        CupResult.Show(prize);
        Log.Guard("[CupModeRankItem] Failed to track cup mode reward:", () => TrackCupModeRewardClaimed(prize));
    }

    protected override void OnUpdate() => Step();

    static void TrackCupModeRewardClaimed(RewardItem[] prize)
    {
        var (stars, coins, lives) = GameAnalyticsHelper.GetBalances();
        var (chapter, room) = StoryFacts.Current.Room() ?? (0, "0");
        new PlayerStat(useDefaultValues: true)
        {
            counter = "currency_grant",
            type = "cup_mode",
            type_2 = CupModeUserData.Summary,
            game_mode = RewardHelper.ConvertToBoosterTaxonomy(prize, 0, 0),
            game_mode_2 = $"{chapter}_{room}",
            currentLevel = GameServices.LevelProgress?.CurrentLevel ?? 1,
            score = stars,
            currentBalance = coins,
            grantBalance = lives,
            ad_ready = GameAnalyticsHelper.BuildAdReady(),
        }.SendEvent("Search");
    }
}

using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Analytics.Story;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Providers;
using Kestrane.Game.Core.Rewards;

namespace Kestrane.Game.Features.Events.Cup;

/// <summary>Moves the cup through its hour in every scene, and takes the player's points.</summary>
public sealed class CupModeController : StrictSingleton<CupModeController>
{
    static readonly PerGame<CupModeConfig> config = new(() => new());

    long lastUpdate;

    public static CupModeConfig Config => config.Value;

    public static bool EventActive => SaveFileManager.IsLoaded && CupModeUserData.CurrentState == CupModeState.InProgress;

    // On the game's own scene the prize waits for the home screen, so that it interrupts no level.
    static bool CanShowPrize => Scenes.Active.Name == SceneNames.Story;

    public static void SetConfig(CupModeConfig? value) => (config.Value = value ?? new()).Normalize();

    /// <summary>One card pack for each place that wins, from the first on.</summary>
    public static List<RewardItem> GetRewardItems() => [.. Config.prizes.Select(pack => new RewardItem("cardpack", 1, pack))];

    public static void AddWords(int count)
    {
        if (!EventActive)
            return;
        CupModeUserData.UserCollected += count;
        CupModeUserData.UserValidSets += count;
        CupModeUserData.OnScoresChanged.Raise();
    }

    public void Step()
    {
        if (EventActive)
            StepCup(QVGameManager.GetUtcNowTicks());
        else if (SaveFileManager.IsLoaded && CupModeUserData.CurrentState == CupModeState.OnCooldown && CanShowPrize)
            StepCooldown();
    }

    protected override void OnUpdate() => Step();

    void StepCup(long now)
    {
        var interval = Config.leaderboardUpdateIntervalInSeconds;
        if (now - lastUpdate > interval * TimeSpan.TicksPerSecond)
        {
            CupModeUserData.UpdateLeaderboard(interval);
            lastUpdate = now;
        }
        if (now > CupModeUserData.CupEndTicks)
            CupModeUserData.CurrentState = CupModeState.OnCooldown;
    }

    static void StepCooldown()
    {
        if (!CupModeUserData.RewardClaimed)
            PopupQueue.Add(PopupTurn.EventResult, Pay);
        else if (CupModeUserData.IsCooldownOver)
            CupModeUserData.CurrentState = CupModeState.NotStarted;
    }

    static void Pay()
    {
        if (CupModeUserData.GrantPrize() is not { } prize)
            return;
        if (prize.Length > 0)
            RewardHelper.ShowCustomRewards("Cup Reward!", "", RewardHelper.ConvertRewards(prize));
        Log.Guard("[CupModeRankItem] Failed to track cup mode reward:", () => TrackCupModeRewardClaimed(prize));
    }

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

/*
 * Serves the manager's requests from asset bundles, the reward system and analytics. LoadConfig
 * runs first, and its result decides which bundle pictures and doors come from afterwards. Rewards
 * are granted and shown in separate calls: the manager pays a stage through GrantRewards, and
 * ShowRewardPopup only displays it. The tracking methods add counts that they read from the
 * manager and the save at the moment of the call, so their figures depend on when the manager
 * calls them.
 */
using System.Text.Json;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Host;

/// <summary>Ties the hidden treasure to this game's bundles, rewards and analytics.</summary>
public sealed class KestraneHiddenPuzzleCallbacks : HiddenPuzzleCallbacksBase
{
    public const string BundleName = "hidden_puzzle_event";

    const string ConfigAssetName = "hidden_puzzle_config";
    const string SimpleRewardCenterChestIcon = "chest_bronze";

    readonly BundleConfigLoader<HiddenPuzzleConfig> configLoader = new();

    /// <summary>
    /// Asked anew at each use, since the config may name another bundle once it is loaded. Until
    /// then it is BundleName.
    /// </summary>
    static string EffectiveBundleName => HiddenPuzzleManager.Config?.GetEffectiveAssetBundle() ?? BundleName;

    /// <summary>
    /// Loads from the fixed bundle, because the effective one is known only from the config itself.
    /// If the loader gives null, the default config takes its place, and either one is normalized
    /// before the manager gets it.
    /// </summary>
    public override void LoadConfig(Action<HiddenPuzzleConfig?> onComplete) =>
        configLoader.LoadConfig(BundleName, ConfigAssetName, config =>
            onComplete(KestraneHiddenPuzzleConfig.NormalizeConfig(config ?? KestraneHiddenPuzzleConfig.CreateDefaultConfig())));

    /// <summary>
    /// Only the name after the last slash counts: "gems/ruby" is looked up as "ruby".
    /// </summary>
    public override Picture? LoadSprite(string? spriteName) =>
        GetAssetName(spriteName) is { } name ? AssetManager.Instance.LoadSprite(EffectiveBundleName, name) : null;

    public override HiddenDoorDefinition? LoadPrefab(string? prefabName)
    {
        // A door whose text is not valid JSON gives null, just like one without a name, so the
        // manager warns and goes on rather than failing while it lays the board.
        try
        {
            return GetAssetName(prefabName) is { } name
                ? Json.Read<HiddenDoorDefinition>(AssetManager.Instance.LoadTextAsset(EffectiveBundleName, name))
                : null;
        }
        catch (JsonException e)
        {
            Log.Warning($"[KestraneHiddenPuzzle] The door '{prefabName}' cannot be read: {e.Message}");
            return null;
        }
    }

    public override void ReleaseSprites()
    {
        if (AssetManager.Available)
            AssetManager.Instance.ReleasePictures(EffectiveBundleName);
    }

    public override int GetPlayerLevel() => KestraneEventProgress.GetSharedEventLevel();

    public override int GetLevelDifficulty() => 0;

    /// <summary>
    /// Leaves out null entries and amounts of zero or less before anything is granted.
    /// </summary>
    public override void GrantRewards(IEnumerable<RewardItem?> rewards, string source) =>
        CurrencyController.WithoutReports(() =>
            RewardHelper.GrantRewards(rewards.OfType<RewardItem>().Where(reward => reward.amount > 0), source));

    /// <summary>
    /// A chest is shown as its contents below its own picture, and a single plain reward below the bronze chest.
    /// </summary>
    public override void ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action onDismissed)
    {
        // Changes only what is displayed; what the player receives was settled by GrantRewards.
        var shown = RewardHelper.ConvertRewards(GetPopupDisplayRewards(rewards));
        RewardPopup.ShowWithCenterImage(title, null, GetCenterChestSprite(rewards), shown, onDismissed, "COLLECT");
    }

    /// <summary>
    /// The manager stores the tile before this call, so the found gems and revealed tiles include
    /// the one just dug.
    /// </summary>
    public override void TrackGemUncovered(int stageNumber, int treasureIndex) =>
        GameAnalyticsEvents.TrackHiddenPuzzleGemUncovered(
            stageNumber, TilesOf(stageNumber), HiddenPuzzleManager.GetTotalTreasureCount(),
            HiddenPuzzleManager.GetFoundTreasureCount(), HiddenPuzzleManager.RevealedTileCount,
            GetPlayerLevel(), CurrencyController.GetBalance());

    /// <summary>
    /// Pay calls this before GrantRewards, so the balance reported is the one before the stage's
    /// reward.
    /// </summary>
    public override void TrackStageCompleted(int stageNumber, IReadOnlyList<RewardItem> rewards) =>
        GameAnalyticsEvents.TrackHiddenPuzzleStageCompleted(
            stageNumber, TilesOf(stageNumber), HiddenPuzzleManager.GetTotalTreasureCount(),
            HiddenPuzzleManager.GetFoundTreasureCount(), HiddenPuzzleManager.RevealedTileCount, rewards,
            GetPlayerLevel(), CurrencyController.GetBalance());

    public override void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters) =>
        GameAnalyticsEvents.TrackHiddenPuzzleAnalyticsEvent(
            eventName, parameters, GetPlayerLevel(), CurrencyController.GetBalance());

    /// <summary>
    /// FollowSchedule calls this after settling the old stage and before starting the new run, so
    /// the totals are still those of the run being left, with a reward paid at the last moment
    /// included.
    /// </summary>
    public override void TrackEventSummary(string eventId) =>
        GameAnalyticsEvents.TrackHiddenPuzzleEventSummary(
            eventId, HiddenPuzzleUserData.TotalPicksEarned, HiddenPuzzleUserData.TotalTilesRevealed,
            HiddenPuzzleUserData.RewardsClaimedStages.Length, GetPlayerLevel(), CurrencyController.GetBalance());

    static IEnumerable<string?> ChestIds(IEnumerable<RewardItem> rewards) =>
        rewards.Where(reward => reward.Is("chest")).Select(reward => reward.itemId);

    /// <summary>
    /// The contents of the first chest that has any stand in for the whole list. With no such
    /// chest, the rewards are shown as they are.
    /// </summary>
    static IReadOnlyList<RewardItem> GetPopupDisplayRewards(IReadOnlyList<RewardItem> rewards) =>
        ChestIds(rewards).Select(ChestManager.GetRewardsAsList).FirstOrDefault(contents => contents is [_, ..]) ?? rewards;

    /// <summary>
    /// A single reward of 50 coins gets the bronze chest. Otherwise the first chest whose icon
    /// loads is used, and two plain rewards without a chest give null.
    /// </summary>
    static Picture? GetCenterChestSprite(IReadOnlyList<RewardItem> rewards) =>
        ShouldUseSimpleRewardCenterChest(rewards)
            ? RewardHelper.LoadIcon(SimpleRewardCenterChestIcon)
            : ChestIds(rewards).Select(id => RewardHelper.LoadIcon(ChestManager.GetChest(id)?.icon))
                .FirstOrDefault(icon => icon is not null);

    /// <summary>
    /// Matches a list of exactly one reward, with a positive amount and a type that is neither
    /// empty nor a chest.
    /// </summary>
    static bool ShouldUseSimpleRewardCenterChest(IReadOnlyList<RewardItem> rewards) =>
        rewards is [{ amount: > 0, rewardType.Length: > 0 } only] && !only.Is("chest");

    /// <summary>
    /// Zero when there is no config or no such stage, so tracking still goes through.
    /// </summary>
    static int TilesOf(int stageNumber) => HiddenPuzzleManager.Config?.GetStage(stageNumber)?.TotalTiles ?? 0;

    /// <summary>The last part of a path; null when there is nothing to load, or nobody to load it.</summary>
    static string? GetAssetName(string? path) =>
        string.IsNullOrEmpty(path) || !AssetManager.Available ? null : path.Split('/', '\\')[^1];
}

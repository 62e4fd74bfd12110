using System.Text.Json;
using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Bundles;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Core.Rewards.Chests;
using Kestrane.Game.Core.Rewards.Screens;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Host;

/// <summary>Ties the hidden treasure to this game's bundles, rewards and analytics.</summary>
public sealed class KestraneHiddenPuzzleCallbacks : IHiddenPuzzleCallbacks
{
    public const string BundleName = "hidden_puzzle_event";

    const string ConfigAssetName = "hidden_puzzle_config";
    const string RewardSource = "hidden_puzzle";
    const string SimpleRewardCenterChestIcon = "chest_bronze";

    readonly BundleConfigLoader<HiddenPuzzleConfig> configLoader = new();

    static string EffectiveBundleName => HiddenPuzzleManager.Config?.GetEffectiveAssetBundle() ?? BundleName;

    public void LoadConfig(Action<HiddenPuzzleConfig?> onComplete) =>
        configLoader.LoadConfig(BundleName, ConfigAssetName, config =>
            onComplete(KestraneHiddenPuzzleConfig.Normalize(config ?? KestraneHiddenPuzzleConfig.CreateDefault())));

    public Picture? LoadSprite(string? spriteName) =>
        AssetNameOf(spriteName) is { } name ? AssetManager.Instance.LoadSprite(EffectiveBundleName, name) : null;

    public HiddenDoorDefinition? LoadPrefab(string? prefabName)
    {
        try
        {
            return AssetNameOf(prefabName) is { } name
                ? Json.Read<HiddenDoorDefinition>(AssetManager.Instance.LoadTextAsset(EffectiveBundleName, name))
                : null;
        }
        catch (JsonException e)
        {
            Log.Warning($"[KestraneHiddenPuzzle] The door '{prefabName}' cannot be read: {e.Message}");
            return null;
        }
    }

    public void ReleaseSprites()
    {
        if (AssetManager.Available)
            AssetManager.Instance.ReleasePictures(EffectiveBundleName);
    }

    public int GetPlayerLevel()
    {
        KestraneEventProgress.SyncLegacyLevelPrefs();
        return KestraneEventProgress.GetSharedEventLevel();
    }

    public int GetLevelDifficulty() => 0;

    public void GrantRewards(IEnumerable<RewardItem?> rewards, string source) =>
        RewardHelper.GrantRewards(rewards.OfType<RewardItem>().Where(reward => reward.amount > 0), source);

    /// <summary>
    /// A chest is shown as its contents below its own picture, and a single plain reward below the bronze chest.
    /// </summary>
    public void ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action onDismissed)
    {
        CurrencyController.WithoutReports(() => GrantRewards(rewards, RewardSource));
        var chests = rewards.Where(reward => reward.Is("chest")).Select(reward => reward.itemId).ToList();
        var contents = chests.Select(ChestManager.GetRewardsAsList).FirstOrDefault(list => list is [_, ..]);
        var picture = chests.Select(id => RewardHelper.LoadIcon(ChestManager.GetChest(id)?.icon))
            .FirstOrDefault(icon => icon is not null);
        if (chests is [] && rewards is [{ amount: > 0, rewardType.Length: > 0 }])
            picture = RewardHelper.LoadIcon(SimpleRewardCenterChestIcon);
        RewardPopup.ShowWithCenterImage(
            title, null, picture, RewardHelper.ConvertRewards(contents ?? rewards), onDismissed, "COLLECT");
    }

    public void TrackGemUncovered(int stageNumber, int treasureIndex) =>
        GameAnalyticsEvents.TrackHiddenPuzzleGemUncovered(
            stageNumber, TilesOf(stageNumber), HiddenPuzzleManager.GetTotalTreasureCount(),
            HiddenPuzzleManager.GetFoundTreasureCount(), HiddenPuzzleManager.RevealedTileCount,
            GetPlayerLevel(), CurrencyController.GetBalance());

    public void TrackStageCompleted(int stageNumber, IReadOnlyList<RewardItem> rewards) =>
        GameAnalyticsEvents.TrackHiddenPuzzleStageCompleted(
            stageNumber, TilesOf(stageNumber), HiddenPuzzleManager.GetTotalTreasureCount(),
            HiddenPuzzleManager.GetFoundTreasureCount(), HiddenPuzzleManager.RevealedTileCount, rewards,
            GetPlayerLevel(), CurrencyController.GetBalance());

    public void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters) =>
        GameAnalyticsEvents.TrackHiddenPuzzleAnalyticsEvent(
            eventName, parameters, GetPlayerLevel(), CurrencyController.GetBalance());

    public void TrackEventSummary(string eventId) =>
        GameAnalyticsEvents.TrackHiddenPuzzleEventSummary(
            eventId, HiddenPuzzleUserData.TotalPicksEarned, HiddenPuzzleUserData.TotalTilesRevealed,
            HiddenPuzzleUserData.RewardsClaimedStages.Length, GetPlayerLevel(), CurrencyController.GetBalance());

    static int TilesOf(int stageNumber) => HiddenPuzzleManager.Config?.GetStage(stageNumber)?.TotalTiles ?? 0;

    /// <summary>The last part of a path; null when there is nothing to load, or nobody to load it.</summary>
    static string? AssetNameOf(string? path) =>
        string.IsNullOrEmpty(path) || !AssetManager.Available ? null : path.Split('/', '\\')[^1];
}

using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Bundles;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.LiveEvents.Schedules;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.Core.Purchases;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Core.Rewards.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Host;

/// <summary>This game's side of the season pass, which players know as "Rori Zedu".</summary>
public sealed class KestraneBattlePassCallbacks : IBattlePassCallbacks
{
    public const string SeasonName = "Rori Zedu";
    public const string BannerSprite = "bg_wordpassbanner";

    const string ConfigAssetName = "battle_pass_config";
    const string SeasonAssetName = "battle_pass_season";

    static readonly PerGame<KestraneBattlePassCallbacks> instance = new(() => new());

    KestraneBattlePassConfigMetadata metadata = new();
    Action<bool>? pendingPremiumPurchase;
    DialogShow? pendingOpen;

    public static KestraneBattlePassCallbacks Instance => instance.Value;

    public string ProductId => metadata.productId is { Length: > 0 } id ? id : KestraneBattlePassConfigMetadata.DefaultProductId;

    public float BasePrice => metadata.price > 0 ? metadata.price : KestraneBattlePassConfigMetadata.DefaultPrice;

    public int UnlockLevel => Math.Max(0, metadata.unlockLevel);

    SeasonCalendar Calendar => new(metadata.seasonDurationDays);

    public int GetPlayerLevel() => KestraneEventProgress.GetSharedEventLevel();

    public bool IsFeatureEnabled() => ExperimentHelper.IsUpdate2026Enabled();

    public bool IsUnlockedForCurrentPlayer() => GetPlayerLevel() >= UnlockLevel;

    public BattlePassScheduleEntry GetCurrentSeasonSchedule()
    {
        var now = GameTime.UtcNow;
        return new()
        {
            seasonId = Calendar.IdAt(now),
            seasonName = SeasonName,
            startTicks = TickWindow.TicksOf(Calendar.StartAt(now)),
            endTicks = TickWindow.TicksOf(Calendar.EndAt(now)),
            assetBundleName = PassBundle.Name,
        };
    }

    // There is no built-in configuration to fall back on: without tiers, every word would go straight into the bonus bank.
    public void LoadConfig(Action<BattlePassConfig?> onComplete)
    {
        if (AssetManager.Available)
            PassBundle.WhenReady(() => onComplete(ReadConfig()));
        else
            onComplete(null);
    }

    /// <summary>The same tiers serve every season.</summary>
    public void LoadSeasonDefinition(string? seasonId, Action<BattlePassSeasonDefinition?> onComplete)
    {
        // An empty season in place of a broken one would let a season's end pass without paying what the player had earned.
        var season = PassBundle.Read<BattlePassSeasonDefinition>(SeasonAssetName);
        onComplete(season is { tiers.Count: > 0 } ? season with { seasonId = seasonId } : null);
    }

    public void LoadSprite(string spriteName, Action<Picture?> onComplete) =>
        onComplete(RewardHelper.LoadRewardIcon(spriteName.Trim()) ?? PassBundle.Sprite(spriteName));

    public void LoadBanner(string? seasonId, Action<Picture?> onComplete) => onComplete(PassBundle.Sprite(BannerSprite));

    public void GrantRewards(IReadOnlyList<BattlePassRewardItem> rewards, string source) => PassGrants.Grant(rewards, source);

    public void ShowRewardPopup(IReadOnlyList<BattlePassRewardItem> rewards, string title, Action? onDismissed)
    {
        var chest = rewards is [{ IsChestReward: true } only] ? PassRewardLooks.IconOf(only) : null;
        RewardPopup.ShowWithCenterImage(title, null, chest, PassRewardLooks.ContentsOf(rewards), onDismissed, "COLLECT");
    }

    public void PurchasePremiumPass(Action<bool> onComplete)
    {
        CompletePendingPremiumPurchase(false);
        pendingPremiumPurchase = onComplete;
        Store.Buy(ProductId, isGranted => CompletePendingPremiumPurchase(isGranted), "UI/crown_icon");
    }

    /// <summary>Answers the purchase that is under way; false when there is none.</summary>
    public bool CompletePendingPremiumPurchase(bool success)
    {
        var request = pendingPremiumPurchase;
        pendingPremiumPurchase = null;
        request?.Invoke(success);
        return request is not null;
    }

    public void ShowBattlePassScreen() => ShowBattlePassScreen(DialogShow.REPLACE_CURRENT);

    /// <summary>Opens the pass as soon as its bundle is there.</summary>
    public void ShowBattlePassScreen(DialogShow option)
    {
        if (!IsFeatureEnabled() || !IsUnlockedForCurrentPlayer())
            return;
        var isWaiting = pendingOpen is not null;
        pendingOpen = option;
        if (isWaiting)
            PassBundle.Request();
        else
            PassBundle.WhenReady(() => KestraneBattlePassBridge.EnsureInitialized(OpenDialog));
    }

    public void ShowPurchasePopup() => ShowBattlePassScreen();

    public void CloseBattlePassUI() => Find.First<PremiumPassDialog>()?.Close();

    public void ShowNotEnoughGemsPopup() => ShowNotification("Tier skip is not available.");

    public void ShowTierUpNotification(int newTier) => ShowNotification($"{SeasonName} tier {newTier} reached!");

    public void ShowNotification(string message)
    {
        if (message.Length > 0)
            Toast.ShowMessage(message);
    }

    public void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters)
    {
        if (!GameAnalyticsEvents.TryTrackBattlePassAnalyticsEvent(eventName, parameters, PassGrants.AnalyticsLevel))
            Log.Info($"[KestraneBattlePass] Analytics {eventName}");
    }

    BattlePassConfig? ReadConfig()
    {
        if (PassBundle.Read<BattlePassConfig>(ConfigAssetName) is not { } config)
            return null;
        metadata = PassBundle.Read<KestraneBattlePassConfigMetadata>(ConfigAssetName) ?? new();
        return config with { seasonId = Calendar.IdAt(GameTime.UtcNow), seasonName = SeasonName, unlockLevel = UnlockLevel };
    }

    void OpenDialog(bool isReady)
    {
        var option = pendingOpen!.Value;
        pendingOpen = null;
        if (!isReady)
            return;

        // The story's room has no dialog stack.
        if (DialogController.Available)
            DialogController.Instance.ShowDialog(DialogType.PremiumPass2026, option);
        else
            new PremiumPassDialog().Show();
    }
}

/*
 * Connects the season pass to this game's store, bundle, popups and analytics. The bridge hands
 * the single instance to BattlePassManager when it starts the pass. LoadConfig waits for
 * PassBundle and then fills the metadata, on which the product, price, unlock level and season
 * calendar depend; until then they rest on defaults. Two requests can be pending here: a purchase,
 * which the store's answer or the bridge completes, and an opening of the screen, which waits
 * first for the bundle and then for the bridge.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Events.LiveEvents.Schedules;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.SeasonPass.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Host;

/// <summary>This game's side of the season pass, which players know as "Rori Zedu".</summary>
public sealed class KestraneBattlePassCallbacks : BattlePassCallbacksBase
{
    public const string SeasonName = "Rori Zedu";
    public const string PlainName = "Season pass";
    public const string BannerSprite = "bg_wordpassbanner";

    const string ConfigAssetName = "battle_pass_config";
    const string SeasonAssetName = "battle_pass_season";

    static readonly PerGame<KestraneBattlePassCallbacks> instance = new(() => new());

    KestraneBattlePassConfigMetadata metadata = new();
    /// <summary>
    /// The caller waiting for the store; null when no purchase is under way.
    /// </summary>
    Action<bool>? pendingPremiumPurchase;
    /// <summary>
    /// How to show the dialog once it can open. A value also means that an opening is already
    /// queued.
    /// </summary>
    DialogShow? pendingOpen;

    public static KestraneBattlePassCallbacks Instance => instance.Value;

    /// <summary>
    /// An empty id counts as missing, so the store is not asked for a product without a name.
    /// </summary>
    public string ProductId => metadata.productId is { Length: > 0 } id ? id : KestraneBattlePassConfigMetadata.DefaultProductId;

    /// <summary>
    /// A price of zero or less is replaced by the default, 4.99.
    /// </summary>
    public float BasePrice => metadata.price > 0 ? metadata.price : KestraneBattlePassConfigMetadata.DefaultPrice;

    public int UnlockLevel => Math.Max(0, metadata.unlockLevel);

    /// <summary>
    /// Built anew at each read, so the season length follows the metadata as soon as ReadConfig
    /// replaces it.
    /// </summary>
    SeasonCalendar Calendar => new(metadata.seasonDurationDays);

    public override int GetPlayerLevel() => KestraneEventProgress.GetSharedEventLevel();

    public override bool IsFeatureEnabled() => ExperimentHelper.IsUpdate2026Enabled();

    /// <summary>
    /// Reaching the level is enough: with the default of 30, level 30 passes and 29 does not.
    /// </summary>
    public bool IsUnlockedForCurrentPlayer() => GetPlayerLevel() >= UnlockLevel;

    public override BattlePassScheduleEntry GetCurrentSeasonSchedule()
    {
        // One reading of the clock serves all three calendar calls, so the id, start and end
        // belong to the same season even when a boundary passes in between.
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
    public override void LoadConfig(Action<BattlePassConfig?> onComplete)
    {
        // PassBundle requests nothing without an AssetManager, so the caller gets its null here
        // instead of waiting for a download that was not begun.
        if (!AssetManager.Available)
        {
            Log.Warning($"[KestraneBattlePass] AssetManager unavailable while loading config. bundle='{PassBundle.Name}'");
            onComplete(null);
            return;
        }

        // The answer may come at once or after the download, and is null when the text cannot be
        // read.
        PassBundle.WhenReady(() => onComplete(ReadConfig()));
    }

    /// <summary>The same tiers serve every season.</summary>
    public override void LoadSeasonDefinition(string? seasonId, Action<BattlePassSeasonDefinition?> onComplete)
    {
        // An empty season in place of a broken one would let a season's end pass without paying what the player had earned.
        if (PassBundle.Read<BattlePassSeasonDefinition>(SeasonAssetName) is not { tiers.Count: > 0 } season)
        {
            Log.Warning($"[KestraneBattlePass] Failed to load season definition from bundle='{PassBundle.Name}'.");
            onComplete(null);
            return;
        }

        Log.Info(
            $"[KestraneBattlePass] Loaded season definition from bundle='{PassBundle.Name}' for runtimeSeasonId='{seasonId}'.");
        // The copy carries the id that the caller asked for, whatever id the asset itself holds.
        onComplete(season with { seasonId = seasonId });
    }

    /// <summary>
    /// The game's shared reward icons come first; the pass's bundle is searched when they have no
    /// such picture.
    /// </summary>
    public override void LoadSprite(string spriteName, Action<Picture?> onComplete) =>
        onComplete(RewardHelper.LoadRewardIcon(spriteName.Trim()) ?? PassBundle.LoadBundledUiSprite(spriteName));

    public override void LoadBanner(string? seasonId, Action<Picture?> onComplete) =>
        onComplete(PassBundle.LoadBundledUiSprite(BannerSprite));

    public override void GrantRewards(IReadOnlyList<BattlePassRewardItem> rewards, string source) =>
        PassGrants.Grant(rewards, source);

    public override void ShowRewardPopup(IReadOnlyList<BattlePassRewardItem> rewards, string title, Action? onDismissed)
    {
        // The pattern matches a list of exactly one reward that is a chest. Two chests, or a chest
        // with coins, leave the centre image null.
        var chest = rewards is [{ IsChestReward: true } only] ? PassRewardLooks.GetRewardSprite(only) : null;
        RewardPopup.ShowWithCenterImage(title, null, chest, PassRewardLooks.ContentsOf(rewards), onDismissed, "COLLECT");
    }

    public override void PurchasePremiumPass(Action<bool> onComplete)
    {
        // An earlier request still waiting is answered with false before it is replaced, or its
        // caller would never hear back.
        CompletePendingPremiumPurchase(false);
        pendingPremiumPurchase = onComplete;
        Store.Buy(ProductId, OnStoreAnswered, "UI/crown_icon");

        // A granted purchase has been answered by its receipt already, and a replaced request must not fail its successor.
        void OnStoreAnswered(bool isGranted)
        {
            if (!isGranted && pendingPremiumPurchase == onComplete)
                KestraneBattlePassBridge.NotifyPremiumPassPurchaseFailed();
        }
    }

    /// <summary>Completes the purchase that is under way; false when there is none.</summary>
    public bool CompletePendingPremiumPurchase(bool success)
    {
        // The field is emptied before the callback runs. A callback that starts a new purchase
        // therefore keeps its own request, and a second completion finds null and returns false.
        var request = pendingPremiumPurchase;
        pendingPremiumPurchase = null;
        request?.Invoke(success);
        return request is not null;
    }

    public override void ShowBattlePassScreen() => ShowBattlePassScreen(DialogShow.REPLACE_CURRENT);

    /// <summary>Opens the pass as soon as its bundle is there.</summary>
    public void ShowBattlePassScreen(DialogShow option)
    {
        if (!IsFeatureEnabled() || !IsUnlockedForCurrentPlayer())
            return;

        // Further calls during the wait change the option and ask for the bundle again, but queue
        // no second opening. Two taps during a download thus give one dialog, shown with the
        // option of the later tap.
        var isWaiting = pendingOpen is not null;
        // Must be set before WhenReady, which can run its action at once and so reach OpenDialog,
        // where the value is read.
        pendingOpen = option;
        if (isWaiting)
            PassBundle.EnsureSharedAssetBundleRequested();
        else
            PassBundle.WhenReady(() => KestraneBattlePassBridge.EnsureInitialized(OpenDialog), isWindow: true);
    }

    public override void ShowPurchasePopup() => ShowBattlePassScreen();

    public override void CloseBattlePassUI() => Find.First<PremiumPassDialog>()?.Close();

    public override void ShowNotEnoughGemsPopup() => ShowNotification("Tier skip is not available.");

    // Mostly a won level reaches it, and has a celebration of its own.
    public override void ShowTierUpNotification(int newTier) =>
        Attention.WhenFree(QVGameManager.Instance, () => ShowNotification($"{SeasonName} tier {newTier} reached!"));

    public override void ShowNotification(string message)
    {
        if (message.Length > 0)
            Toast.ShowMessage(message);
    }

    public override void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters)
    {
        // An event that the game's analytics do not take is written to the log instead.
        if (!GameAnalyticsEvents.TryTrackBattlePassAnalyticsEvent(eventName, parameters, Prefs.UnlockedLevel))
            Log.Info($"[KestraneBattlePass] Analytics {eventName}");
    }

    BattlePassConfig? ReadConfig()
    {
        if (PassBundle.Read<BattlePassConfig>(ConfigAssetName) is not { } config)
            return null;
        // The same asset is read a second time for the game's own keys. This has to come before
        // the calendar and UnlockLevel are used below, since both read the metadata.
        metadata = PassBundle.Read<KestraneBattlePassConfigMetadata>(ConfigAssetName) ?? new();
        var seasonId = Calendar.IdAt(GameTime.UtcNow);
        Log.Info($"[KestraneBattlePass] Loaded battle pass config from bundle='{PassBundle.Name}'. "
            + $"runtimeSeasonId='{seasonId}', ready=True");
        // These three values replace whatever the asset says. LegacyPassProgress later compares
        // this seasonId with the older pass's, and a negative unlock level has become 0.
        return config with { seasonId = seasonId, seasonName = SeasonName, unlockLevel = UnlockLevel };
    }

    void OpenDialog(bool isReady)
    {
        // The request is cleared even when the pass could not start; otherwise the next call would
        // take it for a queued opening and show nothing.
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

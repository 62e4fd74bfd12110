/*
 * Answers the pass's requests with nothing, but answers them. Loads hand back null, a purchase
 * reports false, and grants, popups and analytics have empty bodies; the player level alone is a
 * real value, taken from the event system. Callbacks run before the method returns, so a caller
 * that waits for one goes on at once. The debug option passes the shared instance to
 * BattlePassManager.Initialize.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass;

/// <summary>
/// The starting point for a new game's callbacks. It has no content, so its pass never starts. The game uses
/// <c>KestraneBattlePassCallbacks</c>.
/// </summary>
public class GameBattlePassCallbacks : BattlePassCallbacksBase
{
    public static GameBattlePassCallbacks Instance { get; } = new();

    public override void LoadConfig(Action<BattlePassConfig?> onComplete) => onComplete(null);

    public override void LoadSeasonDefinition(string? seasonId, Action<BattlePassSeasonDefinition?> onComplete) =>
        onComplete(null);

    public override void LoadSprite(string spriteName, Action<Picture?> onComplete) => onComplete(null);

    public override void LoadBanner(string? seasonId, Action<Picture?> onComplete) => onComplete(null);

    public override int GetPlayerLevel() => EventSystemManager.GetPlayerLevel();

    public override bool IsFeatureEnabled() => false;

    public override void GrantRewards(IReadOnlyList<BattlePassRewardItem> rewards, string source) { }

    /// <summary>
    /// No popup appears, so it counts as dismissed straight away; without this call, whatever the
    /// caller does after dismissal would not happen.
    /// </summary>
    public override void ShowRewardPopup(IReadOnlyList<BattlePassRewardItem> rewards, string title, Action? onDismissed) =>
        onDismissed?.Invoke();

    /// <summary>
    /// False means that nothing was bought, so the caller's callback still runs and can take its
    /// failure path.
    /// </summary>
    public override void PurchasePremiumPass(Action<bool> onComplete) => onComplete(false);

    public override void ShowNotEnoughGemsPopup() { }

    public override void ShowBattlePassScreen() { }

    public override void ShowPurchasePopup() { }

    public override void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters) { }

    [DebugOption(KestraneBattlePassCallbacks.SeasonName, "Start with Sample Callbacks")]
    static void StartWithSample() => BattlePassManager.Initialize(Instance);
}

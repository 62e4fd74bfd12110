/*
 * Connects the season pass to the home screen, won levels and purchases. OnInstalled sets the
 * hooks; later the screen and entry callbacks have the bridge initialize the pass, and OnLevelWon
 * feeds it the words of each win. One HomeEntry object serves the home screen, the room entry and
 * the win display. The progress itself is kept elsewhere, and the lambdas ask for it anew at each
 * call.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Screens;

namespace Kestrane.Game.Features.Events.SeasonPass;

sealed class SeasonPassFeature : Feature
{
    const string PointPicture = "Icons/Key";

    readonly HomeEntry entry = new(
        KestraneBattlePassCallbacks.SeasonName, "UI/crown_icon", Side.Top, () => Pass.ShowBattlePassScreen())
    {
        Subtitle = KestraneBattlePassCallbacks.PlainName,
        Skin = EventTheme.SeasonPass.Skin,
        IsAnnounced = true,
        IsShown = () => IsOffered && PassBundle.IsSharedAssetBundleReady && BattlePassManager.IsInitialized,
        Badge = () => KestraneBattlePassBridge.GetClaimableRewardCount() is > 0 and var count ? $"{count}" : "",
        IsDone = () => IsDone,
        Timer = () => IsDone ? "" : PassLook.TimeLeft(),
    };

    public override LiveEvent LiveEvent => new(EventType.BattlePass)
    {
        IsInitialized = () => BattlePassManager.IsInitialized,
        IsActive = () => BattlePassManager.IsSeasonActive,
        IsUnlocked = () => BattlePassManager.IsUnlocked,
        StartAndAnswer = KestraneBattlePassBridge.EnsureInitialized,
        TimeRemaining = () => BattlePassManager.GetTimeRemaining(),
        Reset = BattlePassManager.ResetProgress,
    };

    public override HomeEntry HomeEntry => entry;

    public override RoomEntry RoomEntry => new(entry, Earning.Keys, PointPicture);

    static KestraneBattlePassCallbacks Pass => KestraneBattlePassCallbacks.Instance;

    static bool IsOffered => Pass.IsFeatureEnabled() && Pass.IsUnlockedForCurrentPlayer();

    /// <summary>
    /// Finishing the tiers is not enough: while a reward still waits to be claimed, the entry keeps
    /// its timer.
    /// </summary>
    static bool IsDone => KestraneBattlePassBridge.IsSeasonCompleted() && !BattlePassManager.HasClaimableRewards();

    public override void OnInstalled()
    {
        KestraneBattlePassBridge.Install();
        // Until the save is loaded the answer is false, and BattlePassUserData is not read.
        LifeManager.HasPremiumPass = () => SaveFileManager.IsLoaded && BattlePassUserData.HasPremiumPass;
        GamePurchaseListener.Register(GrantOrder.PremiumPass, GrantPurchase);
    }

    // Also in the classic interface, which has no pass: one that was paid for ends with its season.
    public override void OnGameScreenOpened(Node screen)
    {
        if (LifeManager.HasPremiumPass())
            KestraneBattlePassBridge.EnsureInitialized();
    }

    public override void OnEntriesShown()
    {
        if (IsOffered)
            KestraneBattlePassBridge.EnsureInitialized();
    }

    public override void OnEntriesTick() => BattlePassManager.TrySeasonRefresh();

    public override void OnLevelWon(LevelWin win)
    {
        // Set before the check, so the tally has the words even where the pass is not offered.
        win.Tally.PassKeys = win.Words;
        if (!IsOffered)
            return;
        // With the tiers completed and no bonus bank, points have nowhere to go, so the win shows
        // 0.
        var isFull = KestraneBattlePassBridge.IsSeasonCompleted() && !BattlePassManager.Config!.enableBonusBank;
        // Read before the words are added below, so that this win does not count against its own
        // allowance: 12 words with 5 points left show 5.
        var counted = isFull ? 0 : Math.Min(win.Words, BattlePassManager.GetRemainingDailyPoints());
        KestraneBattlePassBridge.AddWordsCompleted(win.Words);
        if (entry.IsShown())
            win.Show(new(entry, PointPicture, BattlePassManager.IsSeasonActive ? counted : 0));
    }

    /// <summary>
    /// Another product's purchase is answered with NotMine; for the pass itself, Later stands for a
    /// purchase that the bridge did not accept this time.
    /// </summary>
    static GrantResult GrantPurchase(IAPItem item, int index) =>
        item.ProductID != KestraneBattlePassBridge.ProductId ? GrantResult.NotMine
        : KestraneBattlePassBridge.NotifyPremiumPassPurchaseCompleted() ? GrantResult.Granted
        : GrantResult.Later;
}

/*
 * Runs a pass screen with a horizontal ladder, a progress bar, a premium button and a button that
 * claims everything. OnCreated builds it and subscribes RefreshDisplay to the bridge's state
 * event, so later changes arrive there. Subclasses can replace the heading, the timer text, the
 * extras and the premium action.
 */
using Kestrane.Game.Core.LiveEvents;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Shared;

/// <summary>The pass screen that other games of the maker use: the same ladder, lying on its side.</summary>
class BattlePassController : EventWindow
{
    const string InfoPopupSeenPrefKey = "BattlePass_InfoPopupSeen";

    ProgressBar progress = null!;
    BattlePassTierIcon nextTierIcon = null!;
    Node premiumButton = null!;

    protected PushButton ClaimAllButton { get; private set; } = null!;

    protected TierList Tiers { get; private set; } = null!;

    protected virtual string Heading => BattlePassManager.Config?.seasonName ?? "Battle Pass";

    protected virtual string TimerText => EventTimerHelper.FormatTimeSpan(BattlePassManager.GetTimeRemaining(), strict: true);

    public virtual void RefreshDisplay()
    {
        // OnCreated calls this as well, so a window opened before the manager is ready keeps its
        // widgets as they were built.
        if (!BattlePassManager.IsInitialized)
        {
            Log.Warning("[BattlePassController] Manager not initialized");
            return;
        }

        var points = BattlePassManager.GetCurrentTierProgress();
        // A need of zero or less becomes 1, which keeps the division valid and is read below as
        // done. At 40 of 100 the bar stands at 0.4.
        var span = Math.Max(1, BattlePassManager.Config!.GetPointsForNextTier(BattlePassManager.TotalPoints));
        (progress.Text, progress.Value) = span == 1 ? ("Done!", 1) : ($"{points} / {span}", (float)points / span);
        // At the last tier the badge stays on it: tier 30 of 30 shows 30.
        nextTierIcon.SetTier(Math.Min(BattlePassManager.CurrentTier + 1, BattlePassManager.TotalTiers));
        premiumButton.ActiveSelf = !BattlePassManager.HasPremiumPass;
        ClaimAllButton.Interactable = BattlePassManager.HasClaimableRewards();
        Tiers.Refresh();
    }

    protected override void OnCreated()
    {
        Build(PassLook.Theme, Heading, summaryHeight: 190, onInfo: () => new PassHelpPanel().Open());
        Scenery.Castle();
        ShowTimer(() => TimerText);
        progress = Summary.EventBar(Theme, Left(50, up: -14), 520);
        nextTierIcon =
            Summary.Part("Next tier", Left(526, up: -14), (108, 108)).Add(new BattlePassTierIcon { RoundsBands = false });
        premiumButton = Summary.PriceButton(Right(40, up: -16), OnPremiumClicked).Node;
        var ladder = Body.Framed(Theme.DarkPanel, Middle(up: 70), (PaneWidth, 660)).Node;
        Tiers = TierList.Build(ladder, Fill(8), isHorizontal: true, onBankTap: OnPremiumClicked);
        ClaimAllButton = Body.Button(Skin.Green, "Claim All", Bottom(40), ClaimAll, 560, 130);
        // Must follow the creation of Tiers, which the feature bar takes and scrolls.
        BuildExtras();
        KestraneBattlePassBridge.OnStateChanged.Add(RefreshDisplay);
        RefreshDisplay();
    }

    protected virtual void BuildExtras()
    {
        var bar = Body.Part("Featured", Middle(up: -340), (760, 100)).Add(new BattlePassFeatureBar(Tiers));
        bar.OnFeatureBarClicked.Add(tier => Tiers.ScrollTo(tier));

        // Once at most, and never for a player who knows the pass already.
        if (QVPrefs.GetInt(InfoPopupSeenPrefKey) != 1 && BattlePassUserData.IsUntouched)
            OnFinishOpen.Add(() => new PassHelpPanel().Open());
        // Set whether or not the popup was queued, so only the first opening of this screen can
        // bring it up.
        QVPrefs.SetInt(InfoPopupSeenPrefKey, 1);
    }

    /// <summary>
    /// Both the price button and a tap on the bank lead here, so an override changes both.
    /// </summary>
    protected virtual void OnPremiumClicked() => BattlePassManager.Callbacks?.ShowPurchasePopup();

    // Each claim has a popup of its own here.
    static void ClaimAll()
    {
        // Tiers count from 1 and the current one is included; at tier 0 nothing is claimed.
        for (var tier = 1; tier <= BattlePassManager.CurrentTier; tier++)
        {
            BattlePassManager.ClaimFreeReward(tier);
            BattlePassManager.ClaimPremiumReward(tier);
        }
    }
}

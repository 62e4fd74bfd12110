/*
 * Builds the pass window and keeps it in step with BattlePassManager. OnCreated creates the
 * summary, ladder, buttons and extras, then subscribes RefreshDisplay to the bridge's state
 * changes and calls it once. Clicks go to the manager or its callbacks. Subclasses alter the
 * heading, timer, extras, purchase and refresh through virtual members, and OnCreated here already
 * uses several of them, so an override must not depend on work its own OnCreated does after the
 * base call.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass.Screens;

/// <summary>The ladder of the pass, lying on its side. The game uses <c>PremiumPassDialog</c>.</summary>
class BattlePassController : EventWindow
{
    const string InfoPopupSeenPrefKey = "BattlePass_InfoPopupSeen";

    ProgressBar progress = null!;
    BattlePassTierIcon nextTierIcon = null!;
    protected PushButton ClaimAllButton { get; private set; } = null!;

    protected PushButton PremiumButton { get; private set; } = null!;

    protected Image Banner { get; private set; } = null!;

    protected TierList Tiers { get; private set; } = null!;

    protected virtual string Heading => BattlePassManager.Config?.seasonName ?? "Battle Pass";

    protected virtual string TimerText => EventTimerHelper.FormatTimeSpan(BattlePassManager.GetTimeRemaining(), strict: true);

    public virtual void RefreshDisplay()
    {
        // The code below takes the config to be present, so an unstarted manager ends the refresh
        // here.
        if (!BattlePassManager.IsInitialized)
        {
            Log.Warning("[BattlePassController] Manager not initialized");
            return;
        }

        var points = BattlePassManager.GetCurrentTierProgress();
        // At least 1, so the division is never by zero. A span of 1 is shown as a finished ladder
        // with a full bar; 30 points of 120 give "30 / 120" and a value of 0.25.
        var span = Math.Max(1, BattlePassManager.Config!.GetPointsForNextTier(BattlePassManager.TotalPoints));
        (progress.Text, progress.Value) = span == 1 ? ("Done!", 1) : ($"{points} / {span}", (float)points / span);
        // Shows the tier being worked towards, and stays on the last one when it is reached: at 10
        // of 10 it shows 10, not 11.
        nextTierIcon.SetTier(Math.Min(BattlePassManager.CurrentTier + 1, BattlePassManager.TotalTiers));
        PremiumButton.Node.ActiveSelf = !BattlePassManager.HasPremiumPass;
        ClaimAllButton.Interactable = BattlePassManager.HasClaimableRewards();
        Tiers.Refresh();
    }

    protected override void OnCreated()
    {
        Build(PassLook.Theme, Heading, summaryHeight: 190, onInfo: () => new PassHelpPanel().Open());
        TitleLabel.Explain(KestraneBattlePassCallbacks.PlainName);
        Banner = Scenery.Castle();
        ShowTimer(() => TimerText);
        progress = Summary.EventBar(Theme, Left(50, up: -14), 520);
        nextTierIcon = Summary.Part("Next tier", Left(526, up: -14), (108, 108)).Add<BattlePassTierIcon>();
        PremiumButton = Summary.PriceButton(Right(40, up: -16), OnPurchasePassClicked);
        var board = Board(PaneWidth, 1190);
        // Comes before BuildExtras and RefreshDisplay, since both use the Tiers that it creates.
        BuildLadder(board.Part("Ladder", Top(8), (PaneWidth, TierList.ColumnHeight)));
        ClaimAllButton = board.Button(Skin.Green, "Claim All", Bottom(24), ClaimAll, 560, 130);
        BuildExtras(board.Part("Extras", Bottom(170), (PaneWidth, 124)));
        KestraneBattlePassBridge.OnStateChanged.Add(RefreshDisplay);
        // Has to stay behind the building steps, because it writes to the bar, icon, buttons and
        // ladder made there.
        RefreshDisplay();
        Log.Info("[BattlePassController] Setup complete");
    }

    /// <summary>Fills the strip between the ladder and its button.</summary>
    protected virtual void BuildExtras(Node strip)
    {
        BattlePassFeatureBar.Build(strip, Middle(), 840, Tiers);

        // Once at most, and never for a player who knows the pass already.
        if (QVPrefs.GetInt(InfoPopupSeenPrefKey) != 1 && BattlePassUserData.IsUntouched)
            OnFinishOpen.Add(() => new PassHelpPanel().Open());
        // Written whether or not the help was queued, so a player who skipped it for having used
        // the pass is not shown it later either.
        QVPrefs.SetInt(InfoPopupSeenPrefKey, 1);
    }

    protected virtual void OnPurchasePassClicked() => BattlePassManager.Callbacks?.ShowPurchasePopup();

    void BuildLadder(Node ladder)
    {
        // This only decides what is logged; the ladder is built in both cases.
        if (BattlePassManager.SeasonDefinition is { tiers.Count: > 0 } season)
            Log.Info($"[BattlePassController] Populating {season.tiers.Count} tiers");
        else
            Log.Warning("[BattlePassController] No tiers to populate");
        new TrackGround(IsHorizontal: true).Cover(ladder);
        // The tiers and the end piece are made by lambdas when the list calls for them. The config
        // picks which end piece appears, and both kinds share one click handler.
        Tiers = ladder.Part("Tiers", Fill()).Add(new TierList
        {
            IsHorizontal = true,
            CreateTier = tier => new(tier),
            CreateEnd = () => BattlePassManager.Config!.enableBonusBank
                ? new BattlePassEndBonusBank(PassEndClick)
                : new BattlePassEnd(PassEndClick),
        });
    }

    void PassEndClick()
    {
        // Owners of the pass collect the bonus, and the window is redrawn through the callback.
        // Others are sent to buy it by the virtual method, so a subclass's own way of buying
        // applies here as well.
        if (BattlePassManager.HasPremiumPass)
            BattlePassManager.ClaimBonusCoins(RefreshDisplay);
        else
            OnPurchasePassClicked();
    }

    // Each claim has a popup of its own here.
    static void ClaimAll()
    {
        // Runs from tier 1 up to and including the current one, asking for both rewards without
        // checking claims or ownership itself; that is left to the manager's methods.
        for (var tier = 1; tier <= BattlePassManager.CurrentTier; tier++)
        {
            BattlePassManager.ClaimFreeReward(tier);
            BattlePassManager.ClaimPremiumReward(tier);
        }
    }
}

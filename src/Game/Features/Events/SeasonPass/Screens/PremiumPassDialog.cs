/*
 * Runs the main screen of the season pass: a summary with progress and the offer, a ladder of
 * tiers on two tracks, and a footer that holds either a claim button or a hint. OnCreated builds
 * these parts, subscribes to the bridge's events and fills them through Refresh, which runs again
 * on each state change. CelebrateNewTiers then animates tiers reached since the last recorded
 * visit. Taps on locked rewards come back from the ladder to PointAtWhatUnlocks.
 */
using System.Collections;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens;

/// <summary>The game's season pass: how far the next tier is, the premium offer, and the ladder with its two tracks.</summary>
[DialogSlot(DialogType.PremiumPass2026)]
sealed class PremiumPassDialog : EventWindow
{
    /// <summary>
    /// This height and FooterHeight each size a plate and also inset the tier list, so the list
    /// fills just the space between them.
    /// </summary>
    const float TrackHeaderHeight = 84;
    const float FooterHeight = 150;

    ProgressBar progress = null!;
    BattlePassTierIcon nextTier = null!;
    Node purchaseButton = null!;
    Node ownedSign = null!;
    Node claimAllButton = null!;
    Label hint = null!;
    TierList tiers = null!;

    protected override void OnCreated()
    {
        Build(
            PassLook.Theme, KestraneBattlePassCallbacks.SeasonName, summaryHeight: 190, onInfo: () => new PassHelpPanel().Open());
        TitleLabel.Explain(KestraneBattlePassCallbacks.PlainName);
        Scenery.Castle();
        ShowTimer(PassLook.TimeLeft);
        BuildSummary();
        BuildLadder();
        BuildFooter();
        ShowBodyLater();
        // Needs the tier list, so it must come after BuildLadder.
        BattlePassFeatureBar.Build(Summary, Middle(up: -100), 1030, tiers).OnlyWhenWide();
        KestraneBattlePassBridge.OnStateChanged.Add(Refresh);
        KestraneBattlePassBridge.OnPremiumPurchased.Add(Celebrate);
        Refresh();
        this.Run(CelebrateNewTiers());
    }

    protected override void OnDestroyed() => PassBundle.ReleasePictures();

    void BuildSummary()
    {
        var row = Summary.Part("Progress", Middle(), (PaneWidth, Summary.Height)).Turns(Middle(), Middle(up: 90));
        progress = row.EventBar(Theme, Left(70, up: -14), 500);
        row.Picture("Icons/Key", Left(30, up: -14), 92);
        nextTier = row.Part("Next tier", Left(526, up: -14), (108, 108)).Add<KestraneBattlePassTierIcon>();
        // Shares its place at the right with the sign below; Refresh never shows both.
        purchaseButton = row.PriceButton(Right(40, up: -16), () => new PassOfferPanel().Open()).Node;
        ownedSign = row.Framed(PassLook.PremiumCard, Right(40, up: -12), (360, 100)).Node;
        ownedSign.Picture("UI/crown_icon", Left(16), 84);
        ownedSign.Outlined("Active", at => at.Fill(left: 104, right: 24), 52, PassLook.Premium.Lip);
    }

    void BuildLadder()
    {
        new TrackGround().Cover(Body);
        tiers = Body.Part("Tiers", at => at.Fill(top: TrackHeaderHeight, bottom: FooterHeight)).Add(new TierList
        {
            CreateTier = tier => new PremiumPassTierItem(tier, PointAtWhatUnlocks),
            CreateEnd = () => KestraneBattlePassBridge.Config!.enableBonusBank ? new KestraneBattlePassBonusBank() : null,
        });
        AddTrackHeader("Free", Theme.Skin, TopLeft());
        AddTrackHeader("Premium", Skin.Gold, TopRight());
    }

    void AddTrackHeader(string name, Skin skin, Place place) =>
        Body.Plate(new(skin.Top, skin.Foot), place, (PaneWidth / 2, TrackHeaderHeight)).Node
            .Outlined(name, Fill(6), 56, skin.Lip);

    void BuildFooter()
    {
        var footer = Body.Plate(new(0xFF22399A, Theme.Ink), Bottom(), (PaneWidth, FooterHeight)).Node;
        footer.Plate(new(Skin.Gold.Top, Skin.Gold.Foot), Top(), (PaneWidth, 8));
        hint = footer.Text("", Middle(), 42, 0xFFC3D6FF, 980);
        hint.MinSize = 30;
        var button = footer.Button(Skin.Green, "Claim All", Middle(up: -4), ClaimAll, 480, 112);
        button.Sheen();
        claimAllButton = button.Node;
    }

    void Refresh()
    {
        var (tier, total) = (KestraneBattlePassBridge.CurrentTier, KestraneBattlePassBridge.TotalTiers);
        var (points, needed) = (KestraneBattlePassBridge.GetTierProgress(), KestraneBattlePassBridge.GetPointsForNextTier());
        var isComplete = KestraneBattlePassBridge.IsSeasonCompleted();
        // A finished season shows a full bar whatever the points are. Otherwise 3 of 12 gives
        // 0.25, and a need below 1 gives 0 instead of a division by zero.
        progress.Text = isComplete ? "MAX" : $"{points}/{needed}";
        progress.MoveTo(isComplete ? 1 : needed < 1 ? 0 : (float)points / needed);
        // Shows the tier being worked towards. At tier 10 of 10 it stays at 10, and with no tiers
        // at all it shows 1.
        nextTier.SetTier(Math.Clamp(tier + 1, 1, Math.Max(1, total)));
        ownedSign.ActiveSelf = KestraneBattlePassBridge.HasPremiumPass;
        // Reads the sign set just above, so the order matters. Without the pass in an inactive
        // season, neither is shown.
        purchaseButton.ActiveSelf = !ownedSign.ActiveSelf && BattlePassManager.IsSeasonActive;
        claimAllButton.ActiveSelf = KestraneBattlePassBridge.HasAnyClaimableReward();
        // The hint and the button both stand in the middle of the footer, so one gives way to the
        // other.
        hint.Node.ActiveSelf = !claimAllButton.ActiveSelf;
        hint.Text = isComplete ? "You have reached every tier!"
            : BattlePassManager.HasHitDailyLimit() ? "Daily Limit Reached"
            : "Every word on the board counts!";
        tiers.Refresh();
    }

    IEnumerator CelebrateNewTiers()
    {
        // The old value must be read before it is overwritten. Saving it ahead of the wait means
        // that closing the window early does not replay the animation.
        var (seen, reached) = (BattlePassUserData.SeenTierUnlockAnimTier, KestraneBattlePassBridge.CurrentTier);
        BattlePassUserData.SeenTierUnlockAnimTier = reached;
        yield return Wait.Seconds(0.5);
        // The ladder builds its tiers over several frames, and the wait gives it time to do so.
        // With seen at 3 and reached at 5, tiers 4 and 5 play 0.15 apart, each with its own chime.
        foreach (var (index, tier) in tiers.BuiltTiers.Where(IsNew).Index())
        {
            tier.Node.After(index * 0.15, () =>
            {
                tier.PlayUnlockAnimation();
                Sound.Play("Star", 0.8f, Sound.Chime(index));
            });
        }

        bool IsNew(BattlePassTierVis tier) => tier.TierNumber > seen && tier.TierNumber <= reached;
    }

    // A locked reward points at what opens it: the premium pass, or more words.
    void PointAtWhatUnlocks(bool isPremium)
    {
        // Once the pass is owned or the season is inactive, the purchase button is hidden, so a
        // premium tap points at the progress bar too.
        var target = isPremium && purchaseButton.ActiveSelf ? purchaseButton : progress.Node;
        target.Bump(0.1f);
        target.Glitter();
    }

    void ClaimAll()
    {
        if (BattlePassManager.ClaimAllAvailable() is { Count: > 0 } granted)
            BattlePassManager.Callbacks!.ShowRewardPopup(granted, "Your Rewards", null);
        // Runs even when nothing was granted.
        tiers.ScrollToRelevantReward(glide: true);
    }

    /// <summary>
    /// Answers the purchase event, not the price button, which only opens the offer panel.
    /// </summary>
    void Celebrate()
    {
        Sound.Play("Fanfare");
        Node.Confetti();
        ownedSign.PopIn();
        ownedSign.Burst(PassLook.Premium.Top, 600);
        tiers.ScrollToRelevantReward(glide: true);
    }
}

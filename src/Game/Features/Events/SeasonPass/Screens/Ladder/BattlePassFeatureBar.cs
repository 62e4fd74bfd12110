/*
 * Shows the nearest featured tier above the ladder's visible part and takes the player there on a
 * tap. OnUpdate watches the ladder's FirstVisibleTier and calls UpdateFeatureBar when it changes;
 * that picks the tier, and SetReward shows it at once or slides it in. Build wires it all up: it
 * adds the component, hands it the season's featured tiers and makes a tap scroll the ladder.
 */
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>Announces the next featured reward beyond the part of the ladder that is in sight.</summary>
sealed class BattlePassFeatureBar(TierList ladder) : Component
{
    const float SlideDistance = 140;
    const double SlideSeconds = 0.15;

    IReadOnlyList<BattlePassTierDefinition> featureTiers = [];
    Node bar = null!;
    Image icon = null!;
    Label text = null!;
    int lastTier = -1;

    public Listeners<int> OnFeatureBarClicked { get; } = new();

    /// <summary>-1 while none is featured.</summary>
    public int CurrentRewardTier { get; private set; } = -1;

    /// <summary>"x250 Coins" for what is counted, else the reward's name.</summary>
    public static string LabelOf(BattlePassRewardItem reward) =>
        !reward.IsChestReward && reward.Kind is BattlePassRewardType.Coins or BattlePassRewardType.Gems
            or BattlePassRewardType.Hints or BattlePassRewardType.Undos or BattlePassRewardType.Lives
            ? $"x{reward.amount:N0} {PassRewardLooks.GetRewardLabel(reward)}"
            : PassRewardLooks.GetRewardLabel(reward);

    /// <summary>A bar with the season's featured tiers, which scrolls the ladder to the one that is tapped.</summary>
    public static Node Build(Node parent, Place place, float width, TierList ladder)
    {
        var bar = parent.Part("Featured", place, (width, 140)).Add(new BattlePassFeatureBar(ladder));
        bar.SetFeatureRewards(BattlePassManager.SeasonDefinition?.GetFeaturedTiers() ?? []);
        bar.OnFeatureBarClicked.Add(tier => ladder.ScrollTo(tier));
        return bar.Node;
    }

    /// <summary>
    /// Resetting lastTier to -1 makes the next frame choose again from the new list, even if the
    /// ladder has not moved.
    /// </summary>
    public void SetFeatureRewards(IReadOnlyList<BattlePassTierDefinition> tiers) => (featureTiers, lastTier) = (tiers, -1);

    public void UpdateFeatureBar(int atTier)
    {
        lastTier = atTier;
        // Strictly above, and the list needs no order: with 20, 5 and 10 featured, tier 10 gives
        // 20. With none left, MinBy returns null and the bar is hidden.
        var next = featureTiers.Where(tier => tier.tierNumber > atTier).MinBy(tier => tier.tierNumber);
        bar.ActiveSelf = next is not null && !KestraneBattlePassBridge.IsSeasonCompleted();
        if (bar.ActiveSelf)
            SetReward(next!);
        else
            CurrentRewardTier = -1;
    }

    protected override void OnCreated()
    {
        // Clips the bar, so that it vanishes at the edge of this node while it slides.
        Node.Add(new Mask());
        bar = Node.Framed(PassLook.PremiumCard, Middle(up: 4), (Node.Width - 20, Node.Height - 28)).Node;
        icon = bar.Icon(null, Left(20), 116);
        text = bar.Outlined("", at => at.Fill(left: 150, right: 24), 54, PassLook.Premium.Lip);
        // Reads the tier at the moment of the tap; -1, for none, is raised as 0.
        Buttons.Pressable(Node, bar, () => OnFeatureBarClicked.Raise(Math.Max(0, CurrentRewardTier)));
    }

    protected override void OnUpdate()
    {
        // Runs each frame, but does work only when the first visible tier has changed.
        if (ladder.FirstVisibleTier is var tier && tier != lastTier)
            UpdateFeatureBar(tier);
    }

    // One featured tier slides out of the way for the next.
    void SetReward(BattlePassTierDefinition tier)
    {
        // The tier shown until now decides the transition: none means show at once, another one
        // means slide, and the same one means leave the bar alone.
        var before = CurrentRewardTier;
        CurrentRewardTier = tier.tierNumber;
        if (before < 0)
        {
            Show(tier);
        }
        else if (before != tier.tierNumber)
        {
            // The picture and text change while the bar is down. It then returns to 4, the offset
            // at which OnCreated placed it. CurrentRewardTier is already the new tier, so a tap
            // during the slide leads there.
            bar.Sequence()
                .Append(bar.MoveYTo(-SlideDistance, SlideSeconds))
                .Call(() => Show(tier))
                .Append(bar.MoveYTo(4, SlideSeconds))
                .Named("slide");
        }
    }

    void Show(BattlePassTierDefinition tier)
    {
        // A tier with premium rewards is announced by the first of those, else by its first free
        // one.
        var reward = tier.RewardsOf(isPremium: tier.HasPremiumRewards).FirstOrDefault();
        icon.SetPicture(reward is null ? null : PassRewardLooks.GetRewardSprite(reward));
        text.Text = $"Tier {tier.tierNumber}: {(reward is null ? "" : LabelOf(reward))}";
    }
}

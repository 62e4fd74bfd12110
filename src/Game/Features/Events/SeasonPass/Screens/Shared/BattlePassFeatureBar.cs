/*
 * Keeps a bar pointing to the nearest featured reward further up the ladder. OnCreated builds the
 * nodes once; from then on OnUpdate watches the first visible tier of the list and calls
 * UpdateFeatureBar when it changes. That method hides or fills the bar and stores its tier in
 * CurrentRewardTier, which a tap hands to the listeners.
 */
using Kestrane.Game.Features.Events.SeasonPass.Host;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Shared;

/// <summary>Announces the next featured reward beyond the part of the ladder that is in sight.</summary>
sealed class BattlePassFeatureBar(TierList tiers) : Component
{
    Node bar = null!;
    Image icon = null!;
    Label text = null!;
    /// <summary>
    /// FirstVisibleTier is 0 with nothing in sight, so -1 differs from it and the first OnUpdate
    /// fills the bar.
    /// </summary>
    int lastTier = -1;

    public Listeners<int> OnFeatureBarClicked { get; } = new();

    /// <summary>-1 while none is featured.</summary>
    public int CurrentRewardTier { get; private set; } = -1;

    public void UpdateFeatureBar(int atTier)
    {
        lastTier = atTier;
        // The lowest matching number wins, whatever the order of the tiers: from tier 4, with 5
        // and 10 featured, it is 5.
        var next = BattlePassManager.SeasonDefinition?.GetFeaturedTiers().Where(tier => tier.tierNumber > atTier)
            .MinBy(tier => tier.tierNumber);
        var reward = next?.RewardsOf(isPremium: true).Concat(next.RewardsOf(isPremium: false)).FirstOrDefault();
        bar.ActiveSelf = reward is not null && !KestraneBattlePassBridge.IsSeasonCompleted();
        var featured = bar.ActiveSelf ? next!.tierNumber : -1;
        // Compared before CurrentRewardTier is set below, so the bar pops in for a new reward and
        // not at each scrolled tier.
        if (featured > 0 && featured != CurrentRewardTier)
        {
            icon.SetPicture(PassRewardLooks.IconOf(reward!));
            text.Text = $"Tier {featured}: {PassRewardLooks.GetRewardDisplayName(reward!)}";
            bar.PopIn();
        }

        CurrentRewardTier = featured;
    }

    protected override void OnCreated()
    {
        bar = Node.Framed(PassLook.PremiumCard, Fill()).Node;
        icon = bar.Icon(null, Left(20), 100);
        text = bar.Outlined("", at => at.Fill(left: 130, right: 24), 48, PassLook.Premium.Lip);
        Buttons.Pressable(Node, bar, () => OnFeatureBarClicked.Raise(Math.Max(0, CurrentRewardTier)));
    }

    protected override void OnUpdate()
    {
        if (tiers.FirstVisibleTier != lastTier)
            UpdateFeatureBar(tiers.FirstVisibleTier);
    }
}

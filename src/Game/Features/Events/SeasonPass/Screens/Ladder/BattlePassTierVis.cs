/*
 * Shows one tier of the ladder: a badge on a line, with up to two reward cards beside it.
 * OnCreated builds the nodes once, and RefreshState then only switches and recolours them from
 * what BattlePassManager and BattlePassUserData report. A tap on a reward goes through
 * OnRewardBtnClicked, which claims or opens the purchase popup and refreshes again. Subclasses
 * change the direction, the badge and the cards through the virtual members, which OnCreated calls
 * while building.
 */
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>A tier as a column of a lying ladder: the premium reward, the badge on the line, the free reward.</summary>
class BattlePassTierVis(BattlePassTierDefinition tier) : Component
{
    public const float ColumnWidth = 296;

    /// <summary>
    /// Keyed by isPremium. A track without a reward has no entry, so the loops over it need no null
    /// check.
    /// </summary>
    readonly Dictionary<bool, BattlePassRewardVis> tracks = [];
    Node highlight = null!;
    Node lineIn = null!;
    Node lineOut = null!;
    BattlePassTierIcon icon = null!;

    public int TierNumber => tier.tierNumber;

    protected virtual bool IsColumn => true;

    public void RefreshState()
    {
        var current = BattlePassManager.CurrentTier;
        icon.SetTier(TierNumber, isLit: current >= TierNumber, tier.isMilestone);
        icon.SetCurrentState(current == TierNumber);
        // With current at 5, tier 4 has both golden halves lit, tier 5 only the incoming one, and
        // tier 6 neither.
        highlight.ActiveSelf = current == TierNumber;
        (lineIn.ActiveSelf, lineOut.ActiveSelf) = (current >= TierNumber, current > TierNumber);
        foreach (var (isPremium, view) in tracks)
        {
            var isClaimed = BattlePassUserData.ClaimedTiers(isPremium).Contains(TierNumber);
            view.UpdateState(isClaimed, BattlePassManager.CanClaim(TierNumber, isPremium));
        }
    }

    /// <summary>Celebrates that the tier was reached.</summary>
    public void PlayUnlockAnimation()
    {
        icon.Node.PunchScale(0.4f, 0.5, vibrato: 5);
        foreach (var (_, view) in tracks.Where(track => BattlePassManager.CanClaim(TierNumber, track.Key)))
            view.PlayUnlockAnimation();
    }

    protected override void OnCreated()
    {
        highlight = Node.Part("Current", Fill()).Add(new Image { Color = Palette.White.Fade(0.14f) }).Node;
        var half = ((IsColumn ? Node.Width : Node.Height) + TierList.TierItemSpacing) / 2;
        // The dark line spans the whole step to the next tier. For a column 296 wide with spacing
        // 8, half is 152, so it is asked to be 304 long and each golden half is centred 76 from
        // the middle.
        AddLine(0, 2 * half, 28, PassLook.Deep);
        lineIn = AddLine(-half / 2, half + 6, 18, Skin.Gold.Top);
        lineOut = AddLine(half / 2, half, 18, Skin.Gold.Top);
        var size = tier.isMilestone ? 128 : 108;
        icon = Node.Part("Tier", Middle(), (size, size)).Add(CreateIcon());
        AddTrack(isPremium: false, IsColumn ? Middle(up: -240) : Middle(-298, 4));
        AddTrack(isPremium: true, IsColumn ? Middle(up: 250) : Middle(298, 4));
        // Comes last, since it uses the icon, the lines and the tracks set above.
        RefreshState();
    }

    protected virtual BattlePassTierIcon CreateIcon() => new();

    protected virtual BattlePassRewardVis CreateRewardView(BattlePassRewardItem reward, bool isPremium, Action onClaim) =>
        new(reward, isPremium, onClaim);

    // A little longer than asked for, so that no seam shows between two tiers.
    Node AddLine(float along, float length, float thickness, SKColor color)
    {
        var size = IsColumn ? (length + 2, thickness) : (thickness, length + 2);
        return Node.Part("Line", IsColumn ? Middle(along) : Middle(up: -along), size).Add(new Image { Color = color }).Node;
    }

    // Only the first reward of a track is shown.
    void AddTrack(bool isPremium, Place place)
    {
        if (tier.RewardsOf(isPremium) is not [var reward, ..])
            return;
        tracks[isPremium] = Node.Part($"{(isPremium ? "Premium" : "Free")} reward {TierNumber}", place)
            .Add(CreateRewardView(reward, isPremium, () => OnRewardBtnClicked(isPremium)));
    }

    void OnRewardBtnClicked(bool isPremium)
    {
        // Without the pass, a premium tap only asks for the purchase popup and claims nothing.
        if (isPremium && !BattlePassManager.HasPremiumPass)
            BattlePassManager.Callbacks?.ShowPurchasePopup();
        else
            KestraneBattlePassBridge.ClaimReward(TierNumber, isPremium);
        RefreshState();
    }
}

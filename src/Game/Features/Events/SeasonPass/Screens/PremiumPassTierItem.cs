using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens;

/// <summary>
/// One tier: its badge on the line, with the free reward on one side and the premium reward on the other. In the game's own pass
/// it is a row; on the shared screens, a column.
/// </summary>
sealed class PremiumPassTierItem(BattlePassTierDefinition tier, bool isColumn) : Component
{
    public const float RowHeight = 188;
    public const float ColumnWidth = 440;
    public const float Spacing = 8;

    readonly Dictionary<bool, BattlePassRewardVis> tracks = [];
    Node highlight = null!;
    Node lineIn = null!;
    Node lineOut = null!;
    BattlePassTierIcon icon = null!;

    public void Refresh()
    {
        var (current, number) = (BattlePassManager.CurrentTier, tier.tierNumber);
        icon.SetTier(number, isLit: current >= number, tier.isMilestone);
        icon.SetCurrentState(current == number);
        (highlight.ActiveSelf, lineIn.ActiveSelf, lineOut.ActiveSelf) = (current == number, current >= number, current > number);
        foreach (var (isPremium, view) in tracks)
            view.UpdateState(
                BattlePassUserData.ClaimedTiers(isPremium).Contains(number), BattlePassManager.CanClaim(number, isPremium));
    }

    protected override void OnCreated()
    {
        highlight = Node.Part("Current", Fill()).Add(new Image { Color = Palette.White.Fade(0.14f) }).Node;
        var half = ((isColumn ? ColumnWidth : RowHeight) + Spacing) / 2;
        Line(0, 2 * half, 28, PassLook.Deep);
        lineIn = Line(-half / 2, half + 6, 18, Skin.Gold.Top);
        lineOut = Line(half / 2, half, 18, Skin.Gold.Top);
        var size = tier.isMilestone ? 128 : 108;
        icon = Node.Part("Tier", Middle(), (size, size)).Add(new BattlePassTierIcon { RoundsBands = !isColumn });
        AddTrack(isPremium: false, isColumn ? Middle(up: -180) : Middle(-290, 4));
        AddTrack(isPremium: true, isColumn ? Middle(up: 190) : Middle(290, 4));
        Refresh();
    }

    // A little longer than asked for, so that no seam shows between two tiers.
    Node Line(float along, float length, float thickness, SKColor color)
    {
        var size = isColumn ? (length + 2, thickness) : (thickness, length + 2);
        return Node.Part("Line", isColumn ? Middle(along) : Middle(up: -along), size).Add(new Image { Color = color }).Node;
    }

    // Only the first reward of a track is shown.
    void AddTrack(bool isPremium, Place place)
    {
        if (tier.RewardsOf(isPremium) is not [var reward, ..])
            return;
        var name = $"{(isPremium ? "Premium" : "Free")} reward {tier.tierNumber}";
        tracks[isPremium] = Node.Part(name, place, (BattlePassRewardVis.Width, BattlePassRewardVis.Height))
            .Add(new BattlePassRewardVis(reward, isPremium, () => Claim(isPremium)) { PassesLockedPremiumTaps = isColumn });
    }

    void Claim(bool isPremium)
    {
        if (isPremium && !BattlePassManager.HasPremiumPass)
            BattlePassManager.Callbacks?.ShowPurchasePopup();
        else
            KestraneBattlePassBridge.ClaimReward(tier.tierNumber, isPremium);
        Refresh();
    }
}

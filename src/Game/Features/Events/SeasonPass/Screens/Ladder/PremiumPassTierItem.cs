using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>A tier as a row of the game's own pass: the free reward at the left, the premium reward at the right.</summary>
/// <param name="tier">What it shows.</param>
/// <param name="onLockedTap">Told whether the locked reward that was tapped is the premium one.</param>
sealed class PremiumPassTierItem(BattlePassTierDefinition tier, Action<bool> onLockedTap) : BattlePassTierVis(tier)
{
    public const float RowHeight = 188;

    protected override bool IsColumn => false;

    protected override BattlePassTierIcon CreateIcon() => new KestraneBattlePassTierIcon();

    protected override BattlePassRewardVis CreateRewardView(BattlePassRewardItem reward, bool isPremium, Action onClaim) =>
        new KestraneBattlePassRewardVis(reward, isPremium, onClaim, () => onLockedTap(isPremium));
}

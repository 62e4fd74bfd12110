using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>A reward in the game's own pass. A locked one opens no offer; it only tells that it was tapped.</summary>
sealed class KestraneBattlePassRewardVis(BattlePassRewardItem reward, bool isPremium, Action onClaim, Action onLockedTap)
    : BattlePassRewardVis(reward, isPremium, onClaim)
{
    protected override RewardCardLayout CardLayout => RewardCardLayout.Flat;

    protected override void OnIdleTap()
    {
        Explain();
        if (!IsReceived)
            onLockedTap();
    }
}

namespace Kestrane.Game.Core.Player.Rewards.Chests;

/// <summary>
/// Lets a game take over the granting and showing of chests. This one leaves both to <see cref="ChestManager"/>.
/// </summary>
public interface IChestCallbacks
{
    void GrantReward(ChestRewardItem reward, string source);

    void ShowChestOpening(ChestDefinition chest, Action onComplete);

    void ShowRewardsPopup(ChestDefinition chest, List<RewardItem>? rewards, Action onDismissed);
}

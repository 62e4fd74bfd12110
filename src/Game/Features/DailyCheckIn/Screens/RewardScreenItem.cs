/*
 * Shows a single coin reward as a tile, handing the ratio of its node's width to the tile's width
 * to the pop animation.
 */
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.Features.DailyCheckIn.Screens;

/// <summary>A reward with its amount.</summary>
public sealed class RewardScreenItem : Component
{
    public void Setup(string rewardIcon, int amount)
    {
        // The amount is printed as given, so any multiplier must already be in it.
        var reward = new RewardItemVis(RewardType.Coins, Resources.Picture(rewardIcon), "COINS", $"+{amount:N0}");
        Node.Part("Tile", Middle(), (RewardItemUI.Width, RewardItemUI.Height))
            .Add(new RewardItemUI { Reward = reward })
            .PlayPopAnimation(0.2, Node.Width / RewardItemUI.Width);
    }
}

using Kestrane.Game.Core.Player.Rewards.Chests;

namespace Kestrane.Game.Dormant.Core.Player.Rewards.Chests;

/// <summary>Sums up what is in a chest.</summary>
public static class ChestSummaries
{
    extension(ChestManager)
    {
        /// <summary>Null for an unknown chest.</summary>
        public static ChestValueSummary? GetChestSummary(string? chestId) =>
            ChestManager.GetRewardsAsList(chestId) is { } rewards ? ChestValueSummary.Of(rewards) : null;
    }
}

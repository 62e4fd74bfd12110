using Kestrane.Game.Core.Player.Rewards;

namespace Kestrane.Game.Features.Events.Cup;

/// <summary>What a cup has paid, for the popup that tells of it.</summary>
public sealed record CupPrize(int Place, RewardItem Reward, string ButtonText)
{
    public const string News = "cup_prize";
}

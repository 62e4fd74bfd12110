using Kestrane.Game.Core.Player.Rewards;
using SkiaSharp;

namespace Kestrane.Game.Dormant.Features.Events.Cards.Screens;

/// <summary>What a set or the album pays, in a corner of the older screens.</summary>
static class RewardSummaries
{
    /// <summary>A reward's picture with its amount and name beside it; nothing for null.</summary>
    public static void RewardSummary(this Node parent, RewardItemVis? reward, Place place, SKColor ink)
    {
        if (reward is null)
            return;
        var part = parent.Part("Reward", place, (300, 110));
        part.Icon(reward.Icon, Left(), 100);
        part.Heading(reward.Amount, TopRight(), 46, ink, 190);
        part.Text(reward.Label, BottomRight(), 36, ink, 190).MinSize = 18;
    }
}

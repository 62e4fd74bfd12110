namespace Kestrane.Game.Dormant.Features.Events.SeasonPass;

/// <summary>A tier of the older pass.</summary>
public sealed record PremiumPassTierData
{
    public int tier;

    /// <summary>The words from the tier before; for those who write the content.</summary>
    public int wordsNeeded;

    /// <summary>The words from the season's start on that reach it.</summary>
    public int cumulativeWords;
    public PremiumPassRewardData? freeReward;
    public PremiumPassRewardData? premiumReward;
}

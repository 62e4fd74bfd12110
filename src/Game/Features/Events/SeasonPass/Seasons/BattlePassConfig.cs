namespace Kestrane.Game.Features.Events.SeasonPass.Seasons;

/// <summary>The rules of a season: how many points each tier takes, the daily cap and the bonus bank.</summary>
public sealed record BattlePassConfig
{
    const int AverageWithoutTiers = 10;

    public string? seasonId;
    public string? seasonName;
    public int unlockLevel = 10;
    public int totalTiers;
    public int tierSkipGemCost;
    public bool displayTierNumbers;

    /// <summary>Entry i leads from tier i to tier i + 1.</summary>
    public List<int>? tierPointRequirements = [];
    public int keysPerNormalLevel = 3;
    public int keysPerHardLevel;
    public int keysPerSuperHardLevel;

    /// <summary>Points a day without the premium pass; 0 or less for no cap.</summary>
    public int dailyKeyLimit;
    public bool premiumBypassDailyLimit;
    public bool enableBonusBank = true;
    public int coinsPerBonusTier = 500;
    public int maxBonusCoins = 10000;
    public bool displaySeasonName = true;
    public bool displaySeasonNumber;

    List<int> Steps => tierPointRequirements ?? [];

    public int GetTierFromPoints(int totalPoints)
    {
        var sum = 0;
        foreach (var (tier, step) in Steps.Index())
        {
            if (totalPoints < (sum += step))
                return tier;
        }

        return Steps.Count == 0 ? 0 : totalTiers;
    }

    public int GetCumulativePointsForTier(int tier) => Steps.Take(tier).Sum();

    /// <summary>The points from this tier to the next.</summary>
    public int GetPointsForTier(int tier) => tier < 0 || Steps.Count == 0 ? 0 : Steps[Math.Min(tier, Steps.Count - 1)];

    public int GetCurrentTierProgress(int totalPoints) =>
        totalPoints - GetCumulativePointsForTier(GetTierFromPoints(totalPoints));

    /// <summary>How many points the tier spans that these points lie in; 0 after the last.</summary>
    public int GetPointsForNextTier(int totalPoints) =>
        GetTierFromPoints(totalPoints) is var tier && tier < totalTiers ? GetPointsForTier(tier) : 0;

    public int GetTotalPointsRequired() => Steps.Sum();

    public int GetAveragePointsPerTier() => Steps.Count == 0 ? AverageWithoutTiers : Steps.Sum() / Steps.Count;
}

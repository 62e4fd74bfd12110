using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.Game.Core.Player.Rewards.Screens;

/// <summary>
/// The player's coins and boosters along the upper edge of a celebration, as they were before rewards that are granted already.
/// </summary>
public sealed class RewardCounters
{
    const int MostBoosters = 3;
    const int MostFlyingBoosters = 4;

    readonly List<(RewardItemVis Reward, Counter Counter)> boosters = [];
    readonly IReadOnlyList<RewardItemVis> toCome;
    readonly Counter? coins;

    /// <param name="parent">The parent node.</param>
    /// <param name="rewards">What is celebrated.</param>
    /// <param name="toCome">What the next screens will celebrate, and is granted already, too.</param>
    public RewardCounters(Node parent, IReadOnlyList<RewardItemVis> rewards, IReadOnlyList<RewardItemVis>? toCome = null)
    {
        this.toCome = toCome ?? [];
        if (AmountOf(rewards.Where(item => item.Type == RewardType.Coins)) is > 0 and var won)
            coins = parent.PrizeCounter(TopLeft(36, 30), toCome: won + CoinsToCome).Opaque();
        var kinds = rewards.Where(item => item.Owned is not null).GroupBy(item => item.Label);
        foreach (var kind in kinds.Reverse().Take(MostBoosters))
            AddBooster(parent, kind.First(), AmountOf(kind));
    }

    int CoinsToCome => AmountOf(toCome.Where(item => item.Type == RewardType.Coins));

    /// <summary>Lets the rewards fly from where they are shown, and counts up.</summary>
    public void CollectFrom(RewardDisplay display)
    {
        if (coins is not null)
            display.Items.First(item => item.Reward.Type == RewardType.Coins).Icon
                .FlyTo(coins, CurrencyController.GetBalance() - CoinsToCome);
        foreach (var (reward, counter) in boosters)
        {
            var pieces = Math.Clamp(AmountOf([reward]), 1, MostFlyingBoosters);
            display.Items.First(item => item.Reward == reward).Icon.FlyTo(counter, OwnedBeforeNext(reward), pieces);
        }
    }

    static int AmountOf(IEnumerable<RewardItemVis> items) => items.Sum(item => item.Reward?.amount ?? 0);

    int OwnedBeforeNext(RewardItemVis booster) =>
        booster.Owned!() - AmountOf(toCome.Where(item => item.Label == booster.Label));

    // From the upper right corner inwards, or downwards where a wide window has its ribbon at that height.
    void AddBooster(Node parent, RewardItemVis reward, int won)
    {
        var holder = parent.Part("Booster", TopRight(), (200, 104))
            .Turns(TopRight(36 + boosters.Count * 230, 30), TopRight(36, 30 + boosters.Count * 100));
        var counter = holder.Counter("Icons/Coin", Middle(), Math.Max(0, OwnedBeforeNext(reward) - won), width: 200).Opaque();
        counter.Picture.Picture = reward.Icon;
        boosters.Add((reward, counter));
    }
}

namespace Kestrane.Game.Core.Player.Rewards;

/// <summary>
/// Exchanges powerups that no level lets the player use for the three boosters of the board. The built-in configurations of the
/// event framework pay such powerups.
/// </summary>
public static class BoardBoosterExchange
{
    const int MinutesPerBooster = 60;

    static readonly (string Booster, string[] Counted, string Unlimited)[] rates =
    [
        ("spatula", [.. RewardVocabulary.Hints, .. RewardVocabulary.SneakPeek], "unlimited_headstart"),
        ("hand", [.. RewardVocabulary.Undos, .. RewardVocabulary.LuckyBreak, "target"], "unlimited_luckybreak"),
        ("wand", [.. RewardVocabulary.HeadStart, "magnet"], "unlimited_sneakpeak"),
    ];

    /// <summary>One booster for each powerup, or for each begun hour of unlimited use. Other rewards stay as they are.</summary>
    public static RewardItem Convert(RewardItem reward)
    {
        foreach (var (booster, counted, unlimited) in rates)
        {
            if (reward.Is(counted))
                return new(booster, reward.amount);

            if (reward.Is(unlimited))
                return new(booster, (reward.amount + MinutesPerBooster - 1) / MinutesPerBooster);
        }

        return reward;
    }
}

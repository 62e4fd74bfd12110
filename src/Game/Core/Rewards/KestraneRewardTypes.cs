/*
 * Connects reward types to the places where this game keeps them. Register hands RewardHelper a
 * grant handler for each type: coins go to CurrencyController, the balances to integers in
 * QVPrefs, and the boosters to BoosterPrefs. Only the boosters also register a display here,
 * because RewardVocabulary already shows the coins and the balance types.
 */
using Kestrane.Game.Core.Boosters;
using Kestrane.Game.Core.Economy;

namespace Kestrane.Game.Core.Rewards;

/// <summary>The reward types that this game's own balances take. Features register those that go to theirs.</summary>
public static class KestraneRewardTypes
{
    static readonly (string[] Types, BoosterType Booster, string Label, string Icon)[] boosters =
    [
        (["spatula", "lightbulb"], BoosterType.Spatula, "LIGHT BULB", "HintIcon"),
        (["hand"], BoosterType.Hand, "HAND", "HandIcon"),
        (["wand"], BoosterType.Wand, "MAGIC WAND", "WandIcon"),
    ];

    // A balance that was never stored holds its starting allowance, which a reward adds to.
    static readonly (string[] Types, string Key, int Start)[] balances =
    [
        (RewardVocabulary.Gems, "PQ_Gems", 0),
        (RewardVocabulary.Hints, "PQ_HintBalance", 3),
        (RewardVocabulary.Undos, "PQ_UndoBalance", 3),
        (RewardVocabulary.HeadStart, "PQ_HeadStartBalance", 1),
        (RewardVocabulary.SneakPeek, "PQ_SneakPeakBalance", 3),
        (RewardVocabulary.LuckyBreak, "PQ_LuckyBreakBalance", 2),
        (["magnet"], "PQ_MagnetBalance", 1),
        (["target"], "PQ_TargetBalance", 1),
        (RewardVocabulary.Jokers, "PQ_JokerBalance", 1),
    ];

    /// <summary>
    /// Must run before rewards of these types are granted or shown, since RewardHelper learns of
    /// the handlers only here.
    /// </summary>
    public static void Register()
    {
        RewardHelper.RegisterGrantHandler(RewardVocabulary.Coins, (reward, _) => GrantCoins(reward.amount));
        // The key is where the player's balance is stored, so renaming one would start that
        // balance afresh. With nothing stored, a reward of 2 hints gives 3 + 2 = 5.
        foreach (var (types, key, start) in balances)
            RewardHelper.RegisterGrantHandler(types, (reward, _) => QVPrefs.SetInt(key, QVPrefs.GetInt(key, start) + reward.amount));
        foreach (var (types, booster, label, icon) in boosters)
        {
            RewardHelper.RegisterGrantHandler(types, (reward, _) => GrantBooster(booster, reward.amount));
            // Displays are registered one spelling at a time, unlike grants. The icon is loaded
            // when a reward is shown, not now.
            foreach (var type in types)
                RewardHelper.RegisterRewardTypeHandler(type, reward => RewardItemVis.Booster(RewardHelper.LoadIcon(icon), label, reward.amount));
        }
    }

    public static void GrantBooster(BoosterType type, int amount)
    {
        if (amount < 1)
            return;
        // The inventory is changed before the notification, so that whoever reads it in response
        // finds the new count.
        BoosterPrefs.AddBoosterInventory(type, amount);
        BoosterManager.NotifyInventoryChanged(type);
    }

    static void GrantCoins(int amount)
    {
        if (amount > 0)
            CurrencyController.CreditBalance(amount, "adventure_grant");
    }
}

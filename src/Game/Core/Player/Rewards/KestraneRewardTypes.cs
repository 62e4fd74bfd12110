/*
 * Connects reward types to the balances that hold them, by filling the handler tables of
 * RewardHelper. Register has to run before such a reward is granted, because GrantReward only logs
 * a warning for a type without a handler. Powerups are read from the shared vocabulary, while
 * boosters come from the local table and also get a display. Running it again replaces each grant
 * handler with an equal one.
 */
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.Core.Player.Providers;

namespace Kestrane.Game.Core.Player.Rewards;

/// <summary>The reward types that this game's own balances take. Features register those that go to theirs.</summary>
public static class KestraneRewardTypes
{
    static readonly (string[] Types, BoosterType Booster, string Label, string Icon)[] boosters =
    [
        (["spatula", "lightbulb"], BoosterType.Spatula, "LIGHT BULB", "HintIcon"),
        (["hand"], BoosterType.Hand, "HAND", "HandIcon"),
        (["wand"], BoosterType.Wand, "MAGIC WAND", "WandIcon"),
    ];

    public static void Register()
    {
        // The services in these handlers are looked up when a reward is paid, so they need not be
        // ready at registration.
        RewardHelper.RegisterGrantHandler(RewardVocabulary.Coins, (reward, _) => GameServices.Coins.AddCoins(reward.amount));
        RewardHelper.RegisterGrantHandler(RewardVocabulary.Gems, (reward, _) => QVPrefs.Increment("PQ_Gems", reward.amount));
        RewardHelper.RegisterGrantHandler(RewardVocabulary.Lives, (reward, _) => LifeManager.Instance.AddLives(reward.amount));
        RewardHelper.RegisterGrantHandler(
            "unlimited_lives", (reward, _) => LifeManager.Instance.GrantUnlimitedLives(reward.amount));
        RegisterPowerups();
        RegisterBoosters();
    }

    static void RegisterPowerups()
    {
        foreach (var (powerup, types, unlimitedType) in RewardVocabulary.Powerups)
        {
            RewardHelper.RegisterGrantHandler(
                types, (reward, _) => HintUndoBalanceManager.Instance.AddPowerup(powerup, reward.amount));
            // An amount of 30 is passed on as 1800; the long factor keeps a large amount from
            // overflowing an int.
            RewardHelper.RegisterGrantHandler(
                unlimitedType, (reward, _) => HintUndoBalanceManager.Instance.ActivateUnlimited(powerup, reward.amount * 60L));
        }
    }

    static void RegisterBoosters()
    {
        foreach (var (types, booster, label, icon) in boosters)
        {
            RewardHelper.RegisterGrantHandler(types, (reward, _) => GrantBooster(booster, reward.amount));
            foreach (var type in types)
                RewardHelper.RegisterRewardTypeHandler(type, Display);

            // Owned is a function, so the count is read when it is called and not frozen when the
            // reward is converted.
            RewardItemVis Display(RewardItem reward) =>
                RewardItemVis.Booster(RewardHelper.LoadIcon(icon), label, reward.amount) with
                {
                    Owned = () => BoosterPrefs.GetBoosterInventory(booster),
                };
        }
    }

    static void GrantBooster(BoosterType type, int amount)
    {
        // GrantReward stops negative amounts but lets 0 through, which ends here without a
        // notification.
        if (amount < 1)
            return;
        BoosterPrefs.AddBoosterInventory(type, amount);
        // Comes after the addition, so that a listener reading the inventory sees the new count.
        BoosterManager.NotifyInventoryChanged(type);
    }
}

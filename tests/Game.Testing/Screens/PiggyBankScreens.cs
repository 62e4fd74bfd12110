/*
 * Shows the piggy bank at three balances, and the window that breaks it: a screen starts a level
 * through Start, which sets the coins, and only then opens its window.
 */
using Kestrane.Game.Features.PiggyBank;
using Kestrane.Game.Features.PiggyBank.Screens;

namespace Kestrane.Game.Testing.Screens;

static class PiggyBankScreens
{
    static readonly GameScreen filling = new("Piggy bank", () => Start(1680), _ => PiggyBankManager.OpenPiggyBank("LackOfCoin"));
    static readonly GameScreen full =
        new("Piggy bank: full", () => Start(3600), _ => PiggyBankManager.OpenPiggyBank("LackOfCoin"));
    static readonly GameScreen tutorial = new("Piggy bank: tutorial", () => Start(0), _ => PiggyBankManager.OpenPiggyBank());
    static readonly GameScreen broken =
        new("Piggy bank: broken", () => Start(3600), _ => new PiggyBreakWindow(3600).Open()) { Seconds = 2.2 };

    static Stage Start(int coins)
    {
        var stage = WordStage.Start(level: 12);
        // Set after WordStage.Start, once the game runs, and before the window opens.
        PiggyBankPrefs.Balance = coins;
        return stage;
    }
}

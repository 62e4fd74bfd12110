/*
 * Connects the piggy bank to the game's hooks: settings, home icon, coin shortage, purchases and
 * won levels. A won level tries to unlock the bank, deposits into it and then shows the gain on
 * the win screen. A purchase reaches Grant, which breaks the bank; the signal this raises puts the
 * coins into the news, and the news opens the break window.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Features.PiggyBank.Screens;
using static Kestrane.Game.Features.PiggyBank.PiggyBankManager;

namespace Kestrane.Game.Features.PiggyBank;

sealed class PiggyBankFeature : Feature
{
    const string BrokenBank = "brokenBank";

    public override IEnumerable<ConfigurationKey> RemoteKeys => [DepositKey, CapacityKey, UnlockLevelKey, MaxPurchasesKey];

    public override HomeEntry HomeEntry =>
        new("Bank", PictureOfStage(), Side.Right, () => OpenPiggyBank())
        {
            IsShown = () => IsOffered && (PiggyBankPrefs.IsUnlocked || Prefs.UnlockedLevel >= GetUnlockLevel()),
            CurrentPicture = PictureOfStage,
            Badge = () => IsFull ? "Full" : "",
        };

    public override IEnumerable<Opener> Openers =>
        [new(Destination.CoinHelp, () => OpenPiggyBank("LackOfCoin")) { IsAvailable = HasCoins }];

    static bool IsOffered => IsFeatureEnabled && !HasReachedPurchaseLimit;

    /// <summary>
    /// Stage 1 gives a third, so Pig.PictureOf picks picture 3 (2.33 rounded up); stage 2 picks 5
    /// and stage 3 the full one.
    /// </summary>
    static string PictureOfStage() => Pig.PictureOf(GetStage() / 3f);

    static bool HasCoins() => IsFeatureEnabled && PiggyBankPrefs.Balance > 0;

    public override void OnInstalled()
    {
        GamePurchaseListener.Register(GrantOrder.PiggyBank, Grant);
        // Breaks that waited together share one window: 500 and 300 coins open it with 800.
        News.TellWith<int>(BrokenBank, static coins => new PiggyBreakWindow(coins.Sum()).Open());
        OnBankBroken.Add(coins =>
        {
            News.Add(BrokenBank, coins);
            if (Find.First<PurchaseSheet>() is not null)
                News.Tell(BrokenBank); // One that was bought on another device waits until the player is free.
        });
    }

    public override void OnSavesLoaded() => Initialize();

    public override void OnGameScreenOpened(Node screen)
    {
        if (PiggyBankPrefs.HasPendingPopup)
            PopupQueue.Add(PopupTurn.PiggyBank, TryShowPendingPopup);
    }

    public override void OnLevelWon(LevelWin win)
    {
        if (!IsFeatureEnabled)
            return;

        // Must come before the deposit, because Deposit refuses a locked bank. So the level that
        // unlocks the bank also pays into it.
        TryUnlock(win.Index);
        // Kept to show the real gain: with 3500 of 3600 stored and a deposit of 240, the win shows
        // 100.
        var before = PiggyBankPrefs.Balance;
        Deposit(GetDepositAmount());
        if (!PiggyBankPrefs.IsUnlocked || !IsOffered)
            return;

        var entry =
            HomeEntry with { Open = () => DialogController.Instance.ShowDialog(DialogType.PiggyBank2026, DialogShow.STACK) };
        win.Show(new(entry, "Icons/Coin", Math.Max(0, PiggyBankPrefs.Balance - before)) { IsCounted = false });
    }
}

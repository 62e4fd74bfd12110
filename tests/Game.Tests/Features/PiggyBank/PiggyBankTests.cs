/*
 * Checks how a piggy bank fills from wins and deposits, announces itself, is sold and is broken
 * open. Each test starts a WordStage, which plays the game in simulated seconds, then drives
 * PiggyBankManager directly or through taps. Results are read from PiggyBankPrefs and
 * CurrencyController, which are static, so a test sets the bank's starting state after the stage
 * has started.
 */
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Features.PiggyBank;
using Kestrane.Services.Purchases;

namespace Kestrane.Game.Tests.Features.PiggyBank;

public class PiggyBankTests
{
    /// <summary>
    /// The bank holds 0 to 3,600 coins and three quarters is 2,700. So 2460 + 240 lands exactly on
    /// the mark and announces it, while 2400 + 5000 is cut to 3,600 and announces a full bank
    /// without setting the three-quarter flag. A bank that was already full stays silent.
    /// </summary>
    [Theory]
    [InlineData(2400, 240, 2640, false, false)]
    [InlineData(2460, 240, 2700, true, true)]
    [InlineData(2400, 5000, 3600, true, false)]
    [InlineData(3600, 240, 3600, false, false)]
    [InlineData(100, -240, 0, false, false)]
    public void A_deposit_announces_three_quarters_and_full(
        int before, int amount, int after, bool hasPopup, bool isThreeQuarters)
    {
        using var stage = WordStage.Start(level: 12);
        (PiggyBankPrefs.IsUnlocked, PiggyBankPrefs.Balance) = (true, before);
        PiggyBankManager.Deposit(amount);
        Assert.Equal(
            (after, hasPopup, isThreeQuarters),
            (PiggyBankPrefs.Balance, PiggyBankPrefs.HasPendingPopup, PiggyBankPrefs.ThreeQuarterShownThisCycle));
    }

    /// <summary>
    /// Levels count from zero here, so 5 is the sixth. InstanceId counts broken banks; at 2, the
    /// configured maximum, a win adds nothing and the home entry disappears.
    /// </summary>
    [Theory]
    [InlineData(4, 0, 0)]
    [InlineData(5, 0, 240)]
    [InlineData(5, 2, 0)]
    public void Wins_fill_it_from_the_sixth_level_on_until_the_limit_of_banks(int level, int broken, int coins)
    {
        using var stage = WordStage.Start(level, configuration: "\"piggybank_max_purchases\": 2");
        PiggyBankPrefs.InstanceId = broken;
        stage.Solve().UntilSeen("Next");
        Assert.Equal((coins, broken == 0), (PiggyBankPrefs.Balance, new PiggyBankFeature().HomeEntry.IsShown()));
    }

    [Fact]
    public void The_first_tap_explains_it_and_an_empty_one_is_not_for_sale()
    {
        using var stage = WordStage.Start(level: 5);
        PiggyBankManager.OpenPiggyBank();
        stage.Seconds(0.5).Tap("Got it!").Seconds(0.5);
        Assert.False(DialogController.Instance.IsDialogShowing());

        PiggyBankManager.OpenPiggyBank();
        // The second opening skips the explanation and shows the bank itself. With 0 coins inside,
        // tapping the price must not bring up the store's Take button.
        Assert.False(stage.UntilSeen("0/3,600").Seconds(0.5).Tap("$2.99").Seconds(0.5).Sees("Take"));
    }

    [Fact]
    public void One_that_was_bought_on_another_device_is_broken_in_a_calm_moment_also_after_a_power_cut()
    {
        using var stage = WordStage.Start(level: 12, popups: [PopupTurn.EventResult]);
        var taking = StoreService.Take(PiggyBankManager.DEFAULT_SKU, GameTime.UtcNow, 2400);
        stage.Until(() => taking.IsCompleted);
        ReceiptDesk.Instance.DeliverOpenReceipts();
        stage.Seconds(1);
        Assert.Equal((480 + 2400, 0), (CurrencyController.GetBalance(), QVModal.OpenModals.Count));
        // Starting again after the kill must not grant the same 2,400 coins twice, so the balance
        // stays at 2,880.
        stage.Kill().UntilSeen("CONTINUE").Seconds(1).Press(Key.Escape).Seconds(1);
        Assert.Equal((480 + 2400, 0), (CurrencyController.GetBalance(), QVModal.OpenModals.Count));
    }

    [Fact]
    public void A_full_bank_opens_by_itself_pays_once_and_closes_no_other_dialog()
    {
        // Starting at 3,500 lets one win reach the cap, and the preset flag rules out the
        // three-quarter announcement as the cause of the popup.
        using var stage = WordStage.Start(level: 12, popups: [PopupTurn.PiggyBank]);
        (PiggyBankPrefs.Balance, PiggyBankPrefs.ThreeQuarterShownThisCycle) = (3500, true);
        stage.Solve().UntilSeen("Next").Seconds(3).Tap("Next").UntilSeen("3,600/3,600").Seconds(3);
        List<string> heard = [];
        Sound.OnPlay.Add(heard.Add);
        stage.Seconds(2);
        Assert.DoesNotContain("Coin", heard);
        stage.Press(Key.Escape).Seconds(0.5);

        DialogController.Instance.ShowDialog(DialogType.Settings);
        // Stacking keeps Settings open underneath, which shows that the purchase closes its own
        // dialog and no more.
        DialogController.Instance.ShowDialog(DialogType.PiggyBank2026, DialogShow.STACK);
        var coins = CurrencyController.GetBalance();
        stage.Seconds(0.5).Tap("$2.99").Seconds(0.5).Tap("Take").UntilSeen("+3,600");
        Assert.Equal((coins + 3600, 0, 1), (CurrencyController.GetBalance(), PiggyBankPrefs.Balance, PiggyBankPrefs.InstanceId));
        Assert.True(DialogController.Instance.IsDialogShowing(DialogType.Settings));

        // Breaking the bank began a new cycle: 2,700 coins are announced again although the flag
        // was set for the previous bank.
        PiggyBankManager.Deposit(2700);
        Assert.True(PiggyBankPrefs.HasPendingPopup);
        PiggyBankManager.BreakBank();
        Assert.False(PiggyBankPrefs.HasPendingPopup);
    }
}

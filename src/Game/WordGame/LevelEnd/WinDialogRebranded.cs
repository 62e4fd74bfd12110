/*
 * Ends a won level, builds the screen from what it brought and runs the celebration as one routine
 * whose steps wait for each other. WinLevel fills the fields for stars, shares and the set's
 * reward, so it comes before Build, and Celebrate comes last because it plays on the built parts.
 * The routine can be cut short by CompleteCelebration, which jumps to the final state, or by
 * leaving the screen.
 */
using System.Collections;
using Kestrane.Game.Core.Commerce.Ads.Placement;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Play.Progress.Packs;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame.Home;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>
/// Celebrates a won level, one thing at a time: the trophy, the set's bar and its gift, then what each feature has gained. The
/// player may go on at any moment.
/// </summary>
[DialogSlot(DialogType.Win, IsRebranded = true)]
sealed partial class WinDialogRebranded : LevelEndDialog
{
    const double WinIntroSettleDelay = 0.4;

    IReadOnlyList<WinShare> shares = [];
    int packRewardCoins;
    /// <summary>
    /// Read by the counter through a lambda. CountUp clears it once the set's coins arrive.
    /// </summary>
    int coinsToCome;
    int starsWon;
    Routine celebration = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Level.IsProgress && Controller is not null)
            WinLevel();
        Build();
        Node.Add<HideBannerWhenEnable>();
        Controller?.Canvas.FadeToLandscape();

        // The celebration runs beside the window, so that it goes on while a feature's dialog hides this one.
        celebration = ((Component?)Controller ?? this).Run(Celebrate());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Being hidden by another dialog also ends up here, and then the routine must go on. It
        // may run on the controller, so on leaving it has to be stopped by hand.
        if (IsLeaving)
            celebration.Stop();
    }

    /// <summary>
    /// Tells the caller whether there was something left to complete. The routine is stopped first,
    /// so that it cannot play on over the finished state.
    /// </summary>
    protected override bool CompleteCelebration()
    {
        if (celebration.IsOver)
            return false;
        celebration.Stop();
        trophy.Complete();
        progress?.Complete(packRewardCoins);
        // The share row stands on the left of the "or" so that it is completed even when there is
        // a progress bar.
        return shareRow.Complete() || progress is not null;
    }

    protected override void ClaimEffect()
    {
        // A payment that differs from the coins first shown means that an ad has raised it. The
        // plate is then rewritten, and twice as many pieces fly, with a lower haste.
        var isRaisedByAd = CoinsPaid != CoinsToReward;
        if (isRaisedByAd)
        {
            prizeAmount.Text = $"+{CoinsPaid}";
            prizeAmount.Node.PopIn();
            prize.Burst(Skin.Gold.Top, 560);
        }
        prize.FlyTo(balance, CurrencyController.GetBalance(), pieces: isRaisedByAd ? 12 : 6, haste: isRaisedByAd ? 1.3f : 2.6f);
    }

    void WinLevel()
    {
        // Registered before EndLevel, so that a set completed while the level ends still leaves
        // its reward in packRewardCoins.
        if (Is2026)
            PackManager.Instance.OnPackCompleted.Add((_, coins) => packRewardCoins = coins, this);
        var win = EndLevel();
        starsWon = win.Stars;
        shares = NewEntries.Announce(win.Shares.Where(share => share.Entry.IsShown()));
        if (Is2026)
        {
            GameAnalyticsEvents.SendSearchLevelEnd(
                $"{win.Tally}",
                Prefs.UnlockedLevel,
                CurrencyController.GetBalance(),
                CoinsToReward,
                GameAnalyticsEvents.BuildSeasonalCollectionTotalsWithHammers());
        }
    }

    IEnumerator Celebrate()
    {
        yield return Wait.Until(() => FinishedOpen);
        yield return trophy.PlayTrophyIntro();
        yield return Wait.Seconds(WinIntroSettleDelay);
        // Levels without a goal have no bar; the step then yields null and the celebration moves
        // on.
        yield return progress?.AnimatePackProgress();
        if (packRewardCoins > 0)
            yield return progress?.PlayPackRewardCoinBurst(packRewardCoins, WindowRect, balance.Picture.Node, CountUp);
        yield return shareRow.Deliver(WindowRect, words);

        void CountUp()
        {
            // Cleared before counting, so that the counter no longer reckons with coins to come
            // while it runs up to the full balance.
            coinsToCome = 0;
            balance.CountTo(CurrencyController.GetBalance(), 0.8);
        }
    }

    static void ShowRateDialog()
    {
        GameAnalyticsEvents.SendPushOpened("rate_me", "view");
        QVGameManager.Instance.ShowRatePopup();
    }
}

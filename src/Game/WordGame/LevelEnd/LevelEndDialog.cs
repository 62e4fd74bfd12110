using System.Collections;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Play.Progress.Packs;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>
/// The logic that both level-complete screens share. The next level is unlocked when the screen opens; the level's own coins are
/// paid when the player goes on. An ad that is watched to its end pays more in their place.
/// </summary>
abstract class LevelEndDialog : Dialog
{
    const int EXPERIMENT_2026_REWARDED_COINS = 40;
    const int LastOfTutorial = 19;
    const double SecondsToFly = 0.55;
    const double SecondsToTakeIn = 1;
    const double SecondsAfterAd = 1.3;
    const double SecondsBetweenPrompts = 0.4;
    bool isAdShowing;

    /// <summary>The level that was won.</summary>
    protected PlayedLevel Level { get; } = PlayedLevel.Current ?? RegularLevel.Waiting(Prefs.UnlockedLevel - 1);

    /// <summary>Whether the player is asked for a rating when they go on.</summary>
    protected bool IsRatingDue { get; } =
        PopupQueue.Allows(PopupTurn.Rating) && !PopupQueue.HoldsOffers
            && QVGameManager.Instance.RateChecker.Check(Prefs.UnlockedLevel);

    protected int CoinsToReward { get; private set; } = LevelReward.Draw();

    protected int RewardedCoinsToReward =>
        Is2026 ? EXPERIMENT_2026_REWARDED_COINS : Math.Max(2 * CoinsToReward, QVGameManager.Instance.MinRewardedVidCoins);

    /// <summary>Set by the first way out that the player takes; every later one is ignored.</summary>
    protected bool IsLeaving { get; private set; }

    /// <summary>What the level or the ad in its place has paid; 0 until then.</summary>
    protected int CoinsPaid { get; private set; }
    protected List<string> FoundWords { get; } = WordRegion.Available ? WordRegion.Instance.GetFoundLevelWords() : [];

    protected string[] FoundExtraWords { get; } = Controller is { } game ? Prefs.GetExtraWords(0, 0, game.Played.StoredIndex) : [];

    protected static bool Is2026 => ExperimentHelper.IsUpdate2026Enabled();

    /// <summary>Null in the gallery, where the screen is only shown.</summary>
    protected static MainController? Controller => MainController.Available ? MainController.Instance : null;

    protected bool HasRewardedAd =>
        Level.IsProgress
        && Prefs.UnlockedLevel >= QVGameManager.Instance.ShowRewardedAdLevel
        && GameAdManager.Instance.IsRewardedLoaded;

    // A stray touch from the last swipe must not end the celebration.
    protected override bool ClosesWhenTouchedBeside => false;

    public override void OnAndroidBackButtonPressed() => NextClick();

    /// <summary>Only the player's choice ends it: a dialog that would take its place opens above it.</summary>
    public override void Close()
    {
        if (Controller is null)
            base.Close();
    }

    /// <summary>Once the player has gone on, a dialog that closes above it does not bring it back.</summary>
    public override void Show()
    {
        if (!IsLeaving)
            base.Show();
    }

    protected override void OnCreated()
    {
        var ads = GameAdManager.Instance;
        ads.OnRewardedVideoRewardGivenCallback.Add(OnRewardedVideoReceivedRewardEvent, this);
        ads.OnRewardedVideoDismissedCallback.Add(OnRewardedVideoDismissedEvent, this);
        ads.OnRewardedAdFailedToDisplayCallback.Add(() => isAdShowing = false, this);
        Level.OnWon();
    }

    /// <summary>
    /// Unlocks the next level, and reports the win to the sets and the features. All of it is stored, or none.
    /// </summary>
    protected LevelWin EndLevel()
    {
        var win = new LevelWin(Prefs.UnlockedLevel, FoundWords.Count);
        if (win.Index == LastOfTutorial)
            GameAnalyticsEvents.SendTutorialComplete();
        SaveTransaction.Run(() =>
        {
            Prefs.UnlockedLevel++;
            if (Is2026)
            {
                PackManager.Instance.OnLevelCompleted(win.Index);
                Feature.TellAll(feature => feature.OnLevelWon(win));
                CoinsToReward *= win.CoinFactor;
            }
            LevelReward.Owe(CoinsToReward);
        });
        return win;
    }

    /// <summary>Makes the coins that were just paid fly to the balance.</summary>
    protected abstract void ClaimEffect();

    /// <summary>Brings everything that is still being celebrated to its end at once.</summary>
    /// <returns>Whether there was anything.</returns>
    protected virtual bool CompleteCelebration() => false;

    /// <summary>Lets a counter follow what the player gets and spends in the windows that this screen opens.</summary>
    /// <param name="counter">The counter; what is won here flies to it.</param>
    /// <param name="toCome">The coins that are paid already, but not seen to arrive yet.</param>
    protected void FollowBalance(Counter counter, Func<int> toCome) =>
        CurrencyController.OnBalanceChanged.Add(
            () =>
            {
                if (!IsLeaving)
                    counter.Set(CurrencyController.GetBalance() - toCome());
            },
            this);

    protected void NextClick()
    {
        if (IsLeaving || isAdShowing)
            return;
        if (Controller is not { } game)
        {
            Close();
        }
        else if (Level.IsProgress)
        {
            LogNextLevel();
            PayLevel();
            Leave(game, TryShowInterstitialAfterContinue, SecondsToFly);
        }
        else
        {
            IsLeaving = true;
            Leave(game, game.OnDailyChallengeComplete);
        }
    }

    protected void RewardedClick()
    {
        if (IsLeaving || isAdShowing || !GameAdManager.Instance.IsRewardedLoaded)
            return;
        isAdShowing = true;
        GameAdManager.Instance.ShowLoadedRewarded(RewardedCoinsToReward);
    }

    // The offer comes with the next level.
    protected void ShowNoAdsPopup()
    {
        NextClick();
        Prefs.ShowNoAdsDialog = true;
    }

    static void LogNextLevel()
    {
        var next = Prefs.UnlockedLevel;
        var isAvailable = LevelDownloadManager.Instance.IsLevelAvailable(next);
        Log.Info($"[WinDialogRebranded.NextClick] nextLevel={next}, Is2026={Is2026}, "
            + $"LDM.Available={LevelDownloadManager.Available}, IsLevelAvailable={isAvailable}");
        if (Is2026 && !isAvailable)
            Log.Info($"[WinDialogRebranded] Level {next} requires extended levels. Closing and returning to home.");
    }

    void PayLevel()
    {
        if (IsLeaving)
            return;
        (IsLeaving, CoinsPaid) = (true, CoinsToReward);
        LevelReward.Pay(CoinsToReward);
    }

    // Paid at once: the ad may stay open for long, and the game be ended meanwhile.
    void OnRewardedVideoReceivedRewardEvent()
    {
        if (!isAdShowing || IsLeaving)
            return;
        // The level-end event has reported the level's own share of what the ad pays.
        var reported = Is2026 ? CoinsToReward : 0;
        (IsLeaving, CoinsPaid) = (true, RewardedCoinsToReward);
        LevelReward.PayInstead(RewardedCoinsToReward);
        GameAnalyticsEvents.SendSearchCurrencyGrant(RewardedCoinsToReward - reported, "rewarded_video");
    }

    // A player who closes the ad early still gets the level's own coins.
    void OnRewardedVideoDismissedEvent()
    {
        if (!isAdShowing)
            return;
        isAdShowing = false;
        PayLevel();
        if (Controller is { } game)
            Leave(game, game.LoadNextLevel, SecondsAfterAd);
    }

    void Leave(MainController game, Action leave, double seconds = 0)
    {
        foreach (var way in Find.Below<PushButton>(WindowRect))
            way.Interactable = false;
        if (CompleteCelebration())
            seconds = Math.Max(seconds, SecondsToTakeIn);
        if (CoinsPaid > 0)
            ClaimEffect();
        game.Run(Continue(leave, seconds));
    }

    // What else the win brings takes this screen's place, one after the other, so that nothing covers the celebration.
    IEnumerator Continue(Action leave, double delay)
    {
        var blocker = Node.Add<InputBlocker>();
        yield return Wait.Seconds(delay);
        blocker.Destroy();
        if (Level.Prize is { } prize)
            yield return GiveWayTo(prize.Show);
        if (IsRatingDue && QVGameManager.Instance.RateChecker.BaseCheck()) // They may have used the thumb meanwhile.
            yield return GiveWayTo(QVGameManager.Instance.ShowRatePopup);
        leave();
    }

    IEnumerator GiveWayTo(Action open)
    {
        Hide();
        yield return Wait.Until(() => !BackKey.IsScreenCovered);
        PopupQueue.OpenUnasked(open);

        // The store's review follows the game's own prompt only when the store has answered, and the next level would sweep the
        // thanks away.
        do
        {
            yield return Wait.Until(
                () => !BackKey.IsScreenCovered && ToastController.State is ToastState.Hidden or ToastState.Hiding);
            yield return Wait.Seconds(SecondsBetweenPrompts);
        }
        while (BackKey.IsScreenCovered);
    }

    static void TryShowInterstitialAfterContinue()
    {
        var (ads, game) = (GameAdManager.Instance, MainController.Instance);
        if (Is2026 && LevelDownloadManager.Instance.IsLevelAvailable(Prefs.UnlockedLevel))
            ads.ShowLoadedInterstitials();
        if (!ads.IsFullScreenAdShowing)
        {
            game.LoadNextLevel();
            return;
        }
        ads.OnInterstitialDismissedCallback.Add(game.LoadNextLevel, game);
        ads.OnInterstitialFailedToShowCallback.Add(game.LoadNextLevel, game);
    }
}

using Kestrane.Game.Core.Ads;
using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.Core.Progress.Packs;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>
/// Celebrates a won level. The next one is open as soon as this is; the coins are the player's when they go on, and also when
/// they leave the game here. An ad that is watched to its end pays more in their place.
/// </summary>
[DialogSlot(DialogType.Win)]
sealed partial class WinDialog : Dialog
{
    const int EXPERIMENT_2026_REWARDED_COINS = 40;
    const int LastOfTutorial = 19;
    const double SecondsToFly = 0.45;
    const double SecondsToCelebrate = 2;

    readonly ModePuzzle? puzzle = Controller?.Puzzle;
    readonly int coinsToReward = LevelReward.Draw();
    bool shouldReward;
    bool isLeaving;

    // A finger that is still about the letters must not end the celebration.
    protected override bool ClosesWhenTouchedBeside => false;

    // Null where the celebration is only shown.
    static MainController? Controller => MainController.Available ? MainController.Instance : null;

    static bool IsNew => ExperimentHelper.IsUpdate2026Enabled();

    bool IsDailyChallenge => puzzle is not null;

    int RewardedCoinsToReward =>
        IsNew ? EXPERIMENT_2026_REWARDED_COINS : Math.Max(2 * coinsToReward, QVGameManager.Instance.MinRewardedVidCoins);

    public override void OnAndroidBackButtonPressed() => NextClick();

    protected override void OnCreated()
    {
        if (puzzle is not null)
            puzzle.OnWon();
        else if (Controller is not null)
            EndLevel();
        Build();
        OnFinishOpen.Add(() => this.Schedule(SecondsToCelebrate, AskForStars));
        GameAdManager.Instance.OnRewardedVideoRewardGivenCallback.Add(OnRewardedVideoReceivedRewardEvent, this);
        GameAdManager.Instance.OnRewardedVideoDismissedCallback.Add(OnRewardedVideoDismissedEvent, this);
    }

    protected override void OnQuit()
    {
        if (!isLeaving && !IsDailyChallenge && Controller is not null)
            Pay();
    }

    void AskForStars()
    {
        if (!isLeaving && QVGameManager.Instance.RateChecker.Check(GameState.CurrentLevel))
            PopupQueue.Add(PopupTurn.Rating, QVGameManager.Instance.ShowRatePopup, over: this);
    }

    static void EndLevel()
    {
        if (GameState.CurrentLevel == LastOfTutorial)
            GameAnalyticsEvents.SendTutorialComplete();
        CheckUnlock();
        if (IsNew)
            Feed(GameState.CurrentLevel - 1);
    }

    static void CheckUnlock()
    {
        GameState.CurrentLevel = Prefs.UnlockedLevel += 1;
        CPlayerPrefs.Save();
    }

    void Pay() => CurrencyController.CreditBalance(coinsToReward, "level_end_coins");

    void NextClick()
    {
        if (isLeaving)
            return;
        if (Controller is null)
        {
            Close();
            return;
        }
        isLeaving = true;
        if (IsDailyChallenge)
        {
            MainController.Instance.OnDailyChallengeComplete();
            return;
        }
        Pay();
        ClaimEffect();
        this.Schedule(SecondsToFly, GoOn);
    }

    // Between two levels there may be an ad; the next one waits until it is gone.
    void GoOn()
    {
        var ads = GameAdManager.Instance;
        ads.ShowLoadedInterstitials();
        if (ads.IsFullScreenAdShowing)
            ads.OnInterstitialDismissedCallback.Add(MainController.Instance.LoadNextLevel, this);
        else
            MainController.Instance.LoadNextLevel();
    }

    void RewardedClick()
    {
        if (!isLeaving)
            GameAdManager.Instance.ShowLoadedRewarded(RewardedCoinsToReward);
    }

    void OnRewardedVideoReceivedRewardEvent()
    {
        shouldReward = true;
        W2eSuccess();
    }

    void OnRewardedVideoDismissedEvent()
    {
        if (!shouldReward)
            W2eFailed();
    }

    void W2eSuccess()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        Log.Info("w2e success");
        CurrencyController.CreditBalance(RewardedCoinsToReward, "rewarded_video");

        // The coins start while the ad fades, and are to be seen landing.
        ClaimEffect();
        this.Schedule(2 * SecondsToFly, MainController.Instance.LoadNextLevel);
    }

    void W2eFailed()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        Log.Info("w2e failed");
        MainController.Instance.LoadNextLevel();
    }

    // What else grows with every level.
    static void Feed(int level)
    {
        var words = WordRegion.Instance.GetFoundLevelWords().Count;
        PackManager.Instance.OnLevelCompleted(level);
        var win = new LevelWin(level, words);
        Feature.TellAll(feature => feature.OnLevelWon(win));
    }
}

/*
 * Checks when GameAdManager allows an ad, what it tells its listeners, and how a banner changes
 * Screen.Footer. Each test starts a stage with a given level and number of wins, which decide
 * about the ads, then lets the stage's time pass and looks at the manager's state again.
 */
using Kestrane.Game.Core.Ads;
using Kestrane.Game.Core.Manager;

namespace Kestrane.Game.Tests.Core.Ads;

public class AdTests
{
    static GameAdManager Ads => GameAdManager.Instance;

    /// <summary>
    /// The rows stand on both sides of each limit: level 10 for rewarded ads, 5 wins for banners,
    /// 20 wins for interstitials. Paying stops the last two but not rewarded ads, and a player
    /// found by an offer sees interstitials without any wins.
    /// </summary>
    [Theory]
    [InlineData(AdType.Rewarded, 9, 99, AdCheckResult.GameSpecificChecksNotMet)]
    [InlineData(AdType.Rewarded, 10, 0, AdCheckResult.ShowAds)]
    [InlineData(AdType.Rewarded, 10, 0, AdCheckResult.ShowAds, "paid")]
    [InlineData(AdType.Banner, 9, 4, AdCheckResult.PlatformSpecificChecksNotMet)]
    [InlineData(AdType.Banner, 9, 5, AdCheckResult.ShowAds)]
    [InlineData(AdType.Banner, 9, 5, AdCheckResult.ShowAdsFalse, "paid")]
    [InlineData(AdType.Interstitial, 9, 19, AdCheckResult.GameSpecificChecksNotMet)]
    [InlineData(AdType.Interstitial, 9, 20, AdCheckResult.ShowAds)]
    [InlineData(AdType.Interstitial, 9, 20, AdCheckResult.ShowAdsFalse, "paid")]
    [InlineData(AdType.Interstitial, 9, 0, AdCheckResult.ShowAds, "found by an offer")]
    public void New_and_paying_players_are_spared(AdType type, int level, int wins, AdCheckResult answer, string player = "")
    {
        using var stage = WordStage.StartWithAds(level, wins);
        QVGameManager.Instance.ShowAds = player != "paid";
        QVPrefs.SetBool("INCENT_USER", player == "found by an offer");
        Assert.Equal(answer, Ads.CanShowAds(type, isLoadCheck: false));
    }

    [Theory]
    [InlineData(false, "rewarded dismissed")]
    [InlineData(true, "dismissed")]
    public void Only_who_watches_to_the_end_is_rewarded(bool isImpatient, string events)
    {
        using var stage = WordStage.StartWithAds(level: 12);
        var told = new List<string>();
        Ads.OnRewardedVideoRewardGivenCallback.Add(() => told.Add("rewarded"));
        Ads.OnRewardedVideoDismissedCallback.Add(() => told.Add("dismissed"));

        Ads.ShowLoadedRewarded(30);
        // The second call comes while the first ad is showing and must not lead to more events.
        Ads.ShowLoadedRewarded(30);
        Assert.Equal((true, false), (Ads.IsFullScreenAdShowing, Ads.IsRewardedLoaded));
        // After 4.5 seconds the ad is not yet over, so Escape here forgoes the reward. Left alone,
        // it has ended a second later.
        stage.Seconds(4.5).ReadsWell();
        if (isImpatient)
            stage.Press(Key.Escape);
        stage.Seconds(1);
        Assert.Equal(events, string.Join(' ', told));
        // The next rewarded ad is loaded again without a request from the test.
        Assert.Equal((false, true), (Ads.IsFullScreenAdShowing, Ads.IsRewardedLoaded));
    }

    [Fact]
    public void An_ad_between_levels_leaves_by_itself_and_the_next_one_waits()
    {
        using var stage = WordStage.StartWithAds(wins: 20);
        Ads.ShowLoadedInterstitials();
        Assert.True(Ads.IsFullScreenAdShowing);
        stage.Seconds(3.5);
        Assert.Equal((false, true), (Ads.IsFullScreenAdShowing, Ads.IsInterstitialLoaded));
        Assert.Equal(AdCheckResult.CoolDownInEffect15, Ads.CanShowAds(AdType.Interstitial, isLoadCheck: false));
        // The next ad is loaded, but the cooldown still holds it back; 14 seconds later it is
        // allowed.
        Ads.ShowLoadedInterstitials();
        Assert.False(Ads.IsFullScreenAdShowing);
        stage.Seconds(14);
        Assert.Equal(AdCheckResult.ShowAds, Ads.CanShowAds(AdType.Interstitial, isLoadCheck: false));
    }

    [Fact]
    public void The_fifth_win_brings_a_banner_that_the_game_makes_room_for()
    {
        using var stage = WordStage.StartWithAds(level: 6, wins: 4);
        Assert.Equal(0, Screen.Footer);
        // The start has 4 wins, so this is the fifth, which is the least for a banner.
        stage.Solve().Seconds(0.5);
        Assert.True(Screen.Footer > 0);
        stage.UntilSeen("Next").Seconds(1).Tap("Next").UntilSeen("Level 8").Seconds(1).ReadsWell();
        // Footer is the room kept for the banner: it goes with the level, returns with it, and is
        // given back when the banner is destroyed.
        stage.Tap("Back").Seconds(0.5);
        Assert.Equal(0, Screen.Footer);
        stage.Tap("Play").Seconds(0.5);
        Assert.True(Screen.Footer > 0);
        Ads.DestroyBanner();
        Assert.Equal(0, Screen.Footer);
    }
}

/*
 * Drives GameAdManager against the local ad service and checks the whole course of ads: who gets
 * them, how they end, how long the next one waits, and where banners show. A stage starts with a
 * level and a number of wins; the test then shows or requests an ad, lets the stage's time pass
 * and looks at the screen, the manager's flags and the events told. Network makes loading or
 * display fail and sets the revenue. The times are chosen just before and after a limit, so
 * changing a duration in the ads means changing them here too.
 */
using System.Numerics;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Ads.House;
using Kestrane.Game.Core.Commerce.Ads.Placement;
using Kestrane.Game.Core.Commerce.Ads.Tools;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;
using Kestrane.Services.Ads;

namespace Kestrane.Game.Tests.Core.Commerce.Ads;

public class AdTests
{
    static GameAdManager Ads => GameAdManager.Instance;

    /// <summary>
    /// The local ad service's switches, which belong to the running game and are therefore set
    /// after the stage has started.
    /// </summary>
    static AdSwitch Network => LocalServices.Current.Ads;

    /// <summary>
    /// Pairs of rows stand on both sides of a limit: level 10 for rewarded ads, 5 wins for banners,
    /// 20 for interstitials. The last two rows differ only in DelayAdsForNonOrganics: with it a
    /// player who came by an ad needs the wins, without it none.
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
    [InlineData(AdType.Interstitial, 9, 0, AdCheckResult.GameSpecificChecksNotMet, "came by an ad", true)]
    [InlineData(AdType.Interstitial, 9, 0, AdCheckResult.ShowAds, "came by an ad")]
    public void New_and_paying_players_are_spared(
        AdType type, int level, int wins, AdCheckResult answer, string player = "", bool isDelayed = false)
    {
        using var stage = WordStage.StartWithAds(
            level, wins, configuration: $"\"DelayAdsForNonOrganics\": {(isDelayed ? "true" : "false")}");
        QVGameManager.Instance.ShowAds = player != "paid";
        QVPrefs.SetBool("INCENT_USER", player == "found by an offer");
        QVPrefs.SetBool("ORGANIC_USER", player != "came by an ad");
        Assert.Equal(answer, Ads.CanShowAds(type, isLoadCheck: false));
    }

    /// <summary>
    /// The time left is rounded up to the next step, so 5 gives 5 and 5.01 gives 10. Above 40
    /// seconds the answer carries no number.
    /// </summary>
    [Theory]
    [InlineData(5, AdCheckResult.CoolDownInEffect5)]
    [InlineData(5.01, AdCheckResult.CoolDownInEffect10)]
    [InlineData(40, AdCheckResult.CoolDownInEffect40)]
    [InlineData(40.5, AdCheckResult.CoolDownInEffect)]
    public void A_cooldown_tells_how_much_of_it_is_left(double seconds, AdCheckResult answer) =>
        Assert.Equal(answer, GameAdManager.MapCooldownAdCheckWithTimeRemaining(seconds));

    /// <summary>
    /// Of five completed levels only the first counts. Three carry "fail" in one of three fields,
    /// in any case of letters, and the last is a daily challenge; the "View" event is no level at
    /// all.
    /// </summary>
    [Fact]
    public void Only_levels_without_a_failure_count_as_wins()
    {
        using var stage = WordStage.StartWithAds();
        PlayerStat[] levels =
            [new(), new() { end_state = "LevelFAILed" }, new() { counter = "fail" }, new() { type_2 = "a fail" }, new()];
        levels[^1].AddParameter("daily_challenge", "0001");
        Array.ForEach(levels, level => level.SendEvent("Level Complete"));
        new PlayerStat().SendEvent("View");
        Assert.Equal(1, QVPrefs.GetInt(GameAdManager.WinCountKey));
    }

    /// <summary>
    /// Covers the four ways in which a rewarded ad can end. The events are compared as one string,
    /// so a missing, doubled or misplaced one is noticed.
    /// </summary>
    [Theory]
    [InlineData("watch", "rewarded dismissed")]
    [InlineData("leave", "dismissed")]
    [InlineData("destroy", "dismissed")]
    [InlineData("fail", "failed")]
    public void A_rewarded_ad_ends_exactly_once_and_pays_only_when_watched(string what, string events)
    {
        using var stage = WordStage.StartWithAds(level: 12);
        var told = ListenToRewarded();
        Network.DisplaysFail = what == "fail";
        Ads.ShowLoadedRewarded(30);
        // A second call during the ad must not add a second set of events.
        Ads.ShowLoadedRewarded(30);
        // Nothing has been told yet, not even when the display is going to fail.
        Assert.Equal((true, false, 0), (Ads.IsFullScreenAdShowing, Ads.IsRewardedLoaded, told.Count));

        // 5.5 seconds are enough to earn the reward and 4.5 are not; a failure shows within half a
        // second.
        stage.Seconds(what switch { "watch" => 5.5, "fail" => 0.5, _ => 4.5 });
        if (what == "destroy")
            Find.Named("Ad")!.Destroy();
        else if (what != "fail")
            stage.Tap("Close ad");
        stage.Seconds(1.5);
        Assert.Equal(events, string.Join(' ', told));
        Assert.Equal(what == "fail", stage.Sees("Rewarded Ad Failed, please try again later."));
        // However it ended, the manager must be free again and have the next ad loaded.
        Assert.Equal((false, true), (Ads.IsFullScreenAdShowing, Ads.IsRewardedLoaded));
    }

    [Fact]
    public void Enter_closes_a_rewarded_ad_only_when_it_has_paid()
    {
        using var stage = WordStage.StartWithAds(level: 12);
        var told = ListenToRewarded();
        Ads.ShowLoadedRewarded(30);
        // The nine presses fall between 0 and 4 seconds, and the loop ends at 4.5; none of them
        // may close the ad.
        for (var press = 0; press < 9; press++)
            stage.Press(Key.Enter).Seconds(0.5);
        Assert.Empty(told);
        // At 5.5 seconds the reward is due, so the same key now closes the ad and pays.
        stage.Seconds(1).Press(Key.Enter).Seconds(1);
        Assert.Equal("rewarded dismissed", string.Join(' ', told));
    }

    [Theory]
    [InlineData(7, "dismissed")]
    [InlineData(17, "rewarded dismissed")]
    public void The_practice_ad_pays_after_fifteen_seconds(double seconds, string events)
    {
        using var stage = WordStage.StartWithAds(level: 3);
        AdOptions.UseDummyRewardedAds = true;
        var told = ListenToRewarded();
        Ads.ShowLoadedRewarded(30);
        // The ad counts down twice: 5 seconds until it can be left, then 10 more until it pays.
        Assert.True(stage.Seconds(0.5).Sees("Skip in 5s") && !stage.Sees("Close ad"));
        Assert.True(stage.Seconds(5).Sees("Reward in 10s") && stage.Sees("Close ad"));
        // 5.5 seconds have passed above, so this waits for the rest: 1.5 or 11.5 seconds.
        stage.Seconds(seconds - 5.5);
        if (Ads.IsFullScreenAdShowing)
            stage.Tap("Close ad");
        Assert.Equal((events, false), (string.Join(' ', told), Ads.IsFullScreenAdShowing));
    }

    [Fact]
    public void An_interstitial_can_be_closed_after_three_seconds_and_the_next_one_waits()
    {
        using var stage = WordStage.StartWithAds(level: 12, wins: 20);
        Ads.ShowLoadedInterstitials();
        Assert.True(Ads.IsFullScreenAdShowing);
        // After two seconds Escape must have no effect yet.
        Assert.True(stage.Seconds(2).Press(Key.Escape).Frames(2).Sees("Poster"));
        var (poster, button) = (Find.Named("Poster")!, Find.Named("Learn more")!);
        // The button has to lie near the poster, neither on its middle nor far away from it.
        Assert.InRange(Vector2.Distance(poster.ToScreen(poster.Middle), button.ToScreen(button.Middle)), 300, 600);
        stage.Seconds(1.5).Tap("Close ad").Seconds(1.5);
        Assert.Equal((false, false, true), (stage.Sees("Poster"), Ads.IsFullScreenAdShowing, Ads.IsInterstitialLoaded));

        // Set by hand to show that a call during the cooldown clears the flag. If it stayed set,
        // the game would go on as if an ad were showing.
        Ads.IsFullScreenAdShowing = true;
        Ads.ShowLoadedInterstitials();
        Assert.False(Ads.IsFullScreenAdShowing);
        // The cooldown is in its last second after this wait: it still answers with the smallest
        // step, and a second later it is over.
        stage.Seconds(12);
        Assert.Equal(AdCheckResult.CoolDownInEffect5, Ads.CanShowAds(AdType.Interstitial, isLoadCheck: false));
        stage.Seconds(1);
        Assert.Equal(AdCheckResult.ShowAds, Ads.CanShowAds(AdType.Interstitial, isLoadCheck: false));

        // A rewarded ad starts a cooldown for interstitials as well.
        Ads.ShowLoadedRewarded(30);
        stage.Seconds(6).Tap("Close ad").Seconds(1);
        Assert.Equal(AdCheckResult.CoolDownInEffect15, Ads.CanShowAds(AdType.Interstitial, isLoadCheck: false));
    }

    [Fact]
    public void Failed_loads_are_tried_again_after_two_then_four_seconds()
    {
        using var stage = WordStage.StartWithAds(level: 3);
        var failures = new List<double>();
        AdService.Current.Interstitial.OnAdLoadFailedEvent.Add(_ => failures.Add(Time.Now));
        Network.LoadsFail = true;
        // With 20 wins interstitials are due, so the manager asks for one.
        QVPrefs.SetInt(GameAdManager.WinCountKey, 20);
        Ads.CheckAndRequestAds();
        stage.Until(() => failures.Count == 4);

        const double loading = 1;
        // Four failures have three gaps between them. Each is the wait plus one second of loading,
        // which is taken off: the waits are 2, 4 and 4 seconds, so they stop growing at 4.
        Assert.Equal([2, 4, 4], failures.Zip(failures.Skip(1), (before, after) => Math.Round(after - before - loading)));
        Network.LoadsFail = false;
        stage.Until(() => Ads.IsInterstitialLoaded);
    }

    [Fact]
    public void Ads_come_when_a_device_that_started_offline_is_connected()
    {
        using var stage = WordStage.StartWithAds(level: 12, services: "\"Offline\": true");
        Assert.False(Ads.IsRewardedLoaded);
        LocalServices.Current.Offline = false;
        // Being connected is not enough by itself here; the ads are started again, as they could
        // not load at the first try.
        Ads.StartAdSdk();
        stage.Until(() => Ads.IsRewardedLoaded);
        Assert.Equal(AdCheckResult.ShowAds, Ads.CanShowAds(AdType.Rewarded, isLoadCheck: true));
    }

    [Fact]
    public void The_fifth_win_brings_a_banner_that_takes_its_room_with_the_next_level()
    {
        using var stage = WordStage.StartWithAds(level: 6, wins: 4);
        stage.Solve().UntilSeen("Next").Seconds(2);
        // The fifth win is reached, but the finished level keeps its layout; room is made only
        // when the next one opens.
        Assert.Equal((0, false), (Screen.Footer, stage.Sees("Learn more")));

        stage.Tap("Next").UntilSeen("Level 8").Seconds(1).ReadsWell();
        Assert.Equal((true, true), (Screen.Footer > 0, stage.Sees("Learn more")));
        QVGameManager.Instance.OnMessageReceived(new Dictionary<string, string> { ["noads"] = "true" });
        // 40 seconds is longer than one banner stays, so a banner that came back with the next
        // change would be seen.
        Assert.Equal((0, false), (Screen.Footer, stage.Seconds(40).Sees("Learn more")));
    }

    [Fact]
    public void The_banner_leaves_the_level_complete_screen_and_returns_with_the_next_level_or_the_end_of_a_pass()
    {
        using var stage = WordStage.StartWithAds(level: 6, wins: 5);
        // False means that the banner is not to be hidden.
        Ads.HideBanner(false);
        Assert.False(stage.UntilSeen("Learn more").Frames().Solve().UntilSeen("Next").Seconds(1).Sees("Learn more"));
        stage.Tap("Next").UntilSeen("Level 8").UntilSeen("Learn more");

        Ads.SuspendAds();
        Assert.False(stage.Seconds(1).Sees("Learn more"));
        // Resuming goes through the game manager, and the banner must return in the same level.
        QVGameManager.Instance.ResumeAds();
        Ads.HideBanner(false);
        stage.UntilSeen("Learn more");
    }

    /// <summary>
    /// Heights are shares of the screen: 0.25 lies above the popup and 0.15 on it. With no popup
    /// open a touch does nothing, and the log tells whether one was closed.
    /// </summary>
    [Theory]
    [InlineData(true, 0.25f, 1)]
    [InlineData(true, 0.15f, 0)]
    [InlineData(false, 0.25f, 0)]
    public void Only_a_touch_above_the_stores_popup_dismisses_it(bool isOpen, float height, int dismissals)
    {
        using var stage = Stage.Start();
        GameLinking.IOSPopupOpen = isOpen;
        GameLinking.HandleTouch(10, height * Screen.Height);
        Assert.Equal(dismissals, stage.LogOf("Closing popup").Count());
    }

    /// <summary>
    /// Two marks are set, so the banner may return only when both nodes are gone, not with the
    /// first.
    /// </summary>
    [Fact]
    public void A_banner_stays_hidden_until_the_last_marked_screen_is_gone()
    {
        using var stage = WordStage.StartWithAds();
        var (first, second) = (new Node().Add<HideBannerWhenEnable>(), new Node().Add<HideBannerWhenEnable>());
        StartBanners();
        first.Node.Destroy();
        Assert.False(stage.Seconds(3).Sees("Learn more"));
        second.Node.Destroy();
        Assert.True(stage.Frames().Sees("Learn more"));
    }

    [Fact]
    public void The_level_stands_still_while_its_banner_is_hidden_and_takes_the_room_when_ads_are_removed()
    {
        using var stage = WordStage.StartWithAds();
        StartBanners();
        var place = stage.Seconds(3).PointOf("Shuffle");
        var play = stage.Tap("Back").Seconds(1).PointOf("Play");
        // The home screen's button must not jump at the moment when the level opens and its banner
        // claims room.
        Assert.Equal(play, stage.Tap("Play").PointOf("Play"));
        new Node().Add<HideBannerWhenEnable>();
        // A hidden banner keeps its room, so Shuffle stays in place; only removing the ads below
        // gives the room to the level.
        Assert.Equal((false, place), (stage.Seconds(1).Sees("Learn more"), stage.PointOf("Shuffle")));
        Ads.RemoveAds();
        Assert.True(stage.Frames(2).PointOf("Shuffle").Y < place.Y);
    }

    [Fact]
    public void Every_tenth_banner_is_reported_and_the_revenue_at_the_next_start()
    {
        using var stage = WordStage.StartWithAds();
        var sent = new List<string>();
        PlayerStat.OnSendPlayerStat.Add((name, stat) => sent.Add($"{name} {stat.end_state}"));
        (Network.BannerRevenue, stage.FrameSeconds) = (0.06, 0.25);
        StartBanners();
        // A banner stays for 30 seconds, so the ninth is showing after 255 seconds and the tenth
        // comes at 270. Ten at 0.06 make the 0.600000 that is reported.
        stage.Seconds(8.5 * 30);
        Assert.DoesNotContain(sent, line => line.StartsWith("Ad View"));
        stage.Seconds(30);
        Assert.Single(sent, "Ad View 0.600000");

        sent.Clear();
        stage.Restart();
        // The listener is added anew after the restart, which begins the game afresh.
        PlayerStat.OnSendPlayerStat.Add((name, _) => sent.Add(name));
        stage.Until(() => GameAdManager.Available && Ads.IsAdSDKInitialized);
        Assert.Equal(["Start Trial", "ltv_25", "ltv_50"], sent.Where(name => name is "Start Trial" or ['l', 't', 'v', ..]));
    }

    /// <summary>
    /// Five wins are the least for a banner. The request comes last, when wins and visibility
    /// already allow one.
    /// </summary>
    static void StartBanners()
    {
        QVPrefs.SetInt(GameAdManager.WinCountKey, 5);
        Ads.HideBanner(false);
        Ads.CheckAndRequestAds();
    }

    /// <summary>
    /// Keeps the events in the order in which they are told. Call it after the stage has started,
    /// as it listens to that game's manager.
    /// </summary>
    static List<string> ListenToRewarded()
    {
        var told = new List<string>();
        Ads.OnRewardedVideoRewardGivenCallback.Add(() => told.Add("rewarded"));
        Ads.OnRewardedVideoDismissedCallback.Add(() => told.Add("dismissed"));
        Ads.OnRewardedAdFailedToDisplayCallback.Add(() => told.Add("failed"));
        return told;
    }
}

/*
 * Runs house ads through one persistent host per type. StartAd picks a random game and opens a
 * banner or a page, whose node is the host's sign that an ad is running. When a page is destroyed,
 * its OnGone leads to ReportEnd. For the rewarded kind, GameAdManager hears of the display first,
 * then of the reward if the countdown ran out, and last of the dismissal.
 */
using System.Collections;
using Kestrane.Game.Core.Records.Analytics;

namespace Kestrane.Game.Core.Commerce.Ads.House;

/// <summary>
/// Shows a house ad without the mediation service; its rewarded kind is the practice ad of development builds. There is one host
/// for each kind, and it outlives scenes, so that the dismissal is always reported.
/// </summary>
public sealed class RandomQVAdPrefab(RandomQVAdPrefab.QVAdType type) : Component
{
    const int RewardedCloseButtonTimeSeconds = 5;
    const int RewardedFullDurationSeconds = 15;

    static readonly PerGame<Dictionary<QVAdType, RandomQVAdPrefab>> adInstances = new(() => []);

    Node? currentAd;
    double adStartTime;
    bool isRewardGiven;

    public enum QVAdType
    {
        QvBanner,
        QvInterstitial,
        QvRewarded,
    }

    public bool IsShowing => currentAd.IsAlive();

    public static RandomQVAdPrefab Of(QVAdType type)
    {
        if (adInstances.Value.GetValueOrDefault(type).OrNull() is { } host)
            return host;

        var node = new Node($"{type}");
        // A scene change must not destroy the host, as that would stop its running ad.
        node.Persist();
        return adInstances.Value[type] = node.Add(new RandomQVAdPrefab(type));
    }

    public void StartAd()
    {
        if (IsShowing)
        {
            Log.Error($"a qv ad of type {type} already has a currentAd running named {currentAd!.Name}");
            return;
        }

        var game = GameLinking.Any();
        (adStartTime, isRewardGiven) = (Time.Now, false);
        currentAd = type == QVAdType.QvBanner ? OpenBanner(game) : OpenPage(game);
        Log.Info($"QV Ad {game.AppName} started");
        new PlayerStat(useDefaultValues: true) { type_2 = "QV_Ad" }.SendAdEvent("Ad View");
    }

    /// <summary>
    /// Only destroys the node; a page reports its end through OnGone.
    /// </summary>
    public void StopAd() => currentAd?.Destroy();

    protected override void OnDestroyed() => StopAd();

    IEnumerator CountDown(QVAdPrefab page)
    {
        // This is 15 - 5 = 10. While left falls from 15 to 11 the text counts from "Skip in 5s" to
        // "Skip in 1s"; at 10 the cross appears and the text turns to "Reward in 10s".
        const int secondsAfterSkip = RewardedFullDurationSeconds - RewardedCloseButtonTimeSeconds;
        page.IsRewardPending = true;
        for (var left = RewardedFullDurationSeconds; left > 0; left--)
        {
            page.CanClose = left <= secondsAfterSkip;
            page.TimerText = page.CanClose ? $"Reward in {left}s" : $"Skip in {left - secondsAfterSkip}s";
            yield return Wait.Seconds(1);
        }

        (page.TimerText, page.IsRewardPending) = ("Reward received!", false);
        // Lets ReportEnd tell a full view from an early exit in the log; the dismissal is reported
        // either way.
        isRewardGiven = true;
        Log.Info("RandomQVAdPrefab: Full ad watched, giving reward");
        GameAdManager.Instance.OnRewardedVideoReceivedReward();
        yield return Wait.Seconds(1);
        page.Node.Destroy();
    }

    Node OpenBanner(GameLink game)
    {
        var banner = BannerAd.Create();
        banner.Show(game, () => OnClick(game));
        return banner.Node;
    }

    Node OpenPage(GameLink game)
    {
        var page = QVAdPrefab.Open(game, () => OnClick(game), StopAd);
        // Replaces the default, under which the back key waits for the cross.
        page.Back = StopAd;
        page.OnGone.Add(ReportEnd);
        if (type == QVAdType.QvRewarded)
        {
            GameAdManager.Instance.OnRewardedAdDisplayedEvent();
            page.Run(CountDown(page));
        }
        else
        {
            (page.TimerText, page.CanClose) = ("Close to continue", true);
        }

        return page.Node;
    }

    /// <summary>
    /// ToGame also reports the click, under the name of the type, such as QvBanner.
    /// </summary>
    void OnClick(GameLink game)
    {
        Log.Info("QVAdPrefab Ad clicked");
        GameLinking.ToGame(game, $"{type}");
    }

    void ReportEnd()
    {
        if (type == QVAdType.QvInterstitial)
            Log.Info($"It took the user {Time.Now - adStartTime:0.0} seconds to close the ad");
        // This also runs when the host itself is destroyed, and by then there may be no manager to
        // tell.
        if (type != QVAdType.QvRewarded || !GameAdManager.Available)
            return;
        if (!isRewardGiven)
            Log.Info("RandomQVAdPrefab: Ad closed early, no reward given");
        GameAdManager.Instance.OnRewardedVideoDismissed();
    }
}

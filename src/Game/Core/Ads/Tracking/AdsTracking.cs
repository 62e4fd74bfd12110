using System.Globalization;
using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Manager;

namespace Kestrane.Game.Core.Ads.Tracking;

/// <summary>Counts how the ads of a run go, and reports it at the start of the next one.</summary>
public sealed class AdsTracking : AbstractSingleton<AdsTracking>
{
    const string FileName = "AdsTrackingInfov3";
    const string Key = "AdsTrackingv3";
    const int LongestText = 100;

    AdsTrackingInfo info = new();
    bool isLoaded;
    long tempStartTick;
    long applicationLostFocusTick;

    /// <summary>The record of the run before this one, as this run found it; null in the first run.</summary>
    public AdsTrackingInfo? LastRun { get; private set; }

    static string Now => $"{QVGameManager.GetUtcNowTicks()}";

    public void LoadBannerCalled() => Note(() => info.bannerLoadAdCalledCounter++);

    public void OnBannerAfterCheckResult(AdCheckResult result) =>
        Note(() => info.bannerAdShowAfterCheckCounter.Increment(result));

    public void OnBannerAdLoadedEvent() =>
        Note(() =>
        {
            info.bannerAdLoadedCounter++;
            info.bannerShowTimeTicks.Add(Now);
        });

    public void OnBannerAdFailedToLoadEvent(int errorCode) => Note(() => info.bannerFailedToLoadedCounter++);

    public void ShowInterstitialCalled() => Note(() => info.interstitialShowAdCalledCounter++);

    public void OnInterstitialAfterCheckResult(AdCheckResult result) =>
        Note(() => info.interstitialShowAfterCheckCounter.Increment(result));

    public void OnInterstitialLoadedEvent() => Note(() => info.interstitialLoadedCounter++);

    public void OnInterstitialFailToLoadEvent(int errorCode) => Note(() => info.interstitialFailToLoadCounter++);

    public void OnInterstitialShown() => Note(() => info.interstitialWatchedTicks.Add(Now));

    public void ShowRewardedCalled() => Note(() => info.rewardedShowAdCalledCounter++);

    public void OnRewardedAfterCheckResult(AdCheckResult result) =>
        Note(() => info.rewardedShowAfterCheckCounter.Increment(result));

    public void OnRewardedLoadedEvent() => Note(() => info.rewardedLoadedCounter++);

    public void OnRewardedAdFailedToLoadEvent(int errorCode) => Note(() => info.rewardedFailToLoadCounter++);

    public void OnRewardedVideoShown() => Note(() => info.rewardedWatchedTicks.Add(Now));

    /// <summary>Begins to count the time of this run.</summary>
    public void StartTimer() => tempStartTick = QVGameManager.GetUtcNowTicks();

    /// <summary>Leaves out the time in which the game was put away. Time in an ad counts.</summary>
    public void OnAppFocusChanged(bool focus)
    {
        if (!GameAdManager.Available || GameAdManager.Instance.IsFullScreenAdShowing)
            return;
        if (!focus)
            applicationLostFocusTick = QVGameManager.GetUtcNowTicks();
        else if (applicationLostFocusTick > 0)
            UpdateBackgroundTime((QVGameManager.GetUtcNowTicks() - applicationLostFocusTick) / TimeSpan.TicksPerSecond);
    }

    public void UpdateBackgroundTime(long seconds)
    {
        foreach (var times in new[] { info.bannerShowTimeTicks, info.interstitialWatchedTicks, info.rewardedWatchedTicks })
            times.Add($"x{seconds}");
    }

    /// <summary>Reports the run before, if the studio want to know, and begins anew.</summary>
    public void SendAdInfo() =>
        Note(() =>
        {
            LastRun ??= SaveFileManager.Get<AdsTrackingInfo>(Key, file: FileName);
            if (!QVGameManager.Instance.SendADIssueTrackingEvent)
            {
                Reset();
                return;
            }
            if (!info.firstTime)
            {
                SendReport();
                Reset();
            }
            (info.firstTime, info.gameStartTick) = (false, tempStartTick);
        });

    /// <summary>Forgets what was counted.</summary>
    public void ClearAll() => Note(Reset);

    /// <summary>
    /// Seconds from one ad to the next, the first from the run's start on: "12_x30-75" is one after 12 seconds and one 75 later,
    /// 30 of which the game was put away. Long texts end with a whole part.
    /// </summary>
    public string CalculateTimeDifferences(IEnumerable<string> times)
    {
        var (text, previous) = ("", info.gameStartTick);
        foreach (var time in times)
        {
            var isMark = time.StartsWith('x');
            if (text != "" && (isMark || !text.EndsWith('-')))
                text += "_";
            if (isMark)
            {
                text += $"{time}-";
                continue;
            }
            var tick = long.Parse(time, CultureInfo.InvariantCulture);
            text += (tick - previous) / TimeSpan.TicksPerSecond;
            previous = tick;
        }
        if (text.Length <= LongestText)
            return text;
        var end = text.LastIndexOf('_', LongestText);
        return text[..(end < 0 ? LongestText : end)];
    }

    /// <summary>The mean seconds between moments given in ticks; 0 for none and -1 for one.</summary>
    public static double GetAverageAdLoadTime(IReadOnlyList<long> ticks) =>
        ticks.Count < 2 ? -ticks.Count : Math.Round(TimeSpan.FromTicks(ticks[^1] - ticks[0]).TotalSeconds / (ticks.Count - 1), 2);

    static string Describe(string kind, Dictionary<AdCheckResult, int> answers) =>
        $"{kind}_{string.Join('_', answers.Select(answer => $"{(int)answer.Key}_{answer.Value}"))}";

    void Reset() => info = new() { firstTime = info.firstTime };

    void SendReport() =>
        new PlayerStat(useDefaultValues: true)
        {
            type = $"B_{info.bannerAdLoadedCounter}_{info.bannerFailedToLoadedCounter}"
                + $"_I_{info.interstitialLoadedCounter}_{info.interstitialFailToLoadCounter}"
                + $"_R_{info.rewardedLoadedCounter}_{info.rewardedFailToLoadCounter}",
            type_2 = Describe("B", info.bannerAdShowAfterCheckCounter),
            game_mode = Describe("I", info.interstitialShowAfterCheckCounter),
            game_mode_2 = Describe("R", info.rewardedShowAfterCheckCounter),
            boss_info = CalculateTimeDifferences(info.bannerShowTimeTicks),
            end_state = CalculateTimeDifferences(info.interstitialWatchedTicks),
            counter = CalculateTimeDifferences(info.rewardedWatchedTicks),
        }.SendFirebaseEvent("ad_fail_data");

    // Without the player's data, as in the gallery, it only counts for itself.
    void Note(Action change)
    {
        var isSaved = SaveFileManager.IsLoaded;
        if (isSaved && !isLoaded)
        {
            isLoaded = true;
            info = SaveFileManager.Get(Key, info, FileName)!;
        }
        change();
        if (isSaved)
            SaveFileManager.Set(Key, info, FileName);
    }
}

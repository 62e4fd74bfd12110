using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Commerce.Ads.Tracking;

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

    static long Now => GameTime.UtcNow.Ticks;

    public void LoadBannerCalled() => Count(() => ++info.bannerLoadAdCalledCounter);

    public void OnBannerAfterCheckResult(AdCheckResult result) => Count(() => info.bannerAdShowAfterCheckCounter, result);

    public void OnBannerAdLoadedEvent() =>
        Note(() =>
        {
            info.bannerShowTimeTicks.Add(Now);
            Print($"OnBannerAdLoadedEvent {++info.bannerAdLoadedCounter} : timestamp  {Now}");
        });

    public void OnBannerAdFailedToLoadEvent(int errorCode) => Count(() => ++info.bannerFailedToLoadedCounter);

    public void ShowInterstitialCalled() => Count(() => ++info.interstitialShowAdCalledCounter);

    public void OnInterstitialAfterCheckResult(AdCheckResult result) =>
        Count(() => info.interstitialShowAfterCheckCounter, result);

    public void OnInterstitialLoadedEvent() => Count(() => ++info.interstitialLoadedCounter);

    public void OnInterstitialFailToLoadEvent(int errorCode) => Count(() => ++info.interstitialFailToLoadCounter);

    public void OnInterstitialShown() => Stamp(() => info.interstitialWatchedTicks, "OnInterstitialDismissed");

    public void ShowRewardedCalled() => Count(() => ++info.rewardedShowAdCalledCounter);

    public void OnRewardedAfterCheckResult(AdCheckResult result) => Count(() => info.rewardedShowAfterCheckCounter, result);

    public void OnRewardedLoadedEvent() => Count(() => ++info.rewardedLoadedCounter);

    public void OnRewardedAdFailedToLoadEvent(int errorCode) => Count(() => ++info.rewardedFailToLoadCounter);

    public void OnRewardedVideoShown() => Stamp(() => info.rewardedWatchedTicks, "OnRewardedVideoDismissed");

    /// <summary>Begins to count the time of this run.</summary>
    public void StartTimer()
    {
        tempStartTick = GameTime.UtcNow.Ticks;
        Print($"StartTimer timestamp : {tempStartTick}");
    }

    /// <summary>Leaves out the time in which the game was in the background. Time in an ad counts.</summary>
    public void OnAppFocusChanged(bool focus)
    {
        if (!GameAdManager.Available || GameAdManager.Instance.IsFullScreenAdShowing)
            return;
        if (!focus)
            applicationLostFocusTick = GameTime.UtcNow.Ticks;
        else if (applicationLostFocusTick > 0)
            UpdateBackgroundTime((GameTime.UtcNow.Ticks - applicationLostFocusTick) / TimeSpan.TicksPerSecond);
    }

    public void UpdateBackgroundTime(long seconds)
    {
        Print($"UpdateBackgroundTime : {seconds}");
        foreach (var times in new[] { info.bannerShowTimeTicks, info.interstitialWatchedTicks, info.rewardedWatchedTicks })
            times.Add($"x{seconds}");
    }

    /// <summary>Reports the run before, if the remote config asks for it, and begins anew.</summary>
    public void SendAdInfo() =>
        Note(() =>
        {
            Print("send info");
            LastRun ??= SaveFileManager.Get<AdsTrackingInfo>(Key, file: FileName);
            if (!QVGameManager.Instance.SendADIssueTrackingEvent)
            {
                Print("sendADIssueTrackingEvent is false. Check remote config");
                Reset();
                return;
            }
            if (info.firstTime)
            {
                Print("sendADIssueTrackingEvent not sending because its first time.It sends previous session info.");
            }
            else
            {
                SendReport();
                Reset();
            }
            (info.firstTime, info.gameStartTick) = (false, tempStartTick);
        });

    /// <summary>Forgets what was counted.</summary>
    public void ClearAll() => Note(Reset);

    /// <summary>How many ads of each format were loaded and how many failed: "B_3_1_I_2_0_R_1_0".</summary>
    public string AddType() =>
        Field(
            $"B_{info.bannerAdLoadedCounter}_{info.bannerFailedToLoadedCounter}"
            + $"_I_{info.interstitialLoadedCounter}_{info.interstitialFailToLoadCounter}"
            + $"_R_{info.rewardedLoadedCounter}_{info.rewardedFailToLoadCounter}");

    public string AddType2() => Field(Describe("B", info.bannerAdShowAfterCheckCounter));

    public string AddGameMode() => Field(Describe("I", info.interstitialShowAfterCheckCounter));

    public string AddGameMode2() => Field(Describe("R", info.rewardedShowAfterCheckCounter));

    public string AddBossInfo() => Field(CalculateTimeDifferences(info.bannerShowTimeTicks));

    public string AddEndState() => Field(CalculateTimeDifferences(info.interstitialWatchedTicks));

    public string AddCounter() => Field(CalculateTimeDifferences(info.rewardedWatchedTicks));

    /// <summary>
    /// Seconds from one ad to the next, the first from the run's start on: "12_x30-75" is one after 12 seconds and one 75 later,
    /// 30 of which the game was put away. Long texts end with a whole part.
    /// </summary>
    public string CalculateTimeDifferences(IEnumerable<JsonNode?> times)
    {
        var (text, previous) = ("", info.gameStartTick);
        foreach (var time in times.OfType<JsonValue>())
        {
            if (time.TryGetValue(out long tick))
            {
                text += text is "" or [.., '-'] ? "" : "_";
                text += (tick - previous) / TimeSpan.TicksPerSecond;
                previous = tick;
            }
            else if (time.TryGetValue(out string? mark) && mark.StartsWith('x'))
            {
                text += text == "" ? $"{mark}-" : $"_{mark}-";
            }
        }
        if (text.Length <= LongestText)
            return text;
        var end = text.LastIndexOf('_', LongestText);
        return text[..(end < 0 ? LongestText : end)];
    }

    /// <summary>The mean seconds between moments given in ticks; 0 for none and -1 for one.</summary>
    public static double GetAverageAdLoadTime(IReadOnlyList<long> ticks) =>
        ticks.Count < 2 ? -ticks.Count : Math.Round(TimeSpan.FromTicks(ticks[^1] - ticks[0]).TotalSeconds / (ticks.Count - 1), 2);

    static void Print(string text) => Log.Info($"AdsTracking : {text}");

    static string Field(string text, [CallerMemberName] string name = "")
    {
        Print($"{name} {text} ");
        return text;
    }

    static string Describe(string kind, Dictionary<AdCheckResult, int> answers) =>
        $"{kind}_{string.Join('_', answers.Select(answer => $"{(int)answer.Key}_{answer.Value}"))}";

    void Reset() => info = new() { firstTime = info.firstTime };

    void SendReport() =>
        new PlayerStat(useDefaultValues: true)
        {
            type = AddType(),
            type_2 = AddType2(),
            game_mode = AddGameMode(),
            game_mode_2 = AddGameMode2(),
            boss_info = AddBossInfo(),
            end_state = AddEndState(),
            counter = AddCounter(),
        }.SendFirebaseEvent("ad_fail_data");

    // These take functions because the record is loaded at the first change.
    void Count(Func<int> increment, [CallerMemberName] string operation = "") => Note(() => Print($"{operation} {increment()} "));

    void Count(Func<Dictionary<AdCheckResult, int>> answers, AdCheckResult result, [CallerMemberName] string operation = "")
    {
        Note(() => answers().Increment(result));
        Print($"{operation} {result} ");
    }

    void Stamp(Func<List<JsonNode?>> times, string operation)
    {
        Note(() => times().Add(Now));
        Print($"{operation} timestamp {Now}");
    }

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

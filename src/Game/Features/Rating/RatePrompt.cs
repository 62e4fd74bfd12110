using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Features.Rating.Screens;
using Kestrane.Services;

namespace Kestrane.Game.Features.Rating;

/// <summary>
/// Asks for a rating. The game's own popup comes first and leads unhappy players to a feedback form; once it has been answered
/// well, every prompt is the store's own, and only those count towards the limit.
/// </summary>
static class RatePrompt
{
    const int RequestFailed = 1;

    static RatePromptGate Gate => QVGameManager.Instance.RateChecker;

    [DebugOption("Rate Testing", "ShowRatePopup")]
    public static void Show()
    {
        var isNative = Gate.IsFakeReviewPopupShownAndroid;
        Send("impression", stat => stat.type_2 = isNative ? "native" : "fake");
        if (!isNative)
        {
            Log.Info("[Rating] Instatiating fake review popup..");
            new RateGame(is2025: QVGameManager.Instance.GetExperimentValue(RateGame.Experiment) == 1).Open();
            return;
        }
        Log.Info("[Rating] Instatiating real review popup from Google");
        RatePromptGate.RatePopupCount++;
        Gate.AskLater();
        Log.Info("[Rating] Requesting a real Google Review popup...");
        ReviewService.RequestReviewFlow().ThenOnMain(LaunchReview);
    }

    public static void Send(string type, Action<PlayerStat>? fill = null)
    {
        var stat = new PlayerStat(useDefaultValues: true) { counter = StatConsts.COUNTER_RATE, type = type };
        fill?.Invoke(stat);
        stat.SendEvent(StatConsts.EVENT_RATING);
    }

    [DebugOption("Rate Testing")]
    static void ShowRateMarket()
    {
        var popup = new RateGame();
        popup.Open();
        popup.ShowRateMarket();
    }

    static void LaunchReview(Task request)
    {
        if (request.Exception?.InnerException is { } failure)
            Log.Info($"[Rating] Error spawning real Google Review popup: {failure.Message}");
        else
            new StoreReviewWindow().Open();
        Send("rated_native", stat => stat.grantBalance = request.IsFaulted ? RequestFailed : 0);
    }
}

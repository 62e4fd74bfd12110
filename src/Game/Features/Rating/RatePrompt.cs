/*
 * Decides which rating prompt the player gets and reports each step. ShowRatePopup opens the
 * game's own popup until a good rating has been recorded there, and from then on goes straight to
 * StartGoogleReview. That starts a coroutine which requests the review, waits until nothing new
 * holds the player's attention, and opens the store's review window. The events of both this class
 * and the popup go through Send.
 */
using System.Collections;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Rating.Screens;
using Kestrane.Services;

namespace Kestrane.Game.Features.Rating;

/// <summary>
/// Asks for a rating. The game's own popup comes first and leads unhappy players to a feedback form; after a good rating, every
/// prompt is the store's review.
/// </summary>
static class RatePrompt
{
    const int NoError = 0;
    const int RequestFailed = 1;

    static QVGameManager Manager => QVGameManager.Instance;

    [DebugOption("Rate Testing")]
    public static void ShowRatePopup()
    {
        // Counted before the choice, so prompts of both kinds count.
        RatePromptGate.RatePopupCount++;
        if (Manager.RateChecker.IsFakeReviewPopupShownAndroid)
        {
            StartGoogleReview();
            return;
        }

        SendRatingEvent(isFakePop: true);
        Log.Info("[Rating] Instatiating fake review popup..");
        // The value 1 gives the newer look, any other the older one.
        new RateGame(is2025: Manager.GetExperimentValue(RateGame.Experiment) == 1).Open();
    }

    /// <summary>
    /// The fill action runs after counter and type are set, so it can add fields or replace these;
    /// without it the event carries just the two.
    /// </summary>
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
        // Needs the window opened first, because it switches between panels that are built on
        // opening.
        popup.ShowRateMarket();
    }

    static void SendRatingEvent(bool isFakePop) => Send("impression", stat => stat.type_2 = isFakePop ? "fake" : "native");

    /// <summary>
    /// The stat's grantBalance field carries the error code here, not coins: 0 when the request was
    /// answered, 1 when it failed.
    /// </summary>
    static void SendRatingEventFromNativePopup(int errorCode) => Send("rated_native", stat => stat.grantBalance = errorCode);

    /// <param name="stars">What the player has just given in the game's own popup.</param>
    public static void StartGoogleReview(int stars = 0)
    {
        Log.Info("[Rating] Instatiating real review popup from Google");
        // Done before the request, so that it also takes effect when the store fails to answer it.
        Manager.RateChecker.AskLater();
        SendRatingEvent(isFakePop: false);
        Manager.RunCoroutine(RequestGoogleReview(stars));
    }

    static IEnumerator RequestGoogleReview(int stars)
    {
        Log.Info("[Rating] Requesting a real Google Review popup...");
        // Remembers what already held the player's attention, and the wait below lets that pass;
        // anything new holds the review back. RateGame is left out because it is still open when
        // it starts the review, so the wait also lasts until it has closed.
        object[] asked = [.. Attention.TakenBy.Where(by => by is not RateGame)];
        var request = ReviewService.RequestReviewFlow();
        yield return request;
        // A failure is reported and ends the coroutine; no review window opens and nothing is
        // tried again.
        if (request.Exception?.InnerException is { } failure)
        {
            Log.Info($"[Rating] Error spawning real Google Review popup: {failure.Message}");
            SendRatingEventFromNativePopup(RequestFailed);
            yield break;
        }

        Log.Info($"[Rating] Got review flow result: {request.Status}");
        SendRatingEventFromNativePopup(NoError);

        // The store may answer late, when the player is busy with something else.
        yield return Wait.Until(() => Attention.TakenBy.All(asked.Contains));
        LaunchGoogleReviewPrompt(stars);
    }

    static void LaunchGoogleReviewPrompt(int stars)
    {
        PopupQueue.OpenUnasked(() => new StoreReviewWindow(stars).Open());
        Manager.RateChecker.AskLater();
    }
}

using Kestrane.Game.Core.Manager;

namespace Kestrane.Game.Features.Rating.Screens;

/// <summary>
/// Takes the player's stars. Those who give many go on to the store's review; the others can say what they miss.
/// </summary>
sealed class RateGame : QVWindow
{
    const int LongestText = 200;

    Node mainPanel = null!;
    Node feedBackPanel = null!;
    StarRow stars = null!;
    PushButton acceptButton = null!;

    // Only its own buttons close it.
    public override bool CanNativeClose => false;

    protected override bool ClosesWhenTouchedBeside => false;

    static RatePromptGate Gate => QVGameManager.Instance.RateChecker;

    public override void OnAndroidBackButtonPressed()
    {
        Gate.AskLater();
        RatePrompt.Send("not_rated");
        Close(isRated: false);
    }

    protected override void OnCreated()
    {
        var card = Card("Do you like Kestrane?", (940, 760));
        mainPanel = card.Part("Question", Fill());
        mainPanel.Text("Your stars help others to find it.", Top(130), 46);
        stars = StarRow.Build(mainPanel, Top(260), _ => acceptButton.Interactable = true);
        acceptButton = mainPanel.Button(Skin.Gold, "Rate", Bottom(60), AcceptRating);
        acceptButton.Interactable = false;

        feedBackPanel = card.Part("Feedback", Fill());
        var text = feedBackPanel.Field("What would you like better?", Top(140), width: 820, lines: 4);
        feedBackPanel.Button(Skin.Violet, "Skip", Bottom(60, right: -215), () => EndFeedback("rated_skip", text.Text), 390);
        feedBackPanel.Button(Skin.Green, "Send", Bottom(60, right: 215), () => EndFeedback("rated_mail", text.Text), 390);
        feedBackPanel.Hide();
    }

    void AcceptRating()
    {
        var game = QVGameManager.Instance;
        Log.Info($"[Rating] : Fake rate popup got a rating of {stars.Count}");
        RatePrompt.Send("rated", stat =>
            (stat.score, stat.currentBalance) = (stars.Count, game.GetExperimentValue("showNewRatePopUpAndroid")));
        if (stars.Count < game.MinAcceptableRatingForFakePopup)
        {
            Gate.AskLater();
            mainPanel.Hide();
            feedBackPanel.Show();
            return;
        }
        Gate.SetFakeReviewPopupShownAndroid();
        game.ShowRatePopup();
        Close(isRated: true);
    }

    void EndFeedback(string type, string text)
    {
        RatePrompt.Send(type, stat => (stat.score, stat.end_state) = (stars.Count, text[..Math.Min(text.Length, LongestText)]));
        Close(isRated: false);
    }

    void Close(bool isRated)
    {
        QVPrefs.SetBool("isAppRated", isRated);
        CloseWindow();
    }
}

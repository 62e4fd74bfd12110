using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Pages;

namespace Kestrane.Game.Features.Rating.Screens;

/// <summary>
/// Takes the player's stars. Those who give many go on to the store's review; the others can say what they miss.
/// </summary>
/// <param name="is2025">Whether it has the newer look, in which the fox asks.</param>
sealed class RateGame(bool is2025 = false) : QVWindow
{
    public const string Experiment = "showNewRatePopUpAndroid";

    const string RemindKey = "remindRating";
    const int RemindRating = 5;
    const int LongestText = 200;

    Node mainPanel = null!;
    Node feedBackPanel = null!;
    Node ratingMarketPanel = null!;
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

    /// <summary>Offers the way to the store's page in place of the stars.</summary>
    public void ShowRateMarket()
    {
        mainPanel.Hide();
        ratingMarketPanel.Show();
    }

    protected override void OnCreated()
    {
        var portrait = is2025 ? 280 : 0;
        var whole = Card("Do you like Kestrane?", (940, 760 + portrait));
        if (is2025)
            whole.Picture("Avatars/Fox", Top(130), 260).Node.PopIn(0.1);
        var card = whole.Part("Panels", at => at.Fill(top: portrait));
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

        ratingMarketPanel = card.Part("Store", Fill());
        ratingMarketPanel.Text("Your stars help others to find it.", Top(130), 46);
        ratingMarketPanel.Picture("Icons/Star", Top(240), 220);
        ratingMarketPanel.Button(Skin.Violet, "Later", Bottom(60, right: -215), RateLater, 390);
        ratingMarketPanel.Button(Skin.Gold, "Rate", Bottom(60, right: 215), RateMarket, 390);
        ratingMarketPanel.Hide();
    }

    void RateMarket()
    {
        WebPages.Open(QVGameManager.Instance.GetGameRatingLink());
        Close(isRated: true);
    }

    void RateLater()
    {
        QVPrefs.Increment(RemindKey, RemindRating, defaultValue: RemindRating);
        CloseWindow();
    }

    void AcceptRating()
    {
        var game = QVGameManager.Instance;
        Log.Info($"[Rating] : Fake rate popup got a rating of {stars.Count}");
        RatePrompt.Send("rated", stat =>
            (stat.score, stat.currentBalance) = (stars.Count, game.GetExperimentValue(Experiment)));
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

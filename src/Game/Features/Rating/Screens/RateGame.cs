using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Pages;

namespace Kestrane.Game.Features.Rating.Screens;

/// <summary>Takes the player's stars. Those who give many are led to the game's page, the others can tell what they miss.</summary>
sealed class RateGame : QVWindow
{
    const int LongestText = 200;

    readonly List<Image> stars = [];
    Node mainPanel = null!;
    Node feedBackPanel = null!;
    PushButton acceptButton = null!;
    int ratedApp;

    protected override bool ClosesWhenTouchedBeside => false;

    public override void OnAndroidBackButtonPressed()
    {
        Send("not_rated");
        CloseWindow();
    }

    protected override void OnCreated()
    {
        var card = Card("Do you like Kestrane?", (940, 760));
        mainPanel = card.Part("Stars", Fill());
        mainPanel.Text("Your stars help others to find it.", Top(130), 46);
        for (var i = 1; i <= 5; i++)
            AddStar(i);
        acceptButton = mainPanel.Button(Skin.Gold, "Rate", Bottom(60), AcceptRating);
        feedBackPanel = card.Part("Feedback", Fill());
        var text = feedBackPanel.Field("What would you like better?", Top(140), width: 820, lines: 4);
        feedBackPanel.Button(Skin.Violet, "Skip", Bottom(60, right: -215), () => End("rated_skip", text.Text), 390);
        feedBackPanel.Button(Skin.Green, "Send", Bottom(60, right: 215), () => End("rated_mail", text.Text), 390);
        feedBackPanel.Hide();
        RateApplication(0);
    }

    void AddStar(int count)
    {
        var part = mainPanel.Part($"{count} stars", Top(240, right: 160 * (count - 3)), (150, 170));
        stars.Add(part.Picture("Icons/Star", Middle(), 150));
        Buttons.Pressable(part, stars[^1].Node, () => RateApplication(count));
    }

    void RateApplication(int count)
    {
        ratedApp = count;
        acceptButton.Interactable = count > 0;
        foreach (var (place, star) in stars.Index())
            star.Color = Palette.White.Fade(place < count ? 1 : 0.35f);
        if (count > 0)
            stars[count - 1].Node.Glitter();
    }

    void AcceptRating()
    {
        var game = QVGameManager.Instance;
        Send("rated", ratedApp);
        if (ratedApp < game.MinAcceptableRatingForFakePopup)
        {
            mainPanel.Hide();
            feedBackPanel.Show();
            return;
        }
        game.RateChecker.RegisterUserRated();
        QVPrefs.SetBool("isAppRated", true);
        CloseWindow();
        WebPages.Open(game.GetGameRatingLink());
    }

    void End(string type, string text)
    {
        Send(type, ratedApp, text.Length > LongestText ? text[..LongestText] : text);
        CloseWindow();
    }

    static void Send(string type, int score = 0, string? text = null) =>
        new PlayerStat(useDefaultValues: true) { counter = "rate_me", type = type, score = score, end_state = text }.SendEvent("Rating");
}

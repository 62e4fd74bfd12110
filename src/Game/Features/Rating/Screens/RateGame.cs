/*
 * Asks for stars and picks the next step by their number. OnCreated builds three panels on one
 * card and shows the question; SwitchTo puts the feedback form or the store panel in its place.
 * AcceptRating compares the stars with the game's threshold: enough of them start the store's
 * review and close the window, fewer lead to the form. The ways out through CloseWindow(bool) also
 * store whether the player rated.
 */
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Ui.Mascots;

namespace Kestrane.Game.Features.Rating.Screens;

/// <summary>
/// The game's own rating popup. Players who give many stars go on to the store's review; the others get a feedback form, which
/// nobody sees while the remote config's "minAcceptableRatingForFakePopup" is 1.
/// </summary>
/// <param name="is2025">Whether it has the newer look, in rose and with hearts.</param>
sealed class RateGame(bool is2025 = false) : QVWindow
{
    public const string Experiment = "showNewRatePopUpAndroid";

    const string RemindKey = "remindRating";
    const int RemindRating = 5;
    const int MaxFeedbackLength = 200;
    const float ButtonWidth = 415;
    const float ButtonShift = 222;

    static readonly CardLook rose = new(Palette.White, 0xFFFFE3EE, new(0xFFFF7FB0, 0xFFE23C7C, 0xFF9C1F55));
    /// <summary>
    /// Indexed by the number of stars from 0 to 5, so it needs six entries; the first is the mood
    /// before a choice.
    /// </summary>
    static readonly Mood[] moodByStars = [Mood.Hello, Mood.Sad, Mood.Worried, Mood.Curious, Mood.Happy, Mood.InLove];

    /// <summary>
    /// OnCreated fills these fields, so methods that switch panels or show stars must not run
    /// before the window is open.
    /// </summary>
    Mascot mascot = null!;
    Node mainPanel = null!;
    Node feedBackPanel = null!;
    Node ratingMarketPanel = null!;
    StarRow starRow = null!;
    PushButton acceptButton = null!;
    TextField userMessage = null!;
    /// <summary>
    /// The stars chosen last, and 0 until there is a choice.
    /// </summary>
    int ratedApp;

    // The back key does nothing: only its own buttons close it.
    public override bool CanNativeClose => false;

    protected override bool ClosesWhenTouchedBeside => false;

    static RatePromptGate Gate => QVGameManager.Instance.RateChecker;

    /// <summary>Called by the card's close button only.</summary>
    public override void OnAndroidBackButtonPressed() => ClosePopUp();

    /// <summary>Offers the store's page in place of the stars.</summary>
    public void ShowRateMarket() => SwitchTo(ratingMarketPanel, Mood.Happy);

    protected override void OnCreated()
    {
        var card = Card("Do you like Kestrane?", (960, 1090), look: is2025 ? rose : null);
        mascot = Mascot.OnPanel(card, moodByStars[0], Top(110), (860, 360));
        if (is2025)
            AddHearts(mascot.Node.Parent!);
        mainPanel = BuildQuestion(Panel("Question"));
        feedBackPanel = BuildFeedback(Panel("Feedback"));
        ratingMarketPanel = BuildMarket(Panel("Store"));
        feedBackPanel.Hide();
        ratingMarketPanel.Hide();
        // Comes last because it uses the star row, the button and the mascot. It sets the state
        // without stars, in which "Rate" is disabled.
        RateApplication(0);

        // The three panels fill the same space below the mascot, so two of them shown at once
        // would overlap.
        Node Panel(string name) => card.Part(name, at => at.Fill(top: 500));
    }

    static void AddHearts(Node panel)
    {
        panel.Picture("Icons/Heart", Middle(right: -290, up: 30), 130).Node.Rotation = 14;
        panel.Picture("Icons/LoveLetter", Middle(right: 290, up: 30), 150).Node.Rotation = -12;
    }

    Node BuildQuestion(Node panel)
    {
        panel.Text("How many stars do you give it?", Top(), 44);
        // The row calls RateApplication with the chosen stars, and that method tells the row which
        // ones to show.
        starRow = StarRow.Build(panel, Top(80), RateApplication);
        acceptButton = panel.Button(Skin.Gold, "Rate", Bottom(50), AcceptRating, height: 160);
        return panel;
    }

    Node BuildFeedback(Node panel)
    {
        userMessage = panel.Field("What could we do better?", Top(), width: 860, lines: 5);
        panel.Button(Skin.Violet, "Skip", Bottom(50, right: -ButtonShift), SkipMail, ButtonWidth, 160);
        panel.Button(Skin.Green, "Send", Bottom(50, right: ButtonShift), SendMail, ButtonWidth, 160);
        return panel;
    }

    Node BuildMarket(Node panel)
    {
        panel.AddStarArc(Top(10));
        panel.Text("How many stars do you give it?", Top(250), 44);
        panel.Button(Skin.Violet, "Later", Bottom(50, right: -ButtonShift), RateLater, ButtonWidth, 160);
        panel.Button(Skin.Gold, "Rate", Bottom(50, right: ButtonShift), RateMarket, ButtonWidth, 160).Guard();
        return panel;
    }

    /// <summary>
    /// Takes 0 to 5, since the number picks the mood. With 0 the button is disabled, so it cannot
    /// send an empty rating.
    /// </summary>
    void RateApplication(int stars)
    {
        ratedApp = stars;
        acceptButton.Interactable = stars > 0;
        starRow.Show(stars);
        mascot.React(moodByStars[stars]);
    }

    void AcceptRating()
    {
        var game = QVGameManager.Instance;
        RatePromptGate.PrintLogs($"Fake rate popup got a rating of {ratedApp}");
        // Sent before the choice below, so low ratings are reported too. The stat's currentBalance
        // carries the experiment's value here, not coins.
        RatePrompt.Send("rated", stat => (stat.score, stat.currentBalance) = (ratedApp, game.GetExperimentValue(Experiment)));
        // With a threshold of 4, a rating of 3 leads to the form and a rating of 4 to the store's
        // review.
        if (ratedApp < game.MinAcceptableRatingForFakePopup)
        {
            Gate.AskLater();
            ShowFeedBack();
            return;
        }

        RatePromptGate.PrintLogs($"Showing a real rate popup because ratedApp was {ratedApp}");
        // From now on ShowRatePopup skips this window and starts the store's review directly.
        Gate.SetFakeReviewPopupShownAndroid();
        // Called while this window is still open; the review waits until the next line has closed
        // it.
        RatePrompt.StartGoogleReview(ratedApp);
        CloseWindow(rated: true);
    }

    void ShowFeedBack()
    {
        SwitchTo(feedBackPanel, Mood.Curious);
        KeyFocus.Target = userMessage;
    }

    /// <summary>
    /// Hides the question and no other panel, so a switch has to start from there.
    /// </summary>
    void SwitchTo(Node panel, Mood mood)
    {
        mainPanel.Hide();
        panel.Show();
        mascot.React(mood);
    }

    void RateMarket()
    {
        WebPages.Open(QVGameManager.Instance.GetGameRatingLink());
        // The flag is stored as soon as the page is opened, whatever the player does there.
        CloseWindow(rated: true);
    }

    /// <summary>
    /// Closes without the bool, so the stored "isAppRated" stays as it was.
    /// </summary>
    void RateLater()
    {
        QVPrefs.Increment(RemindKey, RemindRating, defaultValue: RemindRating);
        CloseWindow();
    }

    /// <summary>
    /// The card's close button is there on each panel, so this event can also follow a low rating,
    /// when the form is left unanswered.
    /// </summary>
    void ClosePopUp()
    {
        Gate.AskLater();
        RatePrompt.Send("not_rated");
        CloseWindow(rated: false);
    }

    /// <summary>
    /// Text already typed is sent here too; the two buttons differ in the event's type and in the
    /// thanks.
    /// </summary>
    void SkipMail() => EndFeedback("rated_skip");

    void SendMail()
    {
        EndFeedback("rated_mail");
        ToastController.Send("Thank you!", 1.5);
    }

    /// <summary>
    /// Ends the form for both of its buttons. The text is cut to 200 characters, a shorter or empty
    /// one goes as it is, and the stars are sent again so that the text can be read beside them.
    /// </summary>
    void EndFeedback(string type)
    {
        var text = string.Concat(userMessage.Text.Take(MaxFeedbackLength));
        RatePrompt.Send(type, stat => (stat.score, stat.end_state) = (ratedApp, text));
        CloseWindow(rated: false);
    }

    /// <summary>
    /// Stores the answer before closing. False stands for the card's close button and for both ways
    /// out of the form.
    /// </summary>
    void CloseWindow(bool rated)
    {
        QVPrefs.SetBool("isAppRated", rated);
        CloseWindow();
    }
}

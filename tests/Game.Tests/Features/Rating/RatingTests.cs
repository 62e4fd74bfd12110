/*
 * Follows a player through the rating question, from stars to a feedback form or the store review,
 * and checks when the question may return. Tests reach the popup by finishing a level, by calling
 * ShowRatePopup or through a debug option. RateChecker then tells whether another prompt is
 * allowed, and IsAskedTwiceMore moves the game's day offset forward to test the pauses between
 * prompts.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;

namespace Kestrane.Game.Tests.Features.Rating;

public class RatingTests
{
    [Fact]
    public void Few_stars_lead_to_the_feedback_form_and_a_pause()
    {
        using var stage = WordStage.Start(
            level: 8, configuration: "\"minAcceptableRatingForFakePopup\": 4", popups: [PopupTurn.Rating]);
        stage.Solve().UntilSeen("Next").Seconds(0.5).Tap("Next");
        // Escape must leave the question open, since the next step still taps its Rate button.
        stage.UntilSeen("Do you like Kestrane?").Seconds(0.5).Press(Key.Escape).Seconds(0.5);
        stage.Tap("Rate").Tap("3 stars").Tap("Rate").Seconds(0.5).ReadsWell();
        // Three stars are below the configured minimum of 4, so the form appears. Of the 250 typed
        // characters, 200 reach the report.
        stage.Tap("What could we do better?").Type(new('a', 250)).Tap("Send").Seconds(0.5);
        Assert.Equal(["impression", "rated", "rated_mail"], Reports.Select(sent => sent.Field("type")));
        Assert.Equal(new string('a', 200), Reports.Last().Field("end_state"));
        Assert.True(stage.Seconds(1).Sees("Thank you!"));
        stage.UntilSeen("Level 10");

        Assert.False(QVGameManager.Instance.RateChecker.Check(9));
        IsAskedTwiceMore(stage, "Do you like Kestrane?", "Close");
    }

    [Fact]
    public void Four_stars_lead_to_the_store_review_which_then_replaces_the_popup_three_times()
    {
        using var stage = WordStage.Start(level: 8);
        QVGameManager.Instance.ShowRatePopup();
        stage.Seconds(0.5).Tap("4 stars").Tap("Rate").UntilSeen("Rate Kestrane").Seconds(0.5).Tap("Submit").Seconds(3);
        Assert.Equal(4, ReviewService.Stars);
        // From now on ShowRatePopup has to bring up the store review itself, hence the different
        // question and button.
        IsAskedTwiceMore(stage, "Rate Kestrane", "Not now");
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(1, "Close")]
    [InlineData(0, "Later")]
    public void Whoever_has_used_the_thumb_is_not_asked_again_when_they_go_on(int look, string answer)
    {
        using var stage = WordStage.Start(
            level: 12, configuration: $"\"Update2026V1\": {look}, \"IsRebranding\": {look}", popups: [PopupTurn.Rating]);
        // The stage allows the rating popup after this level, so reaching Level 14 without another
        // tap proves that the thumb has already settled the matter.
        stage.Solve().UntilSeen("Next").Seconds(6).Tap("ThumbUp").Seconds(0.7).Tap(answer).Seconds(0.7).Tap("Next");
        stage.UntilSeen("Level 14");
    }

    [Theory]
    [InlineData("Rate", true, 0)]
    [InlineData("Later", false, 10)]
    public void The_store_page_can_be_opened_or_put_off(string answer, bool isRated, int reminder)
    {
        using var stage = WordStage.Start(level: 8);
        // Single fails the test if the option is missing or exists twice.
        DebugOptions.Current.Single(option => option.Name == "ShowRateMarket").Run();
        stage.Seconds(0.5).Tap(answer).Seconds(0.5);
        Assert.Equal((isRated, reminder), (QVPrefs.GetBool("isAppRated"), QVPrefs.GetInt("remindRating")));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void An_experiment_chooses_the_newer_look(int variant, bool hasHearts)
    {
        // The spaces inside the triple quotes are needed: a quotation mark directly beside them
        // would be read as part of the delimiter.
        const string mapping = """ "experimentMapping": [{ "experiment": "Z", "stringname": "showNewRatePopUpAndroid" }] """;
        using var stage = WordStage.Start(level: 8, configuration: $"{mapping}, \"showNewRatePopUpAndroid\": {variant}");
        QVGameManager.Instance.ShowRatePopup();
        Assert.Equal(hasHearts, stage.Seconds(0.5).Sees("Heart"));
        stage.Tap("Close").Seconds(0.5);
        // Closing either look counts as an answer, so the basic check refuses at once.
        Assert.False(QVGameManager.Instance.RateChecker.BaseCheck());
    }

    /// <summary>
    /// Expects one prompt to have been shown already. Prompts 2 and 3 each become due after two
    /// more days; after another two days a fourth is refused. The popup must be answered in every
    /// round, or it would still be open when the next one is due.
    /// </summary>
    static void IsAskedTwiceMore(Stage stage, string question, string answer)
    {
        var game = QVGameManager.Instance;
        for (var prompt = 2; prompt <= 3; prompt++)
        {
            QVGameManager.AdvancingDays += 2;
            Assert.True(game.RateChecker.Check(9));
            game.ShowRatePopup();
            stage.UntilSeen(question).Seconds(0.5).Tap(answer).Seconds(0.5);
        }
        QVGameManager.AdvancingDays += 2;
        Assert.False(game.RateChecker.Check(9));
    }

    /// <summary>
    /// The query runs anew at each use, so it includes records sent since the last look.
    /// </summary>
    static IEnumerable<ServiceRecord> Reports => EventJournal.Recent.Where(sent => sent.Name == "Rating");
}

/*
 * Shows pages, credits, rating windows and reminders over a level that has run for a second. Over
 * supplies that start and takes the step that opens the screen; some of these steps go through
 * Use, which runs debug options by name.
 */
using Kestrane.Game.Core.Online.Notifications;
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Rating.Screens;

namespace Kestrane.Game.Testing.Screens;

static class ServiceScreens
{
    /// <summary>
    /// StartStage sets PrivacyPage to "Pages/Privacy" before the game begins, so the screen does
    /// not depend on a publisher's settings.
    /// </summary>
    static readonly GameScreen privacy = Over("Pages: privacy", _ => QVWeb.NavigateTo(Settings.Current.PrivacyPage));

    static readonly GameScreen credits = Over("Pages: credits", _ => Credits.Show());

    static readonly GameScreen updateNotes = Over("Pages: update notes", _ => Use("ShowUpdateNotes"));

    static readonly GameScreen rating = Over("Rating: stars", stage =>
    {
        QVGameManager.Instance.ShowRatePopup();
        stage.Seconds(0.3).Tap("4 stars");
    });

    /// <summary>
    /// Keeps the opening step given to Over but replaces the start, so that the configured minimum
    /// is 4 and the two stars tapped fall below it.
    /// </summary>
    static readonly GameScreen feedback = Over("Rating: feedback", stage =>
    {
        QVGameManager.Instance.ShowRatePopup();
        stage.Seconds(0.3).Tap("2 stars").Tap("Rate");
    }) with
    {
        Start = () => WordStage.Start(level: 7, configuration: "\"minAcceptableRatingForFakePopup\": 4").Seconds(1),
    };

    static readonly GameScreen rating2025 = Over("Rating: newer look", _ => new RateGame(is2025: true).Open());

    static readonly GameScreen market = Over("Rating: to the store", _ => Use("ShowRateMarket"));

    static readonly GameScreen review = Over("Rating: the store's review", _ => new StoreReviewWindow().Open());

    static readonly GameScreen reminder = Over("Reminders: banner", stage =>
    {
        stage.Game.Focus(false);
        NotificationsManager.Instance.ScheduleNotification(0, "Here is a clue!", "Try the word \"TEAM\"", "Hints");
    });

    static readonly GameScreen plan = Over("Reminders: plan", _ => Use("ShowPlannedReminders"));

    internal static GameScreen Over(string name, Action<Stage> open) =>
        new(name, () => WordStage.Start(level: 7).Seconds(1), open);

    /// <summary>
    /// Runs the options in the order given; Single throws if a name matches no option or more than
    /// one.
    /// </summary>
    internal static void Use(params string[] options)
    {
        foreach (var name in options)
            DebugOptions.Current.Single(option => option.Name == name).Run();
    }
}

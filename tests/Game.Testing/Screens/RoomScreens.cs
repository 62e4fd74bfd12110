/*
 * Shows the story's room and its popups at chosen points of progress. StoryStage.AtHome sets stars
 * and tasks but stays at home, for screens that show the way in; StoryStage.Start also enters the
 * room and skips episodes until it is at rest. Tasks are counted through all rooms, five a room,
 * so tasksDone decides both the room and what is left in it.
 */
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.Features.Story.Rooms.Popups;
using Kestrane.Game.Features.Story.Rooms.Screens;
using Kestrane.Game.Features.Story.Shell.Screens;
using Kestrane.Game.Features.Story.Shell.Tutorial;

namespace Kestrane.Game.Testing.Screens;

static class RoomScreens
{
    static readonly GameScreen room =
        new("Room", () => StoryStage.AtHome(stars: 2, tasksDone: 2, level: 40), stage => stage.EnterStory().SkipEpisodes());

    static readonly GameScreen title =
        new("Room: title", () => StoryStage.AtHome(), stage => stage.UntilSeen("Story").Seconds(0.5).Tap("Story"))
        {
            Seconds = 1.5,
        };

    /// <summary>
    /// Start has skipped the tutorial, so it is reset here once the room is at rest.
    /// </summary>
    static readonly GameScreen firstVisit =
        new("Room: first visit", () => StoryStage.Start(), _ => TutorialProgress.ResetTutorial());

    static readonly GameScreen renovation =
        new("Room: renovation", () => StoryStage.Start(stars: 1), _ => RoomUI.Instance!.RenovateNextTask())
        {
            Seconds = 1,
        };

    /// <summary>
    /// With 17 tasks done, AtHome goes through 17 / 5 + 1 = 4 rooms; the fourth has 17 - 15 = 2
    /// done, so its third task comes next.
    /// </summary>
    static readonly GameScreen renovated =
        new("Room: renovated", () => StoryStage.Start(stars: 10, tasksDone: 17), _ => RoomUI.Instance!.RenovateNextTask())
        {
            Seconds = 1.65,
        };

    static readonly GameScreen chapter = new("Room: chapter", () => StoryStage.Start(tasksDone: 4, level: 40), stage =>
    {
        RoomManager.Instance.UnlockRoom("kitchen");
        // Stops as soon as the chapter's title is seen; SkipEpisodes would go on until the room is
        // at rest.
        stage.SkipEpisodesUntil(() => stage.Sees("Chapter 2"));
    });

    static readonly GameScreen tasks =
        new("Room: tasks", () => StoryStage.Start(stars: 6, tasksDone: 12), stage => stage.Tap("Area"));

    static readonly GameScreen allTasks =
        new("Room: tasks, all at once", () => StoryStage.Start(stars: 60, tasksDone: 21), stage => stage.Tap("Area"));

    static readonly GameScreen noStars = Window("Room: not enough stars", () => new NotEnoughStarsPopup(() => { }));
    static readonly GameScreen complete =
        Window("Room: complete", () => new RoomCompleteOverlay(RoomUI.Instance!.GetCurrentRoom()!, "More rooms coming soon..."));

    static readonly GameScreen late = new("Room: late in the story", () => StoryStage.AtHome(stars: 20, tasksDone: 24, level: 95),
        stage => stage.EnterStory().SkipEpisodes());
    static readonly GameScreen shop = Window("Room: shop", () => new ShopUI());
    static readonly GameScreen noAds = Window("Room: no ads", () => new NoAdsPopup());
    static readonly GameScreen settings = Window("Room: settings", () => new StoryModeSettingsUI());

    static readonly GameScreen offer =
        new("Room: complete at once", () => StoryStage.Start(stars: 60, tasksDone: 16), stage => stage.Tap("Play")
            .UntilSeen("Picture"));

    static readonly GameScreen boosters = new("Room: boosters", () => StoryStage.Start(tasksDone: 8, level: 12), stage =>
        stage.Tap("Play").Seconds(0.5).Tap("Head Start"));

    static readonly GameScreen noLives = new("Room: no lives", () => StoryStage.Start(), stage =>
    {
        // Ends only when UseLife has brought HasLives to false, so the tap on Play meets a player
        // without lives.
        while (LifeManager.Instance.HasLives)
            LifeManager.Instance.UseLife();
        stage.Tap("Play");
    });

    /// <summary>
    /// Takes a function because the window must be built after the start: the one for a complete
    /// room reads the current room from RoomUI.Instance.
    /// </summary>
    internal static GameScreen Window(string name, Func<QVWindow> window) =>
        new(name, () => StoryStage.Start(tasksDone: 4), _ => window().Open());
}

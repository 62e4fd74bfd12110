/*
 * Describes the home screen, the win screens and the booster help. The win screens mostly end a
 * level inside Start, through Solved or SolvedDaily, and their opening step only waits for "Next",
 * so Seconds counts from that button. Other helpers prepare the classic look, a nearly won run or
 * a replayed level. Home screens are reached by tapping "Back" in a level.
 */
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.SurvivalRun;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Help;

namespace Kestrane.Game.Testing.Screens;

static class HomeScreens
{
    static readonly GameScreen first = new("Home: new player", () => WordStage.Start(level: 1), stage => stage.Tap("Back"));

    // Eleven weeks on, a season of the pass is under way.
    static readonly GameScreen home = new(
        "Home: all entries",
        () => WordStage.Start(level: 42).ShiftDays(77).Restart().UntilSeen("Back").Seconds(1),
        stage => stage.Tap("Back"));

    static readonly GameScreen midway = new(
        "Home: level 20", () => WordStage.Start(level: 19).ShiftDays(2).Restart().UntilSeen("Back"), stage => stage.Tap("Back"));

    /// <summary>
    /// Solves without the extra words that Solved would trace first.
    /// </summary>
    static readonly GameScreen firstWin = new("Win: early", () => WordStage.Start(level: 1).Solve().Seconds(0.3), Open)
    {
        Seconds = 4,
    };

    static readonly GameScreen win =
        new("Win: level", () => Solved(WordStage.StartWithAds(level: 60).ShiftDays(77)), Open) { Seconds = 8 };

    static readonly GameScreen daily = new("Win: daily puzzle", () => SolvedDaily(WordStage.Start(level: 5)), Open) { Seconds = 4 };
    static readonly GameScreen set = new("Win: set", () => Solved(WordStage.Start(level: 9)), Open) { Seconds = 3.5 };

    static readonly GameScreen story = new("Win: story level", () => Solved(StoryStage.Start(level: 15).StartLevel()), Open)
    {
        Seconds = 4,
    };

    static readonly GameScreen run = new("Win: a won run", () => Solved(WonRun()), Open) { Seconds = 4 };

    /// <summary>
    /// Solving happens in the opening step here, so the whole passage from the last word to the win
    /// screen belongs to it.
    /// </summary>
    static readonly GameScreen events = new(
        "Win: cup and run",
        () => EventStage.Start(level: 42).AdvanceTo(DayOfWeek.Saturday, TimeSpan.FromHours(12))
            .InCup().InRun(0).Tap("Play").Seconds(1),
        stage => stage.Solve().UntilSeen("Next"))
    { Seconds = 6 };

    /// <summary>
    /// Relies on Solved having traced extra words, and the two more seconds let the win screen come
    /// up before the tap.
    /// </summary>
    static readonly GameScreen words = new(
        "Win: found words", () => Solved(WordStage.Start(level: 300)).Seconds(2), stage => stage.Tap("Found words"));

    static readonly GameScreen classic = new("Win: classic", () => Solved(ClassicLook()), Open);

    static readonly GameScreen classicDaily =
        new("Win: classic daily puzzle", () => SolvedDaily(ClassicLook()), Open);

    static readonly GameScreen classicInterface = new(
        "Win: classic interface", () => Solved(WordStage.StartWithAds(12, configuration: "\"Update2026V1\": 0")), Open);

    static readonly GameScreen replay = new("Win: replayed level", Replayed, Open);

    /// <summary>
    /// Waits for a rewarded ad before solving, so that one is ready when the win screen is built.
    /// </summary>
    static readonly GameScreen classicWithAd = new(
        "Win: classic with an ad", () => Solved(ClassicLook().Until(() => GameAdManager.Instance.IsRewardedLoaded)), Open);

    static readonly GameScreen tutorial = new("Booster: tutorial", () => WordStage.Start(level: 21), Introduce);

    static readonly GameScreen spotlight = new("Booster: spotlight", () => WordStage.Start(level: 21), stage =>
    {
        Introduce(stage);
        // Half a second lets the introduction appear before its button is tapped.
        stage.Seconds(0.5).Tap("Try it");
    });

    static readonly GameScreen pick = new("Booster: pick a cell", () => WordStage.Start(level: 21), stage => stage.Tap("Hand"));

    /// <summary>A player of the classic interface who has kept the old look.</summary>
    public static Stage ClassicLook()
    {
        var stage = WordStage.Start(level: 12, configuration: "\"Update2026V1\": 0, \"IsRebranding\": 0");
        QVGameManager.Instance.StopAskingForNewTheme();
        // The restart comes after the choice of theme, so the game comes up anew with it. A stage
        // started with level 12 shows "Level 13", the next one to play.
        return stage.Restart().UntilSeen("Level 13").Frames();
    }

    static Stage Solved(Stage stage)
    {
        // Traces up to two valid extra words before solving, as the level takes no more words once
        // it is won. Fewer are fine, since Take stops at the end of the list.
        foreach (var extra in GameLevel.Split(WordRegion.Instance.GameLevel.validWords).Take(2))
            stage.Trace(extra.ToUpperInvariant());
        return stage.Solve().Seconds(0.3);
    }

    /// <summary>
    /// Enters the run one win short of the number required, so the level solved next is the one
    /// that wins it.
    /// </summary>
    static Stage WonRun() =>
        EventStage.Start(level: 42).InRun(won: SurvivalRunManager.LevelsRequired - 1).Tap("Play").Seconds(1);

    static Stage Replayed()
    {
        var stage = WordStage.Start(level: 12);
        CUtils.LoadScene(SceneIndex.LevelMap);
        // With level 12 reached, 11 is already behind the player, which makes this a replay.
        return stage.Seconds(1).Tap("11").UntilSeen("Level 11").Seconds(1).Solve().Seconds(0.3);
    }

    static Stage SolvedDaily(Stage stage)
    {
        // Calls the icon's handler directly; the pauses let first the calendar and then the puzzle
        // load.
        MainController.Instance.OnDailyChallengeIconClick();
        return stage.Seconds(1).Tap("Play").Seconds(2).Solve().Seconds(0.3);
    }

    static void Open(Stage stage) => stage.UntilSeen("Next");

    /// <summary>
    /// The dialog needs the button itself, so this looks upwards from the element named "Hand" to
    /// the Button that holds it.
    /// </summary>
    static void Introduce(Stage stage) =>
        BoostersFtueDialog.OpenBoostersFtue(BoosterType.Hand, stage.Element("Hand").GetAbove<Button>());
}

/*
 * Describes screens as GameScreen values, each with a name, a way to start a stage and an action
 * that opens the screen on it. Both are passed as delegates, so building the list starts no game
 * and opens nothing. The helpers at the end give related screens a common start and a prefix for
 * their names, and After prepares a game in which an option has already been used.
 */
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Dormant.Core.Play.Difficulty;
using Kestrane.Game.Dormant.Features.DailyChallenge;
using Kestrane.Game.Dormant.Features.Events.Cards.Screens;
using Kestrane.Game.Dormant.Features.Events.Cards.Screens.Packs;
using Kestrane.Game.Dormant.Features.Events.SeasonPass;
using Kestrane.Game.Dormant.Features.Events.SeasonPass.Screens;
using Kestrane.Game.Dormant.Features.Rush.Screens;
using Kestrane.Game.Dormant.Features.Story.Rooms.Popups;
using Kestrane.Game.Dormant.Ui.Windows;
using Kestrane.Game.Dormant.WordGame.Help;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Testing.Screens;
using Kestrane.Game.Testing.Screens.Events;

namespace Kestrane.Game.Testing.Dormant;

/// <summary>The screens that the game itself never shows.</summary>
static class SleepingScreens
{
    static readonly GameScreen ranking = Daily("month ranking", RankingOptions.ShowMonthRanking);
    static readonly GameScreen scores = Daily("best scores", RankingOptions.ShowBestScores);

    static readonly GameScreen exit = DialogScreens.Dialog("exit", DialogType.AndroidExitGameConfirmation);
    static readonly GameScreen quit = DialogScreens.Dialog("quit", DialogType.QuitGame);
    static readonly GameScreen oneMore = DialogScreens.Dialog("one more level", DialogType.PromoteQuit);
    static readonly GameScreen lastLevel = DialogScreens.Dialog("last level", DialogType.EndGame);
    static readonly GameScreen reminders = DialogScreens.Dialog("allow reminders", DialogType.NotificationPermission);
    static readonly GameScreen rate = DialogScreens.Dialog("rate", DialogType.RateGame);
    /// <summary>
    /// The date is fixed here, as are the date and time below, so that the pickers open on the same
    /// values whatever day the tests run.
    /// </summary>
    static readonly GameScreen day = DialogScreens.Over("day", _ => new DatePicker(new(2026, 3, 2)).Open());
    static readonly GameScreen time = DialogScreens.Over("time", _ => new TimePicker(new(2026, 3, 2, 18, 30, 0)).Open());

    /// <summary>
    /// The copy keeps the name, start and action that CardScreens gives and changes just the
    /// seconds.
    /// </summary>
    static readonly GameScreen pack =
        CardScreens.Of("simple opening", _ => PackOpeningUI.OpenPackOnSimpleScreen()) with { Seconds = 8 };

    static readonly GameScreen cards = CardScreens.Of("list", _ => new CollectionMainUI().Open());
    static readonly GameScreen cardSet = CardScreens.Of("listed set", _ => new CollectionSetScreen(10).Open());

    static readonly GameScreen summary = Pass("summary", () => new BattlePassSimplePopup().Open());
    static readonly GameScreen shared = Pass("shared screen", () => new BattlePassController().Open());
    static readonly GameScreen newSeason = Pass("new season", () => new BattlePassNewSeasonPopup().Open());

    /// <summary>
    /// The configuration belongs to the running game, so it is changed inside the action, when the
    /// stage has started and Config is there. The limit is set before the popup is made.
    /// </summary>
    static readonly GameScreen framework = Pass("framework screen", () =>
    {
        BattlePassManager.Config!.dailyKeyLimit = 50;
        new BattlePassPopup().Open();
    });

    /// <summary>
    /// The product is configured first, so that it is in place when the popup is created and
    /// opened.
    /// </summary>
    static readonly GameScreen offer = Pass("shared offer", () =>
    {
        BattlePassIapConfig.Configure(KestraneBattlePassBridge.ProductId);
        new BattlePassPurchasePopup().Open();
    });

    /// <summary>
    /// The popup is given no stage; it opens in the game that the start at level 40 has left
    /// running.
    /// </summary>
    static readonly GameScreen confirm = new(
        "Booster: confirm", () => WordStage.Start(level: 40), _ => BoosterConfirmPopup.Show(BoosterType.Wand, 720, null, null));

    /// <summary>
    /// This warning is not opened directly but brought up by giving up a rated game.
    /// </summary>
    static readonly GameScreen rating = new(
        "Difficulty: loss warning", () => WordStage.Start(level: 12), _ => TrialDifficultyController.GiveUpRatedGame());

    /// <summary>
    /// The popup is passed as a factory, so it is made when the screen is opened and not along with
    /// this field.
    /// </summary>
    static readonly GameScreen reward = RoomScreens.Window("Room: area reward", () => new AreaRewardPopup()) with { Seconds = 4 };
    static readonly GameScreen rush = new("Rush: popup", RushScreens.Start, _ => RushModePopup.ShowPopup());

    /// <summary>
    /// Options are named by text, so the compiler does not notice when one is renamed.
    /// </summary>
    static readonly GameScreen promotion = Option("Another game of ours", "ShowPromoteDialog");
    static readonly GameScreen tracking = Option("Tracking prompt", "ShowTrackingPrompt");
    /// <summary>
    /// This uses the same option as the achievements below; what differs is the game it is used in.
    /// </summary>
    static readonly GameScreen signIn = Option("Achievements: signing in", "ShowAchievements");

    static readonly GameScreen achievements = Option("Achievements", "ShowAchievements") with
    {
        Start = () => After("AddTrialAchievements").Seconds(20), // Until the toasts for the first one have gone.
    };

    /// <summary>
    /// Scores have to be recorded before the screen opens. The action then waits for "10" to be
    /// seen, so the screen counts as open once its figures are there.
    /// </summary>
    static readonly GameScreen statistics = new("Statistics", () => After("RecordTenScores"), stage =>
    {
        ServiceScreens.Use("ShowStatistics");
        stage.UntilSeen("10");
    });

    /// <summary>
    /// The start is passed as a method and not called here, so each use of the screen can have a
    /// new stage.
    /// </summary>
    static GameScreen Daily(string name, Action open) => new($"Daily: {name}", DailyChallengeScreens.Start, _ => open());

    /// <summary>
    /// All pass screens share one start, and anything a screen needs beyond it goes into its own
    /// action.
    /// </summary>
    static GameScreen Pass(string name, Action open) => new($"Pass: {name}", SeasonPassScreens.Climbing, _ => open());

    /// <summary>
    /// The start is left to ServiceScreens; a screen that needs another one replaces it, as the
    /// achievements do.
    /// </summary>
    static GameScreen Option(string name, string option) => ServiceScreens.Over(name, _ => ServiceScreens.Use(option));

    /// <summary>
    /// Serves as a start for screens that need something to show. The game runs for a second before
    /// the option is used, and the stage is returned so that a caller can let more time pass.
    /// </summary>
    static Stage After(string option)
    {
        var stage = WordStage.Start(level: 7).Seconds(1);
        ServiceScreens.Use(option);
        return stage;
    }
}

/*
 * Checks that windows which fall due together come one by one, in a fixed order, and that Escape
 * closes only the one on top. Each test builds a state in which several are due, mostly by moving
 * the clock or by limiting PopupQueue to certain turns, and then compares Windows with the
 * expected names. WithEverythingDue makes almost all of them due at once. EscapeFromAll closes
 * them in turn, notes the order in which they came and fails if two are ever open together.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Online.Pages.UpdateNotes;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.Features.DailyCheckIn;
using Kestrane.Game.Features.Events.Cup;
using Kestrane.Game.Features.Events.Cup.Host;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.PiggyBank;
using Kestrane.Game.Features.Story.Playback;
using Kestrane.Game.Features.Story.Rooms.Screens;
using Kestrane.Game.Features.Story.Shell.Tutorial;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.Tests.App;

public class OneThingAtATimeTests
{
    /// <summary>
    /// The key must equal the version passed to CheckAndShow in WithEverythingDue, or there are no
    /// notes to show.
    /// </summary>
    const string Notes = """{ "3.1": { "summary": "More words" } }""";

    // The pass turns a day later, the album two.
    static readonly DateTimeOffset lastDayOfSeason = new(2026, 5, 13, 12, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Class names of the open windows, from the lowest to the one on top, read anew at each use.
    /// </summary>
    static string[] Windows => [.. QVModal.OpenModals.Select(window => window.GetType().Name)];

    [Fact]
    public void All_that_is_due_after_a_win_comes_one_after_the_other()
    {
        using var stage = WithEverythingDue();

        // Twelve seconds give anything that is due the time to open over the win, which must stay
        // alone until "Next".
        stage.Solve().UntilSeen("Level Complete").Seconds(12);
        Assert.Equal(["WinDialogRebranded"], Windows);
        stage.Tap("Next").UntilSeen("Do you like Kestrane?");
        Assert.Equal(["RateGame"], Windows);

        // The rating prompt wants an answer, and keeps the key from what lies below it.
        stage.Seconds(1).Press(Key.Escape).Seconds(1);
        Assert.Equal(["RateGame"], Windows);

        stage.Tap("Close").UntilSeen("Level 42");
        // The order matters in these lists, as it is the order in which the windows came.
        string[] beforeLevel = ["PiggyBankDialog2026", "MissedRewardsPopup", "RewardPopup", "StarterPackDialog2026"];
        Assert.Equal(beforeLevel, EscapeFromAll(stage));
        Assert.True(MainController.Instance.IsPlaying);

        // No window is left to close, so this Escape leaves the level for home, where the second
        // group is due.
        stage.Press(Key.Escape);
        string[] atHome = ["PageWindow", "CollectionEventPopup", "OpenCardPackController"];
        Assert.Equal(atHome, EscapeFromAll(stage));
        Assert.True(MainController.Instance.IsOnHomeScreen);
        // The check-in is not among those that came by themselves at home; it comes with the tap
        // on "Play".
        Assert.Equal(["DailyCheckInDialog"], EscapeFromAll(stage.Tap("Play")));
        Assert.False(stage.Host.IsMinimized);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void The_days_puzzle_is_offered_after_all_else_that_is_due_at_the_start()
    {
        using var stage = WordStage.Start(level: 40, popups: [PopupTurn.EventResult, PopupTurn.Calendar], atHome: true);
        stage.Clock.SetDate(lastDayOfSeason);
        stage.Restart().UntilSeen("Cards").Seconds(2);
        // Clears what is due on the last day itself, so that only what follows from the change of
        // season is left for the second start.
        EscapeFromAll(stage);
        // Earned on the season's last day and not claimed, so the start two days later has missed
        // rewards to show.
        KestraneBattlePassBridge.AddWordsCompleted(15);
        stage.Clock.SetDate(lastDayOfSeason.AddDays(2));

        stage.Restart().UntilSeen("Level 41");

        Assert.Equal(["MissedRewardsPopup", "DailyChallengeDialog"], EscapeFromAll(stage));
    }

    [Fact]
    public void A_daily_win_its_milestone_the_rating_and_the_stores_review_follow_each_other()
    {
        using var stage = WordStage.Start(level: 12, popups: [PopupTurn.Rating]).ShiftDays(20).Frames();
        // The win below is then the tenth, which brings the milestone.
        DailyChallengeOptions.DaysWon = 9;
        MainController.Instance.OnDailyChallengeIconClick();
        stage.Seconds(1).Tap("Play").Seconds(2).Solve();

        (string Window, string[] Taps)[] turns =
        [
            ("WinDialogRebranded", ["Next"]),
            ("MilestoneWindow", ["OK"]),
            ("RateGame", ["5 stars", "Rate"]),
            ("StoreReviewWindow", ["Not now"]),
        ];
        foreach (var (window, taps) in turns)
        {
            // Each window must be alone when it comes and still alone six seconds later, so that
            // the next one neither covers it nor comes before its taps.
            stage.Until(() => Windows.Contains(window));
            Assert.Equal([window], Windows);
            stage.Seconds(6);
            Assert.Equal([window], Windows);
            Array.ForEach(taps, button => stage.Tap(button));
        }

        stage.Until(() => MainController.Instance.IsOnHomeScreen);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_tap_on_the_bank_right_after_Next_does_not_hold_up_the_rating_or_the_next_level()
    {
        using var stage = WordStage.Start(level: 12, popups: [PopupTurn.Rating]);
        // The bank is tapped while the win is closing, and its window must not take the turn of
        // the rating.
        stage.Solve().UntilSeen("Next").Seconds(6).Tap("Next").Tap("Bank").Seconds(2);
        Assert.Equal(["RateGame"], Windows);
        // Level 12 is shown as 13, so the next one reads 14.
        stage.Tap("Close").UntilSeen("Level 14");
    }

    [Fact]
    public void The_check_in_waits_until_the_news_of_a_lost_cup_has_gone()
    {
        const string news = "The cup is over";
        using var stage = WordStage.Start(level: 42, atHome: true).InCup();
        // The 25 hours pass inside the level, so the cup ends where its news cannot be shown yet.
        stage.Tap("Play").Seconds(1).Pass(TimeSpan.FromHours(25)).Solve().UntilSeen("Next").Seconds(1).Tap("Next");
        stage.UntilSeen("Level 44").Seconds(1);
        // Allowed only now, so that neither window can open before the player goes home.
        PopupQueue.AllowOnly(PopupTurn.EventResult, PopupTurn.CheckIn);
        stage.Tap("Back").Until(() => stage.FindText(news) is not null).Tap("Play");
        stage.Until(() => Windows is ["DailyCheckInDialog"]);
        Assert.Null(stage.FindText(news));
    }

    [Fact]
    public void A_bank_that_is_broken_after_a_win_is_celebrated_before_the_win_comes_back()
    {
        using var stage = WordStage.Start(level: 12);
        stage.Solve().UntilSeen("Next").Seconds(6).Tap("Bank").Seconds(1).Tap("$2.99").Seconds(0.5).Tap("Take");
        stage.UntilSeen("CONTINUE").Seconds(1);
        Assert.Equal(["PiggyBreakWindow"], Windows);
        stage.Press(Key.Escape).Seconds(1);
        // The win was only set aside while the broken bank was shown, and must return when that is
        // closed.
        Assert.Equal(["WinDialogRebranded"], Windows);
    }

    [Fact]
    public void The_win_stays_below_a_jigsaw_whose_instructions_are_opened_and_closed()
    {
        using var stage = JigsawStage.Start().Solve().UntilSeen("Next").Seconds(6);
        // Escape has to close the instructions alone, leaving the jigsaw on top and the win below
        // it.
        stage.OpenJigsaw().Tap("Info").Seconds(1).Press(Key.Escape).Seconds(1);
        Assert.Equal(["WinDialogRebranded", "JigsawPuzzlePopup"], Windows);
    }

    [Fact]
    public void A_cup_that_ends_in_the_room_waits_for_the_renovation_and_its_episode()
    {
        using var stage = StoryStage.AtHome(stars: 60, level: 36, popups: [PopupTurn.EventResult])
            .InCup().EnterStory().SkipEpisodes();
        KestraneCupMode.OnWordsCompleted(99);
        // Begins the renovation, whose episode must be playing when the cup runs out 61 minutes
        // on.
        RoomUI.Instance!.OnCompleteRoomConfirmed();

        stage.Pass(TimeSpan.FromMinutes(61)).Until(() => StoryManager.Instance.IsEpisodePlaying).Seconds(2);
        Assert.Empty(Windows);
        // The reward must still be unclaimed here, or it would have been given without the player
        // seeing it.
        Assert.False(CupModeUserData.RewardClaimed);

        stage.SkipEpisodesUntil(() => stage.Sees("Tap to Claim")).Seconds(0.5).Tap("Tap to Claim");
        stage.SkipEpisodesUntil(() => stage.Sees("Cup Reward!"));
    }

    [Fact]
    public void The_rating_prompt_does_not_open_behind_an_ad()
    {
        using var stage = WordStage.StartWithAds(level: 60);
        // Only the rating may come, so any window besides the win would be the prompt.
        PopupQueue.AllowOnly(PopupTurn.Rating);

        stage.Solve().UntilSeen("Watch an ad").Seconds(0.5).Tap("Watch an ad").Seconds(8);

        Assert.True(stage.Sees("Close ad"));
        Assert.Equal(["WinDialogRebranded"], Windows);
    }

    [Fact]
    public void Escape_closes_a_chests_bubble_and_then_its_window()
    {
        using var stage = PassStage.Start().OpenPass().Tap("Premium reward 5").Seconds(0.5);
        Assert.NotNull(Find.First<ChestContentTooltip>());

        stage.Press(Key.Escape).Seconds(0.5);
        Assert.Null(Find.First<ChestContentTooltip>());
        // The bubble is no window of its own: the first Escape takes only the bubble, and the pass
        // stays open.
        Assert.Equal(["PremiumPassDialog"], Windows);

        stage.Press(Key.Escape).Seconds(0.5);
        Assert.Empty(Windows);
    }

    [Fact]
    public void A_chests_bubble_at_home_takes_the_back_key_but_holds_up_no_popup()
    {
        using var stage = WordStage.Start(level: 12, popups: [PopupTurn.Gift], atHome: true).Tap("Set").Seconds(0.5);
        Assert.NotNull(Find.First<ChestContentTooltip>());
        stage.Press(Key.Escape).Seconds(0.5);
        Assert.Null(Find.First<ChestContentTooltip>());
        // Escape on the bare home screen can minimise the game, so this shows that the bubble took
        // the key.
        Assert.False(stage.Host.IsMinimized);

        // Opens the bubble again, so that it is in view when the popup is queued.
        stage.Tap("Set").Seconds(0.5);
        PopupQueue.Add(PopupTurn.Gift, static () => Popups.OutdatedContent());
        Assert.True(stage.Seconds(0.5).Sees("Outdated Assets"));
    }

    /// <summary>In a level that was begun two days ago, in the last season of both pass and album.</summary>
    static Stage WithEverythingDue()
    {
        var stage = WordStage.Start(level: 40, atHome: true);
        stage.Clock.SetDate(lastDayOfSeason);
        stage.Restart().UntilSeen("Cards").Seconds(2).InCup().Tap("Play").Seconds(1);
        // Tutorials and the introductions of boosters are marked as done, so that they add no
        // windows to the expected lists.
        TutorialProgress.SkipTutorial();
        Array.ForEach(Enum.GetValues<BoosterType>(), BoosterPrefs.SetBoosterFtueSeen);
        KestraneCupMode.OnWordsCompleted(99);
        KestraneBattlePassBridge.AddWordsCompleted(15);
        // One short of full, so that solving the level fills the bank and brings its window.
        PiggyBankPrefs.Balance = PiggyBankManager.GetCapacity() - 1;
        DailyCheckInManager.Initialize();
        QVGameManager.Instance.ShownStarterPack = false;
        // Two days carry the game past the end of the pass, the album and the cup while the level
        // stays open.
        stage.Pass(TimeSpan.FromDays(2));

        // The turns are opened last, so that nothing comes up while the state is being prepared.
        PopupQueue.AllowOnly(Enum.GetValues<PopupTurn>());
        // Asks for the notes when the level is completed, so that they join the queue along with
        // the rest.
        WordRegion.OnComplete.Add(() => UpdateNotesController.CheckAndShow(Notes, "3.1"));
        return stage;
    }

    /// <summary>Looks at each window for some seconds before pressing Escape, until none has come for as long.</summary>
    static List<string> EscapeFromAll(Stage stage)
    {
        var seen = new List<QVModal>();
        // The bound keeps a window that does not close from holding the test for ever.
        for (var presses = 0; presses < 20; presses++)
        {
            // Up to 240 frames are watched for each press, so a window that comes after a pause is
            // still seen.
            for (var frame = 0; frame < 4 * 60; frame++)
            {
                stage.Frames();
                // Checked at each frame, so that two windows open together for only a moment fail
                // as well.
                Assert.True(Windows.Length <= 1, string.Join(" is below ", Windows));
                // ToList is needed because Except reads the list that AddRange is filling. Windows
                // are kept as objects, so two of the same class are both counted.
                seen.AddRange(QVModal.OpenModals.Except(seen).ToList());
            }
            if (Windows is [])
                break;
            stage.Press(Key.Escape);
        }
        return seen.ConvertAll(window => window.GetType().Name);
    }
}

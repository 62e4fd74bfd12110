/*
 * Follows a won level from its last word over the end screen to the next level, and checks what is
 * paid, shown and stored on the way. A test typically starts a stage, solves the level, waits for
 * "Next" and leaves, then compares the balance and the unlocked level with what the screen told.
 * The stored balance can run ahead of the shown one, so the waits between the steps decide which
 * state is seen. Restart and Kill check what outlasts the game, while Recorder and PlainLevel
 * supply a feature and a kind of level with known behaviour.
 */
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Play.Progress.Packs;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.PiggyBank;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Definitions;
using Kestrane.Game.WordGame.Home;
using Kestrane.Game.WordGame.LevelEnd;
using Kestrane.Services;

namespace Kestrane.Game.Tests.WordGame;

public class LevelEndTests
{
    /// <summary>
    /// Searches again on each read and needs an open WinDialogRebranded, so it must not be read
    /// after the screen has gone.
    /// </summary>
    static Counter Balance => Find.Below<Counter>(Find.First<WinDialogRebranded>()!.Node).First();

    [Theory]
    [InlineData("twice")]
    [InlineData("back key")]
    public void Whoever_wins_gets_their_coins_once_and_the_next_level(string leaving)
    {
        // Levels count from 0 here and from 1 in the titles: level 5 is played as "Level 6", and
        // winning it leads to "Level 7".
        using var stage = WordStage.Start(level: 5);
        stage.Solve();
        Assert.False(stage.Seconds(0.9).Sees("Next"));
        stage.Seconds(0.5);
        // Even 1.4 seconds after the last word the level's coins are not in the balance; they come
        // with leaving.
        Assert.Equal(480, CurrencyController.GetBalance());

        // Leaving is asked for twice in a row. Two payments of at least 8 coins would add 16 or
        // more, which the upper bound of 15 below would catch.
        if (leaving == "twice")
            stage.Tap("Next").Tap("Next");
        else
            stage.Press(Key.Escape).Press(Key.Escape);
        stage.UntilSeen("Level 7").Seconds(1);
        Assert.InRange(CurrencyController.GetBalance(), 480 + 8, 480 + 15);
        Assert.Contains($"{CurrencyController.GetBalance()}", stage.Texts);
        Assert.False(stage.Sees("Next"));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_new_kind_of_level_promises_no_coins_and_leads_back_to_the_own_one()
    {
        using var stage = WordStage.Start(level: 5);
        // The lent level takes the place of level 5 without counting as it, so "Next" leads to
        // "Level 6", which is still to be won, and the balance stays at 480.
        MainController.Instance.Lend(new PlainLevel { Level = Utils.Load(9, "tea", "tea|eat", "") });
        stage.Seconds(1).Solve().UntilSeen("Well done!").Tap("Next").UntilSeen("Level 6");
        Assert.Equal(480, CurrencyController.GetBalance());
    }

    [Fact]
    public void A_hand_that_rests_on_the_screen_does_not_hold_up_the_celebration()
    {
        using var stage = WordStage.Start(5, "team", "tea|");
        var points = stage.PointsOf("TEA");
        // Pointer 1 goes down on Pause and is not released, while the first finger traces T, E, A,
        // the level's one word. The end screen has to come although a touch is still held.
        stage.Press(points[0]).Press(stage.PointOf("Pause"), pointer: 1).Move(points[1]).Move(points[2]).Release(points[2]);
        Assert.True(stage.Seconds(1.5).Sees("Next"));
    }

    [Fact]
    public void A_player_who_skips_the_celebration_is_asked_for_stars_before_the_next_level()
    {
        using var stage = WordStage.Start(level: 12, popups: [PopupTurn.Rating]);
        // The rating question may not cover the end screen; it comes after "Next", and closing it
        // must still lead on to the next level.
        Assert.False(stage.Solve().UntilSeen("Next").Seconds(1).Sees("Do you like Kestrane?"));
        stage.Tap("Next").Seconds(2).Tap("Close").UntilSeen("Level 14");
    }

    [Fact]
    public void An_event_that_opens_between_two_levels_is_pointed_out_once()
    {
        using var stage = EventStage.Start(level: 15).Tap("Play").Seconds(1);
        var sights = new List<(bool Run, bool New)>();
        // The counter is the title number of the level being solved. The win of 16 shows no event,
        // that of 17 shows "Run" with "New!", and that of 18 shows neither, as the event is
        // pointed out a single time.
        for (var level = 16; level <= 18; level++)
        {
            stage.Solve().UntilSeen("Next").Seconds(1);
            sights.Add((stage.Sees("Run"), stage.Sees("New!")));
            stage.Tap("Next").UntilSeen($"Level {level + 1}").Seconds(1);
        }
        Assert.Equal([(false, false), (true, true), (false, false)], sights);
    }

    [Fact]
    public void A_quick_player_sees_the_gains_and_the_new_balance_before_the_screen_goes()
    {
        using var stage = WordStage.Start(level: 9);
        // Set 1 ends with level 9, hence the 24 coins. The 0.53 seconds fall between the tap and
        // the screen's closing, when the gains have to be readable and "Next" no longer takes a
        // press.
        stage.Solve().UntilSeen("Next").Seconds(1).Tap("Next").Seconds(0.53);
        Assert.Equal((true, true), (stage.Sees("+24 Coins"), stage.Sees("+240")));
        Assert.Equal($"{CurrencyController.GetBalance()}", Balance.Label.Text);
        Assert.DoesNotContain(stage.Element("Next"), stage.Pressables);
    }

    [Fact]
    public void The_balance_follows_what_is_won_and_spent_in_other_windows()
    {
        using var stage = WordStage.Start(level: 9);
        // The element is found by its text while it still reads 480 and is then kept, so its label
        // can be read after the number has changed.
        var balance = stage.Solve().UntilSeen("Next").Seconds(0.5).Element("480");
        stage.Tap("Bank").Seconds(0.5);
        // A credit from elsewhere moves the shown number at once, without the set's 24 coins,
        // which are still to be counted up: 480 + 500 = 980, then 980 + 24 = 1,004.
        CurrencyController.CreditBalance(500);
        Assert.Equal("980", balance.Get<Label>()!.Text);
        stage.Press(Key.Escape).UntilSeen("+24 Coins").UntilSeen("1,004");
    }

    [Fact]
    public void Next_stands_at_one_spot_whatever_a_level_has_won_and_is_what_Enter_means()
    {
        using var early = WordStage.Start(level: 1);
        var spot = early.Solve().UntilSeen("Next").Seconds(1).PointOf("Next");
        // Level 60 has an ad on offer and level 1 does not, so equal points mean that the
        // additional button does not push "Next" away.
        using var late = WordStage.StartWithAds(level: 60);
        late.Solve().UntilSeen("Watch an ad").Seconds(1);
        Assert.Equal(spot, late.PointOf("Next"));
        // The first Enter leaves the end screen. The second falls into the running level, where it
        // must not open a window.
        late.Press(Key.Enter).UntilSeen("Level 62").Seconds(1).Press(Key.Enter).Seconds(1);
        Assert.Empty(QVModal.OpenModals);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_game_that_ends_on_this_screen_has_won_all_that_it_shows(bool isPowerCut)
    {
        using var stage = WordStage.Start(level: 9);
        stage.Solve().UntilSeen("Next").Frames(2);
        // The amount differs from run to run, so it is read from the screen and the balance is
        // compared with that very number.
        var coins = int.Parse(stage.FindText("+")!.Get<IReadable>()!.ReadableText);
        Assert.InRange(coins, 8, 15);
        (isPowerCut ? stage.Kill() : stage.Restart()).UntilSeen("Level 11").Restart().UntilSeen("Level 11");
        Assert.Equal((480 + 24 + coins, 240), (CurrencyController.GetBalance(), PiggyBankPrefs.Balance));
    }

    [Fact]
    public void A_power_cut_right_after_the_last_word_keeps_the_win()
    {
        using var stage = WordStage.Start(level: 34);
        // The kill comes two frames after the level is complete, without waiting for "Next". The
        // win must already be stored by then: level 34 raises UnlockedLevel to 35.
        stage.Solve().Until(() => MainController.Instance.IsGameComplete).Frames(2).Kill().UntilSeen("Level Complete");
        Assert.Equal(35, Prefs.UnlockedLevel);
    }

    [Fact]
    public void A_power_cut_right_after_Next_keeps_the_coins()
    {
        using var stage = WordStage.Start(level: 5);
        stage.Solve().UntilSeen("Next").Seconds(0.5).Tap("Next").Frames(2);
        // Read two frames after the tap, before the kill. That it exceeds 480 matters as much as
        // that it survives, since an unpaid balance would survive too.
        var paid = CurrencyController.GetBalance();
        stage.Kill().UntilSeen("Level 7");
        Assert.Equal((true, paid), (paid > 480, CurrencyController.GetBalance()));
    }

    [Fact]
    public void Features_are_fed_in_their_order_after_the_set_and_show_their_shares_one_by_one()
    {
        using var stage = WordStage.Start(4, "team", "tea|eat|team|");
        List<string> fed = [];
        // The set's listener writes into the same list as the two recorders, so the list gives the
        // order among them.
        PackManager.Instance.OnPackCompleted.Add((pack, _) => fed.Add($"set {pack}"));
        Feature.Install([new Recorder("First", 2, fed), new Recorder("Second", 5, fed)]);
        stage.Solve().UntilSeen("Next");
        // UnlockedLevel is already 5 when the features hear of level 4, so a feature that reads it
        // sees the state after the win.
        Assert.Equal(["set 0", "First: level 4, 3 words, unlocked 5", "Second: level 4, 3 words, unlocked 5"], fed);
        var report = Assert.Single(EventJournal.Recent, record => record.Field("type") is "level_end");
        // The 7 is the sum of the recorders' hammers, 2 + 5. The balance of 504 holds the set's 24
        // coins but not yet those of the level, which are paid on leaving.
        Assert.Equal(("0_0_0_7", "504"), ($"{report.Field("end_state")}", $"{report.Field("currentBalance")}"));

        stage.UntilSeen("+2");
        Assert.Equal((true, false), (stage.Sees("+24 Coins"), stage.Sees("+5")));

        // A feature's dialog must not take the screen's place, or the level's coins were gone.
        stage.UntilSeen("+5").Tap("First").Seconds(0.5).Tap("OK").Seconds(0.5).Tap("Next");
        // Time is taken from the tap on "Next", so the dialog opened before may not delay the way
        // to the next level by more than a second.
        var tapped = Time.Now;
        stage.UntilSeen("Level 6");
        Assert.InRange(Time.Now - tapped, 0, 1);
        Assert.InRange(CurrencyController.GetBalance(), 504 + 8, 504 + 15);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_level_of_the_story_shows_the_stars_that_it_has_earned()
    {
        using var stage = StoryStage.Start(level: 9).StartLevel().Seconds(1);
        WordRegion.Instance.SpatulaClick();
        stage.Seconds(2).Solve().UntilSeen("Next").Seconds(3);
        var stars = Find.Below<Image>(Find.First<EarnedStars>()!.Node).Where(star => star.Color == SkiaSharp.SKColors.White);
        // Where the stars stand is checked for the white images together; which of them are earned
        // is told by the scale, which has to be above 0.9 after the three seconds.
        Assert.All(stars, star => Assert.InRange(stage.PointOf(star.Node).X, 90, 450));
        Assert.Equal(2, stars.Count(star => star.Node.Scale.X > 0.9f));
    }

    [Fact]
    public void The_old_look_offers_a_game_without_ads_to_whoever_has_just_seen_one()
    {
        using var stage = WordStage.Start(level: 12, configuration: "\"Update2026V1\": 0, \"IsRebranding\": 0");
        QVGameManager.Instance.StopAskingForNewTheme();
        stage.Restart().UntilSeen("Level 13").Frames().Solve().UntilSeen("Next").Seconds(1);
        Assert.False(stage.Sees("Prohibited"));
        // The dismissal is reported by hand, with no ad shown. It is what makes the "Prohibited"
        // button appear, which was absent a moment ago.
        GameAdManager.Instance.OnInterstitialDismissed();
        QVGameManager.Instance.ShownStarterPack = true;
        // With other turns barred, the dialog that opens after the next level has loaded has to be
        // the offer.
        PopupQueue.AllowOnly(PopupTurn.Offer);
        stage.Seconds(0.7).Tap("Prohibited").UntilSeen("Level 14").Until(() => DialogController.Instance.Current?.DialogType is DialogType.NoAds);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_ad_comes_between_two_levels_and_one_that_fails_holds_up_nobody(bool fails)
    {
        using var stage = WordStage.StartWithAds(level: 20, wins: 20);
        // The switch covers both ads of this test: the one the player asks for, tapped in the
        // failing case, and the one that follows "Next".
        LocalServices.Current.Ads.DisplaysFail = fails;
        stage.Solve().UntilSeen("Next").Seconds(1);
        if (fails)
            stage.Tap("Watch an ad").Seconds(1);
        stage.Tap("Next");
        if (!fails)
            stage.UntilSeen("Poster").Seconds(4).Tap("Close ad");
        stage.UntilSeen("Level 22").Seconds(1);
        // The win counts in both cases, but the promotion for removing ads is due only if an ad
        // was really displayed.
        Assert.Equal((21, !fails), (Prefs.UnlockedLevel, NonPayerInterstitialManager.ShouldShowRemoveAdsPromo()));

        Store.Buy("word.coins.999");
        stage.Seconds(0.5).Tap("Take").Seconds(1);
        Assert.False(NonPayerInterstitialManager.ShouldShowRemoveAdsPromo());
    }

    [Fact]
    public void A_finished_jigsaw_keeps_its_entry_with_the_done_mark()
    {
        using var stage = JigsawStage.Start(puzzle: 11).Solve().UntilSeen("Next").Seconds(6);
        // The mark hangs below the entry's button and not below its text, so the search climbs
        // from the text to the button and then down to EntryMark.
        Assert.True(stage.Element("Jigsaw").GetAbove<Button>()!.Node.GetBelow<EntryMark>()!.Node.Child("Done")!.IsActive);
    }

    /// <summary>
    /// With both draws at 0 a floor of 8 pays 8, while a floor of 2 is lifted to 4. High draws stop
    /// at 15, and even a floor of 20 is brought down to 15.
    /// </summary>
    [Theory]
    [InlineData(8, 0.0, 0.0, 8)]
    [InlineData(2, 0.0, 0.0, 4)]
    [InlineData(8, 0.999, 0.75, 15)]
    [InlineData(20, 0.5, 0.25, 15)]
    public void The_coins_of_a_level_lie_between_floor_and_cap(int floor, double distance, double side, int coins) =>
        Assert.Equal(coins, LevelReward.From(4, floor, distance, side));

    /// <summary>
    /// The first argument is spliced into the configuration behind "Update2026V1", so it sets two
    /// values. A watched ad pays 40 where that value is 1 and 16 to 30, twice the usual 8 to 15,
    /// where it is 0. An ad closed early leaves the usual reward.
    /// </summary>
    [Theory]
    [InlineData("1, \"IsRebranding\": 1", true, 40, 40)]
    [InlineData("1, \"IsRebranding\": 1", false, 8, 15)]
    [InlineData("0, \"IsRebranding\": 1", true, 16, 30)]
    [InlineData("0, \"IsRebranding\": 0", true, 16, 30)]
    public void An_ad_pays_in_place_of_the_level_if_it_is_watched_to_its_end(string look, bool isPatient, int least, int most)
    {
        using var stage = WordStage.Start(level: 11, configuration: $"\"delayTimeForAdSDKWakeUp\": 0, \"Update2026V1\": {look}");
        if (look.EndsWith('0'))
        {
            QVGameManager.Instance.StopAskingForNewTheme();
            stage.Restart().UntilSeen("Level 12").Frames();
        }
        stage.Until(() => GameAdManager.Instance.IsRewardedLoaded).Solve().UntilSeen("Watch an ad").Seconds(1).ReadsWell();
        var balance = CurrencyController.GetBalance();
        stage.Tap("Watch an ad").Seconds(1);
        // The ad is closed after about six seconds by the patient player and after one by the
        // other, which decides whether it counts as watched.
        stage.Seconds(isPatient ? 5 : 0).Tap("Close ad").Seconds(0.3);
        // Built from the real change of the balance, so the label has to agree with what was
        // credited.
        var paid = $"+{CurrencyController.GetBalance() - balance}";
        Assert.Equal(isPatient ? 2 : 1, Find.All<Label>().Count(label => label.Text == paid)); // The ad's own button tells it too.
        stage.UntilSeen("Level 13").Seconds(3);
        Assert.InRange(CurrencyController.GetBalance() - balance, least, most);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_set_of_levels_pays_once_when_its_last_one_is_won()
    {
        using var stage = WordStage.Start(level: 9, configuration: "\"set_completion_reward\": 30");
        var paid = new List<string>();
        PackManager.Instance.OnPackUnlocked.Add(pack => paid.Add($"{pack} is open"));
        PackManager.Instance.OnPackCompleted.Add((pack, coins) => paid.Add($"{pack} pays {coins}"));
        stage.Solve().UntilSeen("Next");
        // The 30 coins are credited before the screen counts them: it still reads 4/5 and 480
        // while the balance is 510.
        Assert.Equal((true, true, 480 + 30), (stage.Sees("4/5"), stage.Sees("480"), CurrencyController.GetBalance()));
        stage.UntilSeen("5/5").UntilSeen("+30 Coins").UntilSeen("510");
        // Reporting the same level again must neither open nor pay a set; the list below would
        // otherwise have more than two entries.
        PackManager.Instance.OnLevelCompleted(9);
        Assert.Equal(["2 is open", "1 pays 30"], paid);
    }

    [Fact]
    public void A_daily_puzzle_brings_a_medal_and_leaves_the_level_alone()
    {
        using var stage = WordStage.Start(level: 5);
        MainController.Instance.OnDailyChallengeIconClick();
        stage.Seconds(1).Tap("Play").Seconds(2).Solve().UntilSeen("Challenge Complete").Seconds(1).ReadsWell();
        Assert.True(stage.Sees("1 this month"));
        stage.Tap("Next").Seconds(2);
        // Unlike a level of the main path, the daily puzzle neither raises the unlocked level nor
        // pays coins.
        Assert.Equal((5, 480), (Prefs.UnlockedLevel, CurrencyController.GetBalance()));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_level_that_is_left_is_there_again_and_its_end_tells_all_words()
    {
        using var stage = WordStage.Start(level: 9);
        // One word comes from validWords and one from the lines on the board. After the restart a
        // single line is shown, the second word's, since the first one fills no line.
        var extra = GameLevel.Split(WordRegion.Instance.GameLevel.validWords)[0].ToUpperInvariant();
        var answer = WordRegion.Instance.Lines[1].Answer;
        stage.Trace(extra).Trace(answer).Tap("Back").Tap("Play").Seconds(1.5);
        // Letters can stand on the screen as separate texts, so these are joined before the word
        // is looked for.
        Assert.Contains(answer, string.Concat(stage.Texts));
        stage.Restart().UntilSeen("Level 10").Frames();
        Assert.Equal(answer, Assert.Single(WordRegion.Instance.Lines, line => line.IsShown).Answer);

        stage.Solve().UntilSeen("Next").Seconds(1);
        // Superset takes the smaller set first: both words must be among the texts, whatever else
        // is shown.
        Assert.Superset(new HashSet<string> { extra, answer }, stage.Texts.ToHashSet());
        stage.ReadsWell();
    }

    [Fact]
    public void A_newcomer_is_shown_how_to_play_and_then_left_alone()
    {
        using var stage = WordStage.Start();
        stage.UntilSeen("How to Play", frames: 40).Seconds(3).ReadsWell();
        // The hint has to wait until the explanation is closed, even after three seconds.
        Assert.Null(stage.FindText("Trace the word"));
        stage.Tap("Got it!").Seconds(0.5);
        Assert.Equal((true, true, "GYM"), (stage.Sees("Hand"), stage.Sees("Guide"), WordStage.Wheel));
        stage.Tap("Back").Seconds(1).Tap("Play").Seconds(1.5);
        // Leaving and coming back must bring the hint again, and exactly one of it.
        Assert.Single(stage.Texts, "Trace the word GYM");
        stage.Trace("GYM").Seconds(1);
        Assert.Equal((false, false), (stage.Sees("Hand"), stage.Sees("Guide")));
    }

    [Fact]
    public void A_book_tells_what_the_found_words_mean()
    {
        using var stage = WordStage.Start(level: 9);
        Assert.False(stage.Sees("Book"));
        var (first, second) = (WordRegion.Instance.Lines[0].Answer, WordRegion.Instance.Lines[1].Answer);
        // The book opens at the word found last, so the second one is seen first and "Previous"
        // leads to the other. Play is halted meanwhile.
        stage.Trace(first).Trace(second).Seconds(1.5).Tap("Book").Seconds(0.5).ReadsWell();
        Assert.Equal((true, false), (stage.Sees(second), MainController.Instance.IsPlaying));
        stage.Tap("Previous").Seconds(0.5);
        var tiles = Find.Below<LetterTile>(Find.First<DictionaryBGPopup>()!.Node);
        Assert.Equal(first, string.Concat(tiles.Select(tile => tile.Letter)));
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Notes each win in a list shared with the test, adds its gain to the win's tally and shows
    /// that gain as a share of its own, whose button opens a dialog.
    /// </summary>
    sealed class Recorder(string name, int gain, List<string> fed) : Feature
    {
        public override void OnLevelWon(LevelWin win)
        {
            // UnlockedLevel is read at the moment of the call, which lets the test tell whether
            // the win was stored before the features were fed.
            fed.Add($"{name}: level {win.Index}, {win.Words} words, unlocked {Prefs.UnlockedLevel}");
            // Added and not assigned, because the features share one tally and the later one would
            // wipe out what the earlier one gave.
            win.Tally.Hammers += gain;
            win.Show(new(new(name, "Icons/Pick", Side.Left, Open), "Icons/Pick", gain));
        }

        void Open() => DialogController.Instance.ShowOkDialog2026(name, "", null, null, DialogShow.REPLACE_CURRENT);
    }

    /// <summary>With no more than every kind must say.</summary>
    sealed class PlainLevel : PlayedLevel
    {
        public override string Title => "Plain";

        public override string HintPrefix => "plain ";

        public override string FoundWords { get; set; } = "";
    }
}

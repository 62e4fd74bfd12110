/*
 * Tests what a player meets when a level begins: the layout of the board, the choice of the level,
 * the order of the letters, and the offers and guides shown before play. Most tests start a stage
 * with a saved level, change a stored value or remove a service, and then restart or load the next
 * level to see what the game makes of it. A few call the layout, wheel or loading code directly.
 * Restarting matters because it forces the game to rebuild its state from storage.
 */
using System.Numerics;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.Tests.WordGame;

public class LevelStartTests
{
    // On a board of 1000 x 600.
    [Theory]
    [InlineData("3", 0, 0.12f, 1, 316.5, "0 142", "0 142")]
    [InlineData("3 3 4 4", 4, 0.12f, 1, 95.5, "349 368", "297 484")]
    [InlineData("3 3 4 4", 0, 0.08f, 1, 119, "312 433", "248 48")]
    [InlineData("5 5 5 4 4 4", 0, 0.12f, 2, 101.2, "0 425", "571 74")]
    [InlineData("3 3 3 4 4 4 4 5 5 5", 6, 0.12f, 2, 87.7, "67 404", "219 502")]
    [InlineData("3 3 3 3 4 4 4 4 5 5 5", 6, 0.12f, 3, 74.9, "0 375", "260 488")]
    [InlineData("4 4 4 4 4 4 4 4 4 4 4 4 4 4 4 4", 6, 0.12f, 3, 74.9, "0 431", "260 516")]
    [InlineData("3 3 3 3 4 4 4 4 5 5 5", 6, 0.12f, 2, 75.4, "128 431", "259 516", 2)]
    [InlineData("4 4 4 4 4 4 4 4 4 4 4 4 4 4 4 4", 6, 0.12f, 4, 55.8, "0 381", "321 491", 4)]
    public void Rows_stand_in_columns_below_the_header(
        string lengths, int header, float rowGap, int columns, double cellSize, string first, string last, int mostColumns = 3)
    {
        // The numbers of the first row can be checked by hand: three cells and two gaps of 0.08
        // cell fill the width, 1000 / 3.16 = 316.5, and half of the 283.5 left over in height is
        // 142.
        var room = new BoardRoom(new(1000, 600), rowGap, mostColumns);
        // A header above zero is the length of one more word, whose place comes last in Places.
        // With a header of 6 and cells of 87.7, that word is 6.4 x 87.7 = 561 wide and starts at
        // 219, which centres it. Y grows upwards, so the header has the larger Y.
        var layout = new BoardLayout([.. lengths.Split(' ').Select(int.Parse)], header, room);
        Assert.Equal((columns, cellSize), (layout.NumCol, Math.Round(layout.CellSize, 1)));
        Assert.Equal((first, last), (Text(layout.Places[0]), Text(layout.Places[^1])));

        // The sign of X is dropped, so these rows compare distances from zero and not sides.
        static string Text(Vector2 place) => $"{Math.Abs(place.X):0} {place.Y:0}";
    }

    /// <summary>
    /// MATE, MEAT and TEAM all use the four letters; the first one listed becomes the header. It is
    /// the last of the lines although it stands on top. The old interface keeps the listed order.
    /// </summary>
    [Theory]
    [InlineData(1, "TEA EAT MEAT TEAM MATE")]
    [InlineData(0, "MATE TEA EAT MEAT TEAM")]
    public void The_new_interface_puts_the_word_with_all_letters_above_the_others(int variant, string rows)
    {
        using var stage = WordStage.Start(5, "team", "mate|tea|eat|meat|team|", configuration: $"\"Update2026V1\": {variant}");
        Assert.Equal(rows.Split(' '), WordRegion.Instance.Lines.Select(line => line.Answer));
        Assert.Equal(variant == 1, WordRegion.Instance.Lines[^1].IsHeader);
    }

    /// <summary>
    /// A null in the last column means that the saved word is expected instead of one from the
    /// list. Level 2600 borrows the word of level 1350 but keeps its own number, so progress goes
    /// on counting.
    /// </summary>
    [Theory]
    [InlineData(7, "", 7)]
    [InlineData(7, "tea", null)]
    [InlineData(2499, "", 2499)]
    [InlineData(2600, "", 1350)]
    public void The_player_goes_on_with_the_unfinished_level_or_the_next_which_never_run_out(
        int level, string unfinished, int? from)
    {
        using var stage = WordStage.Start(level, unfinished, unfinished);
        var played = MainController.Instance.GameLevel;
        Assert.Equal((level, from is { } index ? Utils.Load(index).word : unfinished), (played.levelNumber, played.word));
        Assert.Equal(played.word.Length, WordStage.Wheel.Length);
    }

    /// <summary>
    /// Loading an index past the end gives a playable level, numbered 30, instead of failing.
    /// </summary>
    [Fact]
    public void A_level_that_does_not_exist_can_be_played_all_the_same()
    {
        using var stage = WordStage.Start();
        Assert.Equal((30, "into"), (Utils.Load(2500).levelNumber, Utils.Load(2500).word));
    }

    [Fact]
    public void Who_lacks_further_levels_waits_at_home_and_keeps_their_level()
    {
        using var stage = WordStage.Start(level: 700);
        // Without this node the levels from 500 on are not there, so loading level 700 has to end
        // in the download dialog.
        LevelDownloadManager.Instance.Node.Destroy();
        MainController.Instance.LoadNextLevel();
        stage.UntilSeen("Download Required").Seconds(0.5).ReadsWell().Tap("No").Seconds(0.5);
        stage.Tap("Play").UntilSeen("Download Required").Seconds(0.5).Tap("No").Seconds(0.5);
        Assert.Equal((true, 700), (MainController.Instance.IsOnHomeScreen, Prefs.UnlockedLevel));

        // The subscription must come before the event is raised, or the arrival of the bundles
        // would go unheard.
        LevelDownloadManager.Instance.SubscribeToAssetBundleEvents();
        AssetManager.Instance.OnAssetBundlesLoaded.Raise();
        stage.Until(() => LevelDownloadManager.Instance.HasExtendedLevels).Tap("Play").UntilSeen("Level 701");

        // The wait must not have cost any progress: after one more restart the level is still 700.
        stage.Restart().UntilSeen("Level 701").Frames();
        Assert.Equal(700, MainController.Instance.GameLevel.levelNumber);
    }

    /// <summary>
    /// Level 499, shown as 500, is the last one without the download. The win has to be paid before
    /// the dialog appears, so the balance is the starting 480 plus 8 to 15 coins.
    /// </summary>
    [Fact]
    public void Who_wins_the_last_level_that_is_there_is_paid_and_told_how_to_get_more()
    {
        using var stage = WordStage.Start(level: 499);
        LevelDownloadManager.Instance.Node.Destroy();
        stage.Solve().UntilSeen("Next").Seconds(0.5).Tap("Next").UntilSeen("Download Required").Seconds(0.5).Tap("No")
            .Seconds(0.5);
        Assert.True(stage.Sees("Play"));
        Assert.InRange(CurrencyController.GetBalance(), 480 + 8, 480 + 15);

        QVGameManager.Instance.MergeExtendedLevels();
        stage.Until(() => LevelDownloadManager.Instance.HasExtendedLevels).Tap("Play").UntilSeen("Level 501");
    }

    [Fact]
    public void What_only_this_device_kept_comes_into_the_saves()
    {
        using var stage = WordStage.Start(level: 12);
        Assert.Equal((12, 480), (Saved("unlocked_level"), Saved("coins")));

        // The default of 0 stands for a missing key, so a value that was not carried over fails
        // the comparison.
        static int Saved(string key) => SaveFileManager.Get(key, 0, "kestrane_progress");
    }

    [Fact]
    public void Progress_from_another_device_counts_and_drops_the_unfinished_level()
    {
        using var stage = WordStage.Start(level: 12, "tea", "tea|eat|");
        Assert.Equal("tea", MainController.Instance.GameLevel.word);
        // Writing straight to the save imitates progress made elsewhere. After the restart the
        // higher level wins, and the unfinished "tea" of level 12 must not come back in its place.
        SaveFileManager.Set("unlocked_level", 15, "kestrane_progress");
        stage.Restart().UntilSeen("Level 16").Frames();
        Assert.Equal(QVGameManager.Instance.Levels[15].word, MainController.Instance.GameLevel.word);
    }

    /// <summary>
    /// The columns offer and next are the dialogs after the first and the second load. At level 10
    /// the no-ads offer goes first and the starter sale follows; at level 11 it is the other way
    /// round. Level 18 shows the hint guide instead of an offer, and an owned starter pack leaves
    /// nothing to sell at level 20.
    /// </summary>
    [Theory]
    [InlineData(9, false, false, null, null)]
    [InlineData(10, false, false, DialogType.StarterSale, null)]
    [InlineData(10, true, false, DialogType.NoAds, DialogType.StarterSale)]
    [InlineData(11, true, false, DialogType.StarterSale, DialogType.NoAds)]
    [InlineData(18, true, false, null, null)]
    [InlineData(20, false, true, null, null)]
    public void Before_a_level_one_thing_is_offered_at_most(
        int level, bool wantsNoAds, bool hasStarterPack, DialogType? offer, DialogType? next)
    {
        using var stage = WordStage.Start(configuration: "\"Update2026V1\": 0", popups: [PopupTurn.Offer]);
        Prefs.ShowNoAdsDialog = wantsNoAds;
        QVPrefs.SetInt("OTPpurchased", hasStarterPack ? 1 : 0);
        // Starting the stage may already have set this flag, which would hold the offer back.
        QVGameManager.Instance.ShownStarterPack = false;
        GameState.CurrentLevel = level;
        MainController.Instance.LoadNextLevel();
        stage.UntilSeen($"Level {level + 1}").Seconds(0.5);
        Assert.Equal((offer, level == 18), (DialogController.Instance.Current?.DialogType, MainController.Instance.IsHintFtue));

        // Loading again shows what was held back the first time; a starter sale that stood alone
        // is not repeated.
        MainController.Instance.LoadNextLevel();
        stage.Seconds(1.5);
        Assert.Equal(next, DialogController.Instance.Current?.DialogType);
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// "Yes" settles the matter at once. The other two answers belong to a second question, which
    /// comes after "No".
    /// </summary>
    [Theory]
    [InlineData("Yes", true)]
    [InlineData("Keep the new one", true)]
    [InlineData("Use the old one", false)]
    public void Players_of_the_first_years_choose_between_the_looks(string answer, bool isNew)
    {
        using var stage = WordStage.Start(configuration: "\"Update2026V1\": 0, \"IsRebranding\": 0", popups: [PopupTurn.NewLook]);
        Prefs.UnlockedLevel = 4;
        // Without the stored version 0 the player is not asked, so this check has to come before
        // the value is set.
        Assert.False(stage.Restart().UntilSeen("Level 5").Seconds(0.5).Sees("A New Look"));
        QVPrefs.SetInt("keyFreshInstallVersion", 0);
        stage.Restart().UntilSeen("A New Look").Seconds(0.5).ReadsWell();
        if (answer != "Yes")
            stage.Tap("No").ReadsWell();
        stage.Tap(answer).Seconds(1.5);
        Assert.Equal(isNew, MainController.Instance.Canvas.Look == GameLook.New);
        stage.UntilSeen("Pause").Tap("Pause").Seconds(0.5).Tap("Settings").Seconds(0.5);
        // The background and music settings belong to the new look, so their presence shows which
        // look is in use.
        Assert.Equal((isNew, isNew), (stage.Sees("Background"), stage.Sees("Music")));
        // An answer is final: the question does not return at the next start.
        Assert.False(stage.Restart().UntilSeen("Level 5").Seconds(0.5).Sees("A New Look"));
    }

    /// <summary>
    /// Shuffling hides the hand. The changed order is then taken through a restart, and the hand
    /// must still go from G to Y to M.
    /// </summary>
    [Fact]
    public void The_first_levels_hand_traces_its_word_whatever_the_order_of_the_letters()
    {
        using var stage = WordStage.Start();
        stage.UntilSeen("Got it!").Seconds(0.5).Tap("Got it!").Seconds(0.5).Tap("Shuffle").Frames();
        Assert.False(stage.Sees("Hand"));

        stage.Restart().UntilSeen("Got it!");
        var (hand, way) = (Find.First<GuideHand>()!.Node, stage.PointsOf("GYM"));
        // Waiting for the first letter ties the timing to the start of a round; from there the
        // hand needs a little over two seconds per letter.
        stage.Until(() => IsAt(way[0])).Seconds(2.1);
        Assert.True(IsAt(way[1]));
        stage.Seconds(2.2);
        Assert.True(IsAt(way[2]));

        bool IsAt(Vector2 point) => Vector2.Distance(hand.ToScreen(default), point) < 4;
    }

    [Fact]
    public void Letters_keep_their_places_until_the_player_shuffles_them()
    {
        using var stage = WordStage.Start(level: 9);
        var first = WordStage.Wheel;
        stage.Restart().UntilSeen("Level 10").Frames();
        Assert.Equal(first, WordStage.Wheel);

        stage.Tap("Shuffle");
        var second = WordStage.Wheel;
        Assert.NotEqual(first, second);
        stage.Restart().UntilSeen("Level 10").Frames();
        Assert.Equal(second, WordStage.Wheel);

        // An order that cannot be read, with repeated places and a letter among the numbers, is
        // dropped. The wheel returns to the order the level had at first, which therefore does not
        // depend on chance.
        QVPrefs.SetString("pan_word_indexes_v2_0_0_9", "0|0|0|x");
        stage.Restart().UntilSeen("Level 10").Frames();
        Assert.Equal(first, WordStage.Wheel);
    }

    /// <summary>
    /// The radius grows evenly from 154 at 3 letters to 200 at 12 and stays there: for 6 letters it
    /// is 154 + 46 x 3 / 9 = 169.3.
    /// </summary>
    [Theory]
    [InlineData(3, 154)]
    [InlineData(6, 169.3)]
    [InlineData(12, 200)]
    [InlineData(15, 200)]
    public void More_letters_stand_on_a_larger_circle(int letters, double radius) =>
        Assert.Equal(radius, Math.Round(Pan.RadiusFor(letters), 1));

    [Fact]
    public void A_restored_board_that_is_solved_completes()
    {
        using var stage = WordStage.Start(level: 12).Seconds(1);
        // Saves the answers as found without playing them, as if the game had closed between the
        // last word and the win. The restart has to finish the level by itself and unlock 13.
        WordRegion.Instance.SaveFoundLevelWords(WordRegion.Instance.Lines.Select(line => line.Answer));
        stage.Restart().Until(() => MainController.Available && Prefs.UnlockedLevel == 13);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void An_empty_list_of_levels_ends_nothing()
    {
        // Declared before the stage, so the changed content is disposed after it and stays in
        // place while the stage runs.
        using var content = new ChangedContent(("LevelListA", " "), ("LevelListAlphabetic", ""));
        using var stage = StartStage.Open("\"Update2026V1\": 0", options: content.Use).UntilStage(LoadingStage.EndOfStartup);
        stage.Expect("manifest failed");
        stage.Seconds(2);
        Assert.Empty(QVGameManager.Instance.Levels);
        // Reported errors are accepted here, since lists without levels do cause some; an
        // exception is not.
        Assert.DoesNotContain(stage.Errors, line => line.Contains("Exception"));
    }
}

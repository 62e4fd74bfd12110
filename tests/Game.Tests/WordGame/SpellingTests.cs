/*
 * Tests the way from a finger on the letter wheel to a word on the board. Input goes in as traces,
 * single pointer events or direct calls; the results are read from the board, the preview text,
 * the stored words, the streak and the sounds. Most tests use the helper at the end, which starts
 * level 11 with a known set of words and records sounds from then on. Answers take effect in two
 * steps, at release and when the letters land, so the tests wait before they check the outcome.
 */
using System.Numerics;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Praise;
using Kestrane.Game.WordGame.Wheel;
using SkiaSharp;

namespace Kestrane.Game.Tests.WordGame;

public class SpellingTests
{
    const string NoSuchLength = "Please find the words which match the required word length!";

    /// <summary>
    /// Names of the sounds played, in order. xUnit creates a new instance for each test case, so
    /// the list starts empty.
    /// </summary>
    readonly List<string> sounds = [];

    // On a board with TEA, TEAM, MEAT and STREAM, by a player with a streak of 2.
    [Theory]
    [InlineData("TEAM", "TEAM", "", "", 3, "CorrectWordA LetterSelectG")]
    [InlineData("TEAM TEAM", "TEAM", "", "", 3, "CorrectWordA LetterSelectG")]
    [InlineData("MATE MATE", "", "MATE", "", 2, "ExtraWord ExtraWord")]
    [InlineData("TERMS", "", "TERMS", "", 2, "ExtraWord")]
    [InlineData("MTE", "", "", "", 0, "Incorrect")]
    [InlineData("TEA MTE", "TEA", "", "All 3-letter words already found!", 1, "CorrectWordA Incorrect LetterSelectG")]
    [InlineData("STREM TE", "", "", NoSuchLength, 0, "Incorrect Incorrect")]
    [InlineData("M", "", "", "", 2, "")]
    public void A_word_is_an_answer_an_extra_word_or_wrong(
        string words, string found, string extra, string message, int streak, string heard)
    {
        using var stage = Start();
        // TERMS is not among the words of this level; it comes from an additional list, which has
        // to be loaded first.
        stage.Until(() => AdditionalExtraWords.Contains("TERMS"));
        StreakController.CreditStreak(2);

        // Words follow one another without waiting for the letters to land. In "TEA MTE" the
        // mistake clears the streak first and TEA is credited afterwards, which leaves 1 and not
        // 0. A repeated answer changes nothing, a repeated extra word is heard again but stored
        // once, and a single letter is no guess at all.
        foreach (var word in words.Split(' '))
            stage.Trace(word);
        // Read before the wait below, while the message is still on the screen.
        Assert.Equal(message, stage.Texts.FirstOrDefault(text => text.Contains("words")) ?? "");
        stage.Seconds(2);
        Assert.Equal(found, string.Join(' ', WordRegion.Instance.Lines.Where(line => line.IsShown).Select(line => line.Answer)));
        Assert.Equal(extra, string.Join(' ', Prefs.GetExtraWords(0, 0, 11)));
        Assert.Equal(streak, StreakController.GetBalance());
        // Leaves out the notes of tracing, which get no further than E with five letters.
        // LetterSelectG stays in because it is heard when an answer has landed.
        Assert.Equal(heard, string.Join(' ', sounds.Where(sound => sound is "LetterSelectG" || !sound.StartsWith("Letter"))));
    }

    /// <summary>
    /// The note tells how long the path is: A for one letter, B for two. Going back to the letter
    /// before the last takes the last one off, so "0 1 2 1" ends as "0 1". Touching an earlier
    /// letter, as in "0 1 2 0", does nothing and makes no sound.
    /// </summary>
    [Theory]
    [InlineData("0", "0", "A")]
    [InlineData("0 1 0", "0", "A B A")]
    [InlineData("0 1 2 1", "0 1", "A B C B")]
    [InlineData("0 1 2 0", "0 1 2", "A B C")]
    [InlineData("0 1 2 3 4 5 4 3", "0 1 2 3", "A B C D E F E D")]
    public void A_path_grows_from_letter_to_letter_and_can_be_taken_back(string touched, string path, string notes)
    {
        using var stage = Start();
        var wheel = stage.PointsOf(WordStage.Wheel);
        var points = touched.Split(' ').Select(place => wheel[int.Parse(place)]).ToArray();
        stage.Press(points[0]);
        foreach (var point in points)
            stage.Move(point);

        // The finger is still down, so the preview shows the path as it stands.
        Assert.Equal(
            string.Concat(path.Split(' ').Select(place => WordStage.Wheel[int.Parse(place)])), TextPreview.Instance.GetText());
        Assert.Equal(notes.Split(' ').Select(note => $"LetterSelect{note}"), sounds);
    }

    // Beside the middles, round the corners, and past other letters.
    [Theory]
    [InlineData("steam", "0 2 4 1 3")]
    [InlineData("stream", "0 2 4 1 3 5")]
    [InlineData("mastery", "0 2 1 4 3 6 5")]
    public void A_hand_spells_the_word_that_it_means(string letters, string path)
    {
        using var stage = WordStage.Start(11, letters, "tea|");
        Sound.OnPlay.Add(sounds.Add);
        var word = string.Concat(path.Split(' ').Select(place => WordStage.Wheel[int.Parse(place)]));
        // Aims a little beside the middle of each letter, as a real finger does.
        var aims = stage.PointsOf(word).Select(middle => middle + new Vector2(-10, 12)).ToArray();
        // Each letter gives two points, a fifth of the way towards the letter before and a fifth
        // towards the one after, so the drag cuts the corners. At both ends the neighbour is the
        // letter itself, and the point is the aim.
        stage.Drag([.. aims.SelectMany((aim, i) => (Vector2[])
        [
            Vector2.Lerp(aim, aims[Math.Max(i - 1, 0)], 0.2f),
            Vector2.Lerp(aim, aims[Math.Min(i + 1, aims.Length - 1)], 0.2f),
        ])]);
        Assert.Equal(word, TextPreview.Instance.GetText());
        // One note per letter means that no other letter was picked up on the way and taken back.
        Assert.Equal(word.Length, sounds.Count(sound => sound.StartsWith("Letter")));
    }

    /// <summary>
    /// The limit is five seconds and is itself too late: 4.9 is praised, 5 is not.
    /// </summary>
    [Theory]
    [InlineData(4.9, true)]
    [InlineData(5, false)]
    public void Two_answers_in_quick_succession_are_praised(double seconds, bool isPraised)
    {
        using var stage = Start();
        stage.Trace("TEAM");
        var first = stage.Clock.GetUtcNow();
        var points = stage.PointsOf("MEAT");
        stage.Press(points[0]);
        foreach (var point in points)
            stage.Move(point);
        // The release runs one more frame, which moves the clock on. Taking that frame off
        // beforehand makes the word end exactly at the wanted time.
        stage.Clock.SetDate(first + TimeSpan.FromSeconds(seconds) - TimeSpan.FromSeconds(stage.FrameSeconds));
        stage.Release(points[^1]);

        Assert.Equal(isPraised, stage.Sees("Sweet!"));
        Assert.Equal(isPraised ? "CorrectWordB" : "CorrectWordA", sounds[^1]);
    }

    [Theory]
    [InlineData(0, 481)]
    [InlineData(1, 480)]
    public void The_old_interface_pays_a_coin_for_an_answer_when_it_lands(int variant, int coins)
    {
        using var stage = WordStage.Start(11, "stream", "tea|team|", configuration: $"\"Update2026V1\": {variant}");
        stage.Trace("TEAM");
        // Nothing has been paid at release in either interface; the coin comes with the letters,
        // within the next second.
        Assert.Equal(480, CurrencyController.GetBalance());
        stage.Seconds(1);
        Assert.Equal(coins, CurrencyController.GetBalance());
    }

    [Fact]
    public void Found_words_are_there_after_a_restart_and_letters_answer_in_any_window()
    {
        using var stage = Start();
        stage.Trace("TEAM").Restart().UntilSeen("Level 12").Seconds(2);
        var points = stage.PointsOf("MEAT");
        stage.Press(points[0]).Move(points[1]).Resize(960, 540);
        // The new window size moves the letters, so their points are asked for again in the middle
        // of the word.
        foreach (var point in stage.PointsOf("MEAT")[1..])
            stage.Move(point);
        stage.Release(stage.PointsOf("MEAT")[^1]).Seconds(2);

        Assert.Equal(
            ["T", "E", "A", "M", "M", "E", "A", "T"],
            Find.Below<LetterTile>(WordRegion.Instance.Node).Select(tile => tile.Letter));
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Looks at each flying letter for sixty frames, in an upright and in a wide window.
    /// </summary>
    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void Letters_stay_in_the_window_on_their_way_to_the_board(int width, int height)
    {
        using var stage = Start();
        stage.Resize(width, height).Seconds(0.5).Trace("STREAM");
        for (var frame = 0; frame < 60; frame++)
        {
            stage.Frames();
            foreach (var place in Find.First<FlyLayer>()!.Node.Children.Select(stage.PointOf))
                Assert.True(new SKRect(0, 0, width, height).Contains(place.X, place.Y), $"{place}");
        }
    }

    /// <summary>
    /// Sends both words without a frame between them, as when input piles up during a long frame.
    /// The events have to be handled one by one and in order; looking just at the latest pointer
    /// position would lose both words.
    /// </summary>
    [Fact]
    public void Quick_words_count_even_when_the_machine_is_slow()
    {
        using var stage = Start();
        foreach (var word in new[] { "TEAM", "MEAT" })
        {
            var points = stage.PointsOf(word);
            stage.Game.Send(new(InputKind.PointerDown) { Point = points[0] });
            foreach (var point in points)
                stage.Game.Send(new(InputKind.PointerMove) { Point = point });
            stage.Game.Send(new(InputKind.PointerUp) { Point = points[^1] });
            // The finger is up by now, so passing over R must not add a letter.
            stage.Game.Send(new(InputKind.PointerMove) { Point = stage.PointsOf("R")[0] });
        }
        stage.Frames(2);

        Assert.Equal(["TEAM", "MEAT"], WordRegion.Instance.GetFoundLevelWords());
    }

    /// <summary>
    /// Losing the focus drops the path. The later release then has nothing to judge; otherwise TE
    /// would sound as "Incorrect".
    /// </summary>
    [Fact]
    public void A_half_traced_word_is_gone_when_the_player_turns_away()
    {
        using var stage = Start();
        var points = stage.PointsOf("TE");
        stage.Press(points[0]).Move(points[1]);
        Assert.Contains("TE", stage.Texts);
        stage.Game.Focus(false);
        stage.Game.Focus(true);
        stage.Release(points[1]).Seconds(0.5);
        Assert.DoesNotContain("TE", stage.Texts);
        Assert.DoesNotContain("Incorrect", sounds);
    }

    [Fact]
    public void The_screen_reads_well_while_it_says_why_a_word_does_not_count()
    {
        using var stage = Start();
        // The board has no word of two letters, so TE brings up the longest of the messages tested
        // here.
        stage.Trace("TE").ReadsWell();
    }

    [Fact]
    public void A_feature_that_asks_for_a_letter_gets_one()
    {
        using var stage = Start().Expect("Invalid letter index");
        var picked = "";
        Pan.Instance.EnterHandPickMode(letter => picked += letter);
        // Place 6 is past the six letters, 0 to 5: it is logged and picking goes on. Place 2
        // delivers its letter and ends the picking, so place 3 is ignored.
        foreach (var place in new[] { 6, 2, 3 })
            Pan.Instance.OnLetterTappedInPickMode(place);
        Assert.Equal(Pan.Instance.PanWord[2..3], picked);
        // An expected error is still listed, which lets its exact text be checked.
        Assert.Equal(["[Pan] Invalid letter index: 6, panWord length: 6"], stage.Errors);
    }

    [Fact]
    public void The_streak_says_what_it_is_for_a_moment()
    {
        const string meaning = "Words found without a mistake";
        using var stage = Start();
        stage.Tap("0").Seconds(1).ReadsWell();
        Assert.True(stage.Sees(meaning));
        Assert.False(stage.Seconds(2).Sees(meaning));
    }

    /// <summary>
    /// The answers come third and the extra words last. Recording starts after the stage is up, so
    /// sounds from its start are not in the list.
    /// </summary>
    Stage Start()
    {
        var stage = WordStage.Start(11, "stream", "tea|team|meat|stream|", "mate|");
        Sound.OnPlay.Add(sounds.Add);
        return stage;
    }
}

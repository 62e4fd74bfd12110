/*
 * Checks how an answer about a word's meaning becomes a page, and how the book of found words
 * turns its pages and repeats failed look-ups. Compose is called directly; the book tests go
 * through OpenBook, which finds three of a level's four words and so opens a book with pages 0 to
 * 2.
 */
using System.Numerics;
using Kestrane.Game.WordGame.Definitions;
using Kestrane.Services;

namespace Kestrane.Game.Tests.WordGame;

public class DefinitionTests
{
    /// <summary>
    /// Entries that are null, lack a text or contain an xref are left out, and the part of speech
    /// is optional. With no entry left, or with an answer that is no complete JSON array, the page
    /// is null.
    /// </summary>
    [Theory]
    [InlineData("""[{"text":"A drink.","partOfSpeech":"noun","source":1}]""", "<b><size=54>(Noun</size></b>) A drink.\n\n")]
    [InlineData("""[{"text":"A <xref>leaf</xref>.","partOfSpeech":"noun"},null,{"text":"Supper."}]""", "Supper.\n\n")]
    [InlineData("""[{"partOfSpeech":"noun"}]""", null)]
    [InlineData("[]", null)]
    [InlineData("", null)]
    [InlineData("<html>", null)]
    [InlineData("""[{"text":"A dri""", null)]
    [InlineData("""{"statusCode":404}""", null)]
    public void An_answer_becomes_a_page_or_nothing(string answer, string? page) =>
        Assert.Equal(page, WordMeanings.Compose(answer, 54));

    [Fact]
    public void An_endless_answer_is_refused() =>
        Assert.Null(WordMeanings.Compose($$"""[{"text":"{{new string('a', 50_000)}}"}]""", 54));

    [Theory]
    [InlineData(150, 0.2, 1)]
    [InlineData(90, 0.2, 2)]
    [InlineData(150, 0.5, 2)]
    [InlineData(600, 0.5, 1)]
    [InlineData(-150, 0.2, 2)]
    public void The_book_opens_at_the_last_word_and_a_release_chooses_the_page(float distance, double seconds, int page)
    {
        using var stage = OpenBook();
        var pager = Find.First<ScrollSnapRect>()!;
        Assert.Equal(2, pager.CurrentPage);

        // Distances are in the pager's own units, hence the scale. 150 in 0.2 seconds turns back a
        // page, while 90 is too short and 150 in 0.5 seconds too slow; -150 finds no page behind
        // the last.
        stage.Swipe(new(100, 480), new Vector2(distance, 0) * pager.Node.WorldScale, seconds).Seconds(1.5);

        Assert.Equal((page, page * pager.Node.Width), (pager.CurrentPage, pager.Offset));
    }

    [Fact]
    public void A_book_that_closes_in_the_middle_of_a_drag_opens_again_at_a_whole_page()
    {
        using var stage = OpenBook();
        var pager = Find.First<ScrollSnapRect>()!;
        // Escape closes the book while the finger is down, and the release arrives when it is
        // gone.
        stage.Press(new Vector2(200, 480)).Move(new(260, 480)).Move(new(330, 480)).Press(Key.Escape).Seconds(0.5);
        stage.Release(new(330, 480)).Tap("Book").Seconds(1);
        Assert.Equal(2 * pager.Node.Width, pager.Offset);
    }

    [Fact]
    public void A_failed_look_up_is_repeated_at_the_next_opening_and_a_good_one_is_kept()
    {
        using var stage = OpenBook(isOffline: true).UntilSeen(WordPanel.NoInternetMessage);

        foreach (var isOffline in (bool[])[false, true])
        {
            // The first round is online and must repeat the failed look-up. The second is offline,
            // so the meaning has to come from what was kept.
            LocalServices.Current.Offline = isOffline;
            stage.Press(Key.Escape).Seconds(0.5).Tap("Book").Until(() => stage.FindText("(Noun)") is not null);
            Assert.False(stage.Seconds(0.5).Sees(WordPanel.NoInternetMessage));
        }
    }

    static Stage OpenBook(bool isOffline = false)
    {
        var stage = WordStage.Start(level: 5, letters: "team", answers: "tea|eat|mat|team");
        foreach (var word in (string[])["TEA", "EAT", "MAT"])
            stage.Trace(word).Seconds(1);
        // TEAM is still unsolved, so the level does not end before the book is opened.
        LocalServices.Current.Offline = isOffline;
        return stage.Tap("Book").Seconds(0.5);
    }
}

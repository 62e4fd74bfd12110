/*
 * Covers two card screens: the simple pack opening, followed from its summary to its closing
 * callback, and the collection lists, opened in a game where the collection has not started.
 */
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Dormant.Features.Events.Cards.Screens;
using Kestrane.Game.Dormant.Features.Events.Cards.Screens.Packs;

namespace Kestrane.Game.Tests.Dormant.Features.Events.Cards;

public class CardScreenTests
{
    [Theory]
    [InlineData(CardPackType.Premier, "Card Pack")]
    [InlineData(CardPackType.Basic, "Basic Pack")]
    public void The_simple_screen_names_the_pack_sums_it_up_and_answers_when_it_closes(CardPackType type, string name)
    {
        using var stage = CardStage.Start();
        var isDone = false;
        // Two results, but a single card is expected on screen. The second still counts in the
        // summary, through its 5 sparks.
        CardRevealResult[] results = [new() { cardId = "wildlife_1", isNew = true }, new() { cardId = "lost", sparksEarned = 5 }];

        PackOpeningUI.ShowPackOpening(new() { packType = type }, results, () => isDone = true);

        Assert.True(stage.UntilSeen("1 New").Sees(name) && stage.Sees("+5 Sparks")
            && Tests.Features.Events.Cards.CardScreenTests.Cards.Single().IsFaceUp);
        // The callback is checked after the closing time, since it belongs to the closing and not
        // to the tap.
        stage.Seconds(0.5).Tap("Continue").Seconds(0.5);
        Assert.True(isDone);
    }

    [Fact]
    public void The_collections_lists_are_empty_before_it_has_started()
    {
        using var stage = WordStage.Start(level: 3);
        new CollectionSetScreen(0).Open();
        new CollectionMainUI().Open();
        // With no collection loaded the lists must show a count of zero and log no error.
        Assert.True(stage.Seconds(1).Sees("0/0"));
        Assert.Empty(stage.Errors);
    }
}

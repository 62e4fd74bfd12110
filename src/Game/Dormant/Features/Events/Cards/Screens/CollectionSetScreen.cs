/*
 * Shows one set's cards in a grid and pages through the album's sets. OnCreated builds the frame,
 * and Turn does the rest: it moves setIndex, updates the title and header, and rebuilds the
 * summary and the board. The constructor's setIndex doubles as the current page, so it changes as
 * the player turns. Signals from the collection call Turn(0), which redraws the same set.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Screens;
using Kestrane.Game.Features.Events.Cards.Screens.Faces;

namespace Kestrane.Game.Dormant.Features.Events.Cards.Screens;

/// <summary>One set of the list. It keeps the names of missing cards secret, and knows three degrees of rarity only.</summary>
sealed class CollectionSetScreen(int setIndex) : EventWindow
{
    const string HiddenName = "???";
    const int MostStars = 3;

    Node board = null!;
    SetHeader header = null!;

    protected override void OnCreated()
    {
        Build(CardLooks.Theme, "", headerHeight: 330, summaryHeight: 140);
        TitleLabel.AsName();
        header = WindowRect.Add(new SetHeader(Header, Scenery));
        BodyGround();
        board = Board(PaneWidth, 1440);
        StampCollectionManager.OnCardCollected.Add((_, _) => Turn(0), this);
        StampCollectionManager.OnSetCompleted.Add(_ => Turn(0), this);
        Turn(0);
    }

    void Turn(int by)
    {
        var count = CardLooks.Album.sets.Count;
        // The index moves before the lookup; the buttons below keep it in range by being off at
        // either end.
        if (CardLooks.Album.GetSet(setIndex += by) is not { } set)
        {
            Log.Warning($"[CollectionSetScreen] Set not found: {setIndex}");
            return;
        }
        TitleLabel.Text = set.displayName;
        header.Show(set);
        // Summary and board are emptied before they are filled again, while the title and the
        // header are kept and only updated.
        Summary.DestroyChildren();
        Summary.EventBar(Theme, Left(250), 450)
            .ShowProgress(StampCollectionUserData.GetCollectedCountForSet(set), set.cards.Count);
        Summary.RewardSummary(CardLooks.RewardsOf(set).FirstOrDefault(), Right(40), Palette.White);
        if (StampCollectionUserData.IsSetCompleted(set.setId))
            Summary.Tick(Right(320));
        board.DestroyChildren();
        var grid = board.Grid(at => at.Fill(bottom: 130), CardLooks.CardSize, spacing: 32).Content;
        grid.Get<GridLayout>()!.Padding = new(0, 36, 0, 0);
        set.cards.ForEach(card => AddCard(grid, card));
        // The index counts from 0 and the text from 1: with five sets, index 4 reads 5/5 and the
        // button for the following set is off.
        board.Text($"{setIndex + 1}/{count}", Bottom(34), 52, Palette.White, 240);
        board.SignButton(Theme.Skin, Sign.Back, "Previous", Bottom(14, right: -220), () => Turn(-1))
            .ForQuickTaps()
            .Interactable = setIndex > 0;
        board.SignButton(Theme.Skin, Sign.Next, "Following", Bottom(14, right: 220), () => Turn(1))
            .ForQuickTaps()
            .Interactable = setIndex < count - 1;
    }

    /// <summary>
    /// Fits any rarity into one to three stars: a value of 0 shows one and a value of 5 shows
    /// three.
    /// </summary>
    static int GetDisplayRarity(StampRarity rarity) => Math.Clamp((int)rarity, 1, MostStars);

    static void AddCard(Node grid, StampDefinition card)
    {
        var collected = StampCollectionUserData.HasCard(card.cardId);
        // The with expression makes a copy, so the album's own definition keeps its real name and
        // only this face reads ???.
        StampCardItem.Build(grid, Middle(), collected ? card : card with { displayName = HiddenName }, collected)
            .Stars.SetActiveStarCount(GetDisplayRarity(card.rarity));
    }
}

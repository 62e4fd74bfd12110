/*
 * Describes the screens of the card album. All but the completed set go through Of, which starts
 * from HalfWay: a partly filled album with two packs awarded. Tear opens a pack and taps it, and
 * Seconds picks which moment of that is seen. The completed set starts with every card granted but
 * one.
 */
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Screens;
using Kestrane.Game.Features.Events.Cards.Screens.Packs;
using Kestrane.Game.Features.Events.Cards.Testers;

namespace Kestrane.Game.Testing.Screens.Events;

static class CardScreens
{
    static readonly GameScreen album = Of("album", _ => StampAlbumUI.ShowAlbum());
    static readonly GameScreen set = Of("set", _ => StampCollectionPopup.ShowAtIndex(10));
    static readonly GameScreen coinSet = Of("set for coins", _ => StampCollectionPopup.ShowAtIndex(4));
    static readonly GameScreen inspection = Of("inspection", _ => new CardInspectionScreen(Golden).Open());
    static readonly GameScreen unknown = Of("missing card", _ =>
        new CardInspectionScreen(StampCollectionManager.AlbumDefinition!.sets[0].cards[1]).Open());

    static readonly GameScreen store = Of("store", _ => CardStarsPopup.ShowPopup());
    static readonly GameScreen news = Of("new season", _ => CollectionEventPopup.ShowPopup());
    static readonly GameScreen help = Of("help", _ => OpenCardPackController.ForceDisplayFTUE());
    static readonly GameScreen pack = Of("pack", _ => OpenCardPackController.OpenAnyPack());
    /// <summary>
    /// This and the next screen take the same steps; 0.75 seconds stops while the pack tears, 8
    /// seconds once its cards are out.
    /// </summary>
    static readonly GameScreen torn = Of("pack torn", Tear) with { Seconds = 0.75 };
    static readonly GameScreen cards = Of("pack opened", Tear) with { Seconds = 8 };

    static readonly GameScreen basic = Of("basic pack opened", stage =>
    {
        StampCollectionTestController.AwardPack(CardPackType.Basic);
        Tear(stage);
    }) with
    { Seconds = 6 };

    static readonly GameScreen completed = new("Cards: set complete", OneCardShort, stage =>
    {
        Tear(stage);
        // The button appears only after the cards have been dealt, so the step waits for it
        // instead of counting seconds.
        stage.UntilSeen("COLLECT").Tap("COLLECT");
    })
    { Seconds = 3 };

    /// <summary>
    /// A property, so the album is read when the screen opens and not when the fields initialise.
    /// It takes the last card of the eleventh set, so the album needs at least eleven.
    /// </summary>
    static StampDefinition Golden => StampCollectionManager.AlbumDefinition!.sets[10].cards[^1];

    internal static GameScreen Of(string name, Action<Stage> open) => new($"Cards: {name}", HalfWay, open);

    static void Tear(Stage stage)
    {
        OpenCardPackController.OpenAnyPack();
        // The pause gives the pack time to arrive before its label is tapped.
        stage.Seconds(1.3).Tap("Tap to open!");
    }

    static Stage OneCardShort()
    {
        var stage = HalfWay();
        CardStage.GrantAllBut(StampCollectionManager.AlbumDefinition!.Cards.Last());
        return stage;
    }

    static Stage HalfWay()
    {
        var stage = CardStage.Start();
        // Grants three places in every five. Of places 0 to 9 these are 0, 2, 3, 5, 7 and 8; 0 and
        // 8 divide by four and get three copies, the others one, so the album has gaps, single
        // cards and duplicates.
        foreach (var (place, card) in StampCollectionManager.AlbumDefinition!.Cards.Index()
            .Where(card => card.Index % 5 is 0 or 2 or 3))
        {
            for (var copy = place % 4 == 0 ? 3 : 1; copy > 0; copy--)
                StampCollectionUserData.AddCard(card.cardId, 3);
        }
        StampCollectionTestController.CompleteCollectionForTesting("1");
        StampCollectionTestController.AwardPack(CardPackType.Basic);
        StampCollectionTestController.AwardPack(CardPackType.Golden);
        return stage;
    }
}

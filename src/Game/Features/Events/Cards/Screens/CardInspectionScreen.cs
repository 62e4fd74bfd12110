/*
 * Shows a single card from the album beside a panel of facts, both chosen by whether the player
 * has collected it. OnCreated reads the player's card info once and hands it to BuildCard and
 * BuildFacts. A collected card is flipped by RevealCardDisplay, while a missing one stays face
 * down with a hint.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Screens.Faces;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>One card, large, with its rarity and set. It turns face up if the player has it; any tap puts it away.</summary>
sealed class CardInspectionScreen(StampDefinition card) : QVWindow
{
    const double FlipSeconds = 0.1;
    const float CardScale = 2.2f;

    static readonly string[] rarities = ["Common", "Uncommon", "Rare", "Epic", "Legendary"];

    protected override float EndBGTransparency => 0;

    protected override bool AllowOnlyOneInstance => true;

    /// <summary>
    /// Kept within 1 to 5, so that Stars - 1 is a valid index into the rarities and a pack type
    /// with a light of its own: rarity 3 gives index 2.
    /// </summary>
    int Stars => Math.Clamp((int)card.rarity, 1, rarities.Length);

    protected override void OnCreated()
    {
        TurnWithWindow();
        CardLooks.BackdropOf((CardPackType)Stars - 1).ShowBehind(this);
        var info = StampCollectionUserData.GetCardInfo(card);
        var page = WindowRect.Part("Inspection", Fill());
        page.Add(new PairLayout(BuildCard(page, info), BuildFacts(page, info.Collected)));
        page.Add<Touchable>().Node.Add<Button>().OnClick.Add(GoBack);
        WindowRect.CloseButton(TopRight(30, 30), CloseWindow);
    }

    Node BuildCard(Node page, UserCardInfo info)
    {
        var stand = page.Part("Stand", Middle(), (800, 990));
        if (info.Collected)
            stand.Sunburst(Middle(), 1500, CardLooks.ColorOf(card.rarity));
        var display = RevealCardDisplay.Build(stand, Middle(up: -20), card, info);
        // The card's 312 by 396 becomes about 686 by 871, which fits the stand of 800 by 990.
        display.Node.Scale = new(CardScale);
        display.Node.Hover(20);
        if (!info.Collected)
            return stand;

        // Set before the flip, because the stars read it when their pop-in ends. The glitter is
        // hooked up here, since a card without a pack result gets none from RevealCardDisplay
        // itself.
        display.Stars.IdleAnimation = true;
        display.OnRevealed.Add(display.Node.Glitter);
        display.Run(display.FlipReveal(FlipSeconds));
        return stand;
    }

    Node BuildFacts(Node page, bool isCollected)
    {
        // The set is read only for a collected card, which must therefore belong to a set of the
        // current album. A missing card shows its own name instead.
        var set = CardLooks.Album.GetSetForCard(card.cardId)!;
        var facts = page.Framed(EventTheme.Dusk.DarkPanel, Middle(), (760, 420)).Node;
        var caption = facts.Title(isCollected ? rarities[Stars - 1] : "Not found yet", Top(22), 88, Palette.Night);
        caption.Color = isCollected ? CardLooks.ColorOf(card.rarity) : Palette.White;
        facts.Text(isCollected ? set.displayName : card.displayName, Top(146), 56, Palette.Paper).AsName();

        var row = facts.Plate(Plate.Flat(Palette.White.Fade(0.1f)) with { Corner = 36 }, Bottom(36), (680, 140)).Node;
        row.Picture(isCollected ? CardLooks.CardStar : "UI/deluxe_pack", Left(20), 110);
        var sparks = CardLooks.Config.GetSparksForRarity(card.rarity);
        var note = isCollected ? $"Each duplicate: +{sparks}" : "Find it in card packs!";
        row.Text(note, at => at.Fill(left: 140, right: 24), 48, Palette.White);
        return facts;
    }
}

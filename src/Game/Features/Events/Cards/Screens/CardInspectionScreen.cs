using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>One card, large. It turns face up if the player has it; any tap puts it away.</summary>
sealed class CardInspectionScreen(StampDefinition card) : QVWindow
{
    const double FlipSeconds = 0.1;

    static readonly string[] rarities = ["Common", "Uncommon", "Rare", "Epic", "Legendary"];

    protected override float EndBGTransparency => 0.88f;

    protected override void OnCreated()
    {
        Node.Get<Canvas>()!.TurnsWithWindow = true;
        var info = StampCollectionUserData.GetCardInfo(card);
        var stand = WindowRect.Part("Inspection", Middle(), (1000, 1300));
        WindowRect.Add(new CardFit(stand, stand.Size));
        if (info.Collected)
            stand.Sunburst(Middle(up: 110), 1500, card.isGoldCard ? Skin.Gold.Top : CardLooks.Theme.Skin.Top);
        var display = RevealCardDisplay.Build(stand, Middle(up: 110), card, info);
        display.Node.Scale = new(2.3f);
        var (caption, note) = info.Collected
            ? (rarities[Math.Clamp((int)card.rarity, 1, 5) - 1], CardLooks.Album.GetSetForCard(card.cardId)!.displayName)
            : ("Not found yet", card.displayName);
        stand.Title(caption, Bottom(130), 92, CardLooks.Theme.Ink);
        stand.Text(note, Bottom(50), 56, Palette.Paper).AsName();
        stand.Add<Touchable>().Node.Add<Button>().OnClick.Add(GoBack);
        WindowRect.CloseButton(TopRight(30, 30), CloseWindow);
        if (info.Collected)
            display.Run(display.FlipReveal(FlipSeconds));
    }
}

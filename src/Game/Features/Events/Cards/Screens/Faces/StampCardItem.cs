/*
 * Shows one album card in one of three looks: gold, plain or missing. Build hangs the component on
 * a node named after the card's id, and OnCreated then draws the face once from the constructor
 * values, which do not change afterwards. The picture field is filled only for a collected card,
 * so the collect animation does nothing on a missing one. The "new" badge comes and goes later
 * through ShowNewBadge and MarkAsViewed.
 */
using Kestrane.Game.Features.Events.Cards.Definitions;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Cards.Screens.Faces;

/// <summary>The face of a card: its picture, name and stars, or a dashed outline while it is missing.</summary>
sealed class StampCardItem(StampDefinition card, bool isCollected, int count) : Component
{
    static readonly SKColor ink = 0xFF25323A;
    static readonly SKColor goldInk = 0xFF6E3204;
    static readonly SKColor missingInk = 0xFFBCD4CC;

    Image? themedGraphic;
    Node? newBadge;

    public StampDefinition Card => card;

    public bool IsCollected => isCollected;

    public RarityStarsDisplay Stars { get; private set; } = null!;

    public static StampCardItem Build(Node parent, Place place, StampDefinition card, bool collected, int count = 1) =>
        parent.Part(card.cardId, place, CardLooks.CardSize).Add(new StampCardItem(card, collected, count));

    public void ShowNewBadge()
    {
        if (!isCollected)
            return;
        // A second call reuses the badge and only bounces it again. MarkAsViewed clears the field,
        // so the next call makes a fresh one.
        newBadge ??= Node.NewBadge(Middle(right: -96, up: 132));
        newBadge.ScaleTo(1.3f, 0.3).Yoyo(2);
    }

    public void MarkAsViewed()
    {
        newBadge?.Destroy();
        newBadge = null;
    }

    public void PlayCollectAnimation() => themedGraphic?.Node.ScaleTo(1.2f, 0.3).From().Ease(Ease.OutBack);

    protected override void OnCreated()
    {
        Log.Info($"[StampCardItem] UpdateVisuals for '{card.displayName}' - collected: {isCollected}");
        var isGold = isCollected && card.isGoldCard;
        Node.Part("Base", Fill())
            .Add(new Image { Picture = isGold ? CardLooks.GoldFront : isCollected ? CardLooks.Front : CardLooks.Unknown });
        if (isCollected)
            themedGraphic = SeasonPicture.Show(Node, CardLooks.Album.SpriteOf(card), Middle(up: 32), (284, 304));
        if (isGold)
            Node.Picture("Cards/Foil", Middle(), CardLooks.CardSize.Height);
        Node.Heading(card.displayName, Bottom(18), 40, isGold ? goldInk : isCollected ? ink : missingInk, width: 284).AsName();
        Stars = Node.Part("Stars", Top(4)).Add(new RarityStarsDisplay(60, isCollected ? "Cards/Star" : "Cards/StarOff"));
        // A rarity whose number is 0 still gets one star.
        Stars.SetActiveStarCount(Math.Max(1, (int)card.rarity));
        if (isCollected && count > 1)
            AddCount();
    }

    void AddCount()
    {
        var plate = Plate.Chip(Skin.Violet) with { Shadow = 4 };
        // The plate widens for two digits: x9 sits on 88, x10 on 108.
        Node.Plate(plate, BottomRight(2, 80), (count > 9 ? 108 : 88, 56)).Node.Text($"x{count}", Fill(2), 40, Palette.White)
            .AsName();
    }
}

using Kestrane.Game.Core.Economy;

namespace Kestrane.Game.WordGame.Gifts;

/// <summary>A card with a gift of coins, which fly from it to what the player has.</summary>
abstract class GiftDialog : Dialog
{
    Counter balance = null!;
    Node gift = null!;

    protected Node GiftCard(string title, float height, string picture = "Icons/Gift")
    {
        // The counter of the screen below stands at the same place and must not shine through.
        WindowRect.Plate(Plate.Flat(Palette.DeepNight), TopRight(36, 77), (270, 74));
        balance = WindowRect.PrizeCounter(TopRight(36, 62));
        var card = Card(title, (860, height));
        gift = card.Emblem(picture, Top(140), 310).Node;
        return card;
    }

    /// <summary>Shows that the player has got coins.</summary>
    protected void LetCoinsFly(int pieces)
    {
        gift.FlyTo(balance, CurrencyController.GetBalance(), pieces);
        gift.PunchScale(0.2f, 0.4, elasticity: 0.5f);
    }
}

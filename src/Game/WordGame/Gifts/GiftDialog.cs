using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.Game.WordGame.Gifts;

/// <summary>A dialog with a gift of coins, which fly from it to the balance.</summary>
abstract class GiftDialog : Dialog
{
    Counter balance = null!;
    Node gift = null!;

    /// <summary>Fills a part with the gift's picture on rays, and shows the balance in the window's corner.</summary>
    protected Node GiftStand(Node part, string picture)
    {
        // The counter of the screen below stands at about the same place and must not shine through.
        balance = WindowRect.PrizeCounter(TopRight(36, 62)).Opaque();
        balance.Node.Turns(TopRight(36, 62), TopRight(36, 26));
        gift = part.Showcase(picture, footRoom: 0.2f).Node;
        return gift.Parent!;
    }

    /// <summary>Flies coins, which are paid already, to the balance.</summary>
    protected void ClaimEffect(int pieces)
    {
        Sound.Play("Gift");
        gift.FlyTo(balance, CurrencyController.GetBalance(), pieces);
        gift.PunchScale(0.2f, 0.4, elasticity: 0.5f);
        gift.Sparks(24, 420);
    }
}

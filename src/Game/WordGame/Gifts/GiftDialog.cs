using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Rewards.Screens;

namespace Kestrane.Game.WordGame.Gifts;

/// <summary>A dialog with a gift of coins, which fly from it to the balance.</summary>
abstract class GiftDialog : Dialog
{
    static readonly FramedPanel standLook = new(0xFF7A52DC, 0xFF3A2088) { RimWidth = 6 };

    Counter balance = null!;
    Node gift = null!;

    /// <summary>Fills a part with the gift's picture on rays, and shows the balance in the window's corner.</summary>
    protected Node GiftStand(Node part, string picture)
    {
        // The counter of the screen below stands at about the same place and must not shine through.
        balance = WindowRect.PrizeCounter(TopRight(36, 62)).Opaque();
        balance.Node.Turns(TopRight(36, 62), TopRight(36, 26));
        var stand = part.Framed(standLook, Fill()).Node;
        var light = stand.Part("Light", Fill(8));
        light.Add<Mask>();
        light.Sunburst(Middle(up: stand.Height * 0.1f), stand.Width);
        gift = stand.Picture(picture, Middle(up: stand.Height * 0.1f), stand.Height * 0.66f).Node;
        gift.PopIn(0.1).Then(gift.Glitter);
        return stand;
    }

    /// <summary>Flies coins, which are paid already, to the balance.</summary>
    protected void ClaimEffect(int pieces)
    {
        Sound.Play("Gift");
        gift.FlyTo(balance, CurrencyController.GetBalance(), pieces);
        gift.PunchScale(0.2f, 0.4, elasticity: 0.5f);
        gift.Burst(24, 420);
    }
}

/*
 * Sets out one tile for each pack from the left; the list may hold at most Capacity.
 */
namespace Kestrane.Game.Features.Shop.Screens.Offers;

/// <summary>Up to three coin packs side by side.</summary>
sealed class ShopCoinRow2026(IReadOnlyList<ShopProductData> packs) : Component
{
    public const int Capacity = 3;

    const float ItemWidth = 320;

    protected override void OnCreated()
    {
        // (1008 - 320) / 2 = 344, so tiles start at 0, 344 and 688, and the third ends flush with
        // the row.
        const float pitch = (ShopParts.RowWidth - ItemWidth) / (Capacity - 1);
        foreach (var (place, pack) in packs.Index())
            Node.Part(pack.DisplayName, Left(place * pitch), (ItemWidth, Node.Height)).Add(new ShopCoinItem2026(pack));
    }
}

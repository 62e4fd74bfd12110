namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>Builds the tile of a coin pack.</summary>
static class ShopItemUI
{
    public const float Width = 276, Height = 490;

    static readonly FramedPanel face = new(0xFFFFF8E6, 0xFFFFD9A0) { RaysAt = new(0.5f, 0.42f), Corner = 36, RimWidth = 6 };

    public static void Build(Node parent, Place place, ShopItemData pack, Action<ShopItemData, Node> take)
    {
        var tile = parent.Part($"Pack {pack.Position + 1}", place, (Width, Height));
        var look = tile.Framed(face, Fill()).Node;
        look.Text(pack.DisplayName, Top(34), 34, Palette.Umber, Width - 28).MinSize = 22;
        look.Picture(pack.Picture, Top(84), 220);
        look.Outlined($"{pack.CoinAmount:N0}", Top(284), 58, Skin.Gold.Lip);
        look.Button(Skin.Green, pack.Product.PriceText, Bottom(18), () => take(pack, tile), Width - 40, 104);
        Buttons.Pressable(tile, look, () => take(pack, tile));
        if (pack.Badge is not var (text, color))
            return;
        var badge = look.Plate(Plate.Flat(color) with { Rim = Palette.White, RimWidth = 4 }, Top(-26), (250, 56)).Node;
        badge.Heading(text, at => at.Fill(left: 16, right: 16), 34, Palette.White).MinSize = 20;
    }
}

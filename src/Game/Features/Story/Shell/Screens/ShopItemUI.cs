namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>Builds the tile of a coin pack.</summary>
static class ShopItemUI
{
    public const float Width = 278, Height = 530;
    const double Stagger = 0.06;

    static readonly FramedPanel face = new(0xFFFFF8E6, 0xFFFFD9A0) { RaysAt = new(0.5f, 0.45f), Corner = 36, RimWidth = 6 };

    // The packs with a badge stand out from their neighbours.
    static readonly FramedPanel featured = face with { Top = 0xFFFFEFA8, Foot = 0xFFFFB648 };

    public static void Setup(Node parent, Place place, ShopItemData pack, Action<ShopItemData, Node> take)
    {
        var tile = parent.Part($"Pack {pack.Position + 1}", place, (Width, Height));
        var look = tile.Framed(pack.Badge is null ? face : featured, Fill()).Node;
        var name = look.Heading(pack.DisplayName, Top(32).Sized(Width - 28, 88), 33, Palette.Umber, Width - 28);
        (name.MinSize, name.LineHeight) = (30, 1.05f);
        look.Picture(pack.Picture, Top(126), 212);
        look.Outlined($"{pack.CoinAmount:N0}", Top(322), 58, Palette.Umber);
        look.Button(Skin.Green, pack.GetFormattedPrice(), Bottom(18), () => take(pack, tile), Width - 40, 108).Guard();
        Buttons.Pressable(tile, look, () => take(pack, tile)).Guard();

        // After the buttons are built, because they keep their first scale as the one at rest.
        look.GrowIn(Stagger * (pack.Position + 1));
        if (pack.Badge is not var (text, color))
            return;
        var badge = look.Plate(Plate.Flat(color) with { Rim = Palette.White, RimWidth = 4 }, Top(-30), (256, 60)).Node;
        badge.Heading(text, at => at.Fill(left: 16, right: 16), 38, Palette.White).MinSize = 20;
    }
}

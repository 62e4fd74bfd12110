using Kestrane.Game.Core.Commerce.Purchases;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Rewards;
using SkiaSharp;

namespace Kestrane.Game.Features.Shop.Screens.Offers;

/// <summary>What the shop's offers have in common.</summary>
static class ShopParts
{
    public const float RowWidth = 1008;
    public const float RowHeight = 380;

    static readonly Plate lockPlate = Plate.Chip(Skin.Off) with { Shadow = 4 };
    static readonly Plate tagPlate = Plate.Chip(Skin.Red) with { Shadow = 5 };

    public static RewardItemVis Look(BoosterType type, int count) => RewardHelper.ConvertReward(new($"{type}", count));

    public static void Buy(ShopProductData product, string? picture = null) => Store.Buy(product.ProductId, picture: picture);

    /// <summary>The band at the foot of an offer, with its name; its button belongs at the right.</summary>
    public static Node OfferFoot(this Node row, Skin skin, string name)
    {
        var foot = row.Part("Foot", Bottom(8), (RowWidth - 16, 133)).Add(new Image { Painting = new RowFoot(skin) }).Node;
        foot.Outlined(name, Left(36), 60, skin.Lip, 640).Align = Align.Left;
        return foot;
    }

    /// <summary>A darker area of an offer that holds up to three <see cref="Goods"/>.</summary>
    public static Node GoodsStrip(this Node row, Skin skin)
    {
        var ground = new Plate(skin.Lip.Mix(skin.Foot, 0.55f), skin.Foot.Mix(skin.Top, 0.35f)) { Corner = 32 };
        return row.Plate(ground, TopRight(34, 32), (580, 186)).Node;
    }

    /// <summary>One thing that an offer holds, in the left, middle or right place of its strip.</summary>
    public static void Goods(this Node strip, int place, Picture? picture, string amount, Skin skin)
    {
        var x = (place - 1) * 190;
        strip.Glow(Middle(x, 14), 200, 0x90FFFFFF);
        strip.Icon(picture, Middle(x, 18), 128);
        strip.Outlined(amount, Middle(x, -56), 50, skin.Lip, 180).Wrap = false;
    }

    /// <summary>
    /// Tells from which level on a booster works, for a player who is not there yet. Hints come within the first minutes.
    /// </summary>
    public static void LevelSign(this Node goods, BoosterType type, Place place, float width)
    {
        if (type == BoosterType.Spatula || BoosterManager.IsBoosterUnlocked(type))
            return;
        var sign = goods.Plate(lockPlate, place, (width, width * 0.24f)).Node;
        sign.Picture("UI/lock_icon", Left(width * 0.04f), width * 0.2f);
        sign.Outlined($"Level {BoosterManager.GetUnlockLevel(type) + 1}", at => at.Fill(left: width * 0.26f, right: width * 0.06f),
            width * 0.16f, Skin.Off.Lip).Wrap = false;
    }

    /// <summary>A small sign on the upper edge of an offer.</summary>
    public static void Tag(this Node offer, string text, Place place)
    {
        var tag = offer.Plate(tagPlate, place, (270, 58)).Node;
        tag.Outlined(text, at => at.Fill(left: 16, right: 16), 38, Skin.Red.Lip).Wrap = false;
    }

    /// <summary>Straight at the top, and following the panel's corners below.</summary>
    sealed record RowFoot(Skin Skin) : Painting
    {
        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var face = Brush.Down(0, size.Height, Skin.Top, Skin.Foot);
            using var edge = Brush.Flat(Palette.White.Fade(0.45f));
            canvas.ClipRect(SKRect.Create(size));
            canvas.DrawRoundRect(0, -size.Height, size.Width, 2 * size.Height, 36, 36, face);
            canvas.DrawRect(0, 0, size.Width, 6, edge);
        }
    }
}

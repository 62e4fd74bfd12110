/*
 * Paints the background of a reward tile in a skin that Of picks by reward type, with indigo for
 * types it does not list. Paint lays the framed panel down first and then covers its lower end
 * with the caption paper.
 */
using SkiaSharp;

namespace Kestrane.Game.Core.Player.Rewards.Screens;

/// <summary>What a reward stands on: rays on a colour in a golden rim, over a strip of paper for its name.</summary>
sealed record RewardTile(Skin Skin) : Painting
{
    public const float CaptionHeight = 76;

    const float Rim = 8;
    const float Corner = 40;

    static readonly Skin sky = new(0xFF6CD0FF, 0xFF2F7BE8, 0xFF1A3A9C);
    static readonly Skin rose = new(0xFFFF8FC0, 0xFFE23C8C, 0xFF831452);
    static readonly Skin mint = new(0xFF6FE8C8, 0xFF18A898, 0xFF0A5858);
    static readonly Skin indigo = new(0xFF8C9CFF, 0xFF4A48D8, 0xFF282478);
    static readonly Skin lilac = new(0xFFD2A4FF, 0xFF8A52E8, 0xFF452A93);

    public override float Bleed => Frame.Bleed;

    FramedPanel Frame => new(Skin.Top, Skin.Foot) { Corner = Corner, RimWidth = Rim, RaysAt = new(0.5f, 0.36f) };

    public static RewardTile Of(RewardType type) => new(type switch
    {
        RewardType.Coins or RewardType.Stars => sky,
        RewardType.Booster or RewardType.Hints or RewardType.Undos => rose,
        RewardType.CardPack or RewardType.Stamp => lilac,
        RewardType.Lives => mint,
        _ => indigo,
    });

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        Frame.Paint(canvas, size);
        var face = SKRect.Inflate(SKRect.Create(size), -Rim, -Rim);
        using var paper = Brush.Down(size.Height - CaptionHeight, size.Height, Palette.White, 0xFFFFEFD0);
        // The clip follows the frame, which it would otherwise cut off. It leaves a strip of 76 -
        // 8 = 68 inside the rim, with a straight upper edge, while the rounded face drawn through
        // it keeps the lower corners round, at a radius of 40 - 8 = 32.
        canvas.ClipRect(face with { Top = size.Height - CaptionHeight });
        canvas.DrawRoundRect(face, Corner - Rim, Corner - Rim, paper);
    }
}

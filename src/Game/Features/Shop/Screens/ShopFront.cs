/*
 * Paints the shop's backdrop from back to front: the wall with its lamp light, the awning, then
 * the counter with its shadow. Lamp places the light and Horizon the counter, while the awning
 * depends on the width alone. The brushes are made for each painting and disposed when their
 * method ends.
 */
using System.Numerics;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using SkiaSharp;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>The shop's whole window: a quilted wall, a striped awning over its full width, and a wooden counter.</summary>
/// <param name="Lamp">The middle of the light behind the sign, from the upper left corner.</param>
/// <param name="Horizon">How far from the top the counter's lower edge is.</param>
sealed record ShopFront(Vector2 Lamp, float Horizon) : Painting
{
    const float Stripe = 120;
    const float Cloth = 210;
    const float Board = 30;

    public override bool IsOpaque => true;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        PaintWall(canvas, size);
        PaintAwning(canvas, size.Width);
        using var shadow = Brush.Down(Horizon, Horizon + 40, Palette.DeepNight.Fade(0.5f), Palette.DeepNight.Fade(0));
        // The board ends at the horizon and the shadow begins there, so the two meet without
        // overlapping.
        using var wood = Brush.Down(Horizon - Board, Horizon, 0xFFFFE2A8, 0xFFF5BE6A, 0xFFD08A40, 0xFFB4682A);
        canvas.DrawRect(0, Horizon, size.Width, 40, shadow);
        canvas.DrawRect(0, Horizon - Board, size.Width, Board, wood);
    }

    void PaintWall(SKCanvas canvas, SKSize size)
    {
        using var wall = Brush.Down(0, size.Height, EventTheme.Shop.Ground, EventTheme.Shop.Ink);
        using var lamp = Brush.Glow(new(Lamp.X, Lamp.Y), 800, 0xC0FF9A7A);
        canvas.DrawPaint(wall);
        EventBackdrop.PaintLitPattern(canvas, SKRect.Create(size), Lamp.X);
        canvas.DrawRect(0, 0, size.Width, Horizon, lamp);
    }

    static void PaintAwning(SKCanvas canvas, float width)
    {
        // The cloth hangs straight to 210 and ends in a half circle of radius 60, so its lowest
        // point is at 270.
        const float bottom = Cloth + Stripe / 2;
        using var shadow = Brush.Soft(Palette.DeepNight.Fade(0.5f), 12);
        using var red = Brush.Down(0, bottom, 0xFFB81E5A, 0xFFFF5C8D, 0xFFE83A74);
        using var white = Brush.Down(0, bottom, 0xFFE9C9D4, 0xFFFFFFFF, 0xFFFFE6EA);
        using var seam = Brush.Flat(SKColors.Black.Fade(0.08f));
        // One stripe more than fits in each half, so the edges are covered: a width of 1080 gives
        // 4 + 1 = 5, hence 11 stripes from -660 to 660 about the middle.
        var toEachSide = (int)(width / 2 / Stripe) + 1;
        var stripes = Enumerable.Range(-toEachSide, 2 * toEachSide + 1).ToList();
        // All shadows come before any cloth; drawn in turn, a stripe's shadow would fall on its
        // neighbour.
        stripes.ForEach(i => Draw(i, 16, shadow));
        // The middle stripe, 0, is red. Odd negative numbers leave -1 and not 1, so the test is
        // against 0.
        stripes.ForEach(i => Draw(i, 0, i % 2 == 0 ? red : white));
        canvas.DrawRect(0, Cloth - 14, width, 8, seam);

        // Starts one stripe above the window, which hides the upper rounded corners. The extra 1
        // in width closes hairlines between neighbours.
        void Draw(int i, float drop, SKPaint paint) =>
            canvas.DrawRoundRect(
                width / 2 + (i - 0.5f) * Stripe, -Stripe, Stripe + 1, bottom + Stripe + drop, Stripe / 2, Stripe / 2, paint);
    }
}

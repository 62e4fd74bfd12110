/*
 * Paints the window's backdrop from back to front in one pass: sky and hills, palms, mortar,
 * bricks, shade, ledge and corner leaves. Each layer covers part of the one before, so the order
 * of the steps in Paint matters. Plant places both palms and leaves, and skips a picture that is
 * null.
 */
using System.Numerics;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Screens;

/// <summary>
/// The events' sky and hills above a wall of dark bricks, with palms beside the temple and leaves in the corners.
/// </summary>
sealed record DigSite(Vector2 Sun, float Horizon, Picture? Palm, Picture? Bush) : Painting
{
    const float BrickWidth = 180;
    const float BrickHeight = 96;

    static readonly SKColor brick = 0xFF8A5226;
    static readonly SKColor deep = 0xFF2A1004;
    /// <summary>
    /// X and Y are shares of the canvas, Turn is in degrees clockwise. (0, 1, 35) stands at the
    /// bottom left and leans right, into the picture.
    /// </summary>
    static readonly (float X, float Y, float Turn)[] corners = [(0, 1, 35), (1, 1, -35), (0, 0, 135), (1, 0, -135)];

    public override bool IsOpaque => true;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        new EventBackdrop(EventTheme.HiddenTreasure, Sun, Horizon).Paint(canvas, size);
        // The right palm gets a width of -560 and so mirrors the left one. About 45 units of each
        // palm reach below the horizon, where the ground drawn next hides them.
        foreach (var side in new[] { -1, 1 })
            Plant(canvas, Palm, new(Sun.X + side * 530, Horizon), new(-side * 560, 560), 0);
        var ground = new SKRect(-1, Horizon, size.Width + 1, size.Height + 1);
        using (var mortar = Brush.Flat(brick.Mix(deep, 0.5f)))
            canvas.DrawRect(ground, mortar);
        PaintBricks(canvas, ground);
        using (var depth = Brush.Down(ground.Top, ground.Bottom, deep.Fade(0.25f), deep.Fade(0.7f)))
            canvas.DrawRect(ground, depth);
        using var ledge = Brush.Down(Horizon - 8, Horizon + 16, 0xFFE0A356, brick);
        canvas.DrawRect(-1, Horizon - 8, size.Width + 2, 24, ledge);
        foreach (var (x, y, turn) in corners)
            Plant(canvas, Bush, new(x * size.Width, y * size.Height), new(380, 233), turn);
    }

    /// <summary>Lets a picture grow from a point; a negative width mirrors it.</summary>
    static void Plant(SKCanvas canvas, Picture? picture, SKPoint foot, SKSize size, float turn)
    {
        if (picture is null)
            return;
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(foot);
        canvas.RotateDegrees(turn);
        canvas.Scale(size.Width, size.Height);
        // After the scaling the picture is one unit square, and its foot lies at 92% of its
        // height.
        canvas.DrawImage(picture.Image, SKRect.Create(-0.5f, -0.92f, 1, 1), new SKSamplingOptions(SKFilterMode.Linear));
    }

    static void PaintBricks(SKCanvas canvas, SKRect ground)
    {
        // The fixed seed gives each brick the same shade at every repaint.
        var random = new Rng(7);
        for (var row = 0; row * BrickHeight < ground.Height; row++)
        {
            var y = ground.Top + row * BrickHeight;
            // Odd rows start at -90, half a brick to the left, so the joints are staggered and the
            // left edge stays covered.
            for (var x = -(row % 2) * BrickWidth / 2; x < ground.Right; x += BrickWidth)
            {
                var color = brick.Mix(deep, random.Range(0, 0.16f));
                using var face = Brush.Down(y, y + BrickHeight, color.Mix(Palette.White, 0.07f), color, color.Mix(deep, 0.1f));
                canvas.DrawRoundRect(x + 2, y + 2, BrickWidth - 4, BrickHeight - 4, 8, 8, face);
            }
        }
    }
}

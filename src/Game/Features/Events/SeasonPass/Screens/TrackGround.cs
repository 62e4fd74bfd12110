using Kestrane.Game.Core.LiveEvents.Screens;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens;

/// <summary>What the ladder stands on: the blue free track at the left, the violet premium track at the right.</summary>
sealed record TrackGround : Painting
{
    public override bool IsOpaque => true;

    public override bool TakesTime => true;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        using var free = Brush.Down(0, size.Height, 0xFF2F62D8, 0xFF1A2F8C);
        using var premium = Brush.Down(0, size.Height, 0xFF6226A8, 0xFF35126A);
        canvas.DrawPaint(free);
        canvas.DrawRect(size.Width / 2, -1, size.Width, size.Height + 2, premium);
        EventBackdrop.PaintDiamonds(canvas, SKRect.Create(size));
    }
}

using Kestrane.Game.Core.Events.LiveEvents.Screens;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>
/// What the ladder stands on, in a golden rim: the blue free track, and the violet premium track to its right or above it.
/// </summary>
sealed record TrackGround(bool IsHorizontal = false) : Painting
{
    const float Rim = 8;

    static readonly FramedPanel frame = new(PassLook.Theme.Ink, PassLook.Theme.Ink) { Corner = 14, RimWidth = Rim };

    public override float Bleed => Rim + frame.Bleed;

    public override bool TakesTime => true;

    public void Cover(Node area) => area.Part("Tracks", Fill()).Add(new Image { Painting = this });

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        canvas.Translate(-Rim, -Rim);
        frame.Paint(canvas, new(size.Width + 2 * Rim, size.Height + 2 * Rim));
        canvas.Translate(Rim, Rim);
        canvas.ClipRect(SKRect.Create(size));
        using var free = Brush.Down(0, size.Height, 0xFF2F62D8, 0xFF1A2F8C);
        using var premium = Brush.Down(0, size.Height, 0xFF6226A8, 0xFF35126A);
        canvas.DrawPaint(free);
        var whole = SKRect.Inflate(SKRect.Create(size), 1, 1);
        canvas.DrawRect(IsHorizontal ? whole with { Bottom = whole.MidY } : whole with { Left = whole.MidX }, premium);
        EventBackdrop.PaintLitPattern(canvas, SKRect.Create(size), size.Width / 2);
    }
}

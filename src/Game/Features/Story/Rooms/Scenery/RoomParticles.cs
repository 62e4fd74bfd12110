/*
 * Describes the particles of the rooms as data: endless streams for dust, fireflies and the spots
 * of finished tasks, and single bursts for the hammer and for finished work. The endless ones are
 * copies of one base, made with "with", so a change to the base reaches whatever a copy does not
 * override. Static fields are set from top to bottom, so a base must stand above its copies: swell
 * before stream, stream before Dust, Dust before Fireflies.
 */
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Rooms.Scenery;

/// <summary>The particle effects of the rooms.</summary>
static class RoomParticles
{
    /// <summary>
    /// Rises from nothing to full at 0.4 of the way and falls back to nothing, so that as an
    /// opacity it lets a piece neither pop up nor vanish at once.
    /// </summary>
    static readonly Ease swell = Ease.Keys((0, 0, 0), (0.4f, 1, 0), (1, 0, 0));
    static readonly Painting puff = new Halo(Palette.White);
    static readonly Sign glint = new("M12 2V22M2 12H22M9 9L15 15M15 9L9 15") { Pen = 1.8f };
    static readonly Sign note = new("M10 17V5L19 3V15M10 17a2.4 1.8 0 1 1 0-.1M19 15a2.4 1.8 0 1 1 0-.1") { Pen = 2.6f };

    static readonly ParticleEffect stream = new() { Seconds = double.PositiveInfinity, Opacity = swell, Direction = (75, 105) };

    public static readonly ParticleEffect Dust = stream with
    {
        Size = (5, 10),
        Colors = [0xB0FFF3D6],
        Rate = 4,
        Life = (3, 5),
        Direction = (180, 300),
        Speed = (8, 26),
    };

    /// <summary>
    /// Being a copy of Dust, this keeps its life of 3 to 5 and, through it, the endless run and the
    /// swelling opacity of stream.
    /// </summary>
    public static readonly ParticleEffect Fireflies = Dust with
    {
        Shapes = [puff],
        Size = (34, 56),
        Colors = [0xFFFFE08A],
        Rate = 2,
        Direction = (0, 180),
        Speed = (15, 45),
    };

    /// <summary>The cloud that a stroke of the hammer raises.</summary>
    public static readonly ParticleEffect Plaster = new()
    {
        Size = (60, 130),
        Growth = Ease.Keys((0, 0.4f, 4), (0.3f, 1, 0), (1, 0, -3)),
        Colors = [0xFFFFF8EC, 0xFFF6E6D6, 0xFFEADAE6],
        Burst = 7,
        Life = (0.45f, 0.75f),
        Speed = (350, 750),
        Drag = 4,
    };

    /// <summary>What sprays from a finished piece of work.</summary>
    public static readonly ParticleEffect Finish = new()
    {
        Shapes = [glint],
        Size = (40, 84),
        Colors = [0xFFFFF3C4, 0xFFFFD15C, 0xFFFFFFFF],
        Burst = 26,
        Life = (0.7f, 1.2f),
        Speed = (600, 1500),
        Gravity = new(0, -700),
        Drag = 2.8f,
        Spin = (-160, 160),
    };

    /// <summary>The streams that a room's file can name, each with the area that its pieces start in.</summary>
    public static readonly IReadOnlyDictionary<string, (ParticleEffect Effect, (float, float) Area)> ByKind =
        new Dictionary<string, (ParticleEffect, (float, float))>
        {
            // The numbers are rate, size, life and speed, then the colours; the last pair is the
            // area. Fire thus has rate 7, sizes 6 to 13, and an area of 60 by 20.
            ["fire"] = (Stream(7, (6, 13), (0.6f, 1.1f), (60, 130), 0xFFFFD84A, 0xFFFF8A2E), (60, 20)),
            ["steam"] = (Stream(3, (40, 70), (1.4f, 2), (35, 60), 0xC0FFFFFF) with { Shapes = [puff] }, (16, 8)),
            ["glints"] = (Stream(1.5f, (30, 54), (0.7f, 1.1f), (0, 0), 0xFFFFF8DC) with { Shapes = [glint], Growth = swell },
                (220, 200)),
            ["notes"] = (Stream(1.1f, (44, 62), (2, 2.8f), (50, 80), 0xFFFFFFFF, 0xFFFFE08A) with { Shapes = [note] }, (200, 40)),
            ["water"] = (Stream(22, (8, 14), (0.7f, 0.95f), (220, 300), 0xFFE0F6FF) with { Gravity = new(0, -900) }, (8, 8)),
            ["petals"] = (
                Stream(1.6f, (14, 22), (4, 6), (60, 110), 0xFFD8A8FF, 0xFFFFB8DC) with
                {
                    Direction = (235, 290),
                    Tumble = (-200, 200),
                },
                (900, 160)),
        };

    /// <summary>
    /// Sets what differs from stream in all the entries above. Shapes, gravity or another direction
    /// are added by the entry itself with a second "with".
    /// </summary>
    static ParticleEffect Stream(
        float rate, (float, float) size, (float, float) life, (float, float) speed, params SKColor[] colors) =>
        stream with { Rate = rate, Size = size, Life = life, Speed = speed, Colors = colors };
}

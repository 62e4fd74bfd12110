/*
 * Throws splinters or dust from a part: each method copies a fixed effect with the caller's
 * colours, and a shared step emits it from the part's middle.
 */
using SkiaSharp;

namespace Kestrane.Game.Ui.Motion;

/// <summary>What flies off where something breaks. It removes itself.</summary>
public static class Debris
{
    /// <summary>
    /// Directions from 10 to 170 degrees all point upwards; the negative gravity then pulls the
    /// pieces down.
    /// </summary>
    static readonly ParticleEffect splinters = new()
    {
        Shapes = [Silhouette.Splinter],
        Size = (16, 38),
        Burst = 14,
        Life = (0.4f, 0.7f),
        Direction = (10, 170),
        Speed = (260, 720),
        Gravity = new(0, -2200),
        Spin = (-500, 500),
    };

    /// <summary>
    /// Each puff swells from 0.4 to full size while it fades from 0.9 to nothing.
    /// </summary>
    static readonly ParticleEffect dust = new()
    {
        Shapes = [new Halo(Palette.White)],
        Size = (110, 170),
        Growth = Ease.Keys((0, 0.4f, 2), (1, 1, 0)),
        Opacity = Ease.Keys((0, 0.9f, 0), (1, 0, 0)),
        Burst = 7,
        Life = (0.4f, 0.7f),
        Speed = (120, 380),
        Drag = 4,
    };

    /// <summary>Sharp pieces that leap up and fall.</summary>
    public static void Splinters(this Node part, params SKColor[] colors) => Play(part, splinters with { Colors = colors });

    public static void Dust(this Node part, SKColor color) => Play(part, dust with { Colors = [color] });

    /// <summary>
    /// Half the width and height keeps the starts away from the edges: a part of 200 by 100 gets an
    /// area of 100 by 50.
    /// </summary>
    static void Play(Node part, ParticleEffect effect) => part.Emit(effect, area: (part.Width / 2, part.Height / 2));
}

/*
 * Throws a short burst of particles from the middle of a node, either splinters or dust. Both
 * kinds are shared recipes that a call copies with its own colours, leaving the recipe as it was.
 * Play then puts the copy on a part of the node, where it removes itself.
 */
using SkiaSharp;

namespace Kestrane.Game.Core.LiveEvents.Screens;

/// <summary>What flies off where something breaks. It removes itself.</summary>
public static class Debris
{
    /// <summary>
    /// Up is positive: a piece thrown straight up at 720 turns after about 0.33 s (720 / 2200),
    /// within even the shortest life.
    /// </summary>
    static readonly ParticleEffect splinters = new()
    {
        Shapes = [new Splinter()],
        Size = (16, 38),
        Burst = 14,
        Life = (0.4f, 0.7f),
        Direction = (10, 170),
        Speed = (260, 720),
        Gravity = new(0, -2200),
        Spin = (-500, 500),
    };

    /// <summary>
    /// Swells from 0.4 of its size to all of it while opacity falls from 0.9 to 0, so nothing pops
    /// out of sight at the end.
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

    static void Play(Node part, ParticleEffect effect) =>
        part.Part("Particles", Middle(), (part.Width / 2, part.Height / 2)).Add(new Particles(effect) { RemovesItself = true });

    sealed record Splinter : Painting
    {
        /// <summary>
        /// The outline's coordinates lie between 0 and 1 and are scaled by the width alone.
        /// </summary>
        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var white = Brush.Flat(Palette.White);
            canvas.Stamp("M.5 0L.9 .7L.4 1L.15 .5Z", 0, 0, size.Width, white);
        }
    }
}

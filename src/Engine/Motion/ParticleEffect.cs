using System.Numerics;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Objects;
using SkiaSharp;

namespace Kestrane.Engine.Motion;

/// <summary>
/// The number, look and movement of particles; <see cref="Particles"/> plays it. Each particle picks its own value from a range.
/// Sizes and speeds are in the element's units, angles in degrees, counter-clockwise.
/// </summary>
public sealed record ParticleEffect
{
    static readonly Ease lateFade = Ease.Keys((0, 1, 0), (0.7f, 1, 0), (1, 0, 0));

    /// <summary>The possible shapes of a particle; white ones are tinted by <see cref="Colors"/>.</summary>
    public IReadOnlyList<Painting> Shapes { get; init; } = [new Speck()];

    /// <summary>How large a particle is.</summary>
    public (float From, float To) Size { get; init; } = (20, 30);

    /// <summary>The size over a particle's life, as a fraction of its full size.</summary>
    public Ease Growth { get; init; } = new(static _ => 1);

    /// <summary>The colours that a particle may have.</summary>
    public IReadOnlyList<SKColor> Colors { get; init; } = [SKColors.White];

    /// <summary>The colour that a particle takes on by the end of its life, if it does.</summary>
    public SKColor? EndColor { get; init; }

    /// <summary>The opacity over a particle's life.</summary>
    public Ease Opacity { get; init; } = lateFade;

    /// <summary>Draws the particles with additive blending.</summary>
    public bool Glows { get; init; }

    /// <summary>How many are emitted at the start.</summary>
    public int Burst { get; init; }

    /// <summary>How many are emitted per second after that.</summary>
    public float Rate { get; init; }

    /// <summary>How long emission lasts; <see cref="double.PositiveInfinity"/> for an endless stream.</summary>
    public double Seconds { get; init; }

    /// <summary>How many seconds a particle lives.</summary>
    public (float From, float To) Life { get; init; } = (1, 1.5f);

    /// <summary>The direction of a particle: 0 is to the right, 90 upwards.</summary>
    public (float From, float To) Direction { get; init; } = (0, 360);

    /// <summary>How fast it starts.</summary>
    public (float From, float To) Speed { get; init; } = (200, 400);

    /// <summary>The acceleration; (0, -900) makes particles fall.</summary>
    public Vector2 Gravity { get; init; }

    /// <summary>The air drag, as a fraction of the speed per second.</summary>
    public float Drag { get; init; }

    /// <summary>How fast it rotates.</summary>
    public (float From, float To) Spin { get; init; }

    /// <summary>How fast it tips over, as paper does.</summary>
    public (float From, float To) Tumble { get; init; }

    /// <summary>Plays the effect once at a world position, as the last child of <paramref name="parent"/>.</summary>
    public Particles PlayAt(Node parent, Vector2 point) =>
        new Node("Particles", parent) { SizeDelta = Vector2.Zero, WorldPosition = point }
            .Add(new Particles(this) { RemovesItself = true });

    sealed record Speck : Painting
    {
        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
            canvas.DrawOval(size.Width / 2, size.Height / 2, size.Width / 2, size.Height / 2, paint);
        }
    }
}

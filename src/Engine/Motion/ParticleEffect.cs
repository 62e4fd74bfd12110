using System.Numerics;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Objects;
using SkiaSharp;

namespace Kestrane.Engine.Motion;

/// <summary>
/// How many small pieces fly, what they look like and how they move; <see cref="Particles"/> plays it. Of a range, each
/// piece draws its own number. Sizes and speeds are in units of the element, angles in degrees, counter-clockwise.
/// </summary>
public sealed record ParticleEffect
{
    static readonly Ease lateFade = Ease.Keys((0, 1, 0), (0.7f, 1, 0), (1, 0, 0));

    /// <summary>What a piece may look like: white, if it is to take its colour from <see cref="Colors"/>.</summary>
    public IReadOnlyList<Painting> Shapes { get; init; } = [new Speck()];

    /// <summary>How large a piece is.</summary>
    public (float From, float To) Size { get; init; } = (20, 30);

    /// <summary>The size over a piece's life, as a part of its full one.</summary>
    public Ease Growth { get; init; } = new(static _ => 1);

    /// <summary>The colours that a piece may have.</summary>
    public IReadOnlyList<SKColor> Colors { get; init; } = [SKColors.White];

    /// <summary>The colour that a piece takes on by the end of its life, if it does.</summary>
    public SKColor? EndColor { get; init; }

    /// <summary>The opacity over a piece's life.</summary>
    public Ease Opacity { get; init; } = lateFade;

    /// <summary>Lets the pieces light up what lies below.</summary>
    public bool Glows { get; init; }

    /// <summary>How many start at once.</summary>
    public int Burst { get; init; }

    /// <summary>How many start in each second after that.</summary>
    public float Rate { get; init; }

    /// <summary>How long new ones start; <see cref="double.PositiveInfinity"/> for a stream without end.</summary>
    public double Seconds { get; init; }

    /// <summary>How many seconds a piece lives.</summary>
    public (float From, float To) Life { get; init; } = (1, 1.5f);

    /// <summary>Where a piece heads: 0 is to the right, 90 upwards.</summary>
    public (float From, float To) Direction { get; init; } = (0, 360);

    /// <summary>How fast it starts.</summary>
    public (float From, float To) Speed { get; init; } = (200, 400);

    /// <summary>How its speed changes in a second; (0, -900) falls.</summary>
    public Vector2 Gravity { get; init; }

    /// <summary>What part of its speed the air takes in a second, at the start.</summary>
    public float Drag { get; init; }

    /// <summary>How fast it turns.</summary>
    public (float From, float To) Spin { get; init; }

    /// <summary>How fast it tips over, as paper does.</summary>
    public (float From, float To) Tumble { get; init; }

    /// <summary>How long it takes until the last piece is gone.</summary>
    public double Length => Seconds + Life.To;

    /// <summary>Plays the effect once at a point of the world, drawn above all else below <paramref name="parent"/>.</summary>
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

using SkiaSharp;

namespace Kestrane.Game.Ui.Motion;

/// <summary>Particle effects and reward flights.</summary>
public static class Effects
{
    static readonly SKColor[] colors = [0xFFFF5C7A, 0xFFFFD15C, 0xFF7BE07A, 0xFF6CC4FF, 0xFFB98CFF, 0xFFFF9A4E];

    /// <summary>Confetti that falls for as long as it is enabled.</summary>
    public static readonly ParticleEffect ConfettiRain = new()
    {
        Shapes = [new Scrap(0.5f), new Scrap(0.8f), new Scrap(1, IsRound: true)],
        Size = (22, 36),
        Colors = colors,
        Rate = 25,
        Seconds = double.PositiveInfinity,
        Life = (4, 4.5f),
        Direction = (255, 285),
        Speed = (420, 560),
        Spin = (-200, 200),
        Tumble = (-420, 420),
    };

    static readonly ParticleEffect confetti = ConfettiRain with
    {
        Burst = 70,
        Rate = 0,
        Seconds = 0,
        Life = (2.4f, 3.8f),
        Speed = (1600, 4200),
        Gravity = new(0, -1500),
        Drag = 1.7f,
    };

    static readonly ParticleEffect sparkles = new()
    {
        Shapes = [Silhouette.Sparkle],
        Size = (34, 74),
        Growth = Ease.Keys((0, 0, 0), (0.35f, 1, 0), (1, 0, 0)),
        Colors = [0xFFFFF3C4, 0xFFFFFFFF, 0xFFFFDD7A],
        Glows = true,
        Burst = 6,
        Rate = 22,
        Seconds = 0.5,
        Life = (0.4f, 0.9f),
        Speed = (20, 120),
        Spin = (-60, 60),
    };

    static readonly ParticleEffect sparks = sparkles with
    {
        Growth = Ease.Keys((0, 0.6f, 0), (0.2f, 1, 0), (1, 0, 0)),
        Size = (26, 54),
        Colors = [Palette.PaleGold, 0xFFFFB63C, 0xFFFFD15C],
        Glows = false,
        Rate = 0,
        Seconds = 0,
        Life = (0.35f, 0.65f),
        Drag = 5,
    };

    /// <summary>Plays an effect once, on a child that removes itself afterwards.</summary>
    /// <param name="part">The parent.</param>
    /// <param name="effect">What is played.</param>
    /// <param name="place">Where the particles start; the middle by default.</param>
    /// <param name="area">The size of the area that they start in.</param>
    public static Node Emit(
        this Node part, ParticleEffect effect, Place? place = null, (float Width, float Height) area = default) =>
        part.Part("Particles", place ?? Middle(), area).Add(new Particles(effect) { RemovesItself = true }).Node;

    /// <summary>Two bursts of confetti from the lower corners.</summary>
    public static void Confetti(this Node screen)
    {
        screen.Emit(confetti with { Direction = (52, 80) }, node => node.At(0, 0.25f));
        screen.Emit(confetti with { Direction = (100, 128) }, node => node.At(1, 0.25f));
    }

    /// <summary>Lets a part glitter for a moment.</summary>
    public static void Glitter(this Node part) => part.Emit(sparkles, Fill());

    /// <summary>
    /// Throws sparks out of a part's middle, about as far as <paramref name="reach"/>; a small <see cref="Bursts.Burst"/>.
    /// </summary>
    public static void Sparks(this Node part, int count, float reach) =>
        part.Emit(sparks with { Burst = count, Speed = (reach * 3, reach * 6) });

    /// <summary>Sends a ring outwards from a part's middle, which fades as it grows to <paramref name="size"/>.</summary>
    public static void Ripple(this Node part, float size, SKColor color)
    {
        const double seconds = 0.4;
        var ring = part.Plate(Plate.Flat(SKColors.Transparent) with { Rim = color, RimWidth = 10 }, Middle(), (size, size));
        ring.CatchesTouches = false;
        ring.Node.ScaleTo(0.55f, seconds).From();
        ring.FadeTo(0, seconds).Then(ring.Node.Destroy);
    }

    /// <summary>Flies a reward from a node to its counter, which then counts up.</summary>
    /// <param name="from">Where it comes from.</param>
    /// <param name="counter">Where it goes.</param>
    /// <param name="value">What the counter shows then.</param>
    /// <param name="pieces">How many icons fly.</param>
    /// <param name="haste">A speed factor.</param>
    public static void FlyTo(this Node from, Counter counter, int value, int pieces = 8, float haste = 1)
    {
        var screen = counter.Node.GetAbove<Canvas>()!.Root.Node;
        var start = from.ToWorld(from.Middle);
        var end = counter.Picture.Node;
        for (var i = 0; i < pieces; i++)
        {
            var piece = screen.Part("Flying", Middle(), (84, 84));
            piece.Add(new Image { Picture = counter.Picture.Picture, KeepsAspect = true, CatchesTouches = false });
            piece.WorldPosition = start + Rng.Effects.InCircle() * 130 * screen.Scale;
            piece.PopIn();
            var place = i;
            var flight = piece.FlyTo(end, 0.55 / haste, Rng.Effects.Range(-0.15f, 0.15f)).Ease(Ease.InQuad);
            flight.Delay((0.2 + i * 0.06) / haste).Then(() =>
            {
                piece.Destroy();
                Sound.Play("Coin", 0.7f, Sound.Chime(place));
                if (place == 0)
                    counter.CountTo(value, (0.06 * pieces + 0.2) / haste);
                else
                    end.PunchScale(0.12f, 0.2, elasticity: 0.5f);
            });
        }
    }

    /// <summary>A piece of confetti.</summary>
    sealed record Scrap(float Width, bool IsRound = false) : Painting
    {
        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var white = Brush.Flat(SKColors.White);
            var width = size.Width * Width;
            var corner = IsRound ? width / 2 : width / 8;
            canvas.DrawRoundRect((size.Width - width) / 2, 0, width, size.Height, corner, corner, white);
        }
    }
}

namespace Kestrane.Engine.Motion;

/// <summary>An easing curve. It begins near 0 and ends near 1, and may leave that range.</summary>
public sealed class Ease(Func<float, float> curve)
{
    /// <summary>Steady.</summary>
    public static readonly Ease Linear = new(static p => p);

    /// <summary>Speeds up.</summary>
    public static readonly Ease InQuad = new(static p => p * p);

    /// <summary>Slows down; the default.</summary>
    public static readonly Ease OutQuad = InQuad.Out();

    /// <summary>Speeds up, then slows down.</summary>
    public static readonly Ease InOutQuad = InQuad.InOut();

    /// <summary>Speeds up strongly.</summary>
    public static readonly Ease InCubic = new(static p => p * p * p);

    /// <summary>Slows down strongly.</summary>
    public static readonly Ease OutCubic = InCubic.Out();

    /// <summary>Speeds up, then slows down, both strongly.</summary>
    public static readonly Ease InOutCubic = InCubic.InOut();

    /// <summary>Nearly there at once, then settles.</summary>
    public static readonly Ease OutQuint = new Ease(static p => p * p * p * p * p).Out();

    /// <summary>Speeds up gently.</summary>
    public static readonly Ease InSine = new(static p => 1 - MathF.Cos(p * MathF.PI / 2));

    /// <summary>Slows down gently.</summary>
    public static readonly Ease OutSine = InSine.Out();

    /// <summary>Swings like a pendulum.</summary>
    public static readonly Ease InOutSine = InSine.InOut();

    /// <summary>Pulls back before it starts.</summary>
    public static readonly Ease InBack = Back();

    /// <summary>Overshoots the end a little and comes back: for things that pop in.</summary>
    public static readonly Ease OutBack = InBack.Out();

    /// <summary>Oscillates around the end and settles.</summary>
    public static readonly Ease OutElastic =
        new(static p => 1 - MathF.Pow(2, -10 * p) * (1 - p) * MathF.Cos(p * MathF.Tau * 3));

    /// <summary>Flat at both ends: 3p² - 2p³.</summary>
    public static readonly Ease Smooth = new(static p => p * p * (3 - 2 * p));

    /// <summary>The curve's value at a progress from 0 to 1.</summary>
    public float At(float progress) => curve(progress);

    /// <summary>Pulls back before it starts, by an amount that grows with the overshoot; <see cref="Out"/> reverses it.</summary>
    public static Ease Back(float overshoot = 1.70158f) => new(p => p * p * (p + overshoot * (p - 1)));

    /// <summary>A curve through keys in order of time, each with its slope there.</summary>
    public static Ease Keys(params (float Time, float Value, float Slope)[] keys) =>
        new(p =>
        {
            var next = 1;
            while (next < keys.Length - 1 && keys[next].Time < p)
                next++;
            var (a, b) = (keys[next - 1], keys[next]);
            var width = b.Time - a.Time;
            var t = Math.Clamp((p - a.Time) / width, 0, 1);
            var bend = (1 - t) * a.Slope * width - t * b.Slope * width;
            return float.Lerp(a.Value, b.Value, Smooth.At(t)) + t * (1 - t) * bend;
        });

    /// <summary>The same curve backwards: what sped up slows down.</summary>
    public Ease Out() => new(p => 1 - curve(1 - p));

    /// <summary>This curve up to the middle, and backwards from there.</summary>
    public Ease InOut() => new(p => p < 0.5f ? curve(2 * p) / 2 : 1 - curve(2 - 2 * p) / 2);
}

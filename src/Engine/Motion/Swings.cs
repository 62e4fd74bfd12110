using System.Numerics;
using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Motion;

/// <summary>
/// Punches and shakes. They end exactly at the node's rest value, even when stopped or when several run at once.
/// </summary>
public static class Swings
{
    static readonly Swing.Value position = new(static node => node.Position, static (node, value) => node.Position = value);
    static readonly Swing.Value scale = new(static node => node.Scale, static (node, value) => node.Scale = value);
    static readonly Swing.Value rotation =
        new(static node => new(node.Rotation, 0), static (node, value) => node.Rotation = value.X);

    /// <summary>Punches the scale by an amount and swings back.</summary>
    /// <param name="node">The node.</param>
    /// <param name="amount">How far the first swing goes.</param>
    /// <param name="seconds">How long it takes.</param>
    /// <param name="vibrato">How many swings a second; it is at least one out and back.</param>
    /// <param name="elasticity">How far it swings to the other side, as a fraction of the amount.</param>
    public static Tween PunchScale(this Node node, float amount, double seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(node, scale, new(amount), seconds, vibrato, elasticity);

    /// <summary>Punches the position and swings back.</summary>
    /// <inheritdoc cref="PunchScale"/>
    public static Tween PunchPosition(
        this Node node, Vector2 amount, double seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(node, position, amount, seconds, vibrato, elasticity);

    /// <summary>Punches the rotation by degrees and swings back.</summary>
    /// <inheritdoc cref="PunchScale"/>
    public static Tween PunchRotation(this Node node, float amount, double seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(node, rotation, new(amount, 0), seconds, vibrato, elasticity);

    /// <summary>Shakes in all directions.</summary>
    /// <param name="node">The node.</param>
    /// <param name="strength">How far it goes to each side.</param>
    /// <param name="seconds">How long it takes.</param>
    /// <param name="vibrato">How many swings a second.</param>
    /// <param name="randomness">By how many degrees a swing may miss the opposite direction of the one before.</param>
    /// <param name="fades">Whether the swings become smaller.</param>
    public static Tween ShakePosition(
        this Node node, Vector2 strength, double seconds, int vibrato = 10, float randomness = 90, bool fades = true) =>
        Shake(node, position, strength, seconds, vibrato, randomness, fades);

    /// <summary>Shakes by degrees to both sides.</summary>
    /// <inheritdoc cref="ShakePosition"/>
    public static Tween ShakeRotation(
        this Node node, float strength, double seconds, int vibrato = 10, float randomness = 90, bool fades = true) =>
        Shake(node, rotation, new(strength, 0), seconds, vibrato, randomness, fades);

    static Swing Punch(Node node, Swing.Value value, Vector2 amount, double seconds, int vibrato, float elasticity)
    {
        var distances = new Vector2[Count(vibrato, seconds) + 1];
        for (var i = 1; i < distances.Length - 1; i++)
            distances[i] = amount * Fade(i, distances) * (i % 2 == 1 ? 1 : -elasticity);
        return new(node, value, distances, seconds);
    }

    static Tween Shake(
        Node node, Swing.Value value, Vector2 strength, double seconds, int vibrato, float randomness, bool fades)
    {
        var distances = new Vector2[Count(vibrato, seconds) + 1];
        var angle = strength.Y == 0 ? 0 : Rng.Effects.Range(0f, 360);
        for (var i = 1; i < distances.Length - 1; i++)
        {
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            distances[i] = strength * new Vector2(cos, sin) * (fades ? Fade(i, distances) : 1);
            angle += 180 + Rng.Effects.Range(-randomness, randomness);
        }
        return new Swing(node, value, distances, seconds).Ease(Ease.Linear);
    }

    static int Count(int vibrato, double seconds) => Math.Max(2, (int)Math.Round(vibrato * seconds));

    static float Fade(int swing, Vector2[] distances) => 1 - (swing - 1f) / (distances.Length - 1);
}

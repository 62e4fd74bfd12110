using System.Numerics;

namespace Kestrane.Engine.Motion;

/// <summary>Steps of things that follow a goal which may move. For a known end use a motion instead.</summary>
public static class Glide
{
    /// <summary>Comes nearer by at most <paramref name="step"/>.</summary>
    public static float Towards(float current, float goal, float step) =>
        MathF.Abs(goal - current) <= step ? goal : current + MathF.CopySign(step, goal - current);

    /// <inheritdoc cref="Towards(float, float, float)"/>
    public static Vector2 Towards(Vector2 current, Vector2 goal, float step)
    {
        var distance = Vector2.Distance(current, goal);
        return distance <= step ? goal : current + (goal - current) * (step / distance);
    }

    /// <summary>Follows like something on a spring that never swings past its goal.</summary>
    /// <param name="current">Where it is.</param>
    /// <param name="goal">Where it shall go.</param>
    /// <param name="velocity">Its speed, kept by the caller from step to step.</param>
    /// <param name="seconds">About how long it takes.</param>
    /// <param name="delta">How long this step lasts.</param>
    public static float Damp(float current, float goal, ref float velocity, float seconds, float delta)
    {
        // The exact answer of a critically damped spring, so that it holds for steps of any length.
        var stiffness = 2 / MathF.Max(0.0001f, seconds);
        var distance = current - goal;
        var push = velocity + stiffness * distance;
        var fading = MathF.Exp(-stiffness * delta);
        velocity = (velocity - stiffness * push * delta) * fading;
        return goal + (distance + push * delta) * fading;
    }

    /// <inheritdoc cref="Damp(float, float, ref float, float, float)"/>
    public static Vector2 Damp(Vector2 current, Vector2 goal, ref Vector2 velocity, float seconds, float delta) =>
        new(
            Damp(current.X, goal.X, ref velocity.X, seconds, delta),
            Damp(current.Y, goal.Y, ref velocity.Y, seconds, delta));
}

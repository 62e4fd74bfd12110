namespace Kestrane.Engine.Motion;

/// <summary>Steps towards a goal that may move. For a fixed goal, use a tween.</summary>
public static class Glide
{
    /// <summary>Follows the goal like a critically damped spring, without overshooting.</summary>
    /// <param name="current">The current value.</param>
    /// <param name="goal">The target value.</param>
    /// <param name="velocity">Its speed, kept by the caller from step to step.</param>
    /// <param name="seconds">About how long it takes.</param>
    /// <param name="delta">How long this step lasts.</param>
    public static float Damp(float current, float goal, ref float velocity, float seconds, float delta)
    {
        // The exact solution of the spring, so that it holds for steps of any length.
        var stiffness = 2 / MathF.Max(0.0001f, seconds);
        var distance = current - goal;
        var push = velocity + stiffness * distance;
        var fading = MathF.Exp(-stiffness * delta);
        velocity = (velocity - stiffness * push * delta) * fading;
        return goal + (distance + push * delta) * fading;
    }
}

namespace Kestrane.Engine.Motion;

/// <summary>Tweens a value of its target from the current value to an end value.</summary>
/// <param name="target">The owner of the value.</param>
/// <param name="seconds">How long it takes.</param>
/// <param name="get">Reads the value.</param>
/// <param name="set">Writes the value.</param>
/// <param name="end">Computes the end value from the start value.</param>
/// <param name="mix">Interpolates between two values, and extrapolates beyond them.</param>
sealed class Change<TTarget, T>(
    TTarget target,
    double seconds,
    Func<TTarget, T> get,
    Action<TTarget, T> set,
    Func<T, T> end,
    Func<T, T, float, T> mix) : Tween(target, seconds)
    where TTarget : class
    where T : struct
{
    (T Start, T End)? way;

    private protected override void Show(float progress)
    {
        if (way is not { } known)
        {
            var start = get(target);
            way = known = (start, end(start));
        }
        set(target, mix(known.Start, known.End, progress + Climbed));
    }
}

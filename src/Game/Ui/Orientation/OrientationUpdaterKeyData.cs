using System.Numerics;

namespace Kestrane.Game.Ui.Orientation;

/// <summary>A further value, of any component, that an <see cref="OrientationUpdater"/> moves along with its part.</summary>
/// <param name="Begin">Reads where the value stands now, and returns what sets it for a progress from 0 to 1.</param>
public sealed record OrientationUpdaterKeyData(Func<Action<float>> Begin)
{
    /// <summary>A number; it overshoots with the curve.</summary>
    public static OrientationUpdaterKeyData Number(Func<float> get, Action<float> set, PerLayout<float> values) => new(() =>
    {
        var (start, goal) = (get(), values.Current);
        return progress => set(float.Lerp(start, goal, progress));
    });

    /// <summary>A whole number; halves go to the even neighbour.</summary>
    public static OrientationUpdaterKeyData Whole(Func<int> get, Action<int> set, PerLayout<float> values) =>
        Number(() => get(), value => set((int)MathF.Round(value, MidpointRounding.ToEven)), values);

    /// <summary>A vector; it stops at its goal.</summary>
    public static OrientationUpdaterKeyData Vector(Func<Vector2> get, Action<Vector2> set, PerLayout<Vector2> values) => new(() =>
    {
        var (start, goal) = (get(), values.Current);
        return progress => set(Vector2.Lerp(start, goal, Math.Clamp(progress, 0, 1)));
    });
}

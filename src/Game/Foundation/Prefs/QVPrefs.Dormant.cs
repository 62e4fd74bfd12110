/*
 * Adds toggling, stepping and clearing to the settings class, built on its typed getters and
 * setters, which choose the store. The stepping methods read a value, compute the next one, store
 * it and return what a read then gives; a decrement is an increment by the negated amount. Plain
 * steps stop at the bounds in Increment, wrapping ones go through Wrap.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Kestrane.Game.Foundation.Prefs;

/// <content>The game does not call these.</content>
public static partial class QVPrefs
{
    /// <summary>
    /// A missing key counts as defaultValue, so with true the first toggle gives false.
    /// </summary>
    public static bool Toggle(string key, bool defaultValue = false)
    {
        SetBool(key, !GetBool(key, defaultValue));
        return GetBool(key);
    }

    /// <summary>Adds and wraps around at the bounds, which count as the same position.</summary>
    public static int IncrementWrapping(
        string key, int amount = 1, int minValue = int.MinValue, int maxValue = int.MaxValue, int defaultValue = 0) =>
        Store(key, (int)Wrap((long)GetInt(key, defaultValue) + amount, minValue, maxValue));

    [OverloadResolutionPriority(-1)]
    public static float IncrementWrapping(
        string key, float amount = 1, float minValue = float.MinValue, float maxValue = float.MaxValue, float defaultValue = 0) =>
        Store(key, (float)Wrap((double)GetFloat(key, defaultValue) + amount, minValue, maxValue));

    public static int Decrement(string key, int amount = 1, int minValue = int.MinValue, int maxValue = int.MaxValue) =>
        Increment(key, unchecked(-amount), minValue, maxValue);

    [OverloadResolutionPriority(-1)]
    public static float Decrement(string key, float amount = 1, float minValue = int.MinValue, float maxValue = float.MaxValue) =>
        Increment(key, -amount, minValue, maxValue);

    public static int DecrementWrapping(
        string key, int amount = 1, int minValue = int.MinValue, int maxValue = int.MaxValue) =>
        IncrementWrapping(key, -amount, minValue, maxValue);

    [OverloadResolutionPriority(-1)]
    public static float DecrementWrapping(
        string key, float amount = 1, float minValue = float.MinValue, float maxValue = float.MaxValue) =>
        IncrementWrapping(key, -amount, minValue, maxValue);

    /// <summary>Does nothing: values are saved automatically.</summary>
    public static void Save()
    {
    }

    public static void DeleteAll()
    {
        Preferences.DeleteAll();
        // Before loading, only the engine's preferences are emptied, because PrefFile is not used
        // until then.
        if (SaveFileManager.IsLoaded)
            PrefFile.Clear();
    }

    /// <summary>
    /// Needs max above min, as the remainder is taken by their difference. With 0 to 10, 12 has the
    /// distance -2, the remainder 8 and the result 10 - 8 = 2; -3 gives 0 + 7 = 7. A value equal to
    /// a bound stays.
    /// </summary>
    static T Wrap<T>(T value, T min, T max)
        where T : INumber<T>
    {
        if (value > max)
            return max - Modulo(max - value);
        return value < min ? min + Modulo(value - min) : value;

        // A modulo that is never negative.
        T Modulo(T distance)
        {
            var rest = distance % (max - min);
            return rest < T.Zero ? rest + (max - min) : rest;
        }
    }
}

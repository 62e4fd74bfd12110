using System.Numerics;

namespace Kestrane.Game.Foundation;

/// <summary>One number kept under a key of <see cref="CPlayerPrefs"/>; two objects on one key see each other's writes.</summary>
public sealed class StoredValue<T>(string key, T defaultValue)
    where T : struct, INumber<T>
{
    /// <summary>Called after each <see cref="ChangeValue"/>.</summary>
    public Action? OnValueChanged { get; set; }

    public T GetValue() =>
        defaultValue is int whole
            ? T.CreateTruncating(CPlayerPrefs.GetInt(key, whole))
            : T.CreateTruncating(CPlayerPrefs.GetDouble(key, double.CreateTruncating(defaultValue)));

    public void SetValue(T value)
    {
        if (value is int whole)
            CPlayerPrefs.SetInt(key, whole);
        else
            CPlayerPrefs.SetDouble(key, double.CreateTruncating(value));
    }

    public void ChangeValue(T delta)
    {
        SetValue(GetValue() + delta);
        OnValueChanged?.Invoke();
    }
}

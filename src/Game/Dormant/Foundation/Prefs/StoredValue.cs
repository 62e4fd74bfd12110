using System.Numerics;

namespace Kestrane.Game.Dormant.Foundation.Prefs;

/// <summary>One number kept under a key of <see cref="CPlayerPrefs"/>; two objects on one key see each other's writes.</summary>
public sealed class StoredValue<T>(string key, T defaultValue)
    where T : struct, INumber<T>
{
    /// <summary>Called after each <see cref="ChangeValue"/>.</summary>
    public Action? OnValueChanged { get; set; }

    public T GetValue() =>
        defaultValue switch
        {
            int whole => T.CreateTruncating(CPlayerPrefs.GetInt(key, whole)),
            float fraction => T.CreateTruncating(CPlayerPrefs.GetFloat(key, fraction)),
            _ => T.CreateTruncating(CPlayerPrefs.GetDouble(key, double.CreateTruncating(defaultValue))),
        };

    public void SetValue(T value)
    {
        if (value is int whole)
            CPlayerPrefs.SetInt(key, whole);
        else if (value is float fraction)
            CPlayerPrefs.SetFloat(key, fraction);
        else
            CPlayerPrefs.SetDouble(key, double.CreateTruncating(value));
    }

    public void ChangeValue(T delta)
    {
        SetValue(GetValue() + delta);
        OnValueChanged?.Invoke();
    }
}

using System.Globalization;
using Kestrane.Services.RemoteConfig;

namespace Kestrane.Game.Core.Start.Configuration;

/// <summary>Remote config values by key. Keys are case-insensitive.</summary>
public sealed class RemoteConfiguration
{
    readonly ConfigurationKey[] keys;
    readonly Dictionary<string, object> values;

    internal RemoteConfiguration(IEnumerable<ConfigurationKey> keys)
    {
        this.keys = [.. keys];
        values = this.keys.ToDictionary(key => key.Key, key => key.Until ?? key.Default, StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>The default values, as the strings that the service expects.</summary>
    internal Dictionary<string, string> Defaults =>
        keys.ToDictionary(key => key.Key, key => Convert.ToString(key.Default, CultureInfo.InvariantCulture) ?? "");

    /// <summary>A key's value, whose type is that of its default.</summary>
    public TValue Get<TValue>(string key) =>
        values.TryGetValue(key, out var value)
            ? (TValue)value
            : throw new KeyNotFoundException($"'{key}' is no key of the remote config. Feature.RemoteKeys lacks it.");

    /// <summary>Overrides a value for the rest of the run.</summary>
    public void Set<TValue>(string key, TValue value)
        where TValue : notnull =>
        values[key] = value;

    /// <summary>Parses an integer the way all keys are parsed. Switches are integers, too, and "1.0" is one.</summary>
    internal static int ToInt(string text) =>
        int.Parse(
            text.ToLowerInvariant() switch { "true" => "1", "false" => "0", _ => text }, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>Reads all values from the service. A malformed one keeps the game's own value.</summary>
    internal void Read()
    {
        foreach (var key in keys)
        {
            try
            {
                values[key.Key] = ConfigurationService.GetValue(key.Key, text =>
                    ToTypeOf(key.Default, text) is var value && IsInRange(value, key) ? value : throw new OverflowException());
            }
            catch (Exception e) when (e is FormatException or OverflowException)
            {
                (values[key.Key], var text) = (key.Default, ConfigurationService.GetValue(key.Key));
                Log.Error($"[RemoteConfiguration] '{key.Key}' cannot be '{text}' and keeps its default.");
            }
        }
    }

    static object ToTypeOf(object example, string text) =>
        example switch
        {
            bool => ToBool(text),
            int => ToInt(text),
            long => long.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture),
            float => (float)ToDouble(text),
            double => ToDouble(text),
            _ => text,
        };

    static bool IsInRange(object value, ConfigurationKey key) =>
        value is string or bool || ToDouble(value) >= Math.Min(key.Least, ToDouble(key.Default));

    static double ToDouble(object number) => Convert.ToDouble(number, CultureInfo.InvariantCulture);

    static bool ToBool(string text) =>
        text.ToLowerInvariant() switch
        {
            "1" or "true" or "t" or "yes" or "y" or "on" => true,
            "0" or "false" or "f" or "no" or "n" or "off" or "" => false,
            _ => throw new FormatException("This is not a boolean."),
        };

    static double ToDouble(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}

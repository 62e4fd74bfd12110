using System.Collections;
using System.Globalization;
using Kestrane.Game.Foundation;
using Kestrane.Services;

namespace Kestrane.Game.Startup;

public enum RemoteConfigStatus
{
    NotInit,
    Failed,
    Pending,
    Success,
}

/// <summary>
/// The values that can be changed from outside. They are fetched at every start and then hold for the whole run; what cannot
/// be fetched keeps its default.
/// </summary>
public sealed class RemoteConfiguration
{
    const string WasFetchedKey = "configFetchedAndWaiting";

    readonly ConfigurationKey[] keys = ConfigurationKeys.All(Settings.Current);
    readonly Dictionary<string, object> values;
    bool isRead;

    public RemoteConfiguration() => values = keys.ToDictionary(key => key.Key, key => key.Until ?? key.Default);

    /// <summary>How fetching went; a success is never taken back.</summary>
    public RemoteConfigStatus Status
    {
        get;
        set => field = field == RemoteConfigStatus.Success ? field : value;
    }

    /// <summary>Raised once, when the values hold.</summary>
    public Listeners OnRead { get; } = new();

    /// <summary>A key's value, whose type is that of its default.</summary>
    public T Get<T>(string key) => (T)values[key];

    /// <summary>Takes another value for the rest of the run.</summary>
    public void Set<T>(string key, T value)
        where T : notnull =>
        values[key] = value;

    /// <summary>Reads a whole number as all keys are read.</summary>
    public static long ToLong(string text) => long.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>Fetches the values and reads them. Where that fails, those of the last time hold if there are any.</summary>
    public IEnumerator Fetch()
    {
        var wasFetched = QVPrefs.GetBool(WasFetchedKey);
        yield return ConfigurationService.SetDefaults(keys.ToDictionary(key => key.Key, key => $"{key.Default}"));
        var fetching = ConfigurationService.Fetch();
        yield return fetching;
        if (fetching is { IsCompletedSuccessfully: true, Result: false })
        {
            Log.Error("[RemoteConfiguration] The server has no values.");
            Read();
        }
        else if (fetching.IsCompletedSuccessfully || wasFetched)
        {
            if (fetching.Exception is { } failure)
                Log.Error("[RemoteConfiguration] The values of the last time take the place of new ones", failure.InnerException);
            QVPrefs.SetBool(WasFetchedKey, true);
            yield return ConfigurationService.Activate();
            Read();
            Status = RemoteConfigStatus.Success;
        }
        Status = RemoteConfigStatus.Failed;
    }

    void Read()
    {
        if (isRead)
            return;
        isRead = true;
        ReadValues();
        OnRead.Raise();
    }

    // A value that makes no sense ends this: those behind it stay as they are.
    void ReadValues()
    {
        foreach (var key in keys)
        {
            var text = ConfigurationService.GetValue(key.Key);
            try
            {
                values[key.Key] = ToTypeOf(key.Default, text);
            }
            catch (Exception e) when (e is FormatException or OverflowException)
            {
                Log.Error($"[RemoteConfiguration] '{key.Key}' is '{text}': it and all keys behind it keep their defaults", e);
                return;
            }
            if (text.Length > 0)
                key.Target?.Invoke(text);
        }
    }

    static object ToTypeOf(object example, string text) =>
        example switch
        {
            bool => ToBool(text),
            int => (int)ToLong(text),
            long => ToLong(text),
            float => (float)ToDouble(text),
            double => ToDouble(text),
            _ => text,
        };

    static bool ToBool(string text) =>
        text.ToLowerInvariant() switch
        {
            "1" or "true" or "t" or "yes" or "y" or "on" => true,
            "0" or "false" or "f" or "no" or "n" or "off" or "" => false,
            _ => throw new FormatException("This is neither yes nor no."),
        };

    static double ToDouble(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}

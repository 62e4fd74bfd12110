using System.Text.Json;
using Kestrane.Game.DevTools;
using Kestrane.Game.Foundation;
using Kestrane.Services;

namespace Kestrane.Game.Startup;

/// <summary>Knows which of several forms of something this player gets to see.</summary>
/// <remarks>
/// The configuration says which of its keys are experiments. One that is for new players only is settled in the first run
/// for good; whoever was there before stays out of it.
/// </remarks>
public sealed class Experiments(QVGameManager manager)
{
    const int None = -1;
    const int Excluded = 9;

    readonly Dictionary<string, string> names = [];
    readonly OrderedDictionary<string, int> values =
        new("ABCDEFGHIJKLMNOPQRSTUVWXY".ToDictionary(letter => $"{letter}", _ => 0));

    /// <summary>All experiments with their values, for reports; none before they are known.</summary>
    public string? Summary { get; private set; }

    /// <summary>Whether it is an error to ask for an experiment that is none.</summary>
    [DebugOption("Experiments")]
    static bool ShowExperimentDebug
    {
        get => QVPrefs.GetBool(nameof(ShowExperimentDebug), forcePlayerPrefs: true);
        set => QVPrefs.SetBool(nameof(ShowExperimentDebug), value, forcePlayerPrefs: true);
    }

    /// <summary>Tells the key and value of an experiment that had another value in the run before.</summary>
    public Listeners<string, int> OnChanged { get; } = new();

    /// <summary>The player's form of an experiment, by its key in the configuration; 0 for one that is not on.</summary>
    public int GetValue(string experimentName)
    {
        var key = experimentName.ToUpperInvariant();
        if (!names.ContainsKey(key) && ShowExperimentDebug)
            Log.Error($"No experimentKey found for {experimentName}. Available keys: {string.Join(", ", names.Keys)}");
        var value = manager.IsOfflineMode ? QVPrefs.GetInt(LastValueKey(key))
            : names.TryGetValue(key, out var name) ? values.GetValueOrDefault(name)
            : Math.Max(0, QVPrefs.GetInt(OverrideKey(key), None));
        return value == Excluded ? 0 : value;
    }

    /// <summary>Takes the experiments from the configuration.</summary>
    public void SetUp()
    {
        foreach (var mapping in ReadMappings().Where(mapping => !string.IsNullOrEmpty(mapping.stringname)))
        {
            try
            {
                SetUp(mapping);
            }
            catch (Exception e) when (e is FormatException or OverflowException)
            {
                Log.Warning($"[Experiments] {mapping.experiment} has no value under the key {mapping.stringname}. {e.Message}");
            }
        }
        Summary = Uri.EscapeDataString(string.Concat(values.Select(value => $"_{value.Key}_{value.Value}")));
        if (names.Count > 0)
            MainThreadDispatcher.Enqueue(RememberValues);
    }

    static string OverrideKey(string key) => $"experiment-{key}-override";

    static string LastValueKey(string key) => $"experiment-{key}-lastValue";

    static Mapping[] ReadMappings()
    {
        try
        {
            return Json.Read<Mapping[]>(ConfigurationService.GetValue("experimentMapping")) ?? [];
        }
        catch (JsonException e)
        {
            Log.Error("[Experiments] The mapping makes no sense", e);
            return [];
        }
    }

    void SetUp(Mapping mapping)
    {
        var (key, name) = (mapping.stringname.ToUpperInvariant(), mapping.experiment.ToUpperInvariant());
        names[key] = name;
        var value = (int)RemoteConfiguration.ToLong(ConfigurationService.GetValue(mapping.stringname));
        if (!mapping.onlyNewUsers)
        {
            QVPrefs.DeleteKey(OverrideKey(key));
        }
        else if (QVPrefs.GetInt(OverrideKey(key), None) is not None and var settled)
        {
            value = settled;
        }
        else
        {
            value = manager.IsFirstSession ? value : Excluded;
            QVPrefs.SetInt(OverrideKey(key), value);
        }
        values[name] = value;
        Log.Info($"[Experiments] {key} is experiment {name}, with the value {value}");
    }

    void RememberValues()
    {
        foreach (var (key, name) in names)
        {
            var value = values.GetValueOrDefault(name);
            if (QVPrefs.GetInt(LastValueKey(key), None) is not None and var last && last != value)
                OnChanged.Raise(key, value);
            QVPrefs.SetInt(LastValueKey(key), value);
        }
    }

    sealed record Mapping(string experiment = "", string stringname = "", bool onlyNewUsers = false);
}

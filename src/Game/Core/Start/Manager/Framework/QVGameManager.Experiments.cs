using System.Text.Json;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Services.RemoteConfig;

namespace Kestrane.Game.Core.Start.Manager.Framework;

/// <content>
/// A/B experiments. Remote config says which of its keys are experiments. One that is for new players only is fixed in the first
/// run; existing players are excluded from it.
/// </content>
public abstract partial class QVGameManager<T>
{
    const int NoValue = -1;

    readonly Dictionary<string, string> experimentKeys = [];
    readonly OrderedDictionary<string, int> experimentValues =
        new("ABCDEFGHIJKLMNOPQRSTUVWXY".ToDictionary(letter => $"{letter}", _ => 0));

    // What an offline run began with: an answer that comes late must not change the interface in the middle of the game.
    readonly Dictionary<string, int> offlineValues = [];
    string? rConfigInfo;

    /// <summary>A summary of the experiments, sent with every analytics event.</summary>
    public static string Rconfig =>
        Available && Instance.rConfigInfo is { } summary ? summary
        : Available && !Instance.IsOfflineMode ? ""
        : "Offline";

    /// <summary>The player's variant of an experiment, by its remote key; 0 if the experiment is not active.</summary>
    /// <param name="experimentName">Case-insensitive.</param>
    /// <param name="defaultValue">Documents what the caller expects; it has no effect.</param>
    public int GetExperimentValue(string experimentName, int defaultValue = 0)
    {
        var key = experimentName.ToUpperInvariant();
        if (!experimentKeys.ContainsKey(key) && ExperimentOptions.ShowExperimentDebug)
        {
            Log.Error(
                $"No experimentKey found for {experimentName}. Available keys: {string.Join(", ", experimentKeys.Keys)}");
        }
        var value = IsOfflineMode ? offlineValues.GetValueOrDefault(key, GetLastExperimentValue(key))
            : experimentKeys.TryGetValue(key, out var name) ? experimentValues.GetValueOrDefault(name)
            : GetExperimentOverride(experimentName, out var pinned) ? pinned
            : 0;
        return value == Constants.EXPERIMENT_EXISTING_USER_IN_NUO_EXPERIMENT ? 0 : value;
    }

    /// <summary>The variant when it was last known; startup needs it before this run's is fetched.</summary>
    public static int GetLastExperimentValue(string experimentName) =>
        QVPrefs.GetInt(LastValueKey(experimentName.ToUpperInvariant()));

    /// <summary>The variant that an experiment is pinned to on this installation, if any.</summary>
    public bool GetExperimentOverride(string stringName, out int value) =>
        (value = QVPrefs.GetInt(OverrideKey(stringName), NoValue)) != NoValue;

    /// <summary>
    /// Pins an experiment to a variant. Unless it is for new players only, the pin is removed at the next start.
    /// </summary>
    public void SetExperimentOverride(string stringName, int value)
    {
        if (!experimentKeys.TryGetValue(stringName.ToUpperInvariant(), out var name))
            return;
        QVPrefs.SetInt(OverrideKey(stringName), value);
        if (value != experimentValues.GetValueOrDefault(name))
            Log.Warning($"Overriding experiment {stringName} to {value}!");
        experimentValues[name] = value;
    }

    public void ClearExperimentOverride(string stringName) => QVPrefs.DeleteKey(OverrideKey(stringName));

    /// <summary>Called when an experiment's value differs from the previous run's. The key is in upper case.</summary>
    protected virtual void OnExperimentUpdate(string key, int newValue)
    {
    }

    static string OverrideKey(string name) => $"experiment-{name.ToUpperInvariant()}-override";

    static string LastValueKey(string key) => $"experiment-{key}-lastValue";

    // An override may name new experiments only: the game's own go on, above all the one that chooses the interface.
    static IEnumerable<ExperimentMapping?> ReadMappings()
    {
        var own = (Json.Read<ExperimentMapping[]>(ConfigurationService.GetOwnValue("experimentMapping")) ?? [])
            .Select(mapping => mapping with { experiment = mapping.stringname }); // Its letter may be another's by now.
        try
        {
            var all = Json.Read<ExperimentMapping?[]>(ConfigurationService.GetValue("experimentMapping"));
            return all?.Concat(own.ExceptBy(all.Select(mapping => mapping?.stringname), mapping => mapping.stringname)) ?? [];
        }
        catch (JsonException e)
        {
            Log.Error("[Experiments] The mapping is malformed", e);
            return own;
        }
    }

    void ConfigureExperimentVariables()
    {
        foreach (var mapping in ReadMappings())
        {
            if (mapping is not { experiment: not null, stringname.Length: > 0 })
            {
                Log.Warning("[Experiments] An entry of the mapping names no experiment or no key, and is skipped.");
                continue;
            }
            try
            {
                Configure(mapping);
            }
            catch (Exception e) when (e is FormatException or OverflowException)
            {
                Log.Warning(
                    $"Active experiment {mapping.experiment} has no value set for remote config key {mapping.stringname}! "
                    + e.Message);
            }
        }
        rConfigInfo = Uri.EscapeDataString(string.Concat(experimentValues.Select(value => $"_{value.Key}_{value.Value}")));
        if (experimentKeys.Count > 0)
            MainThreadDispatcher.Enqueue(CacheExperimentValues);
    }

    void Configure(ExperimentMapping mapping)
    {
        var (key, name) = (mapping.stringname.ToUpperInvariant(), mapping.experiment.ToUpperInvariant());
        experimentKeys[key] = name;
        experimentValues[name] = ConfigurationService.GetValue(mapping.stringname, RemoteConfiguration.ToInt);
        if (!mapping.onlyNewUsers)
        {
            ClearExperimentOverride(key);
        }
        else if (GetExperimentOverride(key, out var pinned))
        {
            experimentValues[name] = pinned;
            Log.Info($"Overriding experiment {name} with value {pinned}");
        }
        else
        {
            SetExperimentOverride(
                key, IsFirstSession ? experimentValues[name] : Constants.EXPERIMENT_EXISTING_USER_IN_NUO_EXPERIMENT);
        }

        Log.Info($"Set experimentKeys {key} to {name} and experimentValues {name} to {experimentValues[name]}");
    }

    void CacheExperimentValues()
    {
        foreach (var (key, name) in experimentKeys)
        {
            var value = experimentValues.GetValueOrDefault(name);
            offlineValues.TryAdd(key, GetLastExperimentValue(key));
            if (QVPrefs.GetInt(LastValueKey(key), NoValue) is not NoValue and var last && last != value)
                OnExperimentUpdate(key, value);
            QVPrefs.SetInt(LastValueKey(key), value);
            Log.Info($"Cached experiment {key} with value {value}");
        }
    }

    sealed record ExperimentMapping(string experiment = "", string stringname = "", bool onlyNewUsers = false);
}

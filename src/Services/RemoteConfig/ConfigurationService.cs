using System.Text;
using System.Text.Json;

namespace Kestrane.Services.RemoteConfig;

/// <summary>
/// Remote config: values by key that change the game without an update. Here they come from the content's "RemoteConfiguration",
/// overridden by "remote-configuration.json" in the data folder.
/// </summary>
/// <remarks>Fetched values apply once they are activated, and stay in later runs until they are replaced.</remarks>
public static class ConfigurationService
{
    const string FileName = "remote-configuration.json";
    const string ActiveKey = "ActiveRemoteConfiguration";

    static readonly TimeSpan throttling = TimeSpan.FromHours(1);
    static readonly PerGame<State> state = new(() => new());

    /// <summary>The result of the last fetch.</summary>
    public static LastFetch Info => state.Value.Info;

    /// <summary>Sets the default values.</summary>
    public static async Task SetDefaultsAsync(Dictionary<string, string> defaults)
    {
        await new ServiceSwitch().Answer();
        state.Value.Defaults = defaults;
    }

    /// <summary>Fetches the values; <see cref="Info"/> has the result. Throws when the server cannot be reached.</summary>
    public static async Task FetchAsync()
    {
        var server = LocalServices.Current.Configuration;
        await (server with { Fails = false }).AnswerOnline();
        var now = Time.UtcNow;
        state.Value.Info = server switch
        {
            { Pending: true } => new LastFetch(LastFetchStatus.Pending, now),
            { Throttled: true } => new(LastFetchStatus.Failure, now, FetchFailureReason.Throttled, now + throttling),
            { Fails: true } => new(LastFetchStatus.Failure, now, FetchFailureReason.Error),
            _ => new(LastFetchStatus.Success, now),
        };
        if (Info.Status == LastFetchStatus.Success)
            state.Value.Fetched = ReadAll();
    }

    /// <summary>Activates the fetched values; false when they were already active.</summary>
    public static async Task<bool> ActivateAsync()
    {
        await new ServiceSwitch().Answer();
        if (state.Value.Fetched is not { } fetched || Json.Write(fetched) is var text && text == Preferences.GetString(ActiveKey))
            return false;
        state.Value.Active = fetched;
        Preferences.SetString(ActiveKey, text);
        return true;
    }

    /// <summary>The value of a key; empty for an unknown key.</summary>
    public static string GetValue(string key) =>
        state.Value.Active.GetValueOrDefault(key) ?? state.Value.Defaults.GetValueOrDefault(key) ?? "";

    /// <summary>The game's own value of a key, whatever overrides it.</summary>
    public static string? GetOwnValue(string key) => Read(Resources.Text("RemoteConfiguration")).GetValueOrDefault(key);

    /// <summary>Parses the value of a key. An override that cannot be parsed gives way to the game's own value.</summary>
    public static TValue GetValue<TValue>(string key, Func<string, TValue> parse)
    {
        try
        {
            return parse(GetValue(key));
        }
        catch (Exception e) when (e is FormatException or OverflowException && GetOwnValue(key) is not null)
        {
            Log.Error($"[Services] '{key}' cannot be '{GetValue(key)}' and stays {GetOwnValue(key)}.");
            return parse(GetOwnValue(key)!);
        }
    }

    static Dictionary<string, string> ReadAll()
    {
        var own = Resources.Text("RemoteConfiguration") ?? "{\n}";
        var values = Read(own);
        var path = Path.Combine(GameInstance.Current.Options.DataFolder, FileName);
        try
        {
            if (!File.Exists(path))
                SafeFile.Write(path, Encoding.UTF8.GetBytes(Template(own)));

            // Kept as the game spells the key, whatever the override does, and as written, for experiments that name it so.
            foreach (var (key, value) in Read(File.ReadAllText(path)))
                values[state.Value.Defaults.Keys.FirstOrDefault(known => known.Equals(key, StringComparison.OrdinalIgnoreCase)) ?? key]
                    = values[key] = value;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"[Services] {FileName} cannot be read or created", e);
        }
        return values;
    }

    static Dictionary<string, string> Read(string? json) =>
        (Json.Read<Dictionary<string, JsonElement>>(json) ?? []).ToDictionary(
            member => member.Key,
            member => member.Value.ValueKind == JsonValueKind.String ? member.Value.GetString()! : Json.Write(member.Value));

    // Lists the game's own values commented out, so that later versions can still change them.
    static string Template(string own)
    {
        var lines = own.TrimEnd().Split('\n');
        return string.Join('\n',
        [
            "{",
            "  // A line without the strokes before it takes the place of the game's own value at the next start.",
            .. lines[1..^1].Select(line => "  //" + line),
            "}",
            "",
        ]);
    }

    sealed class State
    {
        public Dictionary<string, string> Defaults { get; set; } = [];

        public LastFetch Info { get; set; } = new(LastFetchStatus.Pending, default);

        public Dictionary<string, string>? Fetched { get; set; }

        public Dictionary<string, string> Active { get; set; } =
            Json.Read<Dictionary<string, string>>(Preferences.GetString(ActiveKey)) ?? [];
    }
}

using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Kestrane.Services.Ads;
using Kestrane.Services.Attribution;
using Kestrane.Services.Cloud;
using Kestrane.Services.RemoteConfig;

namespace Kestrane.Services;

/// <summary>
/// How the local stand-ins for online services behave, as set in "local-services.json" in the data folder. The file is created at
/// the first start.
/// </summary>
public sealed record LocalServices
{
    static readonly PerGame<LocalServices> current = new(Read);

    public static LocalServices Current => current.Value;

    /// <summary>Whether the device has no network: whatever needs one fails.</summary>
    public bool Offline { get; set; }

    /// <summary>The URL that bundles are downloaded from; empty for the embedded copies.</summary>
    public string ContentServer { get; init; } = "";

    /// <summary>The device's auto-rotation setting; when it is off, the game stays upright in a wide window.</summary>
    public bool AutoRotation { get; set; } = true;

    public InternetSwitch Internet { get; init; } = new();

    /// <summary>Where accounts and cloud saves are kept; empty for a folder inside the data folder.</summary>
    public string CloudFolder { get; set; } = "";

    [JsonIgnore]
    public string CloudPath =>
        CloudFolder.Length > 0 ? CloudFolder : Path.Combine(GameInstance.Current.Options.DataFolder, "cloud");

    public ServiceSwitch Dependencies { get; init; } = new();

    public ConfigurationSwitch Configuration { get; init; } = new();

    public ServiceSwitch Consent { get; set; } = new();

    public ServiceSwitch ConsentForm { get; set; } = new();

    public AccountSwitch Accounts { get; init; } = new();

    public FunctionSwitch Functions { get; init; } = new();

    public ServiceSwitch Database { get; init; } = new();

    public ServiceSwitch Analytics { get; init; } = new();

    public AttributionSwitch Attribution { get; init; } = new();

    public AdSwitch Ads { get; init; } = new();

    public ServiceSwitch Store { get; init; } = new();

    public ServiceSwitch Definitions { get; init; } = new();

    public ServiceSwitch Social { get; init; } = new();

    static LocalServices Read()
    {
        var path = Path.Combine(GameInstance.Current.Options.DataFolder, "local-services.json");
        try
        {
            if (File.Exists(path))
                return Json.Read<LocalServices>(File.ReadAllBytes(path)) ?? new();
            SafeFile.Write(path, Encoding.UTF8.GetBytes(Json.WriteReadable(new LocalServices())));
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error("[Services] local-services.json cannot be read or created", e);
        }
        return new();
    }
}

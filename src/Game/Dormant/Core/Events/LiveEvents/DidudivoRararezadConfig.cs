using System.Text.Json;

namespace Kestrane.Game.Dormant.Core.Events.LiveEvents;

/// <summary>The settings that all live events share, read from the resources when they are first needed.</summary>
public static class DidudivoRararezadConfig
{
    public const string ResourcePath = "didudivorararezad_config";

    static readonly PerGame<ConfigData> data = new(Load);

    public static ConfigData Data => data.Value;

    [DebugOption("Live Events", "Reload shared settings")]
    public static void Reload() => data.Value = Load();

    static ConfigData Load()
    {
        try
        {
            return Json.Read<ConfigData>(Resources.Bundle.Text(ResourcePath)) ?? new();
        }
        catch (JsonException e)
        {
            Log.Warning($"[DidudivoRararezadConfig] Failed to load '{ResourcePath}', using defaults: {e.Message}");
            return new();
        }
    }

    /// <summary>No setting is shared at present: each event has a configuration of its own.</summary>
    public sealed record ConfigData;
}

using System.Text.Json;

namespace Kestrane.ContentBuilder;

/// <summary>A set of drawings in one manner.</summary>
sealed class IconSet(string folder)
{
    readonly Lazy<JsonElement> version = new(() => Read(folder, "package.json").GetProperty("version"));
    readonly Lazy<JsonElement> set = new(() => Read(folder, "icons.json"));

    /// <summary>Tells one edition of the set from another.</summary>
    public string Version => version.Value.GetString()!;

    /// <summary>A drawing of 32 units a side as an SVG text; none when the set lacks it.</summary>
    public string? Find(string name)
    {
        if (!set.Value.GetProperty("icons").TryGetProperty(name, out var drawing))
            return OriginOf(name) is { } origin ? Find(origin) : null;
        var scale = 32.0 / set.Value.GetProperty("width").GetInt32();
        return $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32">
              <g transform="scale({scale})">{drawing.GetProperty("body")}</g>
            </svg>
            """;
    }

    // A second name for a drawing; those that also turn it stand for nothing here.
    string? OriginOf(string name) =>
        set.Value.TryGetProperty("aliases", out var others)
        && others.TryGetProperty(name, out var other)
        && other.GetPropertyCount() == 1
            ? other.GetProperty("parent").GetString()
            : null;

    static JsonElement Read(string folder, string file) =>
        JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, file))).RootElement;
}

using System.Text.Json;

namespace Kestrane.ContentBuilder;

/// <summary>The illustrated emoji set that all pictures come from.</summary>
sealed class Emoji(string folder)
{
    readonly Lazy<JsonElement> version = new(() => Read(folder, "package.json").GetProperty("version"));
    readonly Lazy<JsonElement> drawings = new(() => Read(folder, "icons.json").GetProperty("icons"));

    /// <summary>Tells one edition of the set from another.</summary>
    public string Version => version.Value.GetString()!;

    /// <summary>A drawing of 32 units a side as an SVG text; none when the set lacks it.</summary>
    public string? Find(string name) =>
        drawings.Value.TryGetProperty(name, out var drawing)
            ? $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32">{drawing.GetProperty("body")}</svg>"""
            : null;

    static JsonElement Read(string folder, string file) =>
        JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, file))).RootElement;
}

using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>Somebody of the characters file.</summary>
public sealed record CharacterData(string? id, string? displayName, NameColor? nameColor, string? portraitFolder)
{
    internal SKColor Color => nameColor is { } color ? (SKColor)new SKColorF(color.r, color.g, color.b, color.a) : SKColors.White;
}

/// <summary>A colour in shares of 1; what the file leaves out stays 1.</summary>
public sealed record NameColor(float r = 1, float g = 1, float b = 1, float a = 1);

/// <summary>The characters file.</summary>
public sealed record CharactersRootWrapper(List<CharacterData?>? characters);

/// <summary>The cast by id; no pack has this form yet.</summary>
public sealed record CharactersRoot(Dictionary<string, CharacterData> characters);

/// <summary>An episode's translation; no pack has one yet.</summary>
public sealed record LocalizationData(
    string episodeId, string language, Dictionary<string, string> strings, Dictionary<string, string> characterNames);

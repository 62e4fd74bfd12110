/*
 * Holds one character's data and converts the optional name colour to a Skia colour, white if
 * absent.
 */
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>Somebody of the characters file.</summary>
public sealed record CharacterData(string? id, string? displayName, NameColor? nameColor, string? portraitFolder)
{
    internal SKColor Color => nameColor is { } color ? (SKColor)new SKColorF(color.r, color.g, color.b, color.a) : SKColors.White;
}

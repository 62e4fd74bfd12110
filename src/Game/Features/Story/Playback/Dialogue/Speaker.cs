using System.Globalization;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>Who says a line, as the dialogue box shows it.</summary>
/// <param name="Id">Decides the side; empty for nobody.</param>
/// <param name="Name">Blank for no name box.</param>
/// <param name="Color">That of the portrait's frame.</param>
/// <param name="Portrait">Null leaves the picture of that side as it is.</param>
public sealed record Speaker(string Id, string Name, SKColor Color, Picture? Portrait)
{
    public string FormatSpeakerName() => CultureInfo.InvariantCulture.TextInfo.ToTitleCase(Name.Trim().ToLowerInvariant());
}

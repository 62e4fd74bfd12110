namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>A written note above the scene, if its type is "letter".</summary>
public sealed record LetterOverlay(string? type, string? text);

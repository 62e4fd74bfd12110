namespace Kestrane.Game.Features.Story.Playback.Cast;

/// <summary>Where a character looks. Sprites face right, and are mirrored for the left.</summary>
public enum CharacterDirection
{
    FrontRight,
    FrontLeft,
    BackRight,
    BackLeft,
}

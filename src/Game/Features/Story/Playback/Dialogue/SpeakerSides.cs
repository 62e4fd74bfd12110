namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>
/// The first speaker of a scene stands left, the second right, and a third replaces whoever did not speak last.
/// </summary>
public sealed class SpeakerSides
{
    string? left;
    string? right;
    bool wasRight;

    /// <summary>Assigns the side of the next line; true for the right.</summary>
    public bool DetermineAndUpdateSpeakerSide(string id)
    {
        if (id.Length == 0)
            return false;
        wasRight = id == right || (id != left && left is not null && (right is null || !wasRight));
        (wasRight ? ref right : ref left) = id;
        return wasRight;
    }
}

namespace Kestrane.Game.Features.Story.Playback.Packs;

/// <summary>The file that says which pack holds which rooms and chapters.</summary>
public sealed record StoryPackIndexData
{
    public int schemaVersion;
    public List<StoryPackIndexEntry?>? packs;
}

namespace Kestrane.Game.Features.Story.Playback.Packs;

/// <summary>The file that says which pack holds which rooms and chapters.</summary>
public sealed record StoryPackIndexData
{
    public int schemaVersion;
    public List<StoryPackIndexEntry?>? packs;
}

/// <summary>A pack of the index; either of its two names can be derived from the other.</summary>
public sealed record StoryPackIndexEntry
{
    public string? packId;
    public string? runtimeBundleName;
    public bool isOnDemand;
    public int priority;
    public List<string?>? rooms;
    public List<int>? chapters;
}

namespace Kestrane.Game.Features.Story.Playback.Packs;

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

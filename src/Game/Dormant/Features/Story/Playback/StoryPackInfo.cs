namespace Kestrane.Game.Dormant.Features.Story.Playback;

/// <summary>A pack of the manifest, and where it is downloaded from.</summary>
public sealed record StoryPackInfo
{
    public string packId = "";
    public string? version;

    /// <summary>0 marks the pack that is downloaded at the start.</summary>
    public int priority;

    public LevelRange levelRange;
    public List<string> rooms = [];
    public long bundleSize;
    public string? bundleHash;
    public string? bundleUrl;
}

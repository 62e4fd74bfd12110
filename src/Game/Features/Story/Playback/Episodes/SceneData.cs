namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>Lines that share a background. Everything else here is set up with the first of them.</summary>
public sealed record SceneData
{
    public string? sceneId;

    /// <summary>A room's id, which shows the room as it is now, or the name of a picture.</summary>
    public string? background;

    public MapMarker? mapMarker;
    public string? focus;

    /// <summary>"darken", or nothing.</summary>
    public string? effect;

    public LetterOverlay? overlay;
    public List<DialogLine> dialog = [];

    /// <summary>Follows the last line and ends the episode, even if scenes are left.</summary>
    public CliffhangerData? cliffhanger;

    public List<StageDirection> stageSetup = [];
    public SceneEffects? effects;
}

namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>An episode's file. Like all of the story's records, its fields are named as their JSON keys.</summary>
public sealed record EpisodeData
{
    public const string RoomEnter = "room_enter";
    public const string TaskComplete = "task_complete";

    public string episodeId = "";
    public int chapter;
    public int episode;
    public string? title;

    /// <summary>The episode's own room. Leaving a finished room marks all that name it here as seen.</summary>
    public string? background;

    public List<SceneData> scenes = [];
    public string? unlocksRoom;
    public string? trigger;
    public string? trigger_room;
    public int trigger_task_order;

    /// <summary>What episodes are sorted by.</summary>
    internal (int Chapter, int Episode) Place => (chapter, episode);

    internal IEnumerable<DialogLine> Lines => scenes.SelectMany(scene => scene.dialog);

    /// <summary>False for a file without id, or with a null where a list or one of its items belongs.</summary>
    internal bool IsWhole =>
        !string.IsNullOrEmpty(episodeId) && scenes is not null && scenes.TrueForAll(scene =>
            scene is { dialog: not null, stageSetup: not null } && !scene.dialog.Contains(null!)
                && !scene.stageSetup.Contains(null!));
}

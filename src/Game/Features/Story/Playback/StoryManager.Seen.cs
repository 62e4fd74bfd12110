using Kestrane.Game.Features.Story.Playback.Episodes;
using Kestrane.Game.Features.Story.Playback.Packs;

namespace Kestrane.Game.Features.Story.Playback;

// Which episodes the player has seen. The preference is the only copy, so a save from the cloud counts at once.
public sealed partial class StoryManager
{
    public const string SeenKey = "story_seen_episodes";

    const string RoomStatePrefix = "room_state_";
    const int RoomCompleted = 2;

    static string[] SeenIds => QVPrefs.GetString(SeenKey).Split(',', StringSplitOptions.RemoveEmptyEntries);

    IEnumerable<EpisodeData> Seen => SeenIds.Select(id => episodes.GetValueOrDefault(id)).OfType<EpisodeData>();

    IEnumerable<EpisodeData> Unseen => Episodes.ExceptBy(SeenIds, episode => episode.episodeId);

    public int GetHighestSeenEpisodeNumber() => Seen.MaxBy(episode => episode.Place)?.episode ?? 0;

    /// <summary>Marks an episode, and the earlier ones of its room and chapter with it.</summary>
    public void MarkEpisodeSeen(string id)
    {
        Store([id]);
        if (episodes.TryGetValue(id, out var episode))
            MarkPriorEpisodesInSameRoomAsSeen(episode, "Auto-backfill");
    }

    public void MarkAllRoomEpisodesAsSeen(string roomId)
    {
        if (string.IsNullOrEmpty(roomId))
            return;
        Mark(episode => episode.trigger_room == roomId || episode.background == roomId,
            episode => $"Marking '{episode.episodeId}' as seen (room '{roomId}' bulk completion)");
    }

    /// <summary>Marks all that leads up to a room's final episode, which can then still be played.</summary>
    public void MarkEpisodesForBulkRoomCompletion(string roomId, int chapter, int finalTaskOrder)
    {
        var count = Mark(episode => (episode.chapter >= 1 && episode.chapter < chapter) || LeadsUp(episode),
            episode => $"Marking '{episode.episodeId}' as seen (bulk completion, task_order={episode.trigger_task_order})");
        Log.Info(count == 0
            ? $"[StoryManager] No episodes needed marking for bulk completion of {roomId}"
            : $"[StoryManager] Marked {count} episodes as seen for bulk completion of {roomId} "
                + $"(chapter {chapter}, final task {finalTaskOrder})");

        bool LeadsUp(EpisodeData episode) =>
            IsEntryOf(episode, roomId) || (IsTaskOf(episode, roomId) && episode.trigger_task_order < finalTaskOrder);
    }

    static bool ComesBefore(EpisodeData earlier, EpisodeData later) =>
        !string.IsNullOrEmpty(later.trigger_room) && earlier.trigger_room == later.trigger_room
        && earlier.chapter == later.chapter && earlier.episode > 0 && earlier.episode < later.episode;

    static void Store(IEnumerable<string> ids) => QVPrefs.SetString(SeenKey, string.Join(',', SeenIds.Union(ids)));

    // Answers how many were unseen until now.
    int Mark(Func<EpisodeData, bool> fits, Func<EpisodeData, string>? describe = null)
    {
        var marked = Unseen.Where(fits).ToList();
        if (marked.Count > 0)
            Store(marked.Select(episode => episode.episodeId));
        if (describe is not null)
            marked.ForEach(episode => Log.Info($"[StoryManager] {describe(episode)}"));
        return marked.Count;
    }

    int MarkPriorEpisodesInSameRoomAsSeen(EpisodeData seen, string reason) =>
        Mark(episode => ComesBefore(episode, seen),
            episode => $"{reason}: Marking '{episode.episodeId}' as seen because '{seen.episodeId}' is already seen");

    // Episodes can arrive after the progress that they belong to.
    void RepairSeenEpisodes()
    {
        var completed = StoryAssetProvider.GetAllRoomIds().FindAll(id => QVPrefs.GetInt(RoomStatePrefix + id) == RoomCompleted);
        var repaired = Mark(episode => completed.Contains(episode.trigger_room!) && !IsEndingStillDue(episode, completed),
            episode => $"REPAIR: Marking '{episode.episodeId}' as seen (room '{episode.trigger_room}' is Completed)");
        if (repaired > 0)
            Log.Info($"[StoryManager] REPAIR: Marked {repaired} episodes as seen based on completed rooms");
        if (Seen.ToList().Sum(seen => MarkPriorEpisodesInSameRoomAsSeen(seen, "REPAIR")) is > 0 and var backfilled)
            Log.Info($"[StoryManager] REPAIR: Backfilled {backfilled} earlier episodes from seen progress");
    }

    // A room counts as completed from its last task on, but its ending plays only after the renovation. It stays due while the
    // room is on screen, and for a player who quit in between and has not gone on since.
    bool IsEndingStillDue(EpisodeData episode, List<string> completedRooms) =>
        episode.trigger == EpisodeData.TaskComplete
        && StoryFiles.TasksOf(episode.trigger_room).TrueForAll(task => task.order <= episode.trigger_task_order)
        && (episode.trigger_room == Room?.CurrentRoomId
            || (episode.trigger_room == completedRooms[^1] && !Seen.Any(seen => seen.chapter > episode.chapter)));
}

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

    public bool HasSeenEpisode(string id) => SeenIds.Contains(id);

    public bool HasUnseenEpisodes() => Unseen.Any();

    public string? GetNextUnseenEpisodeId() => Unseen.MinBy(episode => episode.Place)?.episodeId;

    public string? GetHighestSeenEpisodeId() => Seen.MaxBy(episode => episode.Place)?.episodeId;

    public int GetHighestSeenEpisodeNumber() => Seen.MaxBy(episode => episode.Place)?.episode ?? 0;

    public (int Seen, int Total) GetProgress() => (SeenIds.Length, episodes.Count);

    /// <summary>Marks an episode, and the earlier ones of its room and chapter with it.</summary>
    public void MarkEpisodeSeen(string id)
    {
        Store([id]);
        if (episodes.TryGetValue(id, out var episode))
            Mark(Unseen.Where(other => ComesBefore(other, episode)), $"they come before '{id}'");
    }

    public void MarkAllRoomEpisodesAsSeen(string roomId)
    {
        if (!string.IsNullOrEmpty(roomId))
            Mark(Unseen.Where(episode => episode.trigger_room == roomId || episode.background == roomId),
                $"room '{roomId}' is left");
    }

    /// <summary>Marks all that leads up to a room's final episode, which can then still be played.</summary>
    public void MarkEpisodesForBulkRoomCompletion(string roomId, int chapter, int finalTaskOrder)
    {
        Mark(Unseen.Where(episode => (episode.chapter >= 1 && episode.chapter < chapter) || LeadsUp(episode)),
            $"bulk completion of {roomId}");

        bool LeadsUp(EpisodeData episode) =>
            IsEntryOf(episode, roomId) || (IsTaskOf(episode, roomId) && episode.trigger_task_order < finalTaskOrder);
    }

    public void MarkEpisodesSeenUpToChapter(int chapter) =>
        Mark(Unseen.Where(episode => episode.chapter <= chapter), $"chapters 1-{chapter}");

    public void ResetProgress() => QVPrefs.DeleteKey(SeenKey);

    static bool ComesBefore(EpisodeData earlier, EpisodeData later) =>
        !string.IsNullOrEmpty(later.trigger_room) && earlier.trigger_room == later.trigger_room
        && earlier.chapter == later.chapter && earlier.episode > 0 && earlier.episode < later.episode;

    static void Store(IEnumerable<string> ids) => QVPrefs.SetString(SeenKey, string.Join(',', SeenIds.Union(ids)));

    static void Mark(IEnumerable<EpisodeData> marked, string reason)
    {
        if (marked.Select(episode => episode.episodeId).ToArray() is not [_, ..] ids)
            return;
        Store(ids);
        Log.Info($"[StoryManager] Marked {string.Join(", ", ids)} as seen ({reason})");
    }

    // Episodes can arrive after the progress that they belong to.
    void RepairSeenEpisodes()
    {
        var completed = StoryAssetProvider.GetAllRoomIds().FindAll(id => QVPrefs.GetInt(RoomStatePrefix + id) == RoomCompleted);
        Mark(Unseen.Where(episode => completed.Contains(episode.trigger_room!) && !IsEndingStillDue(episode, completed)),
            "REPAIR: their room is completed");
        var seen = Seen.ToList();
        Mark(Unseen.Where(episode => seen.Exists(later => ComesBefore(episode, later))), "REPAIR: a later one was seen");
    }

    // A room counts as completed from its last task on, but its ending plays only after the renovation. It stays due while the
    // room is on screen, and for a player who quit in between and has not gone on since.
    bool IsEndingStillDue(EpisodeData episode, List<string> completedRooms) =>
        episode.trigger == EpisodeData.TaskComplete
        && StoryFiles.TasksOf(episode.trigger_room).TrueForAll(task => task.order <= episode.trigger_task_order)
        && (episode.trigger_room == Room?.CurrentRoomId
            || (episode.trigger_room == completedRooms[^1] && !Seen.Any(seen => seen.chapter > episode.chapter)));
}

using System.Diagnostics.CodeAnalysis;
using Kestrane.Game.Features.Story.Playback.Episodes;

namespace Kestrane.Game.Features.Story.Playback;

// Which episode is due. Of several it is always the lowest by chapter and number.
public sealed partial class StoryManager
{
    public bool ShouldTriggerOnRoomEnter(string roomId, [NotNullWhen(true)] out string? episodeId)
    {
        episodeId = Lowest(episode => IsEntryOf(episode, roomId))?.episodeId;
        if (episodeId is not null)
            Log.Info($"[StoryManager] Found episode '{episodeId}' to trigger on entering room '{roomId}'");
        return episodeId is not null;
    }

    /// <summary>Names the episode of exactly this task, or an unseen room-entry episode that comes before it.</summary>
    public bool ShouldTriggerOnTaskComplete(string roomId, int taskOrder, [NotNullWhen(true)] out string? episodeId)
    {
        var due = Lowest(episode => IsTaskOf(episode, roomId) && episode.trigger_task_order == taskOrder);
        episodeId = due is null ? null : (PrerequisiteOf(due) ?? due).episodeId;
        if (episodeId is null)
            return false;
        Log.Info(episodeId == due!.episodeId
            ? $"[StoryManager] Found episode '{episodeId}' to trigger for room '{roomId}' task {taskOrder}"
            : $"[StoryManager] Task-complete trigger for '{due.episodeId}' redirected to prerequisite room_enter "
                + $"'{episodeId}' in room '{roomId}'");
        return true;
    }

    /// <summary>The first task episode whose room has enough finished tasks, whichever these are.</summary>
    /// <param name="isTaskCompleted">Takes a room's id and a task's id.</param>
    public string? GetNextTriggeredEpisode(Func<string, string, bool>? isTaskCompleted)
    {
        if (isTaskCompleted is null)
            return null;
        return Lowest(episode => episode.trigger == EpisodeData.TaskComplete && PrerequisiteOf(episode) is null
            && FinishedIn(episode.trigger_room) >= episode.trigger_task_order)?.episodeId;

        int FinishedIn(string? roomId) => StoryFiles.TasksOf(roomId).Count(task => isTaskCompleted(roomId!, task.taskId));
    }

    /// <summary>Null unless the episode waits for a task that its room does not have.</summary>
    internal static string? CheckTaskOrder(EpisodeData episode)
    {
        var order = episode.trigger_task_order;
        if (order < 1 || episode is not { trigger: EpisodeData.TaskComplete, trigger_room.Length: > 0 })
            return null;
        var orders = StoryFiles.TasksOf(episode.trigger_room).ConvertAll(task => task.order);
        return orders.Contains(order) ? null
            : $"Episode '{episode.episodeId}' has trigger_task_order={order} but room '{episode.trigger_room}' has no task with "
                + $"that order! Available orders: [{string.Join(", ", orders)}]. Episode will never trigger!";
    }

    static bool IsEntryOf(EpisodeData episode, string? roomId) =>
        episode.trigger == EpisodeData.RoomEnter && episode.trigger_room == roomId;

    static bool IsTaskOf(EpisodeData episode, string roomId) =>
        episode.trigger == EpisodeData.TaskComplete && episode.trigger_room == roomId;

    EpisodeData? Lowest(Func<EpisodeData, bool> fits) => Unseen.Where(fits).MinBy(episode => episode.Place);

    EpisodeData? PrerequisiteOf(EpisodeData task) =>
        Lowest(episode => IsEntryOf(episode, task.trigger_room) && episode.chapter == task.chapter
            && episode.episode < task.episode);
}

using Kestrane.Game.Core.Player.Providers;

namespace Kestrane.Game.Features.Story.Rooms;

/// <content>The room that the player has entered.</content>
public sealed partial class RoomManager
{
    /// <summary>Raised with the room and a task that <see cref="CompleteTask"/> has finished.</summary>
    public Listeners<string, TaskData> OnTaskCompleted { get; } = new();

    /// <summary>Null until a room was shown.</summary>
    public RoomData? CurrentRoom { get; private set; }

    /// <summary>Makes a loaded room the current one, which lets the pack of the next room be fetched.</summary>
    public void ShowRoom(string roomId)
    {
        if (GetRoomData(roomId) is not { } room)
        {
            Log.Error($"[RoomManager] Room not found: {roomId}");
            return;
        }
        CurrentRoom = room;
        GameServices.OnDemandPacks?.OnStoryRoomEntered(roomId);
        LogTasks(room);
    }

    public bool CanAffordTask(TaskData task, int playerStars) =>
        CurrentRoom is { } room && playerStars >= task.starCost && !IsTaskCompleted(room.roomId, task.taskId);

    /// <summary>Finishes a task of the current room that so many stars would pay for. It spends none.</summary>
    public void CompleteTask(string taskId, int playerStars)
    {
        if (CurrentRoom is not { } room)
            return;
        if (GetTaskData(room.roomId, taskId) is not { } task)
        {
            Log.Error($"[RoomManager] Task not found: {taskId}");
        }
        else if (!CanAffordTask(task, playerStars))
        {
            Log.Info($"[RoomManager] Cannot afford task {taskId} (need {task.starCost}, have {playerStars})");
        }
        else
        {
            MarkTaskCompleted(room.roomId, taskId);
            OnTaskCompleted.Raise(room.roomId, task);
            Log.Info($"[RoomManager] Task completed: {taskId}");
        }
    }

    static void LogTasks(RoomData room)
    {
        foreach (var (id, description, cost, _, _) in room.tasks)
            Log.Info($"[RoomManager] Task: {id} - {description} (Cost: {cost}, Completed: {IsTaskCompleted(room.roomId, id)})");
    }
}

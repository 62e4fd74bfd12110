namespace Kestrane.Game.Features.Story.Rooms;

/// <content>What the game does not call.</content>
public sealed partial class RoomManager
{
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

    /// <summary>Makes the loaded rooms shabby again. The stars stay as they are.</summary>
    public void ResetAllProgress()
    {
        foreach (var room in GetRoomOrderByChapter().Select(GetRoomData).OfType<RoomData>())
        {
            QVPrefs.DeleteKey(ROOM_STATE_PREFIX + room.roomId);
            room.tasks.ForEach(task => QVPrefs.DeleteKey(TaskKey(room.roomId, task.taskId)));
            AreaRewards.ForgetPayment(room);
        }
        Log.Info("[RoomManager] All progress reset");
    }
}

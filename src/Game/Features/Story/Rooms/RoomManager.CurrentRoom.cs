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

    static void LogTasks(RoomData room)
    {
        foreach (var (id, description, cost, _, _) in room.tasks)
            Log.Info($"[RoomManager] Task: {id} - {description} (Cost: {cost}, Completed: {IsTaskCompleted(room.roomId, id)})");
    }
}

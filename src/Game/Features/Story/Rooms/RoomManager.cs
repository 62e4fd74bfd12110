using Kestrane.Game.Core.Records.Analytics.Story;
using Kestrane.Game.Features.Story.Playback;
using Kestrane.Game.Features.Story.Playback.Episodes;
using Kestrane.Game.Features.Story.Playback.Packs;
using Kestrane.Game.Features.Story.Shell.Tutorial;

namespace Kestrane.Game.Features.Story.Rooms;

/// <summary>Knows the rooms of the loaded packs, and which of them and of their tasks are done.</summary>
public sealed partial class RoomManager : Singleton<RoomManager>
{
    public const string DefaultRoom = "foyer";
    const string ROOM_STATE_PREFIX = "room_state_";
    const string TASK_COMPLETED_PREFIX = "task_completed_";

    readonly Dictionary<string, RoomData?> rooms = [];

    public Listeners<string> OnRoomUnlocked { get; } = new();

    /// <summary>Raised for the current room only.</summary>
    public Listeners<string> OnRoomCompleted { get; } = new();

    /// <summary>Raised with the room and a task that was open until now.</summary>
    public Listeners<string, string> OnTaskMarkedComplete { get; } = new();

    public static IReadOnlyList<string> GetRoomOrderByChapter() => StoryAssetProvider.GetAllRoomIdsOrdered();

    /// <summary>Null for the last room, and for one that is not part of the story.</summary>
    public static string? GetNextRoom(string roomId) =>
        GetRoomOrderByChapter().SkipWhile(id => id != roomId).ElementAtOrDefault(1);

    public static bool IsTaskCompleted(string roomId, string taskId) => QVPrefs.GetInt(TaskKey(roomId, taskId)) == 1;

    public static List<TaskData> GetOpenTasks(RoomData room) =>
        room.tasks.FindAll(task => !IsTaskCompleted(room.roomId, task.taskId));

    /// <summary>The first room is never locked.</summary>
    public static RoomState GetRoomState(string roomId)
    {
        var state = (RoomState)QVPrefs.GetInt(ROOM_STATE_PREFIX + roomId);
        if (state != RoomState.Locked || !IsFirstRoom(roomId))
            return state;
        if (QVPrefs.HasKey(ROOM_STATE_PREFIX + roomId))
        {
            SetRoomState(roomId, RoomState.Unlocked);
            Log.Info($"[RoomManager] REPAIR: First room '{roomId}' was Locked - fixed to Unlocked");
        }
        return RoomState.Unlocked;
    }

    /// <summary>In the order in which they are played.</summary>
    public static List<string> GetReachedRooms() =>
        [.. GetRoomOrderByChapter().TakeWhile(id => GetRoomState(id) != RoomState.Locked)];

    /// <summary>The room that is being worked on, else the last finished one.</summary>
    public static string GetCurrentRoomFromProgress()
    {
        if (GetRoomOrderByChapter().Count == 0)
            Log.Warning($"[RoomManager] No rooms loaded, defaulting to {DefaultRoom}");
        var reached = GetReachedRooms();
        return reached.Find(id => GetRoomState(id) == RoomState.Unlocked) ?? reached.LastOrDefault() ?? DefaultRoom;
    }

    /// <summary>Opens a room without raising the event. A finished one stays finished.</summary>
    public static void SetRoomStateUnlocked(string roomId)
    {
        if (GetRoomState(roomId) == RoomState.Completed)
            return;
        SetRoomState(roomId, RoomState.Unlocked);
        Log.Info($"[RoomManager] Room state set to Unlocked: {roomId}");
    }

    /// <summary>Whether tasks are open and the player's stars pay for them all.</summary>
    public static bool GetRemainingTasks(RoomData room, out List<TaskData> remaining, out int totalCost)
    {
        remaining = GetOpenTasks(room);
        totalCost = remaining.Sum(task => task.starCost);
        return remaining.Count > 0 && StarManager.Instance.CanAfford(totalCost);
    }

    /// <summary>Null while the room's pack is not loaded, and when its file is broken.</summary>
    public RoomData? GetRoomData(string roomId)
    {
        if (!rooms.ContainsKey(roomId) && StoryAssetProvider.LoadRoomData(roomId) is { } text)
            AddRoom(roomId, text);
        return rooms.GetValueOrDefault(roomId);
    }

    public TaskData? GetTaskData(string roomId, string taskId) => GetRoomData(roomId)?.tasks.Find(task => task.taskId == taskId);

    public bool IsRoomComplete(string roomId) => GetRoomData(roomId) is { } room && GetOpenTasks(room).Count == 0;

    public bool CanAffordNextTask() =>
        GetRoomData(GetCurrentRoomFromProgress()) is { } room && GetOpenTasks(room) is [var next, ..]
            && StarManager.Instance.CanAfford(next.starCost);

    public void UnlockRoom(string roomId)
    {
        SetRoomStateUnlocked(roomId);
        Log.Info($"[RoomManager] Room unlocked: {roomId}");
        OnRoomUnlocked.Raise(roomId);
    }

    /// <summary>Pays for an open task and marks it. False, and nothing changes, when it is done or the stars are short.</summary>
    public bool BuyTask(RoomData room, TaskData task)
    {
        if (IsTaskCompleted(room.roomId, task.taskId) || !StarManager.Instance.CanAfford(task.starCost))
            return false;
        SaveTransaction.Run(() =>
        {
            StarManager.Instance.SpendStars(task.starCost);
            MarkTaskCompleted(room.roomId, task.taskId);
            if (!TutorialProgress.IsTutorialComplete())
                TutorialProgress.MarkDoneFirstTask();
        });
        GameAnalyticsHelper.SendCurrencySinkAreaUpgrade(task.order, task.starCost);
        return true;
    }

    /// <summary>Buys all open tasks at once. Of the episodes on the way only the room's last one is still told.</summary>
    public bool BulkCompleteRoom(RoomData room)
    {
        if (!GetRemainingTasks(room, out var remaining, out var totalCost))
            return false;
        Log.Info($"[RoomManager] BulkCompleteRoom: {room.roomId}, cost: {totalCost}, tasks: {remaining.Count}");
        SaveTransaction.Run(() =>
        {
            StarManager.Instance.SpendStars(totalCost);
            remaining.ForEach(task => MarkTaskCompleted(room.roomId, task.taskId, emitTaskMarkedEvent: false));
            StoryManager.Instance.MarkEpisodesForBulkRoomCompletion(room.roomId, room.chapter, room.FinalTaskOrder);
        });
        remaining.ForEach(task => GameAnalyticsHelper.SendCurrencySinkAreaUpgrade(task.order, task.starCost));
        return true;
    }

    public void MarkTaskCompleted(string roomId, string taskId, bool emitTaskMarkedEvent = true)
    {
        var wasOpen = !IsTaskCompleted(roomId, taskId);
        QVPrefs.SetInt(TaskKey(roomId, taskId), 1);
        PlayMark.Note();
        Log.Info($"[RoomManager] Task marked complete: {roomId}/{taskId}");
        if (emitTaskMarkedEvent && wasOpen)
            OnTaskMarkedComplete.Raise(roomId, taskId);
        CheckRoomCompletionForRoom(roomId);
    }

    /// <summary>Marks open rooms as completed that have no task left.</summary>
    public void RepairRoomCompletionStates()
    {
        foreach (var roomId in GetRoomOrderByChapter().Where(id => GetRoomState(id) == RoomState.Unlocked && IsRoomComplete(id)))
        {
            SetRoomState(roomId, RoomState.Completed);
            Log.Info($"[RoomManager] REPAIR: Room '{roomId}' was Unlocked but all tasks complete - fixed to Completed");
            StoryManager.Instance.MarkAllRoomEpisodesAsSeen(roomId);
        }
    }

    /// <summary>Makes a room known by its file's text; a broken one is not read again.</summary>
    public void AddRoom(string roomId, string text)
    {
        var room = StoryFiles.Parse<RoomData>(text, "room");
        var isWhole = room is { tasks: { } tasks } && room.roomId == roomId && !tasks.Contains(null!);
        rooms[roomId] = isWhole ? room : null;
        if (isWhole)
            Log.Info($"[RoomManager] Loaded room: {roomId} with {room!.tasks.Count} tasks");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        StoryAssetProvider.ListenForPacks(OnBundleLoaded, this);
    }

    static bool IsFirstRoom(string roomId) => GetRoomOrderByChapter().ElementAtOrDefault(0) == roomId;

    static string TaskKey(string roomId, string taskId) => $"{TASK_COMPLETED_PREFIX}{roomId}_{taskId}";

    static void SetRoomState(string roomId, RoomState state) => QVPrefs.SetInt(ROOM_STATE_PREFIX + roomId, (int)state);

    void CheckRoomCompletionForRoom(string roomId)
    {
        if (GetRoomData(roomId) is null)
            Log.Warning($"[RoomManager] Cannot check completion for room '{roomId}' - data not available");
        if (GetRoomState(roomId) == RoomState.Completed || !IsRoomComplete(roomId))
            return;
        SetRoomState(roomId, RoomState.Completed);
        Log.Info($"[RoomManager] Room '{roomId}' marked as Completed (all tasks done)");
        if (roomId == CurrentRoom?.roomId)
            OnRoomCompleted.Raise(roomId);
    }

    void OnBundleLoaded(string name)
    {
        Log.Info($"[RoomManager] Story pack loaded: {name}, reloading room data...");
        // They are read again when they are next asked for.
        foreach (var roomId in StoryAssetProvider.Index?.Packs.FirstOrDefault(pack => pack.runtimeBundleName == name)?.rooms ?? [])
            rooms.Remove(roomId!);
        RepairRoomCompletionStates();
    }
}

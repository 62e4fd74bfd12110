namespace Kestrane.Game.Features.Story.Rooms;

/// <summary>One step of a room's renovation.</summary>
/// <param name="taskId">Unique within its room.</param>
/// <param name="description">What the player is asked to do.</param>
/// <param name="starCost">What it costs.</param>
/// <param name="order">Its place in the room's story; episodes are bound to it.</param>
/// <param name="roomSprite">The room's picture once it is done.</param>
public sealed record TaskData(
    string taskId = "", string description = "", int starCost = 0, int order = 0, string roomSprite = "")
{
    /// <summary>Where in the room the work is done.</summary>
    public RoomSpot spot { get; init; }

    /// <summary>What moves in the room once it is done.</summary>
    public List<RoomSpot>? ambience { get; init; }
}

namespace Kestrane.Game.Features.Story.Rooms;

/// <summary>Stored as its number, which playback and the pack downloads read too.</summary>
public enum RoomState
{
    Locked,
    Unlocked,
    Completed,
}

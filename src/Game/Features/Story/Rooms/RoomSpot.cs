namespace Kestrane.Game.Features.Story.Rooms;

/// <summary>A point of a room, measured from the middle of its picture to the right and upwards.</summary>
/// <param name="x">To the right.</param>
/// <param name="y">Upwards.</param>
/// <param name="kind">The ambient effect that plays there, if any.</param>
public readonly record struct RoomSpot(float x, float y, string? kind)
{
    internal Place Place => Middle(x, y);
}

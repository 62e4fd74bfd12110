namespace Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

/// <summary>A place on a door: its middle counts from the door's, its rotation in degrees counter-clockwise.</summary>
public sealed record SlotRectangle(float x, float y, float width, float height, float rotation);

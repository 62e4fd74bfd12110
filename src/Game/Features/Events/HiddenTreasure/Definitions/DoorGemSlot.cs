namespace Kestrane.Game.Features.Events.HiddenTreasure.Definitions;

/// <summary>A gem of a door, measured in tiles, and where it belongs.</summary>
public readonly record struct DoorGemSlot(string gemId, int width, int height, SlotRectangle? slot);

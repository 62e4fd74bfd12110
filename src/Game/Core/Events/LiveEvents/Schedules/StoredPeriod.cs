namespace Kestrane.Game.Core.Events.LiveEvents.Schedules;

/// <summary>Whose progress an event's save file holds.</summary>
/// <param name="Id">Empty when it holds none.</param>
/// <param name="BegunTicks">When the player came into the period, by the game's clock.</param>
/// <param name="IsUntouched">Whether nothing was earned in it, so that any other period may take its place.</param>
public readonly record struct StoredPeriod(string Id, long BegunTicks, bool IsUntouched);

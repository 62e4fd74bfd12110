namespace Kestrane.Game.Features.DailyCheckIn;

/// <summary>Where a player stands in the check-in, as one record. The defaults are those of a new player.</summary>
public sealed record DailyCheckInProgress(int CurrentDay = 1, long LastClaimTicks = 0, int Round = 1);

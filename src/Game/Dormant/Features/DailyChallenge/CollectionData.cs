namespace Kestrane.Game.Dormant.Features.DailyChallenge;

/// <summary>A month of daily puzzles in the collection: its name, and the medal that it gave.</summary>
public sealed record CollectionData(Picture? MedalImage, string MonthText);

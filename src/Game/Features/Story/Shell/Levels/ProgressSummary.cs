namespace Kestrane.Game.Features.Story.Shell.Levels;

/// <summary>How far the player has come in the story's levels. The win rate is in percent.</summary>
public sealed record ProgressSummary(int HighestLevel, int TotalStars, int GamesPlayed, int GamesWon, float WinRate);

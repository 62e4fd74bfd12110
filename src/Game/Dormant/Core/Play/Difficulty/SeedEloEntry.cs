namespace Kestrane.Game.Dormant.Core.Play.Difficulty;

/// <summary>What is known of the game that a seed generates.</summary>
public sealed record SeedEloEntry(int seed, float elo, float winRate, string confidence, string method);

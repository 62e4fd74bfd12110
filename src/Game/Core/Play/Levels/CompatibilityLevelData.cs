namespace Kestrane.Game.Core.Play.Levels;

/// <summary>What is left of a level with categories.</summary>
public sealed record CompatibilityLevelData(int TotalCategories = 0);

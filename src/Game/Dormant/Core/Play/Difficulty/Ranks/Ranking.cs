namespace Kestrane.Game.Dormant.Core.Play.Difficulty.Ranks;

/// <summary>A named range of ratings that is split into equal divisions; the icons are paths of resources.</summary>
public sealed record Ranking(string name, int eloMin, int eloMax, int divisions, string[]? rankIcons = null);

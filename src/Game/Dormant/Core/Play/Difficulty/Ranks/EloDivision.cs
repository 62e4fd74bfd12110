namespace Kestrane.Game.Dormant.Core.Play.Difficulty.Ranks;

/// <summary>A step of a rank, such as "GOLD II"; its highest rating is not part of it.</summary>
public sealed record EloDivision(string name, int number, string? icon, int eloMin, int eloMax);

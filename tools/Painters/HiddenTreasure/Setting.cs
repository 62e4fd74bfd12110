namespace Kestrane.Painters.HiddenTreasure;

/// <summary>Where a gem sits in a door, in tiles from the door's middle.</summary>
readonly record struct Setting(int Width, int Height, double X, double Y, bool IsTurned = false);

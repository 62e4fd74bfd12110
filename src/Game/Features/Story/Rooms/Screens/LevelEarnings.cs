namespace Kestrane.Game.Features.Story.Rooms.Screens;

/// <summary>What the player brings back from a word level.</summary>
sealed record LevelEarnings(int Stars, int Keys, int JigsawPoints, int VialSortPoints, int Picks);

using System.Numerics;

namespace Kestrane.Game.WordGame.Board;

/// <summary>What a board's layout depends on beside its words.</summary>
/// <param name="Size">The available size.</param>
/// <param name="RowGap">The least gap between rows, as a share of a cell.</param>
/// <param name="MostColumns">How many columns it may have at most.</param>
public readonly record struct BoardRoom(Vector2 Size, float RowGap = 0.12f, int MostColumns = 3);

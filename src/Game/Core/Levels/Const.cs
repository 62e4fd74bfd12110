namespace Kestrane.Game.Core.Levels;

/// <summary>What the board's layout and the price of hints go by.</summary>
public static class Const
{
    /// <summary>From cell to cell, as a part of a cell.</summary>
    public const float CELL_GAP_COEF = 0.08f;

    /// <summary>From column to column, as a part of a cell.</summary>
    public const float COL_GAP_COEF = 0.32f;

    public const float PREFERRED_CELL_SIZE = 132;

    /// <summary>Coins for a hint.</summary>
    public const int HINT_COST = 240;
}

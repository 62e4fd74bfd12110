namespace Kestrane.Game.Core.Play.Levels;

/// <summary>Constants of the board layout and the hint price.</summary>
public static class Const
{
    /// <summary>The gap between cells, as a fraction of the cell size.</summary>
    public const float CELL_GAP_COEF = 0.08f;

    /// <summary>The gap between columns, as a fraction of the cell size.</summary>
    public const float COL_GAP_COEF = 0.32f;

    public const float PREFERRED_CELL_SIZE = 132;

    /// <summary>Coins for a hint.</summary>
    public const int HINT_COST = 240;
}

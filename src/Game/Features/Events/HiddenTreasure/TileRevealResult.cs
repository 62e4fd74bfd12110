namespace Kestrane.Game.Features.Events.HiddenTreasure;

public enum TileRevealResult
{
    Empty,

    /// <summary>A gem that still has covered tiles.</summary>
    TreasurePart,

    /// <summary>The last covered tile of a gem.</summary>
    TreasureComplete,

    /// <summary>Nothing was revealed: no pick is left, or the event is not running.</summary>
    NoPicks,
    AlreadyRevealed,
}

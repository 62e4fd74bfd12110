namespace Kestrane.Game.Core.Hooks;

/// <summary>A level that begins or goes on, on its way from feature to feature.</summary>
/// <param name="Index">The level, counted from 0.</param>
public sealed record LevelStart(int Index)
{
    /// <summary>Whether the player comes from the home screen's Play button.</summary>
    public bool IsFromHome { get; init; }

    /// <summary>
    /// Whether the one offer that a level may begin with is still free. The feature that makes it says no more.
    /// </summary>
    public bool TakesOffer { get; set; }
}

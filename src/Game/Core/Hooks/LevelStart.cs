namespace Kestrane.Game.Core.Hooks;

/// <summary>A level that starts or resumes; passed to each feature in turn.</summary>
/// <param name="Index">The level, counted from 0.</param>
public sealed record LevelStart(int Index)
{
    /// <summary>Whether the player comes from the home screen's Play button.</summary>
    public bool IsFromHome { get; init; }

    /// <summary>
    /// Whether an offer may still open. A level begins with one at most: the feature that shows it clears this.
    /// </summary>
    public bool TakesOffer { get; set; }
}

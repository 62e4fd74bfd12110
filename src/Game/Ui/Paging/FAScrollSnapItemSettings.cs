namespace Kestrane.Game.Ui.Paging;

/// <summary>Where a page stands in its carousel.</summary>
/// <param name="Position">The carousel's offset at which the page is centred.</param>
/// <param name="Difference">The distance from page to page.</param>
/// <param name="ScrollSnapBehaviour">The carousel.</param>
public sealed record FAScrollSnapItemSettings(float Position, float Difference, FAScrollSnapBehaviour ScrollSnapBehaviour);

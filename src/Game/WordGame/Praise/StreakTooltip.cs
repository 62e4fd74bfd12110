namespace Kestrane.Game.WordGame.Praise;

/// <summary>Explains the streak counter when it is tapped.</summary>
public sealed class StreakTooltip() : FadingMessage("Words found without a mistake", holdSeconds: 2);

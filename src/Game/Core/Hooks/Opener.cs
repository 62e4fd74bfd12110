namespace Kestrane.Game.Core.Hooks;

/// <summary>A feature's way to one of its screens.</summary>
public sealed record Opener(Destination Destination, Action Open)
{
    public Func<bool> IsAvailable { get; init; } = () => true;
}

namespace Kestrane.Game.Dormant.Features.Story.Playback.Cast;

/// <summary>Removes its object after a while, for props that a scene shows only briefly.</summary>
public sealed class AutoDestroy : Component
{
    public double Lifetime { get; init; } = 3;

    protected override void OnStart() => Node.After(Lifetime, Node.Destroy);
}

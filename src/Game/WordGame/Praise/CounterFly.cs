namespace Kestrane.Game.WordGame.Praise;

/// <summary>Something small on its way to the counter that it adds to.</summary>
public abstract class CounterFly : Component
{
    /// <summary>To be called when it is there.</summary>
    public virtual void OnMoveComplete() => Node.ScaleTo(0, 0.15).Then(Node.Destroy);
}

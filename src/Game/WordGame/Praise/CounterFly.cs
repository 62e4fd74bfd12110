namespace Kestrane.Game.WordGame.Praise;

/// <summary>A token that flies to its counter.</summary>
public abstract class CounterFly : Component
{
    /// <summary>Called on arrival.</summary>
    public virtual void OnMoveComplete() => Node.ScaleTo(0, 0.15).Then(Node.Destroy);
}

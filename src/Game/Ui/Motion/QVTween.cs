namespace Kestrane.Game.Ui.Motion;

/// <summary>A way for an element to come in, and to go back the same way.</summary>
public abstract class QVTween : Component
{
    /// <summary>Whether it stays out of sight for some time before it comes.</summary>
    public bool DelayAnim { get; set; }

    /// <summary>Seconds of that time.</summary>
    public float DelayTime { get; set; }

    /// <summary>Comes in, always from the start.</summary>
    public abstract void StartTween();

    /// <summary>Leaves, if it came in before.</summary>
    public abstract void UndoTween();

    /// <summary>Seconds that it takes to come, its delay counted.</summary>
    public abstract float GetTweenDuration();
}

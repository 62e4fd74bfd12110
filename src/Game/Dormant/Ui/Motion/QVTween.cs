namespace Kestrane.Game.Dormant.Ui.Motion;

/// <summary>An entry animation that can be reversed. The game uses <c>Motions</c>.</summary>
public abstract class QVTween : Component
{
    /// <summary>Whether the animation starts after a delay.</summary>
    public bool DelayAnim { get; set; }

    /// <summary>The delay in seconds.</summary>
    public float DelayTime { get; set; }

    /// <summary>Plays the entry animation from the start.</summary>
    public abstract void StartTween();

    /// <summary>Reverses the animation, if it was played.</summary>
    public abstract void UndoTween();

    /// <summary>The duration in seconds, including the delay.</summary>
    public abstract float GetTweenDuration();
}

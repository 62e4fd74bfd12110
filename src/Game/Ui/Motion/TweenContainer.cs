namespace Kestrane.Game.Ui.Motion;

/// <summary>Lets everything below it that has a <see cref="QVTween"/> come in or go together.</summary>
public sealed class TweenContainer : Component
{
    Tween? playing;
    Tween? undoing;

    IEnumerable<QVTween> Tweens => Find.Below<QVTween>(Node);

    /// <summary>Lets all come in, and tells when the last one has arrived.</summary>
    public void PlayTweens(Action? tweensFinishedCallback = null)
    {
        // Whoever waits for the run before learns that it is over.
        playing?.Complete();
        playing = Run(static tween => tween.StartTween(), tweensFinishedCallback);
    }

    /// <summary>Lets all leave, none of them late, and tells when the last one is gone.</summary>
    public void UndoTweens(Action? tweensFinishedCallback = null)
    {
        undoing?.Complete();
        var late = Tweens.Where(static tween => tween.DelayAnim).ToList();
        late.ForEach(static tween => tween.DelayAnim = false);
        undoing = Run(static tween => tween.UndoTween(), () =>
        {
            late.ForEach(static tween => tween.DelayAnim = true);
            tweensFinishedCallback?.Invoke();
        });
    }

    Tween Run(Action<QVTween> start, Action? finished)
    {
        var longest = 0f;
        foreach (var tween in Tweens)
        {
            if (Log.Guard("[TweenContainer]", () => start(tween)))
                longest = Math.Max(longest, tween.GetTweenDuration());
        }
        return Node.After(longest, () => finished?.Invoke());
    }
}

namespace Kestrane.Game.Dormant.Ui.Motion;

/// <summary>Plays or reverses all <see cref="QVTween"/>s below it together. The game uses <c>Motions</c>.</summary>
public sealed class TweenContainer : Component
{
    Tween? playing;
    Tween? undoing;

    IEnumerable<QVTween> Tweens => Find.Below<QVTween>(Node);

    /// <summary>Plays all, and calls back when the last has finished.</summary>
    public void PlayTweens(Action? tweensFinishedCallback = null)
    {
        // Completes the previous run, so that its callback is called.
        playing?.Complete();
        playing = Run(static tween => tween.StartTween(), tweensFinishedCallback);
    }

    /// <summary>Reverses all without delays, and calls back when the last has finished.</summary>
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

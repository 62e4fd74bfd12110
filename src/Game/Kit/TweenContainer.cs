namespace Kestrane.Game.Kit;

/// <summary>Lets everything below it that has a <see cref="UITween"/> come in or go together.</summary>
public sealed class TweenContainer : Component
{
    Tween? coming;
    Tween? going;

    /// <summary>Lets all come in, and tells when the last one has arrived.</summary>
    public void PlayTweens(Action? finished = null) => Run(ref coming, static tween => tween.StartTween(), finished);

    /// <summary>Lets all leave, and tells when the last one is gone.</summary>
    public void UndoTweens(Action? finished = null) => Run(ref going, static tween => tween.UndoTween(), finished);

    void Run(ref Tween? run, Action<UITween> start, Action? finished)
    {
        // Whoever waits for the run before learns that it is over.
        run?.Complete();
        var longest = 0.0;
        foreach (var tween in Find.Below<UITween>(Node))
        {
            start(tween);
            longest = Math.Max(longest, tween.Length);
        }
        run = Node.After(longest, () => finished?.Invoke());
    }
}

using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Motion;

/// <summary>The running game's tweens, updated in order of creation.</summary>
public static class Tweens
{
    static readonly PerGame<List<Tween>> running = new(() => []);

    /// <summary>Stops the tweens of a node: moves, turns, sequences, delayed calls. Its components have their own.</summary>
    public static void StopTweens(this Node node) => Stop(null, node);

    /// <summary>Stops the tweens of a component, such as the fading of a group.</summary>
    public static void StopTweens(this Component component) => Stop(null, component);

    /// <summary>Completes the tweens of a node at once.</summary>
    public static void CompleteTweens(this Node node) => Each(null, node, static tween => tween.Complete());

    internal static void Stop(string? name, object? target) => Each(name, target, static tween => tween.Stop());

    internal static void Add(Tween tween) => running.Value.Add(tween);

    internal static void Step()
    {
        var tweens = running.Value;
        var clock = GameInstance.Current.Clock;
        for (int i = 0, count = tweens.Count; i < count; i++)
        {
            if (tweens[i] is { IsOver: false, Above: null } tween)
                tween.Advance(clock);
        }
        tweens.RemoveAll(static tween => tween.IsOver || tween.Above is not null);
    }

    static void Each(string? name, object? target, Action<Tween> call)
    {
        var tweens = running.Value;
        for (int i = 0, count = tweens.Count; i < count; i++)
        {
            if (tweens[i] is { IsOver: false, Above: null } tween && tween.BelongsTo(target, name))
                call(tween);
        }
    }
}

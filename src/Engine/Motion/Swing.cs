using System.Numerics;
using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Motion;

/// <summary>Swings a node around its rest position through a list of offsets, and leaves it exactly at rest.</summary>
sealed class Swing(Node node, Swing.Value value, Vector2[] distances, double seconds) : Tween(node, seconds)
{
    Rest? rest;
    Vector2 distance;

    private protected override void Show(float progress)
    {
        if (progress is <= 0 or >= 1)
        {
            Release();
            return;
        }
        rest ??= Rest.Of(node, value);
        var place = progress * (distances.Length - 1);
        var last = (int)place;
        Move(Vector2.Lerp(distances[last], distances[last + 1], Motion.Ease.Smooth.At(place - last)));
    }

    private protected override void Release()
    {
        if (rest is null)
            return;
        rest.Swings--;
        Move(Vector2.Zero);
        rest = null;
    }

    void Move(Vector2 next)
    {
        rest!.Move(next - distance);
        distance = next;
    }

    /// <summary>The property that swings.</summary>
    internal sealed record Value(Func<Node, Vector2> Get, Action<Node, Vector2> Set);

    /// <summary>A node's rest value while any number of swings, and perhaps another tween, move it.</summary>
    sealed class Rest(Node node, Value value)
    {
        static readonly PerGame<Dictionary<(Node, Value), Rest>> known = new(() => []);

        Vector2 home = value.Get(node);
        Vector2 shown = value.Get(node);
        Vector2 distance;

        public int Swings { get; set; }

        public static Rest Of(Node node, Value value)
        {
            if (!known.Value.TryGetValue((node, value), out var rest))
                known.Value.Add((node, value), rest = new Rest(node, value));
            rest.Swings++;
            return rest;
        }

        public void Move(Vector2 by)
        {
            // If something else has moved the node since, that is the new rest value.
            if (value.Get(node) is var now && now != shown)
                home = now;
            distance += by;
            if (Swings == 0)
            {
                distance = Vector2.Zero;
                known.Value.Remove((node, value));
            }
            shown = home + distance;
            value.Set(node, shown);
        }
    }
}

using System.Numerics;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Motion;

/// <summary>The tweens of nodes: <c>card.MoveTo(place, 0.3).Ease(Ease.OutBack).Then(Shine)</c>.</summary>
public static class NodeTweens
{
    /// <summary>Moves to a <see cref="Node.Position"/>.</summary>
    public static Tween MoveTo(this Node node, Vector2 position, double seconds) =>
        To(node, _ => position, seconds, node => node.Position, (node, position) => node.Position = position);

    /// <summary>Moves by a distance from where the tween starts.</summary>
    public static Tween MoveBy(this Node node, Vector2 distance, double seconds) =>
        To(node, start => start + distance, seconds, node => node.Position, (node, place) => node.Position = place);

    /// <summary>Moves horizontally only.</summary>
    public static Tween MoveXTo(this Node node, float x, double seconds) =>
        To(node, _ => x, seconds, node => node.Position.X, (node, x) => node.Position = node.Position with { X = x });

    /// <summary>Moves vertically only.</summary>
    public static Tween MoveYTo(this Node node, float y, double seconds) =>
        To(node, _ => y, seconds, node => node.Position.Y, (node, y) => node.Position = node.Position with { Y = y });

    /// <summary>Moves along a route in world space; <c>route.Length / speed</c> gives the duration for a speed.</summary>
    public static Tween MoveAlong(this Node node, Route route, double seconds) =>
        node.Drive(0, 1, seconds, progress => node.WorldPosition = route.At(progress));

    /// <summary>
    /// Flies to another node, following it if it moves, in an arc that bends left by a fraction of the distance.
    /// </summary>
    public static Tween FlyTo(this Node node, Node goal, double seconds, float bend = 0.3f)
    {
        Vector2? start = null;
        return node.Drive(0, 1, seconds, progress =>
        {
            // The start point moves with the scene when the window is resized.
            var from = node.Parent!.ToWorld(start ??= node.LocalPosition);
            var way = goal.WorldPosition - from;
            var bulge = 4 * bend * progress * (1 - progress);
            node.WorldPosition = from + way * progress + new Vector2(-way.Y, way.X) * bulge;
        });
    }

    /// <summary>Grows or shrinks to a scale.</summary>
    public static Tween ScaleTo(this Node node, float scale, double seconds) => node.ScaleTo(new Vector2(scale), seconds);

    /// <summary>Scales each axis separately.</summary>
    public static Tween ScaleTo(this Node node, Vector2 scale, double seconds) =>
        To(node, _ => scale, seconds, node => node.Scale, (node, scale) => node.Scale = scale);

    /// <summary>Scales the width only, as for half of a card flip.</summary>
    public static Tween ScaleXTo(this Node node, float scale, double seconds) =>
        To(node, _ => scale, seconds, node => node.Scale.X, (node, x) => node.Scale = node.Scale with { X = x });

    /// <summary>Rotates to an angle in degrees, counter-clockwise.</summary>
    public static Tween TurnTo(this Node node, float degrees, double seconds) =>
        To(node, _ => degrees, seconds, node => node.Rotation, (node, degrees) => node.Rotation = degrees);

    /// <summary>Rotates by an angle, which may exceed a full turn.</summary>
    public static Tween TurnBy(this Node node, float degrees, double seconds) =>
        To(node, start => start + degrees, seconds, node => node.Rotation, (node, turn) => node.Rotation = turn);

    /// <summary>Calls an action with the interpolated number at every step.</summary>
    public static Tween Drive(this Node node, float from, float to, double seconds, Action<float> step) =>
        new Change<Node, float>(node, seconds, _ => from, (_, value) => step(value), _ => to, float.Lerp);

    /// <summary>Counts: calls an action with the interpolated integer at every step.</summary>
    public static Tween Count(this Node node, int from, int to, double seconds, Action<int> step) =>
        new Change<Node, int>(node, seconds, _ => from, (_, value) => step(value), _ => to, Mix);

    /// <summary>Runs an action after a delay, even if the node is inactive by then, but not if it is destroyed.</summary>
    public static Tween After(this Node node, double seconds, Action action) => new Moment(node, seconds).Then(action);

    /// <summary>Starts an empty sequence that belongs to the node.</summary>
    public static Sequence Sequence(this Node node) => new(node);

    static Change<Node, float> To(
        Node node, Func<float, float> end, double seconds, Func<Node, float> get, Action<Node, float> set) =>
        new(node, seconds, get, set, end, float.Lerp);

    static Change<Node, Vector2> To(
        Node node, Func<Vector2, Vector2> end, double seconds, Func<Node, Vector2> get, Action<Node, Vector2> set) =>
        new(node, seconds, get, set, end, Vector2.Lerp);

    static int Mix(int from, int to, float t) => (int)Math.Round(from + ((double)to - from) * t);
}

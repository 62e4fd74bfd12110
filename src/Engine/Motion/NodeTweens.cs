using System.Numerics;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Motion;

/// <summary>The motions of objects: <c>card.MoveTo(place, 0.3).Ease(Ease.OutBack).Then(Shine)</c>.</summary>
public static class NodeTweens
{
    /// <summary>Moves to a <see cref="Node.Position"/>.</summary>
    public static Tween MoveTo(this Node node, Vector2 position, double seconds) =>
        To(node, _ => position, seconds, node => node.Position, (node, position) => node.Position = position);

    /// <summary>Moves by a distance from where the motion starts.</summary>
    public static Tween MoveBy(this Node node, Vector2 distance, double seconds) =>
        To(node, start => start + distance, seconds, node => node.Position, (node, place) => node.Position = place);

    /// <summary>Moves sideways; the height is left to others.</summary>
    public static Tween MoveXTo(this Node node, float x, double seconds) =>
        To(node, _ => x, seconds, node => node.Position.X, (node, x) => node.Position = node.Position with { X = x });

    /// <summary>Moves up or down; the side is left to others.</summary>
    public static Tween MoveYTo(this Node node, float y, double seconds) =>
        To(node, _ => y, seconds, node => node.Position.Y, (node, y) => node.Position = node.Position with { Y = y });

    /// <summary>Moves to a <see cref="Node.WorldPosition"/>, such as that of another element.</summary>
    public static Tween MoveToWorld(this Node node, Vector2 point, double seconds) =>
        To(node, _ => point, seconds, node => node.WorldPosition, (node, point) => node.WorldPosition = point);

    /// <summary>Moves along a route through the world; <c>route.Length / speed</c> gives the seconds for a speed.</summary>
    public static Tween MoveAlong(this Node node, Route route, double seconds) =>
        node.Drive(0, 1, seconds, progress => node.WorldPosition = route.At(progress));

    /// <summary>
    /// Flies to another object, wherever that is by then, in an arc that bulges to its left by a fraction of the way.
    /// </summary>
    public static Tween FlyTo(this Node node, Node goal, double seconds, float bend = 0.3f)
    {
        Vector2? start = null;
        return node.Drive(0, 1, seconds, progress =>
        {
            // Where it began moves with what it flies over, when the window takes another shape.
            var from = node.Parent!.ToWorld(start ??= node.LocalPosition);
            var way = goal.WorldPosition - from;
            var bulge = 4 * bend * progress * (1 - progress);
            node.WorldPosition = from + way * progress + new Vector2(-way.Y, way.X) * bulge;
        });
    }

    /// <summary>Grows or shrinks to a scale.</summary>
    public static Tween ScaleTo(this Node node, float scale, double seconds) => node.ScaleTo(new Vector2(scale), seconds);

    /// <summary>Grows or shrinks to a scale of each side.</summary>
    public static Tween ScaleTo(this Node node, Vector2 scale, double seconds) =>
        To(node, _ => scale, seconds, node => node.Scale, (node, scale) => node.Scale = scale);

    /// <summary>Scales the width only: the half of a flip.</summary>
    public static Tween ScaleXTo(this Node node, float scale, double seconds) =>
        To(node, _ => scale, seconds, node => node.Scale.X, (node, x) => node.Scale = node.Scale with { X = x });

    /// <summary>Scales the height only.</summary>
    public static Tween ScaleYTo(this Node node, float scale, double seconds) =>
        To(node, _ => scale, seconds, node => node.Scale.Y, (node, y) => node.Scale = node.Scale with { Y = y });

    /// <summary>Turns to an angle in degrees, counter-clockwise.</summary>
    public static Tween TurnTo(this Node node, float degrees, double seconds) =>
        To(node, _ => degrees, seconds, node => node.Rotation, (node, degrees) => node.Rotation = degrees);

    /// <summary>Turns by an angle, full turns too.</summary>
    public static Tween TurnBy(this Node node, float degrees, double seconds) =>
        To(node, start => start + degrees, seconds, node => node.Rotation, (node, turn) => node.Rotation = turn);

    /// <summary>Hands every step a number on its way.</summary>
    public static Tween Drive(this Node node, float from, float to, double seconds, Action<float> step) =>
        new Change<Node, float>(node, seconds, _ => from, (_, value) => step(value), _ => to, float.Lerp);

    /// <summary>Counts: hands every step a whole number on its way.</summary>
    public static Tween Count(this Node node, int from, int to, double seconds, Action<int> step) =>
        new Change<Node, int>(node, seconds, _ => from, (_, value) => step(value), _ => to, Mix);

    /// <summary>Runs an action later, even if the object is switched off by then, but not when it is gone.</summary>
    public static Tween After(this Node node, double seconds, Action action) => new Moment(node, seconds).Then(action);

    /// <summary>Starts an empty sequence that belongs to the object.</summary>
    public static Sequence Sequence(this Node node) => new(node);

    static Change<Node, float> To(
        Node node, Func<float, float> end, double seconds, Func<Node, float> get, Action<Node, float> set) =>
        new(node, seconds, get, set, end, float.Lerp);

    static Change<Node, Vector2> To(
        Node node, Func<Vector2, Vector2> end, double seconds, Func<Node, Vector2> get, Action<Node, Vector2> set) =>
        new(node, seconds, get, set, end, Vector2.Lerp);

    static int Mix(int from, int to, float t) => (int)Math.Round(from + ((double)to - from) * t);
}

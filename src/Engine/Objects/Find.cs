using Kestrane.Engine.Core;

namespace Kestrane.Engine.Objects;

/// <summary>
/// Searches all loaded scenes in tree order, persistent nodes last. Results may be moved and destroyed during the enumeration.
/// </summary>
public static class Find
{
    /// <summary>The first component of a type (or interface), or null.</summary>
    public static T? First<T>(bool inactiveToo = false)
        where T : class =>
        All<T>(inactiveToo).FirstOrDefault();

    /// <summary>All components of a type (or interface).</summary>
    public static IEnumerable<T> All<T>(bool inactiveToo = false)
        where T : class =>
        GameInstance.Current.World.Scenes.SelectMany(scene => Below<T>(scene.Root, inactiveToo));

    /// <summary>All active nodes.</summary>
    public static IEnumerable<Node> Nodes() =>
        GameInstance.Current.World.Scenes.SelectMany(scene => Tree(scene.Root)).Where(node => node.Parent is not null);

    /// <summary>The first active node with a name, or null.</summary>
    public static Node? Named(string name) => Nodes().FirstOrDefault(node => node.Name == name);

    /// <summary>The first active node with a tag, or null.</summary>
    public static Node? Tagged(string tag) => Nodes().FirstOrDefault(node => node.Tag == tag);

    /// <summary>All components of a type on a node and its descendants, depth first.</summary>
    public static IEnumerable<T> Below<T>(Node node, bool inactiveToo = false)
        where T : class =>
        Tree(node, inactiveToo)
            .Where(static each => each.Get<T>() is not null)
            .SelectMany(static each => each.Components.ToArray())
            .Where(Alive.IsAlive)
            .OfType<T>();

    /// <summary>A node and its descendants, depth first.</summary>
    public static IEnumerable<Node> Tree(Node node, bool inactiveToo = false)
    {
        var waiting = new Stack<Node>();
        waiting.Push(node);
        while (waiting.TryPop(out var next))
        {
            if (inactiveToo ? next.IsDestroyed : !next.IsActive)
                continue;
            yield return next;
            for (var i = next.Children.Count - 1; i >= 0; i--)
                waiting.Push(next.Children[i]);
        }
    }
}

using Kestrane.Engine.Core;

namespace Kestrane.Engine.Objects;

/// <summary>
/// Searches through all loaded scenes, in tree order, objects that outlive their scene last. What is found can be moved and
/// destroyed while the search goes on.
/// </summary>
public static class Find
{
    /// <summary>The first component of a type (or interface), or none.</summary>
    public static T? First<T>(bool inactiveToo = false)
        where T : class =>
        All<T>(inactiveToo).FirstOrDefault();

    /// <summary>All components of a type (or interface).</summary>
    public static IEnumerable<T> All<T>(bool inactiveToo = false)
        where T : class =>
        GameInstance.Current.World.Scenes.SelectMany(scene => Below<T>(scene.Root, inactiveToo));

    /// <summary>All active objects.</summary>
    public static IEnumerable<Node> Nodes() =>
        GameInstance.Current.World.Scenes.SelectMany(scene => Tree(scene.Root)).Where(node => node.Parent is not null);

    /// <summary>The first active object with a name, or none.</summary>
    public static Node? Named(string name) => Nodes().FirstOrDefault(node => node.Name == name);

    /// <summary>The first active object with a tag, or none.</summary>
    public static Node? Tagged(string tag) => Nodes().FirstOrDefault(node => node.Tag == tag);

    /// <summary>All components of a type on an object and below it, depth first.</summary>
    public static IEnumerable<T> Below<T>(Node node, bool inactiveToo = false)
        where T : class =>
        Tree(node, inactiveToo)
            .Where(static each => each.Get<T>() is not null)
            .SelectMany(static each => each.Components.ToArray())
            .Where(Alive.IsAlive)
            .OfType<T>();

    /// <summary>An object and all below it, depth first.</summary>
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

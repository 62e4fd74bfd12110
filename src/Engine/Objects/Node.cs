using Kestrane.Engine.Core;

namespace Kestrane.Engine.Objects;

/// <summary>
/// A named element of a scene's tree, which holds components. This part handles its lifetime, the other its transform.
/// </summary>
public sealed partial class Node
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool activeSelf = true;

    /// <summary>Creates a node below <paramref name="parent"/>, or at the top of the active scene.</summary>
    public Node(string name = "Node", Node? parent = null)
        : this(name, parent ?? GameInstance.Current.World.ActiveScene.Root, GameInstance.Current)
    {
    }

    internal Node(string name, Node? parent, GameInstance game)
    {
        Name = name;
        Game = game;
        if (parent is not null)
        {
            Parent = parent;
            parent.children.Add(this);
            IsActive = parent.IsActive;
        }
        MarkMoved();
        MarkLayoutDirty();
    }

    /// <summary>The running game that this node belongs to.</summary>
    public GameInstance Game { get; }

    /// <summary>The name, for debugging and searches.</summary>
    public string Name { get; set; }

    /// <summary>A second name that several nodes may share.</summary>
    public string Tag { get; set; } = "";

    /// <summary>The parent; the scene's root for top-level nodes.</summary>
    public Node? Parent { get; private set; }

    /// <summary>True for the top-level nodes of a scene.</summary>
    public bool IsTop => Parent is { Parent: null };

    /// <summary>The children, in drawing order.</summary>
    public IReadOnlyList<Node> Children => children;

    /// <summary>The components, in order of adding.</summary>
    public IReadOnlyList<Component> Components => components;

    /// <summary>True once the node is destroyed.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>The node's own active flag.</summary>
    public bool ActiveSelf
    {
        get => activeSelf;
        set
        {
            if (activeSelf == value || IsDestroyed)
                return;
            activeSelf = value;
            Refresh();
        }
    }

    /// <summary>True while this node and all its ancestors are active.</summary>
    public bool IsActive { get; internal set; }

    /// <summary>The scene that the node is destroyed with.</summary>
    public Scene Scene => Game.World.SceneOf(this);

    /// <summary>The index among its siblings; a later one is drawn above an earlier one.</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.MarkLayoutDirty();
        }
    }

    /// <summary>Builds a node whose components are activated together when <paramref name="build"/> is done.</summary>
    /// <remarks>
    /// Templates are methods that call this: each call gives a new copy with its references wired up. Under an inactive parent, a
    /// copy's components are not created until it is moved out.
    /// </remarks>
    public static Node Build(string name, Node? parent, Action<Node> build)
    {
        var node = new Node(name, parent) { ActiveSelf = false };
        build(node);
        node.ActiveSelf = true;
        return node;
    }

    /// <summary>Activates the node.</summary>
    public void Show() => ActiveSelf = true;

    /// <summary>Deactivates the node.</summary>
    public void Hide() => ActiveSelf = false;

    /// <summary>Adds a component; on an active node it is created and enabled inside this call.</summary>
    public T Add<T>()
        where T : Component, new() =>
        Add(new T());

    /// <summary>Adds a component instance.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        if (IsDestroyed)
            throw new InvalidOperationException($"'{Name}' is destroyed and cannot take a component.");
        component.Node = this;
        components.Add(component);
        if (IsActive)
            component.Wake();
        MarkLayoutDirty();
        return component;
    }

    /// <summary>The first component of a type, or null. Interfaces are types too.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
        {
            if (component is T match)
                return match;
        }
        return null;
    }

    /// <summary>The first component of a type, added if there is none.</summary>
    public T GetOrAdd<T>()
        where T : Component, new() =>
        Get<T>() ?? Add<T>();

    /// <summary>The nearest component of a type on this node or an ancestor.</summary>
    public T? GetAbove<T>()
        where T : class
    {
        for (var node = this; node is not null; node = node.Parent)
        {
            if (node.Get<T>() is { } match)
                return match;
        }
        return null;
    }

    /// <summary>The first component of a type on this node or a descendant, depth first.</summary>
    public T? GetBelow<T>(bool inactiveToo = false)
        where T : class =>
        Find.Below<T>(this, inactiveToo).FirstOrDefault();

    /// <summary>The first descendant with this name, depth first, inactive ones included.</summary>
    public Node? Child(string name)
    {
        foreach (var child in children)
        {
            if (child.Name == name)
                return child;
            if (child.Child(name) is { } match)
                return match;
        }
        return null;
    }

    /// <summary>The node at a path of names, such as "Content/Clock/Text".</summary>
    public Node? ChildAt(string path) =>
        path.Split('/').Aggregate<string, Node?>(this, (node, name) => node?.children.Find(child => child.Name == name));

    /// <summary>Makes the node the last child of another one.</summary>
    /// <param name="parent">The new parent.</param>
    /// <param name="keepPlace">Keeps position, rotation and scale on screen instead of those within the parent.</param>
    public void SetParent(Node parent, bool keepPlace = false)
    {
        if (IsDestroyed || parent.IsDestroyed || Parent is null)
            return;
        for (var node = parent; node is not null; node = node.Parent)
        {
            if (node == this)
                throw new ArgumentException($"'{Name}' cannot be moved below itself.", nameof(parent));
        }
        var place = keepPlace ? World : default;
        Parent.children.Remove(this);
        Parent.MarkLayoutDirty();
        Parent = parent;
        parent.children.Add(this);
        MarkMoved();
        if (keepPlace)
            World = place;
        parent.MarkLayoutDirty();
        Refresh();
    }

    /// <summary>Draws the node above all its siblings.</summary>
    public void BringToFront() => SiblingIndex = int.MaxValue;

    /// <summary>Draws the node below all its siblings.</summary>
    public void SendToBack() => SiblingIndex = 0;

    /// <summary>Makes the node's top-level ancestor, and so the node, survive scene changes.</summary>
    public void Persist()
    {
        var top = this;
        while (!top.IsTop && top.Parent is not null)
            top = top.Parent;
        top.SetParent(Game.World.Persistent.Root, keepPlace: true);
    }

    /// <summary>Destroys the node and its descendants at once.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        var parent = Parent;
        parent?.children.Remove(this);
        End();
        parent?.MarkLayoutDirty();
    }

    /// <summary>Destroys all children at once.</summary>
    public void DestroyChildren()
    {
        while (children.Count > 0)
            children[^1].Destroy();
    }

    /// <inheritdoc/>
    public override string ToString() => Parent is null or { Parent: null } ? Name : $"{Parent}/{Name}";

    internal void Detach(Component component)
    {
        components.Remove(component);
        MarkLayoutDirty();
    }

    void End()
    {
        // Everything is deactivated first, so that no hook sees a half-destroyed tree.
        Sleep();
        while (children.Count > 0)
        {
            var child = children[^1];
            children.RemoveAt(children.Count - 1);
            child.End();
        }
        IsDestroyed = true;
        foreach (var component in components.ToArray())
            component.End();
        components.Clear();
        Parent = null;
    }

    void Refresh()
    {
        var active = activeSelf && Parent is not { IsActive: false } && !IsDestroyed;
        if (active == IsActive)
            return;
        if (active)
            Wake();
        else
            Sleep();

        // Layouts skip inactive nodes, so this node's flag says nothing about its ancestors'.
        NeedsLayout = true;
        Parent?.MarkLayoutDirty();
    }

    void Wake()
    {
        IsActive = true;
        foreach (var component in components.ToArray())
        {
            if (IsActive)
                component.Wake();
        }
        foreach (var child in children.ToArray())
        {
            if (IsActive && child is { activeSelf: true, IsActive: false } && child.Parent == this)
                child.Wake();
        }
    }

    void Sleep()
    {
        if (!IsActive)
            return;
        IsActive = false;
        foreach (var component in components.ToArray())
            component.Sleep();
        Routines.StopOf(this);
        foreach (var child in children.ToArray())
            child.Sleep();
    }
}

using Kestrane.Engine.Core;

namespace Kestrane.Engine.Objects;

/// <summary>
/// An object of a scene: a named place in the tree that holds components. This half keeps its life, the other its place
/// on screen.
/// </summary>
public sealed partial class Node
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool activeSelf = true;

    /// <summary>Creates an object below <paramref name="parent"/>, or at the top of the active scene.</summary>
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
        MarkArranged();
    }

    /// <summary>The running game that this object belongs to.</summary>
    public GameInstance Game { get; }

    /// <summary>What people and searches call it.</summary>
    public string Name { get; set; }

    /// <summary>A second name that several objects may share.</summary>
    public string Tag { get; set; } = "";

    /// <summary>The object above; a scene's own root for those at its top.</summary>
    public Node? Parent { get; private set; }

    /// <summary>True for the objects at the top of a scene.</summary>
    public bool IsTop => Parent is { Parent: null };

    /// <summary>The objects below, first drawn first.</summary>
    public IReadOnlyList<Node> Children => children;

    /// <summary>The components, in order of adding.</summary>
    public IReadOnlyList<Component> Components => components;

    /// <summary>True once the object was destroyed; it then counts as none.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>The object's own switch.</summary>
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

    /// <summary>True while this object and all above it are switched on.</summary>
    public bool IsActive { get; internal set; }

    /// <summary>The scene that the object dies with.</summary>
    public Scene Scene => Game.World.SceneOf(this);

    /// <summary>The place among its siblings; a later one is drawn above an earlier one.</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.MarkArranged();
        }
    }

    /// <summary>Builds an object whose components wake together when <paramref name="build"/> is done.</summary>
    /// <remarks>
    /// Templates are methods that call this: each call gives another copy, whose parts know each other. Below an object that is
    /// switched off a copy sleeps, uncreated, until it is moved out.
    /// </remarks>
    public static Node Build(string name, Node? parent, Action<Node> build)
    {
        var node = new Node(name, parent) { ActiveSelf = false };
        build(node);
        node.ActiveSelf = true;
        return node;
    }

    /// <summary>Switches the object on.</summary>
    public void Show() => ActiveSelf = true;

    /// <summary>Switches the object off.</summary>
    public void Hide() => ActiveSelf = false;

    /// <summary>Adds a component; on an active object it is created and enabled inside this call.</summary>
    public T Add<T>()
        where T : Component, new() =>
        Add(new T());

    /// <summary>Adds a component that is ready made.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        if (IsDestroyed)
            throw new InvalidOperationException($"'{Name}' was destroyed: it takes no component.");
        component.Node = this;
        components.Add(component);
        if (IsActive)
            component.Wake();
        MarkArranged();
        return component;
    }

    /// <summary>The first component of a type, or none. Interfaces are types too.</summary>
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

    /// <summary>The nearest component of a type on this object or above it.</summary>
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

    /// <summary>The first component of a type on this object or below it, depth first.</summary>
    public T? GetBelow<T>(bool inactiveToo = false)
        where T : class =>
        Find.Below<T>(this, inactiveToo).FirstOrDefault();

    /// <summary>The first object below with this name, depth first, inactive ones included; not this object itself.</summary>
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

    /// <summary>The object at a path of names, such as "Content/Clock/Text".</summary>
    public Node? ChildAt(string path) =>
        path.Split('/').Aggregate<string, Node?>(this, (node, name) => node?.children.Find(child => child.Name == name));

    /// <summary>Moves the object below another one, drawn last there.</summary>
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
        Parent.MarkArranged();
        Parent = parent;
        parent.children.Add(this);
        MarkMoved();
        if (keepPlace)
            World = place;
        parent.MarkArranged();
        Refresh();
    }

    /// <summary>Draws the object above all its siblings.</summary>
    public void BringToFront() => SiblingIndex = int.MaxValue;

    /// <summary>Draws the object below all its siblings.</summary>
    public void SendToBack() => SiblingIndex = 0;

    /// <summary>Lets the object, and the top one that it stands below, outlive its scene.</summary>
    public void Persist()
    {
        var top = this;
        while (!top.IsTop && top.Parent is not null)
            top = top.Parent;
        top.SetParent(Game.World.Persistent.Root, keepPlace: true);
    }

    /// <summary>Ends the object and all below it, at once.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        var parent = Parent;
        parent?.children.Remove(this);
        End();
        parent?.MarkArranged();
    }

    /// <summary>Ends all objects below this one, at once.</summary>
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
        MarkArranged();
    }

    void End()
    {
        // Everything goes to sleep first, so that no hook meets a half-destroyed tree.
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

        // Layouts pass over what sleeps, so its own mark tells nothing about those above.
        NeedsLayout = true;
        Parent?.MarkArranged();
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

using Kestrane.Engine.Core;

namespace Kestrane.Engine.Objects;

/// <summary>A tree of nodes that are loaded and unloaded together.</summary>
public sealed class Scene
{
    internal Scene(string name, GameInstance game)
    {
        Name = name;
        Root = new Node(name, null, game) { IsActive = true, SizeDelta = default };
    }

    /// <summary>The name that it was registered under.</summary>
    public string Name { get; }

    /// <summary>The root node.</summary>
    public Node Root { get; }
}

using Kestrane.Engine.Core;

namespace Kestrane.Engine.Objects;

/// <summary>A tree of objects that come and go together.</summary>
public sealed class Scene
{
    internal Scene(string name, GameInstance game)
    {
        Name = name;
        Root = new Node(name, null, game) { IsActive = true, SizeDelta = default };
    }

    /// <summary>The name that it was registered under.</summary>
    public string Name { get; }

    /// <summary>The object that all others stand below.</summary>
    public Node Root { get; }
}

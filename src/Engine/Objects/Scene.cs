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

/// <summary>The running game's scenes, each known by its name and by its place in the order of registration.</summary>
public static class Scenes
{
    static readonly PerGame<List<Definition>> definitions = new(() => []);

    /// <summary>Raised when a scene has replaced the one before and its components exist.</summary>
    public static readonly Signal<Scene> OnLoaded = new();

    /// <summary>The scene that is shown.</summary>
    public static Scene Active => GameInstance.Current.World.ActiveScene;

    /// <summary>The place of the active scene in the order of registration; -1 for one that was never registered.</summary>
    public static int ActiveIndex => definitions.Value.FindIndex(definition => definition.Name == Active.Name);

    /// <summary>Makes a scene known.</summary>
    /// <param name="name">Its name.</param>
    /// <param name="build">Builds its objects below the given root; they wake together when it is done.</param>
    /// <param name="prepare">Work, off the main thread, that a load does first.</param>
    public static void Register(string name, Action<Node> build, Func<Task>? prepare = null)
    {
        definitions.Value.RemoveAll(definition => definition.Name == name);
        definitions.Value.Add(new(name, build, prepare));
    }

    /// <summary>Replaces the active scene at the start of the next frame.</summary>
    public static SceneLoad Load(string name) => Load(Known(name), allowActivation: true);

    /// <inheritdoc cref="Load(string)"/>
    public static SceneLoad Load(int index) => Load(definitions.Value[index], allowActivation: true);

    /// <summary>Prepares a scene while the active one goes on; it takes over once activation is allowed.</summary>
    public static SceneLoad LoadInBackground(string name, bool allowActivation = false) => Load(Known(name), allowActivation);

    static SceneLoad Load(Definition definition, bool allowActivation)
    {
        var load = new SceneLoad(definition) { AllowActivation = allowActivation };
        GameInstance.Current.World.Begin(load);
        return load;
    }

    static Definition Known(string name) =>
        definitions.Value.Find(definition => definition.Name == name)
        ?? throw new ArgumentException($"No scene is named '{name}'.", nameof(name));

    internal sealed record Definition(string Name, Action<Node> Build, Func<Task>? Prepare);
}

/// <summary>A scene on its way. A routine can wait for it.</summary>
public sealed class SceneLoad : IWait
{
    readonly Task preparing;

    internal SceneLoad(Scenes.Definition definition)
    {
        Definition = definition;
        preparing = definition.Prepare is { } prepare ? Task.Run(prepare) : Task.CompletedTask;
    }

    /// <summary>From 0 to 1; stays at 0.9 while activation is held back.</summary>
    public float Progress => IsDone ? 1 : IsPrepared ? 0.9f : 0;

    /// <summary>Whether the scene may take over as soon as it is prepared.</summary>
    public bool AllowActivation { get; set; }

    /// <summary>True once the scene has taken over.</summary>
    public bool IsDone { get; internal set; }

    bool IWait.IsOver => IsDone;

    internal bool IsPrepared => preparing.IsCompleted;

    internal Exception? Failure => preparing.Exception?.InnerException;

    internal Scenes.Definition Definition { get; }
}

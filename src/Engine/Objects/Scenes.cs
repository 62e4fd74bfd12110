using Kestrane.Engine.Core;

namespace Kestrane.Engine.Objects;

/// <summary>The running game's scenes, identified by name.</summary>
public static class Scenes
{
    static readonly PerGame<List<Definition>> definitions = new(() => []);

    /// <summary>Raised when a scene has replaced the one before and its components exist.</summary>
    public static readonly Signal<Scene> OnLoaded = new();

    /// <summary>The scene that is shown.</summary>
    public static Scene Active => GameInstance.Current.World.ActiveScene;

    /// <summary>Registers a scene.</summary>
    /// <param name="name">Its name.</param>
    /// <param name="build">Builds its nodes under the given root; they are activated together when it is done.</param>
    /// <param name="prepare">Work, off the main thread, that a load does first.</param>
    public static void Register(string name, Action<Node> build, Func<Task>? prepare = null)
    {
        definitions.Value.RemoveAll(definition => definition.Name == name);
        definitions.Value.Add(new(name, build, prepare));
    }

    /// <summary>Replaces the active scene at the start of the next frame.</summary>
    public static SceneLoad Open(string name) => Load(Known(name), allowActivation: true);

    /// <summary>Prepares a scene while the active one keeps running; it replaces that one once activation is allowed.</summary>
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

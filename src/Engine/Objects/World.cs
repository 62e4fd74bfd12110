/*
 * Holds a game's two scene trees, the persistent one and the active one, and runs component hooks
 * over both. Loads wait in a queue filled by `Begin`; `StepLoads` opens those that are ready, and
 * `Open` swaps the active scene, which is the only one ever replaced. `Tell` and `DisableAll` work
 * on a sorted snapshot from `Running`, so hooks may change the trees during a pass.
 */
using Kestrane.Engine.Core;

namespace Kestrane.Engine.Objects;

/// <summary>All nodes of a running game.</summary>
sealed class World
{
    readonly GameInstance game;
    readonly List<SceneLoad> loads = [];

    public World(GameInstance game)
    {
        this.game = game;
        Persistent = new Scene("Persistent", game);
        ActiveScene = new Scene("", game);
        Scenes = [ActiveScene, Persistent];
    }

    public Scene Persistent { get; }

    public Scene ActiveScene { get; private set; }

    public IReadOnlyList<Scene> Scenes { get; private set; }

    public Scene SceneOf(Node node)
    {
        while (node.Parent is not null)
            node = node.Parent;
        return node == Persistent.Root ? Persistent : ActiveScene;
    }

    public void Begin(SceneLoad load) => loads.Add(load);

    public void StepLoads()
    {
        // Only the head of the queue is looked at, so loads open in the order they began, and one
        // that is held back also delays those behind it.
        while (loads.Count > 0 && loads[0] is { IsPrepared: true, AllowActivation: true } load)
        {
            loads.RemoveAt(0);
            // A failed preparation counts as prepared too: it is logged, and the scene opens
            // regardless.
            if (load.Failure is { } failure)
                Log.Error($"[Scenes] Preparing '{load.Definition.Name}' failed", failure);
            Open(load);
        }
    }

    /// <summary>Calls a hook on every running component that has it, in run order.</summary>
    public void Tell(Hook hook, Action<Component> call)
    {
        foreach (var component in Running().Where(component => component.Hooks.Present.HasFlag(hook)))
        {
            // An earlier call in this pass may have stopped this component after the snapshot was
            // taken.
            if (component.IsRunning)
                component.Run(call);
        }
    }

    /// <summary>Disables every component in run order, so that the last one sees the others' final state.</summary>
    public void DisableAll()
    {
        foreach (var component in Running())
            component.Sleep();
    }

    public void Clear()
    {
        ActiveScene.Root.Destroy();
        Persistent.Root.Destroy();
    }

    void Open(SceneLoad load)
    {
        var before = ActiveScene;
        ActiveScene = new Scene(load.Definition.Name, game);
        Scenes = [ActiveScene, Persistent];
        before.Root.Destroy();
        // Keeps the root inactive while the nodes are built, so that components wake together in a
        // complete tree.
        ActiveScene.Root.ActiveSelf = false;
        Log.Guard($"[Scenes] '{load.Definition.Name}'", () => load.Definition.Build(ActiveScene.Root));
        ActiveScene.Root.ActiveSelf = true;
        load.IsDone = true;
        game.Invalidate();
        Objects.Scenes.OnLoaded.Raise(ActiveScene);
    }

    /// <summary>
    /// The sort is stable: at equal order, the active scene's components come before the persistent
    /// ones.
    /// </summary>
    List<Component> Running() =>
        [.. Scenes
            .SelectMany(scene => Find.Below<Component>(scene.Root))
            .Where(component => component.IsRunning)
            .OrderBy(component => component.Hooks.Order)];
}

namespace Kestrane.Engine.Objects;

/// <summary>A scene that is being loaded. A routine can wait for it.</summary>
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

    /// <summary>Whether the scene may be activated as soon as it is prepared.</summary>
    public bool AllowActivation { get; set; }

    /// <summary>True once the scene is active.</summary>
    public bool IsDone { get; internal set; }

    bool IWait.IsOver => IsDone;

    internal bool IsPrepared => preparing.IsCompleted;

    internal Exception? Failure => preparing.Exception?.InnerException;

    internal Scenes.Definition Definition { get; }
}

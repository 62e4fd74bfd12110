using System.Numerics;
using Kestrane.Engine.Core;

namespace Kestrane.Engine.Objects;

/// <summary>
/// Behaviour attached to a <see cref="Objects.Node"/>. Its hooks run in this order: created, enabled, start, update, late update,
/// disabled, destroyed. An exception in a hook is logged and stops nothing else.
/// </summary>
public abstract class Component
{
    bool enabled = true;
    bool running;
    bool created;
    Vector2? notifiedSize;

    /// <summary>The node that this component belongs to.</summary>
    public Node Node { get; internal set; } = null!;

    /// <summary>True once this component or its node is destroyed.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>The component's own flag. A disabled one gets no updates, but its methods can be called.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || IsDestroyed)
                return;
            enabled = value;
            if (!value)
                Sleep();
            else if (Node.IsActive)
                Wake();
        }
    }

    /// <summary>True while the component is enabled and its node active in the hierarchy.</summary>
    public bool IsRunning => running;

    internal bool Started { get; set; }

    internal Hooks Hooks => field ??= Hooks.Of(GetType());

    /// <summary>The running game that this component belongs to.</summary>
    protected GameInstance Game => Node.Game;

    /// <summary>Removes this component from its node.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        Node.Detach(this);
        Sleep();
        this.StopRoutines();
        End();
    }

    /// <summary>Runs once, when the node is first active; for a component added to an active node, inside that call.</summary>
    protected internal virtual void OnCreated()
    {
    }

    /// <summary>Runs at each activation.</summary>
    protected internal virtual void OnEnabled()
    {
    }

    /// <summary>Runs once, before the first <see cref="OnUpdate"/> and after all nodes of a scene were created.</summary>
    protected internal virtual void OnStart()
    {
    }

    /// <summary>Runs in every frame.</summary>
    protected internal virtual void OnUpdate()
    {
    }

    /// <summary>Runs in every frame, after all updates, routines and tweens.</summary>
    protected internal virtual void OnLateUpdate()
    {
    }

    /// <summary>Runs after the first layout and after each one in which the node's size changed.</summary>
    protected internal virtual void OnResized()
    {
    }

    /// <summary>Runs at each deactivation.</summary>
    protected internal virtual void OnDisabled()
    {
    }

    /// <summary>Runs once, at the end, if <see cref="OnCreated"/> ever ran.</summary>
    protected internal virtual void OnDestroyed()
    {
    }

    /// <summary>Runs when the window is minimised (true) or restored (false).</summary>
    protected internal virtual void OnPause(bool paused)
    {
    }

    /// <summary>Runs when the window gains (true) or loses focus.</summary>
    protected internal virtual void OnFocus(bool focused)
    {
    }

    /// <summary>Runs when the program ends, before anything is destroyed.</summary>
    protected internal virtual void OnQuit()
    {
    }

    internal void Wake()
    {
        if (!created && !IsDestroyed)
        {
            created = true;
            Run(static component => component.OnCreated());
        }
        if (running || IsDestroyed || !enabled || !Node.IsActive)
            return;
        running = true;
        Run(static component => component.OnEnabled());
        if (running)
            Game.Loop.Add(this);
    }

    internal void Sleep()
    {
        if (!running)
            return;
        running = false;
        Game.Loop.Remove(this);
        Run(static component => component.OnDisabled());
    }

    internal void End()
    {
        if (IsDestroyed)
            return;
        Sleep();
        IsDestroyed = true;
        if (created)
            Run(static component => component.OnDestroyed());
    }

    internal void NotifyResized()
    {
        if (notifiedSize == Node.Size)
            return;
        notifiedSize = Node.Size;
        OnResized();
    }

    internal void Run(Action<Component> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception e)
        {
            Log.Error($"[{GetType().Name}] failed on '{Node.Name}'", e);
        }
    }
}

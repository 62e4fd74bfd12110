using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Interaction;

/// <summary>Who is asked first when the back key goes down.</summary>
public enum BackLayer
{
    /// <summary>The screens, asked last.</summary>
    Screen,

    /// <summary>What opens above the screens: windows, popups, dialogs.</summary>
    Window,

    /// <summary>The system's own dialogs, above everything.</summary>
    System,
}

/// <summary>
/// The one way that the back key (Escape) takes: the highest layer first and in it the newest target, until one makes use
/// of it. Targets that sleep are passed over, destroyed ones forgotten.
/// </summary>
public static class BackKey
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>Whether it went down in this frame.</summary>
    public static bool WentDown => Keyboard.WentDown(Key.Escape);

    /// <summary>Whether someone made use of it in this frame.</summary>
    public static bool IsUsed => state.Value.UsedIn == Time.Frame;

    /// <summary>Whether pressing it would do anything.</summary>
    public static bool HasTarget => state.Value.Targets.Exists(static target => target.Owner.IsRunning);

    /// <summary>Whether something lies above the screens: a window, or a dialog of the system.</summary>
    public static bool IsScreenCovered
    {
        get
        {
            foreach (var target in state.Value.Targets)
            {
                if (target is { Layer: > BackLayer.Screen, Owner.IsRunning: true })
                    return true;
            }
            return false;
        }
    }

    /// <summary>Adds a target, or makes a known one the newest.</summary>
    /// <param name="owner">The component that the target lives, sleeps and dies with.</param>
    /// <param name="goBack">Answers whether it made use of the key.</param>
    /// <param name="layer">When it is asked.</param>
    public static void Add(Component owner, Func<bool> goBack, BackLayer layer = BackLayer.Screen)
    {
        Remove(owner);
        var targets = state.Value.Targets;
        var place = targets.FindLastIndex(target => target.Layer <= layer) + 1;
        targets.Insert(place, new(owner, goBack, layer));
    }

    /// <summary>Whether a component has a target.</summary>
    public static bool Has(Component owner) => state.Value.Targets.Exists(target => target.Owner == owner);

    /// <summary>Removes a component's target.</summary>
    public static void Remove(Component owner) =>
        state.Value.Targets.RemoveAll(target => target.Owner == owner || target.Owner.IsDestroyed);

    /// <summary>Removes all targets.</summary>
    public static void Clear() => state.Value.Targets.Clear();

    /// <summary>Tells that the key was made use of; for code that asks <see cref="WentDown"/> itself.</summary>
    public static void Use() => state.Value.UsedIn = Time.Frame;

    /// <summary>Goes back as if the key went down.</summary>
    public static void Press()
    {
        var targets = state.Value.Targets;
        targets.RemoveAll(static target => target.Owner.IsDestroyed);
        foreach (var target in targets.ToArray().Reverse())
        {
            var isUsed = false;
            target.Owner.Tell(target, (_, target) => isUsed = target.GoBack());
            if (!isUsed)
                continue;
            Use();
            return;
        }
    }

    sealed record Target(Component Owner, Func<bool> GoBack, BackLayer Layer);

    sealed class State
    {
        public List<Target> Targets { get; } = [];

        public int UsedIn { get; set; } = -1;
    }
}

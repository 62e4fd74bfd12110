using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Interaction;

/// <summary>
/// Dispatches the back key (Escape): to the highest layer first, and within it to the newest target, until one handles it.
/// Inactive targets are skipped and destroyed ones removed.
/// </summary>
public static class BackKey
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>Whether it was pressed in this frame.</summary>
    public static bool WentDown => Keyboard.WentDown(Key.Escape);

    /// <summary>Whether it was handled in this frame.</summary>
    public static bool IsUsed => state.Value.UsedIn == Time.Frame;

    /// <summary>Whether pressing it would do anything.</summary>
    public static bool HasTarget => state.Value.Targets.Exists(static target => target.Owner.IsRunning);

    /// <summary>Whether a window or system dialog is open above the screens.</summary>
    public static bool IsScreenCovered => Covers.Any();

    /// <summary>All windows and system dialogs that are open above the screens, the uppermost last.</summary>
    public static IEnumerable<Component> Covers => CoversAbove(BackLayer.Screen);

    /// <summary>The uppermost of them; null when there is none.</summary>
    public static Component? Cover => Covers.LastOrDefault();

    /// <summary>Whether a system dialog, or what else shares its layer, is open above the windows.</summary>
    public static bool AreWindowsCovered => CoversAbove(BackLayer.Window).Any();

    /// <summary>Adds a target, or makes a known one the newest.</summary>
    /// <param name="owner">The component whose lifetime and activity the target shares.</param>
    /// <param name="goBack">Returns whether it handled the key.</param>
    /// <param name="layer">Its priority.</param>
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

    /// <summary>Marks the key as handled; for code that polls <see cref="WentDown"/>.</summary>
    public static void Use() => state.Value.UsedIn = Time.Frame;

    /// <summary>Simulates a press of the key.</summary>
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

    static IEnumerable<Component> CoversAbove(BackLayer layer) =>
        state.Value.Targets.Where(target => target.Layer > layer && target.Owner.IsRunning).Select(static target => target.Owner);

    sealed record Target(Component Owner, Func<bool> GoBack, BackLayer Layer);

    sealed class State
    {
        public List<Target> Targets { get; } = [];

        public int UsedIn { get; set; } = -1;
    }
}

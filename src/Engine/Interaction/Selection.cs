using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;

namespace Kestrane.Engine.Interaction;

/// <summary>
/// What the player has chosen by keys: arrows lead to the next element in their direction, the tabulator through all of them,
/// and Enter or the space bar touches it. Keys reach what a finger could, so a window has them to itself; when it closes, the
/// element from before is selected again. While the player uses the pointer, nothing is.
/// </summary>
public static class Selection
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>
    /// The selected component, or none. Setting it while the player uses the pointer only tells where the keys will begin.
    /// </summary>
    public static ISelectHandler? Current
    {
        get => state.Value.Current is Component { IsRunning: true } ? state.Value.Current : null;
        set
        {
            if (value is not null)
                state.Value.Remember(value);
            if (value != state.Value.Current && (state.Value.UsesKeys || value is null))
                Change(value);
        }
    }

    /// <summary>Takes a key; false when it is of no use here.</summary>
    internal static bool Take(in InputEvent key, bool isNew)
    {
        if (key.Control || key.Key is not (Key.Left or Key.Right or Key.Up or Key.Down or Key.Tab or Key.Enter or Key.Space))
            return false;
        state.Value.UsesKeys = true;
        if (Current is null)
        {
            // The first key only shows where they begin, unless the player was writing there.
            var written = KeyFocus.Target;
            Step();
            if (Current is null || !ReferenceEquals(Current, written))
                return Current is not null;
        }
        var current = Current;
        if (key.Key is not (Key.Enter or Key.Space))
            Current = Reach.Next(current, key);
        else if (isNew)
            state.Value.Finger.Press(current.Node.ToScreen(current.Node.Middle));
        return true;
    }

    /// <summary>Lifts what an Enter or space key pressed down.</summary>
    internal static void Release() => state.Value.Finger.Release(state.Value.Finger.Point);

    /// <summary>Lets what a key pressed down go without effect.</summary>
    internal static void Cancel() => state.Value.Finger.Cancel();

    /// <summary>Gives way to the pointer, or to a screen that reads Enter and the space bar itself.</summary>
    public static void Rest()
    {
        state.Value.UsesKeys = false;
        Current = null;
    }

    /// <summary>Looks for another element when the selected one is gone or covered.</summary>
    internal static void Step()
    {
        var now = state.Value;
        if (now.UsesKeys && !now.Finger.IsDown && !(Current is { } current && Reach.Has(current)))
            Current = now.Past.FindLast(Reach.Has) ?? Reach.All.MaxBy(static handler => handler.Node.Width * handler.Node.Height);
    }

    static void Change(ISelectHandler? next)
    {
        var before = Current;
        state.Value.Current = next;
        before.Tell(0, static (handler, _) => handler.OnDeselect());
        if (next is null)
            return;
        KeyFocus.Target = next.Node.GetAbove<IKeyHandler>();
        for (var view = Reach.ViewOf(next.Node); view is not null; view = Reach.ViewOf(view.Node))
            view.Reveal(next.Node);
        next.Tell(0, static (handler, _) => handler.OnSelect());
    }

    sealed class State
    {
        /// <summary>What was selected so far, the latest last.</summary>
        public List<ISelectHandler> Past { get; } = [];

        public ISelectHandler? Current { get; set; }

        public bool UsesKeys { get; set; }

        /// <summary>What presses an element for the keys.</summary>
        public Touch Finger { get; } = new(int.MaxValue);

        public void Remember(ISelectHandler handler)
        {
            Past.RemoveAll(known => known == handler || known is Component { IsDestroyed: true });
            Past.Add(handler);
        }
    }
}

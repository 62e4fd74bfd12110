using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;

namespace Kestrane.Engine.Interaction;

/// <summary>
/// Keyboard navigation: arrows select the next element in their direction, Tab cycles through all, and Enter or Space submits
/// what the player has selected, or else the main action. Keys reach only what a finger could, so a window traps them; when it
/// closes, the previous element is selected again. Nothing is selected while the player uses the pointer.
/// </summary>
public static class Selection
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>
    /// The selected component, or null. While the player uses the pointer, setting it only decides where navigation will begin.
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

    // Only what the player or a screen selects enters the history, not where navigation begins by itself.
    static bool IsChosen => Current is { } current && state.Value.Past.Contains(current);

    static ISelectHandler? Default => FirstAbove(int.MinValue);

    // What the player selected last, or else the default. Only the player selects what is guarded.
    static ISelectHandler? Start =>
        state.Value.Past.FindLast(static past => past.Precedence >= 0 && Reach.Has(past))
        ?? (Default is { Precedence: >= 0 } start ? start : null);

    /// <summary>Handles a key; false when it is not a navigation key.</summary>
    internal static bool Take(in InputEvent key, bool isNew)
    {
        if (key.Control || key.Key is not (Key.Left or Key.Right or Key.Up or Key.Down or Key.Tab or Key.Enter or Key.Space))
            return false;
        state.Value.UsesKeys = true;
        var isSubmit = key.Key is Key.Enter or Key.Space;
        var (shown, written) = (Current, KeyFocus.Target);
        if (isSubmit && isNew && (shown is null || !IsChosen) && Default is { Precedence: > 0 } main)
            Change(main);
        else if (shown is null)
            Change(Start ?? (isSubmit ? null : Default));
        if (Current is not { } current)
            return false;

        // The first key only reveals the selection, unless it submits the main action or the player was typing there.
        if (shown is null && !(isSubmit && current.Precedence > 0) && !ReferenceEquals(current, written))
            return true;
        if (!isSubmit)
        {
            TapRun.End();
            Current = Reach.Next(current, key);
        }
        else if (isNew && (IsChosen || current.Precedence >= 0))
        {
            state.Value.Finger.Press(current.Node.ToScreen(current.Node.Middle));
        }
        return true;
    }

    /// <summary>Releases the element that Enter or Space pressed.</summary>
    internal static void Release() => state.Value.Finger.Release(state.Value.Finger.Point);

    /// <summary>Cancels a press by a key.</summary>
    internal static void Cancel() => state.Value.Finger.Cancel();

    /// <summary>Hides the selection, for the pointer or for a screen that reads Enter and Space itself.</summary>
    public static void Rest()
    {
        state.Value.UsesKeys = false;
        Current = null;
    }

    /// <summary>
    /// Looks for another element when the selected one is gone or covered, or when Enter would press a main action that has
    /// appeared since. While input is blocked, the selection stays where the player has pressed.
    /// </summary>
    internal static void Step()
    {
        var now = state.Value;
        if (!now.UsesKeys || now.Finger.IsDown || InputBlocker.IsActive)
            return;
        if (!(Current is { } current && Reach.Has(current)))
            Change(Start);
        else if (!IsChosen && FirstAbove(Math.Max(0, current.Precedence)) is { } main)
            Change(main);
    }

    static ISelectHandler? FirstAbove(int precedence) =>
        Find.All<ISelectHandler>()
            .Where(handler => handler.Precedence > precedence && Reach.Has(handler))
            .MaxBy(static handler => (handler.Precedence, handler.Node.Width * handler.Node.Height));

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
        /// <summary>The selection history, newest last.</summary>
        public List<ISelectHandler> Past { get; } = [];

        public ISelectHandler? Current { get; set; }

        public bool UsesKeys { get; set; }

        /// <summary>The simulated touch that presses elements.</summary>
        public Touch Finger { get; } = new(Touch.KeyId);

        public void Remember(ISelectHandler handler)
        {
            Past.RemoveAll(known => known == handler || known is Component { IsDestroyed: true });
            Past.Add(handler);
        }
    }
}

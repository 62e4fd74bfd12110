/*
 * Passes key events on in a fixed order: first to the focused component, then to the selection,
 * and last to code that polls WentDown. Take does the routing, and Press records the frame of a
 * key nobody used, which is why WentDown holds for that frame only.
 */
using Kestrane.Engine.Core;

namespace Kestrane.Engine.Interaction;

/// <summary>The keys that neither a text field nor the <see cref="Selection"/> handled.</summary>
public static class Keyboard
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>Whether a key went down in this frame.</summary>
    public static bool WentDown(Key key) => state.Value.DownIn.TryGetValue(key, out var frame) && frame == Time.Frame;

    internal static void Take(InputEvent input)
    {
        switch (input.Kind)
        {
            case InputKind.Text:
                KeyFocus.Target.Tell(input.Text, static (handler, text) => handler.OnText(text));
                break;
            case InputKind.KeyUp:
                state.Value.Held.Remove(input.Key);
                if (input.Key is Key.Enter or Key.Space)
                    Selection.Release();
                break;
            case InputKind.KeyDown:
                // Only text fields and the selection use key repeats.
                var isNew = state.Value.Held.Add(input.Key);
                var isUsed = false;
                KeyFocus.Target.Tell(input, (handler, input) => isUsed = handler.OnKey(input));
                if (isUsed && TapRun.PlaceOf(input) is { } place)
                    TapRun.Take(place, hit: null);
                // The selection sees repeats too, but only a key that wasn't already held gets as
                // far as Press.
                if (!isUsed && !Selection.Take(input, isNew) && isNew)
                    Press(input.Key);
                break;
        }
    }

    internal static void ReleaseAll()
    {
        // A key that is physically still down counts as new at its next repeat.
        state.Value.Held.Clear();
        Selection.Cancel();
    }

    static void Press(Key key)
    {
        // When TapRun declines the back key, it is neither recorded nor dispatched.
        if (key == Key.Escape && !TapRun.Take(TapRun.PlaceOfBackKey, hit: null))
            return;
        // Recorded before the dispatch, so back key targets already see WentDown as true.
        state.Value.DownIn[key] = Time.Frame;
        if (key == Key.Escape)
            BackKey.Press();
    }

    sealed class State
    {
        public HashSet<Key> Held { get; } = [];

        public Dictionary<Key, int> DownIn { get; } = [];
    }
}

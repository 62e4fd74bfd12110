using Kestrane.Engine.Core;

namespace Kestrane.Engine.Interaction;

/// <summary>What the player did since the last frame; dealt out at the start of the next.</summary>
static class InputQueue
{
    static readonly PerGame<List<InputEvent>> queue = new(() => []);

    public static void Add(in InputEvent input)
    {
        var waiting = queue.Value;

        // A mouse can report many moves in a frame; only the last one shows.
        if (input.Kind == InputKind.PointerMove
            && waiting.Count > 0
            && waiting[^1] is { Kind: InputKind.PointerMove } last
            && last.Pointer == input.Pointer)
        {
            waiting.RemoveAt(waiting.Count - 1);
        }
        waiting.Add(input);
    }

    public static void Step()
    {
        var waiting = queue.Value;
        if (InputBlocker.IsActive)
        {
            waiting.Clear();
            waiting.Add(new(InputKind.Cancel));
        }
        for (int i = 0, count = waiting.Count; i < count; i++)
            Deal(waiting[i]);
        waiting.Clear();
    }

    static void Deal(in InputEvent input)
    {
        switch (input.Kind)
        {
            case InputKind.KeyDown or InputKind.KeyUp or InputKind.Text:
                Keyboard.Take(input);
                break;
            case InputKind.Cancel:
                Pointer.CancelAll();
                Keyboard.ReleaseAll();
                break;
            default:
                Pointer.Take(input);
                break;
        }
    }
}

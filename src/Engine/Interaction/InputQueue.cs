using System.Numerics;
using Kestrane.Engine.Core;

namespace Kestrane.Engine.Interaction;

/// <summary>The input since the last frame, dispatched at the start of the next.</summary>
static class InputQueue
{
    const float MergeDistance = 12;

    static readonly PerGame<List<InputEvent>> queue = new(() => []);

    public static void Add(in InputEvent input)
    {
        var waiting = queue.Value;

        // A mouse can report many moves in a frame; of those that lie close together the last one is enough.
        if (input.Kind == InputKind.PointerMove
            && waiting is [.., var before, { Kind: InputKind.PointerMove } last]
            && last.Pointer == input.Pointer
            && before.Pointer == input.Pointer
            && Vector2.Distance(before.Point, input.Point) < MergeDistance)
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
            foreach (var input in waiting)
            {
                if (TapRun.PlaceOf(input) is { } place)
                    TapRun.Take(place, hit: null);
            }
            waiting.Clear();
            waiting.Add(new(InputKind.Cancel));
        }

        // What a finger does within a frame after it was lifted waits for the next one; code that polls once per frame would miss
        // the release, or where it was.
        var (dealt, wasReleased) = (0, false);
        while (dealt < waiting.Count && !(wasReleased && waiting[dealt].Kind is InputKind.PointerDown or InputKind.PointerMove))
        {
            var input = waiting[dealt++];
            wasReleased |= input.Kind == InputKind.PointerUp;
            Deal(input);
        }
        waiting.RemoveRange(0, dealt);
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

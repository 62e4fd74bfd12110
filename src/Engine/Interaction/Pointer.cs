using System.Numerics;
using System.Runtime.InteropServices;
using Kestrane.Engine.Core;

namespace Kestrane.Engine.Interaction;

/// <summary>The primary pointer, for code that polls input: the mouse, or the first finger that went down.</summary>
public static class Pointer
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>Whether it went down in this frame. The second click of a double click does not count.</summary>
    public static bool WentDown => state.Value.DownIn == Time.Frame;

    /// <summary>Whether it is down.</summary>
    public static bool IsDown => state.Value.First is { IsDown: true };

    /// <summary>Whether it went up in this frame.</summary>
    public static bool WentUp => state.Value.UpIn == Time.Frame;

    /// <summary>Where it is, in pixels from the screen's lower left corner.</summary>
    public static Vector2 Point => state.Value.First?.Point ?? default;

    /// <summary>All points that it passed in this frame; a press restarts the list.</summary>
    public static ReadOnlySpan<Vector2> Way =>
        state.Value.WayIn == Time.Frame ? CollectionsMarshal.AsSpan(state.Value.Way) : [];

    /// <summary>All fingers that are down, and the mouse if its button is.</summary>
    public static IEnumerable<Touch> Touches => state.Value.Known.Where(static touch => touch.IsDown);

    internal static void Take(in InputEvent input)
    {
        var pointers = state.Value;
        var touch = pointers.Of(input.Pointer);
        if (!IsDown)
            pointers.First = touch;
        if (touch == pointers.First)
            pointers.Note(input);
        if (input.Kind != InputKind.PointerMove || input.Point != touch.Point)
            Selection.Rest();
        switch (input.Kind)
        {
            case InputKind.PointerDown:
                touch.Press(input.Point);
                if (touch == pointers.First && !touch.IsStray)
                    pointers.DownIn = Time.Frame;
                Selection.Current = touch.IsStray ? null : touch.Pressed?.GetAbove<ISelectHandler>();
                break;
            case InputKind.PointerMove:
                touch.Move(input.Point);
                break;
            case InputKind.PointerUp:
                if (touch == pointers.First && IsDown)
                    pointers.UpIn = Time.Frame;
                touch.Release(input.Point);
                break;
            case InputKind.Wheel:
                touch.Turn(input.Point, input.Wheel);
                break;
        }
    }

    /// <summary>Shows what the mouse is over, also when that has come or gone by itself.</summary>
    internal static void Step()
    {
        if (state.Value.Known.Find(static touch => touch.IsMouse) is not { IsDown: false } mouse)
            return;
        mouse.Look();
        GameInstance.Current.Host.ShowsHand = mouse.IsOverButton;
    }

    internal static void CancelAll()
    {
        if (IsDown)
            state.Value.UpIn = Time.Frame;
        foreach (var touch in state.Value.Known)
            touch.Cancel();
    }

    sealed class State
    {
        public List<Touch> Known { get; } = [];

        public Touch? First { get; set; }

        public int DownIn { get; set; } = -1;

        public int UpIn { get; set; } = -1;

        public int WayIn { get; private set; } = -1;

        public List<Vector2> Way { get; } = [];

        public void Note(in InputEvent input)
        {
            if (WayIn != Time.Frame || input.Kind == InputKind.PointerDown)
                Way.Clear();
            WayIn = Time.Frame;
            Way.Add(input.Point);
        }

        public Touch Of(int id)
        {
            foreach (var touch in Known)
            {
                if (touch.Id == id)
                    return touch;
            }
            Known.Add(new Touch(id));
            return Known[^1];
        }
    }
}

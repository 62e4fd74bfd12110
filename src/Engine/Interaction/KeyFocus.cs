using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Interaction;

/// <summary>Says who gets keys and text.</summary>
public static class KeyFocus
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>The component that gets them, or none.</summary>
    public static IKeyHandler? Target
    {
        get => state.Value.Target is Component { IsRunning: true } ? state.Value.Target : null;
        set
        {
            var before = state.Value.Target;
            if (before == value)
                return;
            state.Value.Target = value;
            before.Tell(0, static (handler, _) => handler.OnFocusLost());
            value.Tell(0, static (handler, _) => handler.OnFocusGained());
        }
    }

    sealed class State
    {
        public IKeyHandler? Target { get; set; }
    }
}

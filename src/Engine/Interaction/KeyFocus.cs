/*
 * Holds one focus target per game and tells the old and the new one when it changes.
 */
using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Interaction;

/// <summary>The keyboard focus.</summary>
public static class KeyFocus
{
    static readonly PerGame<IKeyHandler?> target = new(() => null);

    /// <summary>The component that receives keys and text, or null.</summary>
    public static IKeyHandler? Target
    {
        // A target that isn't running reads as null but stays stored, so it receives keys again
        // once it runs.
        get => target.Value is Component { IsRunning: true } ? target.Value : null;
        set
        {
            var before = target.Value;
            if (before == value)
                return;
            // Stored before the calls, so handlers already see the new target.
            target.Value = value;
            before.Tell(0, static (handler, _) => handler.OnFocusLost());
            value.Tell(0, static (handler, _) => handler.OnFocusGained());
        }
    }
}

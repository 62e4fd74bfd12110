using System.Numerics;
using Kestrane.Engine.Controls;
using Kestrane.Engine.Core;
using Kestrane.Engine.UI;

namespace Kestrane.Engine.Interaction;

/// <summary>
/// Makes a double click one click: quick presses at one place belong to the first of them, whatever lies there by then. The same
/// control takes them only if it says so (<see cref="IClickHandler.TakesQuickTaps"/>). Slower ones, too, reach what has come there
/// meanwhile only as far as its <see cref="TapGuard"/> lets them.
/// </summary>
static class TapRun
{
    /// <summary>One place for all that Enter and Space press, since it changes by itself with the selection.</summary>
    public static readonly Vector2 PlaceOfKeys = default;

    /// <summary>The place of the back key.</summary>
    public static readonly Vector2 PlaceOfBackKey = new(float.MinValue);

    static readonly PerGame<State> state = new(() => new());

    /// <summary>Where an input presses something; null if it does not.</summary>
    public static Vector2? PlaceOf(in InputEvent input) => (input.Kind, input.Key) switch
    {
        (InputKind.PointerDown, _) => input.Point,
        (InputKind.KeyDown, Key.Enter or Key.Space) => PlaceOfKeys,
        (InputKind.KeyDown, Key.Escape) => PlaceOfBackKey,
        _ => null,
    };

    /// <summary>Notes a press, and tells whether what it hits may take it.</summary>
    public static bool Take(Vector2 place, IClickHandler? hit)
    {
        var run = state.Value;
        var isMeant = IsMeantFor(hit, place);
        if (isMeant)
            (run.Place, run.Hit, run.BeganAt) = (place, hit, Time.UnscaledNow);
        run.LastAt = Time.UnscaledNow;
        return isMeant && hit?.TakesTaps != false;
    }

    /// <summary>Whether a press that comes now would be meant for what it hits.</summary>
    public static bool IsMeantFor(IClickHandler? hit, Vector2 place)
    {
        var run = state.Value;
        var button = hit as Button;

        // Who has just pressed another guarded button, and sees it still there, has gone on to this one on purpose.
        var hasMovedOn = run.Hit != hit && run.Hit is Button { IsRunning: true, Guard: not null };
        if (Vector2.Distance(place, run.Place) > ((hasMovedOn ? null : button?.Guard)?.Inches ?? TapGuard.PlaceInches) * Screen.Dpi)
            return true;
        var (pause, length) = (Time.UnscaledNow - run.LastAt, Time.UnscaledNow - run.BeganAt);
        if (pause < TapGuard.DoubleClick && length < TapGuard.SecondsToSee)
            return place != PlaceOfBackKey && AreForQuickTaps(run.Hit, hit);
        return button?.Guard is not { } guard
            || pause >= guard.Pause
            || length >= guard.Patience
            || (hit == run.Hit && run.BeganAt > button.ShownAt);
    }

    /// <summary>Whether quick taps count on what was hit before and on what is hit now; it may be the same, built anew.</summary>
    public static bool AreForQuickTaps(IClickHandler? before, IClickHandler? now) =>
        before == now ? now?.TakesQuickTaps != false : before?.TakesQuickTaps == true && now?.TakesQuickTaps == true;

    /// <summary>Ends the run: the finger has dragged something, or the player has selected something else to press.</summary>
    public static void End() => state.Value.LastAt = double.NegativeInfinity;

    sealed class State
    {
        /// <summary>What the last press that was meant for something has hit.</summary>
        public IClickHandler? Hit { get; set; }

        public Vector2 Place { get; set; }

        public double BeganAt { get; set; }

        public double LastAt { get; set; } = double.NegativeInfinity;
    }
}

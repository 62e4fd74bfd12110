using System.Numerics;
using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;

namespace Kestrane.Engine.Interaction;

/// <summary>
/// Recognises taps that were not meant for what they hit. Quick taps at one place are a run, and all of them are meant for what
/// the first one hit.
/// </summary>
static class TapRun
{
    /// <summary>How long a player needs to see what has appeared.</summary>
    const double SecondsToSee = 0.6;

    const double LongestPause = 1;

    const float PlaceInches = 0.3f;

    /// <summary>One place for all that keys press, since it changes by itself with the selection.</summary>
    public static readonly Vector2 PlaceOfKeys = default;

    static readonly PerGame<State> state = new(() => new());

    /// <summary>Notes a tap, and what it hit.</summary>
    public static void Note(Vector2 point, IClickHandler? hit)
    {
        var run = state.Value;
        if (!run.GoesOnAt(point))
            (run.Place, run.First, run.BeganAt) = (point, hit, Time.UnscaledNow);
        run.LastAt = Time.UnscaledNow;
    }

    /// <summary>Ends the run: the player has chosen something else to press.</summary>
    public static void End() => state.Value.LastAt = double.NegativeInfinity;

    /// <summary>Whether a tap that comes now is meant for a button.</summary>
    /// <param name="button">What it hits.</param>
    /// <param name="point">Where.</param>
    /// <param name="shownAt">When the button was activated.</param>
    public static bool IsMeantFor(IClickHandler button, Vector2 point, double shownAt)
    {
        var run = state.Value;
        var seenFrom = Math.Max(shownAt, run.UncoveredAt);
        return Time.UnscaledNow - seenFrom >= SecondsToSee
            && (!run.GoesOnAt(point) || (run.First == button && run.BeganAt >= seenFrom));
    }

    /// <summary>Notices when a window closes or blocked input is released, which brings back what was there before.</summary>
    public static void Step()
    {
        var run = state.Value;
        if (InputBlocker.IsActive || BackKey.Cover != run.Cover)
            (run.Cover, run.UncoveredAt) = (BackKey.Cover, Time.UnscaledNow);
    }

    sealed class State
    {
        public IClickHandler? First { get; set; }

        public Vector2 Place { get; set; }

        public double BeganAt { get; set; }

        public double LastAt { get; set; } = double.NegativeInfinity;

        public Component? Cover { get; set; }

        public double UncoveredAt { get; set; } = double.NegativeInfinity;

        public bool GoesOnAt(Vector2 point) =>
            Time.UnscaledNow - LastAt <= LongestPause && Vector2.Distance(point, Place) <= PlaceInches * Screen.Dpi;
    }
}

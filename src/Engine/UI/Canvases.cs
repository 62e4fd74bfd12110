/*
 * Registers the canvases that are enabled in each game, sorts the separately drawn ones afresh on
 * every read, and refits them all to the window on demand.
 */
using Kestrane.Engine.Core;

namespace Kestrane.Engine.UI;

/// <summary>The active canvases of the running game.</summary>
static class Canvases
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>Those that are drawn separately, lowest order first; ties in order of activation.</summary>
    public static List<Canvas> InDrawOrder
    {
        // Refills and returns one shared list, so a result holds only until the next read.
        get
        {
            var sorted = state.Value.Sorted;
            sorted.Clear();
            foreach (var canvas in state.Value.Active)
            {
                if (!canvas.SortsItself)
                    continue;
                var place = sorted.Count;
                // Stopping at an equal keeps ties in order: 0, 5, then another 0 gives 0, 0, 5.
                while (place > 0 && IsAbove(sorted[place - 1], canvas))
                    place--;
                sorted.Insert(place, canvas);
            }
            return sorted;
        }
    }

    public static void Add(Canvas canvas) => state.Value.Active.Add(canvas);

    public static void Remove(Canvas canvas) => state.Value.Active.Remove(canvas);

    public static void FitAll()
    {
        foreach (var canvas in state.Value.Active)
            canvas.Fit();
    }

    static bool IsAbove(Canvas a, Canvas b)
    {
        // The root's mode outranks the numbers: an overlay at 0 is above a world canvas at 9.
        var (overlayA, overlayB) = (a.Root.Mode == CanvasMode.Overlay, b.Root.Mode == CanvasMode.Overlay);
        return overlayA == overlayB ? a.SortingOrder > b.SortingOrder : overlayA;
    }

    sealed class State
    {
        public List<Canvas> Active { get; } = [];

        public List<Canvas> Sorted { get; } = [];
    }
}

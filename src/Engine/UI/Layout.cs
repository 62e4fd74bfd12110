/*
 * Compares the window's size with the last one at each step, refits the canvases on a change
 * before telling listeners, and raises the laid-out signal either way.
 */
using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.UI;

/// <summary>Brings the elements of the running game to their places, once a frame.</summary>
public static class Layout
{
    static readonly PerGame<State> state = new(() => new());

    internal static void Step()
    {
        var size = GameInstance.Current.Host.PixelSize;
        if (size != state.Value.LastSize)
        {
            state.Value.LastSize = size;
            Canvases.FitAll();
            GameInstance.Current.Invalidate();
            Screen.OnResized.Raise();
        }
        Frames.OnLaidOut.Raise();
    }

    sealed class State
    {
        /// <summary>
        /// Starts from the size at creation, so only a later change counts.
        /// </summary>
        public SkiaSharp.SKSizeI LastSize { get; set; } = GameInstance.Current.Host.PixelSize;
    }
}

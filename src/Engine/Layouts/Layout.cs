using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;
using SkiaSharp;

namespace Kestrane.Engine.Layouts;

/// <summary>Runs the layout once per frame, only where something has changed.</summary>
public static class Layout
{
    // A layout can change what another one was based on; after this many passes the rest waits for the next frame.
    const int Rounds = 8;

    static readonly PerGame<SKSizeI> lastSize = new(() => GameInstance.Current.Host.PixelSize);

    static bool IsNeeded
    {
        get
        {
            var scenes = GameInstance.Current.World.Scenes;
            for (var i = 0; i < scenes.Count; i++)
            {
                if (scenes[i].Root.NeedsLayout)
                    return true;
            }
            return false;
        }
    }

    /// <summary>Lays out everything at once, for code that needs the positions within this frame.</summary>
    public static void Now()
    {
        var scenes = GameInstance.Current.World.Scenes;
        for (var round = 0; round < Rounds && IsNeeded; round++)
        {
            for (var i = 0; i < scenes.Count; i++)
                LayOut(scenes[i].Root);
        }
    }

    /// <summary>Lays out one element and its descendants at once.</summary>
    public static void Now(Node node)
    {
        node.MarkLayoutDirty();
        for (var round = 0; round < Rounds && node.NeedsLayout; round++)
            LayOut(node);
    }

    internal static void Step(HookList resizes)
    {
        var size = GameInstance.Current.Host.PixelSize;
        if (size != lastSize.Value)
        {
            lastSize.Value = size;
            Canvases.FitAll();
            GameInstance.Current.Invalidate();
            Screen.OnResized.Raise();
        }

        // A resize handler may change the layout again.
        for (var round = 0; round == 0 || (round < Rounds && IsNeeded); round++)
        {
            Now();
            resizes.Pass();
        }
        Frames.OnLaidOut.Raise();
    }

    // The flag is cleared first, so that changes made on the way are laid out again.
    static void LayOut(Node node)
    {
        var isMarked = node.NeedsLayout;
        var isResized = node.BeginLayout();
        if (!isMarked && !isResized)
            return;
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is LayoutRule { IsRunning: true } rule)
                rule.Run(static rule => ((LayoutRule)rule).Arrange());
        }
        for (var i = 0; i < node.Children.Count; i++)
        {
            if (node.Children[i].IsActive)
                LayOut(node.Children[i]);
        }
    }
}

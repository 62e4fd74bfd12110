/*
 * Draws one frame by walking the node tree of each canvas from the back to the front, and frees
 * cached pictures between frames. DrawAll sets the view, scale and opacity for a canvas, then Draw
 * recurses through its nodes, DrawOwn paints a node's graphics, and Place and Resolution prepare
 * the shared context for them. That context is changed in place during the walk, so each step
 * relies on what the one before it has set.
 */
using System.Numerics;
using Kestrane.Engine.Core;
using Kestrane.Engine.Objects;
using Kestrane.Engine.Platform;
using Kestrane.Engine.UI;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>Draws all canvases, lowest first.</summary>
sealed class Renderer : IDisposable
{
    static readonly PerGame<Renderer> renderer = new(() => new());

    readonly DrawContext context = new();
    /// <summary>
    /// This and the scale factor belong to the canvas being drawn; DrawAll sets them before Draw,
    /// since Place and Resolution read them.
    /// </summary>
    Matrix3x2 view;
    float scaleFactor;
    long freed;

    Renderer() => NativeHeap.LowerMmapThreshold();

    public static void Draw(SKCanvas surface) => renderer.Value.DrawAll(surface);

    /// <summary>Frees the pictures of what is gone; called once a second, whether anything is drawn or not.</summary>
    public static void Tidy()
    {
        // The freed amount adds up across calls until it reaches 1,048,576. Two calls that free
        // 600,000 each purge on the second, and the count starts again from 0.
        const long worthwhile = 1 << 20;
        var own = renderer.Value;
        own.freed += PaintCache.Current.Tidy() + DecodedImages.Current.Tidy();
        if (own.freed < worthwhile)
            return;
        own.freed = 0;
        SKGraphics.PurgeResourceCache();
        if (GameInstance.Current.Host.ReturnsMemory)
            NativeHeap.Trim();
    }

    public void Dispose() => context.Dispose();

    void DrawAll(SKCanvas surface)
    {
        context.Surface = surface;
        var before = surface.Save();
        surface.Clear(SKColors.Black);
        var canvases = Canvases.InDrawOrder;
        // FindLastIndex gives -1 when no canvas hides the others, which Max turns into 0. If the
        // canvas at index 3 of 5 hides all below, only 3 and 4 are drawn.
        for (var i = Math.Max(0, canvases.FindLastIndex(HidesAllBelow)); i < canvases.Count; i++)
        {
            var canvas = canvases[i];
            view = canvas.ToPicture;
            scaleFactor = canvas.Root.PixelsPerUnit;
            // Starts with the opacity above the canvas only, because Draw multiplies in the group
            // on the canvas node itself.
            context.Alpha = FadeGroup.Of(canvas.Node.Parent).Alpha;
            // Draw marks nodes from the canvas downwards, so the ancestors are marked here.
            for (var above = canvas.Node.Parent; above is not null; above = above.Parent)
                above.DrawnIn = above.Game.Draws;
            Draw(canvas.Node, canvas);
        }
        // The matrix is still that of the last node placed; listeners get plain screen pixels and
        // full opacity instead.
        surface.ResetMatrix();
        context.Matrix = SKMatrix.Identity;
        context.Size = new(Screen.Width, Screen.Height);
        (context.Alpha, context.Resolution) = (1, 1);
        Frames.OnDrawn.Raise(context);
        // Returning to the saved count also drops saves left open by a graphic that threw.
        surface.RestoreToCount(before);
        PaintCache.Current.Sweep();
    }

    // A full-screen window begins with an opaque backdrop; once it has faded in, the screens below it need no drawing.
    static bool HidesAllBelow(Canvas canvas) =>
        canvas.Mode == CanvasMode.Overlay && canvas.Root == canvas
        && canvas.Node.Children is [var ground, ..]
        && ground.Get<Image>() is { IsRunning: true, Picture: null, Painting.IsOpaque: true } image
        && image is { Color.Alpha: 255, Fill: FillKind.None }
        && ground.Contains(new(0.5f)) && ground.Contains(new(Screen.Width - 0.5f, Screen.Height - 0.5f))
        && FadeGroup.Of(ground).Alpha >= 1;

    void Draw(Node node, Canvas canvas)
    {
        if (!node.IsActive)
            return;
        var (own, group, mask) = Wrapping.Of(node);
        if (own is not null && own != canvas && own.SortsItself)
            return;
        node.DrawnIn = node.Game.Draws;
        var alpha = context.Alpha;
        // Opacity multiplies down the tree: 0.5 inherited and 0.5 here give 0.25. The old value is
        // put back at the end, so siblings are unaffected.
        context.Alpha *= group?.Alpha ?? 1;
        if (context.Alpha > 0)
            DrawOwn(node);
        if (node.Children.Count > 0 && context.Alpha > 0)
        {
            if (mask is not null)
            {
                // DrawOwn places the node only if it has a running graphic, so the clip needs its
                // own call.
                Place(node);
                context.Surface.Save();
                mask.Clip(context);
            }
            for (var i = 0; i < node.Children.Count; i++)
                Draw(node.Children[i], canvas);
            if (mask is not null)
                context.Surface.Restore();
        }
        context.Alpha = alpha;
    }

    void DrawOwn(Node node)
    {
        var placed = false;
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not Graphic { IsRunning: true } graphic)
                continue;
            if (!placed)
            {
                // Must precede Resolution, which reads the matrix set here. Nodes without a
                // running graphic skip both.
                Place(node);
                context.Resolution = Resolution(node);
            }
            placed = true;
            try
            {
                graphic.Draw(context);
            }
            catch (Exception e)
            {
                Log.Error($"[Drawing] {graphic.GetType().Name} on '{node.Name}' cannot be drawn and is left out", e);
                // Disabled so that it doesn't fail again in the next frame; the node's other
                // graphics are still drawn.
                graphic.Enabled = false;
            }
        }
    }

    void Place(Node node)
    {
        var size = node.Size;
        var corner = node.Min + new Vector2(0, size.Y);
        // Row vectors apply the leftmost matrix first: it moves the origin to the upper left
        // corner and turns y downwards, so (0, size.Y) lands on the lower left corner.
        var matrix = new Matrix3x2(1, 0, 0, -1, corner.X, corner.Y) * node.World * view;
        context.Size = size;
        context.Matrix = new SKMatrix(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1);
        context.Surface.SetMatrix(context.Matrix);
    }

    // What rests is shown in pictures of its own size, which are sharp and quickly copied. While it grows or shrinks, one
    // size must do for all steps.
    float Resolution(Node node)
    {
        // The length of the transformed x axis, which rotation doesn't change.
        var exact = new Vector2(context.Matrix.ScaleX, context.Matrix.SkewY).Length();
        // Snaps to the canvas scale within 0.05 percent, else to steps of 1/4096. With a factor of
        // 2, 2.0005 becomes 2.
        var scale = MathF.Abs(exact - scaleFactor) < 0.0005f * scaleFactor ? scaleFactor : MathF.Round(exact * 4096) / 4096;
        if (scale == 0)
            return scaleFactor;

        // At the turn of an overshoot the rounded scale stands still for a frame, so the exact one decides.
        var rests = MathF.Abs(exact - node.DrawnScale) < 2e-6f * exact;
        node.DrawnScale = exact;
        if (rests)
            return node.DrawnResolution = scale;
        // The last size is kept while the scale is between 0.5 and 1.3 times it, so it doesn't
        // switch at each step. With a factor of 2 and a last size of 2, scale 3 exceeds 2.6 and
        // selects 4, which then lasts up to 5.2.
        if (scale > 1.3f * node.DrawnResolution || scale < 0.5f * node.DrawnResolution)
            node.DrawnResolution = scaleFactor * (scale <= 1.3f * scaleFactor ? 1 : scale <= 2.5f * scaleFactor ? 2 : 4);
        if (scale != node.DrawnResolution)
            node.Game.Invalidate();
        return node.DrawnResolution;
    }
}

using System.Numerics;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.UI;

/// <summary>
/// The root of a tree of visible elements. A nested canvas is part of its parent unless it overrides sorting; then it is drawn
/// and hit-tested by its own order.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>How it is positioned; applies to a root canvas only.</summary>
    public CanvasMode Mode
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Canvases with higher numbers are drawn above the others.</summary>
    public int SortingOrder
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Lets a nested canvas use its own <see cref="SortingOrder"/>.</summary>
    public bool OverridesSorting
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Whether anything on it can be touched.</summary>
    public bool CatchesTouches { get; set; } = true;

    /// <summary>The size in units that the canvas is designed for.</summary>
    public Vector2 Reference
    {
        get;
        set => Change(ref field, value);
    } = new(1080, 1920);

    /// <summary>Whether the reference size is swapped in a window that is wider than high.</summary>
    public bool TurnsWithWindow
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>
    /// What decides the scale: the width at 0, the height at 1, a mix in between. Null keeps the whole <see cref="Reference"/> in
    /// view.
    /// </summary>
    public float? Match
    {
        get;
        set => Change(ref field, value);
    } = 0.5f;

    /// <summary>Pixels per canvas unit; the same for all canvases under one root.</summary>
    public float ScaleFactor
    {
        get => Root == this ? field : Root.ScaleFactor;
        private set;
    } = 1;

    /// <summary>The outermost canvas above this one.</summary>
    public Canvas Root => Node.Parent?.GetAbove<Canvas>()?.Root ?? this;

    /// <summary>The order at which it is drawn: its own, or that of the canvas that it is part of.</summary>
    public int DrawOrder => SortsItself ? SortingOrder : Node.Parent!.GetAbove<Canvas>()!.DrawOrder;

    internal bool SortsItself => OverridesSorting || Root == this;

    internal float PixelsPerUnit => Mode == CanvasMode.World ? Camera.PixelsPerUnit * Node.WorldScale.X : ScaleFactor;

    /// <summary>From the world to the picture, whose y grows downwards.</summary>
    internal Matrix3x2 ToPicture
    {
        get
        {
            var flip = new Matrix3x2(1, 0, 0, -1, 0, Screen.Height);
            return Root.Mode == CanvasMode.Overlay ? flip : Camera.ToScreen * flip;
        }
    }

    /// <summary>From the screen, in pixels from the lower left corner, to the world that this canvas stands in.</summary>
    public Vector2 ScreenToWorld(Vector2 point) =>
        Root.Mode == CanvasMode.Overlay ? point : Camera.FromScreen(point);

    /// <summary>From the world that this canvas stands in to the screen.</summary>
    public Vector2 WorldToScreen(Vector2 point) =>
        Root.Mode == CanvasMode.Overlay ? point : Vector2.Transform(point, Camera.ToScreen);

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        Canvases.Add(this);
        Fit();
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Canvases.Remove(this);

    /// <summary>Fits the canvas to the window.</summary>
    internal void Fit()
    {
        if (Mode == CanvasMode.World || Root != this)
            return;
        var screen = new Vector2(Screen.Width, Screen.Height);
        var design = TurnsWithWindow && Screen.IsLandscape ? new(Reference.Y, Reference.X) : Reference;
        var (across, up) = (screen.X / design.X, screen.Y / design.Y);
        ScaleFactor = Match is { } match
            ? MathF.Pow(2, float.Lerp(MathF.Log2(across), MathF.Log2(up), match))
            : Math.Min(across, up);
        Node.AnchorMin = Node.AnchorMax = Node.Pivot = new(0.5f);
        Node.SizeDelta = screen / ScaleFactor;
        Node.Scale = new(Mode == CanvasMode.Overlay ? ScaleFactor : ScaleFactor / Camera.PixelsPerUnit);
        Node.Position = Mode == CanvasMode.Overlay ? screen / 2 : Camera.Position;
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (!IsRunning)
            return;
        Fit();
        Game.Invalidate();
    }
}

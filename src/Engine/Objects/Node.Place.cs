using System.Numerics;

namespace Kestrane.Engine.Objects;

/// <summary>
/// A node's transform: a rectangle anchored in its parent's rectangle, then scaled and rotated about its pivot.
/// </summary>
/// <remarks>
/// Upwards and rightwards are positive, and fractions count from the lower left corner. Derived values are computed on demand, so
/// a change can be read back at once.
/// </remarks>
public sealed partial class Node
{
    Matrix3x2 world = Matrix3x2.Identity;
    Vector2 size;
    Vector2 laidOutSize;
    bool moved;

    /// <summary>The lower left anchor, as a fraction of the parent's rectangle.</summary>
    public Vector2 AnchorMin
    {
        get;
        set => Set(ref field, value, resizes: true);
    } = new(0.5f);

    /// <summary>The upper right anchor; where it differs from the other one, the rectangle stretches with the parent.</summary>
    public Vector2 AnchorMax
    {
        get;
        set => Set(ref field, value, resizes: true);
    } = new(0.5f);

    /// <summary>The point that is positioned, scaled about and rotated about, as a fraction of the node's rectangle.</summary>
    public Vector2 Pivot
    {
        get;
        set => Set(ref field, value);
    } = new(0.5f);

    /// <summary>The offset from the anchor point to the pivot, in the parent's units.</summary>
    public Vector2 Position
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The size minus the distance between the anchors; simply the size where they coincide.</summary>
    public Vector2 SizeDelta
    {
        get;
        set => Set(ref field, value, resizes: true);
    } = new(100);

    /// <summary>The scale; a negative component mirrors.</summary>
    public Vector2 Scale
    {
        get;
        set => Set(ref field, value);
    } = Vector2.One;

    /// <summary>The rotation in degrees, counter-clockwise.</summary>
    public float Rotation
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The laid-out size in local units; setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get
        {
            Settle();
            return size;
        }

        set => SizeDelta = value - ParentSize * (AnchorMax - AnchorMin);
    }

    /// <summary>The centre of the rectangle in local coordinates.</summary>
    public Vector2 Middle => Min + Size / 2;

    /// <summary>Width of <see cref="Size"/>.</summary>
    public float Width => Size.X;

    /// <summary>Height of <see cref="Size"/>.</summary>
    public float Height => Size.Y;

    /// <summary>From local coordinates, whose origin is the pivot, to world coordinates (pixels for an overlay canvas).</summary>
    public Matrix3x2 World
    {
        get
        {
            Settle();
            return world;
        }

        set
        {
            var local = value * Inverse(Parent?.World ?? Matrix3x2.Identity);
            var (xAxis, yAxis) = (new Vector2(local.M11, local.M12), new Vector2(local.M21, local.M22));
            Scale = new(xAxis.Length(), MathF.CopySign(yAxis.Length(), local.GetDeterminant()));
            Rotation = TurnOf(local);
            Position = local.Translation - Anchor;
        }
    }

    /// <summary>The pivot's position in the world.</summary>
    public Vector2 WorldPosition
    {
        get => World.Translation;
        set => Position = Vector2.Transform(value, Inverse(Parent?.World ?? Matrix3x2.Identity)) - Anchor;
    }

    /// <summary>The rotation in the world, in degrees, counter-clockwise.</summary>
    public float WorldRotation
    {
        get => TurnOf(World);
        set => Rotation += (value - WorldRotation) * (Parent?.World.GetDeterminant() < 0 ? -1 : 1);
    }

    /// <summary>The scale in the world.</summary>
    public Vector2 WorldScale => new(new Vector2(World.M11, World.M12).Length(), new Vector2(World.M21, World.M22).Length());

    /// <summary>The pivot's position in the parent's coordinates.</summary>
    public Vector2 LocalPosition
    {
        get => Position + Anchor;
        set => Position = value - Anchor;
    }

    /// <summary>The lower left corner in local coordinates.</summary>
    public Vector2 Min => -Pivot * Size;

    /// <summary>True when a size, the children or their order changed here or below since the last layout.</summary>
    internal bool NeedsLayout { get; private set; }

    /// <summary>Pixels per unit when it was last drawn.</summary>
    internal float DrawnScale { get; set; }

    /// <summary>Pixels per unit of the bitmaps that it was last drawn with.</summary>
    internal float DrawnResolution { get; set; }

    /// <summary>The number of the last drawn frame that reached this node.</summary>
    internal int DrawnIn { get; set; }

    Vector2 ParentSize => Parent?.Size ?? Vector2.Zero;

    // The reference point between the anchors, in the parent's coordinates.
    Vector2 Anchor => (Parent?.Min ?? Vector2.Zero) + ParentSize * (AnchorMin + (AnchorMax - AnchorMin) * Pivot);

    /// <summary>From world to local coordinates.</summary>
    public Vector2 ToLocal(Vector2 worldPoint) => Vector2.Transform(worldPoint, Inverse(World));

    /// <summary>From local to world coordinates.</summary>
    public Vector2 ToWorld(Vector2 localPoint) => Vector2.Transform(localPoint, World);

    /// <summary>The corners in the world: lower left, upper left, upper right, lower right.</summary>
    public (Vector2 LowerLeft, Vector2 UpperLeft, Vector2 UpperRight, Vector2 LowerRight) Corners()
    {
        var (min, max) = (Min, Min + Size);
        return (ToWorld(min), ToWorld(new(min.X, max.Y)), ToWorld(max), ToWorld(new(max.X, min.Y)));
    }

    /// <summary>Whether a point of the world lies within the rectangle.</summary>
    public bool Contains(Vector2 worldPoint)
    {
        // A node with a scale of zero contains nothing.
        if (!Matrix3x2.Invert(World, out var inverse))
            return false;
        var point = Vector2.Transform(worldPoint, inverse) - Min;
        return point.X >= 0 && point.Y >= 0 && point.X <= Width && point.Y <= Height;
    }

    /// <summary>Sets both anchors and the pivot to the same fractions, plus an offset.</summary>
    public Node At(float x, float y, float offsetX = 0, float offsetY = 0)
    {
        AnchorMin = AnchorMax = Pivot = new(x, y);
        Position = new(offsetX, offsetY);
        return this;
    }

    /// <summary>Spans the parent's rectangle, less the given margins.</summary>
    public Node Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SizeDelta = new(-left - right, -top - bottom);
        Position = new Vector2(left, bottom) + SizeDelta * Pivot;
        return this;
    }

    /// <summary>Requests a layout of this node and its ancestors.</summary>
    internal void MarkLayoutDirty()
    {
        for (var node = this; node is { NeedsLayout: false }; node = node.Parent)
            node.NeedsLayout = true;
        if (IsActive)
            Game.Invalidate();
    }

    /// <summary>
    /// Requests a redraw, unless the last frame skipped this node: then it is below an opaque window or in a faded group, which
    /// request a redraw themselves when they uncover it.
    /// </summary>
    internal void Repaint()
    {
        if (DrawnIn == Game.Draws)
            Game.Invalidate();
    }

    /// <summary>Clears the layout flag and returns whether the size changed since the last layout.</summary>
    internal bool BeginLayout()
    {
        NeedsLayout = false;
        var before = laidOutSize;
        laidOutSize = Size;
        return laidOutSize != before;
    }

    // If the transform has not been read since its last change, it and its descendants are already marked.
    internal void MarkMoved()
    {
        if (moved)
            return;
        moved = true;
        foreach (var child in children)
            child.MarkMoved();
    }

    static float TurnOf(Matrix3x2 matrix) => MathF.Atan2(matrix.M12, matrix.M11) * 180 / MathF.PI;

    // A scale of 0 has no inverse.
    static Matrix3x2 Inverse(Matrix3x2 matrix) => Matrix3x2.Invert(matrix, out var inverse) ? inverse : default;

    void Set<T>(ref T field, T value, bool resizes = false)
        where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        MarkMoved();
        if (resizes)
            MarkLayoutDirty();
        else if (IsActive)
            Repaint();
    }

    void Settle()
    {
        if (!moved)
            return;
        moved = false;
        size = ParentSize * (AnchorMax - AnchorMin) + SizeDelta;
        world = Matrix3x2.CreateScale(Scale)
            * Matrix3x2.CreateRotation(Rotation * MathF.PI / 180)
            * Matrix3x2.CreateTranslation(Position + Anchor)
            * (Parent?.World ?? Matrix3x2.Identity);
    }
}

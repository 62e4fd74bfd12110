using System.Numerics;
using Kestrane.Engine.Objects;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>A component that can be seen.</summary>
public abstract class Graphic : Component
{
    /// <summary>The tint and opacity.</summary>
    public SKColor Color
    {
        get;
        set => Change(ref field, value);
    } = SKColors.White;

    /// <summary>Whether touches on the element reach it rather than what lies below.</summary>
    public bool CatchesTouches { get; set; } = true;

    /// <summary>Draws the element, in the coordinates of <see cref="DrawContext"/>.</summary>
    public abstract void Draw(DrawContext context);

    /// <summary>Whether a touch at this point, from the upper left corner on, meets the element.</summary>
    public virtual bool IsHit(Vector2 point) => true;

    /// <summary>Tells that the element looks different from now on.</summary>
    public void Repaint() => Node?.Repaint();

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Repaint();

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Repaint();

    /// <summary>Sets a field that the element's looks depend on.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Repaint();
    }
}

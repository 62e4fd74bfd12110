using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Layouts;

/// <summary>
/// Sets positions or sizes. It runs whenever a size, the children or their order changed on its node or a descendant.
/// </summary>
public abstract class LayoutRule : Component
{
    /// <summary>Sets the positions and sizes. It may run several times, until nothing changes any more.</summary>
    protected internal abstract void Arrange();

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Node.MarkLayoutDirty();

    /// <summary>Sets a field that the layout depends on.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Node?.MarkLayoutDirty();
    }
}

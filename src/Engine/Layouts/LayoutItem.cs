using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Layouts;

/// <summary>Overrides the sizes that an element's components report to its parent layout.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Keeps the element out of the layout.</summary>
    public bool IsIgnored
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The minimum width.</summary>
    public float MinWidth
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The minimum height.</summary>
    public float MinHeight
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The width that it takes when there is room.</summary>
    public float? PreferredWidth
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The height that it takes when there is room.</summary>
    public float? PreferredHeight
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Its share of the width that is left over.</summary>
    public float FlexibleWidth
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Its share of the height that is left over.</summary>
    public float FlexibleHeight
    {
        get;
        set => Change(ref field, value);
    }

    void Change<T>(ref T field, T value)
    {
        field = value;
        Node?.MarkLayoutDirty();
    }
}

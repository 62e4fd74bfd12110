using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Layouts;

/// <summary>What an element asks of the layout that it stands in, in place of what its components would.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Keeps the element out of the layout.</summary>
    public bool IsIgnored
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The width that it does not go below.</summary>
    public float MinWidth
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The height that it does not go below.</summary>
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
        Node?.MarkArranged();
    }
}

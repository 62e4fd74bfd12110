namespace Kestrane.Engine.Layouts;

/// <summary>Sizes an element to the preferred size of its text or layout.</summary>
public sealed class FitContent : LayoutRule
{
    /// <summary>Whether the width is fitted.</summary>
    public bool Width
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Whether the height is fitted.</summary>
    public bool Height
    {
        get;
        set => Change(ref field, value);
    }

    /// <inheritdoc/>
    protected internal override void Arrange()
    {
        if (Width)
            Node.Size = Node.Size with { X = SizeRequest.Of(Node, 0).Preferred };
        if (Height)
            Node.Size = Node.Size with { Y = SizeRequest.Of(Node, 1).Preferred };
    }
}

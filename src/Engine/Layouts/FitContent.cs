namespace Kestrane.Engine.Layouts;

/// <summary>Makes an element as large as its text, or its layout, would like it to be.</summary>
public sealed class FitContent : LayoutRule
{
    /// <summary>Whether the width follows.</summary>
    public bool Width
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Whether the height follows.</summary>
    public bool Height
    {
        get;
        set => Change(ref field, value);
    }

    /// <inheritdoc/>
    protected internal override void Arrange()
    {
        if (Width)
            Node.Size = Node.Size with { X = Wish.Of(Node, 0).Preferred };
        if (Height)
            Node.Size = Node.Size with { Y = Wish.Of(Node, 1).Preferred };
    }
}

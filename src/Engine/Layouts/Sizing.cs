namespace Kestrane.Engine.Layouts;

/// <summary>How a stack sizes its items along one axis.</summary>
public enum Sizing
{
    /// <summary>The items keep the size that they have.</summary>
    Own,

    /// <summary>They get what they prefer, and what is left over goes to flexible ones.</summary>
    Preferred,

    /// <summary>They all share what is left over.</summary>
    Fill,
}

namespace Kestrane.Engine.Typography;

/// <summary>What happens to a text that does not fit at its smallest size.</summary>
public enum Overflow
{
    /// <summary>It is truncated with an ellipsis.</summary>
    Dots,

    /// <summary>It keeps its full size and runs out of its box.</summary>
    Visible,
}

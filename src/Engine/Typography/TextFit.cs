namespace Kestrane.Engine.Typography;

/// <summary>How well a text fits its box.</summary>
public enum TextFit
{
    /// <summary>It fits at full size.</summary>
    Full,

    /// <summary>It had to shrink.</summary>
    Shrunk,

    /// <summary>It had to shrink as far as it may.</summary>
    Smallest,

    /// <summary>Even so, a word had to be broken or a part left out.</summary>
    Cut,

    /// <summary>It overflows its box.</summary>
    Over,
}

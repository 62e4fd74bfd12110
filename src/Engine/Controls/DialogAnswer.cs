namespace Kestrane.Engine.Controls;

/// <summary>How a <see cref="SystemDialog"/> was closed.</summary>
public enum DialogAnswer
{
    /// <summary>It is still open.</summary>
    None,

    /// <summary>By its main button.</summary>
    Yes,

    /// <summary>By its other button.</summary>
    No,

    /// <summary>By the button between the two.</summary>
    Neutral,

    /// <summary>By the back key, or by code.</summary>
    Cancelled,
}

namespace Kestrane.Engine.Content;

/// <summary>The type of a bundle's asset, as given by its file extension.</summary>
public enum AssetKind
{
    /// <summary>Anything else.</summary>
    Other,

    /// <summary>Text of any format.</summary>
    Text,

    /// <summary>A picture.</summary>
    Picture,

    /// <summary>The rectangles of the sprites in the picture of the same name.</summary>
    Sheet,

    /// <summary>A font.</summary>
    Font,

    /// <summary>A sound.</summary>
    Sound,
}
